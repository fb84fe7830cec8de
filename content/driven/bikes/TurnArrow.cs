namespace GameContent;

/// <summary>Two arrows, bent around a bike, that run the way that it is to turn over.</summary>
internal sealed class TurnArrow : Component
{
    private const float Radius = 1.7f;

    /// <summary>From the wheels to the middle of who rides.</summary>
    private const float Middle = 0.75f;

    /// <summary>Radians a second.</summary>
    private const float Turning = 5;

    private SceneObject _look = null!;

    public static TurnArrow Put(SceneBuilder s, SceneObject parent)
    {
        var arrow = s.Object("Turn", parent).Add<TurnArrow>();
        arrow._look = s.Put("Arrows", s.Shared("mesh turn arrows", Arrows), Paints.Shining, arrow.Object).WithoutShadow();
        var turn = arrow._look.Add<RotateConstant>();
        (turn.axis1, turn.angleSpeed) = (Vector3.UnitX, -Turning);
        arrow.Hide();
        return arrow;
    }

    public void Show(Transform bike, bool isToTurn)
    {
        Transform.Position = bike.ToWorld(new Vector3(0, Middle, 0));
        _look.SetActive(isToTurn);
    }

    public void Hide() => _look.SetActive(false);

    private static Mesh Arrows()
    {
        const int steps = 9;
        const float length = 1.9f, thick = 0.08f;
        var mesh = new MeshBuilder { Variation = 0 }.Paint(Color.Hex("3DFF5C").WithAlpha(0));
        foreach (var from in (ReadOnlySpan<float>)[0, MathF.PI])
        {
            for (var i = 0; i < steps; i++)
                mesh.Rod(On(from + i * length / steps, Radius), On(from + (i + 1) * length / steps, Radius), thick, 5);
            foreach (var side in (ReadOnlySpan<float>)[-0.35f, 0.35f])
                mesh.Rod(On(from + length + 0.1f, Radius), On(from + length - 0.18f, Radius + side), thick, 5);
        }
        return mesh.Build("turn arrows");

        // From ahead of the bike over its top to behind it.
        static Vector3 On(float angle, float radius) => new(0, MathF.Sin(angle) * radius, MathF.Cos(angle) * radius);
    }
}
