namespace GameContent;

/// <summary>A chequered start line under the waiting vehicle. Only the camera of a level's first run shows it.</summary>
internal sealed class StartLine : Component
{
    private const int Rows = 3;

    /// <summary>Number of squares in each row of the chequered start line.</summary>
    private const int Columns = 14;

    /// <summary>Length of each side of a square, in metres.</summary>
    private const float FieldSize = 0.95f;

    /// <summary>Position of the middle of the start line, relative to the vehicle.</summary>
    private static readonly Vector3 Offset = new(0, 0.07f, -1.9f);

    public static void Put(SceneBuilder s, SceneObject parent) => s.Put("StartLine", s.Shared("mesh start line", static () =>
    {
        var mesh = new MeshBuilder(1735) { Variation = 0 }.Paint(Palette.White);
        for (var i = 0; i < Rows * Columns; i++)
        {
            var row = i / Columns;
            var across = i % Columns;
            var at = new Vector3(across - (Columns - 1) / 2f, 0, row - (Rows - 1) / 2f) * FieldSize;
            if ((row + across) % 2 == 0)
                mesh.Box(at, new(FieldSize, 0.02f, FieldSize));
        }
        return mesh.Build("start line");
    }), Paints.Matte, parent).WithoutShadow().Add<StartLine>();

    // The parent is the moving camera's object, so the line is put back in its place each frame.
    protected override void LateStep()
    {
        if (StartingPlayerLocation.Instance.OrNone() is { } start)
            Transform.SetPose(start.Transform.Position + Offset, Quaternion.Identity);
    }
}
