namespace GameContent;

/// <summary>White fields across the deck below the vehicle that waits, for the first look at it.</summary>
internal sealed class StartLine : Component
{
    private const int Rows = 3;
    private const int Across = 14;

    /// <summary>Metres: of a field, and from the vehicle's place to their middle.</summary>
    private const float Field = 0.95f;
    private static readonly Vector3 Place = new(0, 0.07f, -1.9f);

    public static void Put(SceneBuilder s, SceneObject parent) => s.Put("StartLine", s.Shared("mesh start line", static () =>
    {
        var mesh = new MeshBuilder(1735) { Variation = 0 }.Paint(Palette.White);
        for (var i = 0; i < Rows * Across; i++)
        {
            var row = i / Across;
            var across = i % Across;
            var at = new Vector3(across - (Across - 1) / 2f, 0, row - (Rows - 1) / 2f) * Field;
            if ((row + across) % 2 == 0)
                mesh.Box(at, new(Field, 0.02f, Field));
        }
        return mesh.Build("start line");
    }), Paints.Matte, parent).WithoutShadow().Add<StartLine>();

    // What looks at him moves.
    protected override void LateStep()
    {
        if (StartingPlayerLocation.Instance.OrNone() is { } start)
            Transform.SetPose(start.Transform.Position + Place, Quaternion.Identity);
    }
}
