namespace GameContent;

/// <summary>
/// The bonnet that the driver sees below the windscreen. It always stays at the same place on the screen. The vehicle's real bonnet would
/// hide the course as soon as the nose rises.
/// </summary>
internal sealed class Bonnet : Component
{
    /// <summary>Distance from the camera to the rear end of the bonnet, in metres.</summary>
    private const float Start = 1.1f;

    /// <summary>Distance from the camera to the front end of the bonnet, in metres.</summary>
    private const float End = 2.7f;

    /// <summary>How far the rear end of the bonnet is below the camera, in metres.</summary>
    private const float BelowAtStart = 0.46f;

    /// <summary>How far the front end of the bonnet is below the camera, in metres.</summary>
    private const float BelowAtEnd = 0.62f;

    private const float HalfWidth = 1.02f;

    /// <summary>Scale of the bonnet. It is small and close to the camera, so that the ramp never pokes through it.</summary>
    private const float Size = 0.29f;

    /// <summary>
    /// How far the bonnet is turned down at first, in degrees. It rises into view while the camera moves to the driver's seat.
    /// </summary>
    private const float RaiseAngle = 34;

    public Closeups view = null!;

    /// <summary>The bonnet's mesh, with the driver's eyes at its origin.</summary>
    private static Mesh Shape => ContentStore.Shared("mesh cockpit bonnet", static () =>
    {
        var mesh = new MeshBuilder(491) { Variation = 0.01f };
        // The bonnet's cross-section from left to right. It is higher over the front wheels.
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
                point.Rise - Maths.Lerp(BelowAtStart, BelowAtEnd, part * part * 0.7f + part * 0.3f),
                Maths.Lerp(Start, End, part)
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

    /// <summary>Moves the bonnet to the camera's place in this frame.</summary>
    public void Follow()
    {
        if (CameraMove.Instance?.Cam is not { } camera)
            return;
        Transform.Position = camera.Transform.Position;
        Transform.Rotation = camera.Transform.Rotation * Maths.FromEuler(RaiseAngle * (1 - view.Arrived), 0, 0);
        // The wider the camera's view, the larger the bonnet must be, so that it always fills the same part of the screen.
        var wide = camera.HalfHeight() / MathF.Tan(CockpitView.View / 2 * Maths.ToRadians);
        Transform.LocalScale = new Vector3(wide, wide, 1) * Size;
    }
}
