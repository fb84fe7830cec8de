namespace GameContent;

/// <summary>
/// What the driver sees of his vehicle before the windscreen. It keeps its place in the picture: the true bonnet would hide
/// what lies ahead as soon as the nose is up.
/// </summary>
internal sealed class Bonnet : Component
{
    /// <summary>Metres from the eye, where it begins and ends, and below it there.</summary>
    private const float Near = 1.1f, Far = 2.7f, Low = 0.46f, Lowest = 0.62f;

    private const float HalfWidth = 1.02f;

    /// <summary>So small, and so near to the eye, that no ramp rises through it.</summary>
    private const float Size = 0.29f;

    /// <summary>Degrees by which it is below its place at first: the eye still comes in from outside.</summary>
    private const float Rise = 34;

    public Closeups view = null!;

    /// <summary>Seen from the driver's eye.</summary>
    private static Mesh Shape => ContentStore.Shared("mesh cockpit bonnet", static () =>
    {
        var mesh = new MeshBuilder(491) { Variation = 0.01f };
        // Across: wings on both sides, and two stripes.
        ReadOnlySpan<(float X, float Rise)> line =
        [
            (-1, -0.16f),
            (-0.86f, 0.05f),
            (-0.66f, 0.06f),
            (-0.54f, -0.02f),
            (-0.3f, 0.02f),
            (-0.12f, 0.03f),
            (0.12f, 0.03f),
            (0.3f, 0.02f),
            (0.54f, -0.02f),
            (0.66f, 0.06f),
            (0.86f, 0.05f),
            (1, -0.16f),
        ];
        const int rows = 5;
        for (var row = 0; row < rows; row++)
            for (var i = 0; i + 1 < line.Length; i++)
            {
                mesh.Paint(
                    i is 4 or 6 ? Palette.Dark
                    : i is 2 or 8 ? Color.Hex("E0A800")
                    : i is 3 or 7 ? Color.Hex("F7C600")
                    : Palette.Yellow
                );
                mesh.Face(new Vector3(0, -4, 2), At(row, line[i]), At(row + 1, line[i]), At(row + 1, line[i + 1]), At(row, line[i + 1]));
            }
        return mesh.Build("cockpit bonnet");

        static Vector3 At(int row, (float X, float Rise) point)
        {
            var part = (float)row / rows;
            return new(
                point.X * HalfWidth * (1 - 0.12f * part * part),
                point.Rise - Maths.Lerp(Low, Lowest, part * part * 0.7f + part * 0.3f),
                Maths.Lerp(Near, Far, part)
            );
        }
    });

    public static Bonnet Put(SceneBuilder s, Closeups view)
    {
        var bonnet = s.Put("Bonnet", Shape, Paints.Matte, size: Size).WithoutShadow().Add<Bonnet>();
        bonnet.view = view;
        bonnet.Object.SetActive(false);
        return bonnet;
    }

    protected override void LateStep() => Follow();

    /// <summary>To where the eye is in this picture.</summary>
    public void Follow()
    {
        if (CameraMove.Instance?.Cam is not { } camera)
            return;
        (Transform.Position, Transform.Rotation) = (
            camera.Transform.Position,
            camera.Transform.Rotation * Maths.FromEuler(Rise * (1 - view.Arrived), 0, 0)
        );
        // Through a wider lens, too.
        var wide = camera.HalfHeight() / MathF.Tan(CockpitView.View / 2 * Maths.ToRadians);
        Transform.LocalScale = new Vector3(wide, wide, 1) * Size;
    }
}
