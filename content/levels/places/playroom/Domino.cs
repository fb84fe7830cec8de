namespace GameContent;

/// <summary>
/// A domino as high as a tower. It stands beside the course and falls across it when a vehicle comes. The other side of the course stays
/// free.
/// </summary>
internal sealed class Domino : Component
{
    private const float Height = 50;
    private const float Width = 24;
    private const float Depth = 5;

    /// <summary>Distance from the middle of the course to the lower edge around which the domino tips over, in metres.</summary>
    private const float EdgeDistance = 18;

    /// <summary>How far the falling domino reaches beyond the middle of the course when the vehicle passes, in metres.</summary>
    private const float ReachPastMiddle = 3;

    /// <summary>The domino begins to fall this long before the vehicle passes it, in seconds.</summary>
    private const float FallTime = 1.5f;

    /// <summary>
    /// Largest angle between the falling domino and the vertical when the vehicle passes, in degrees. Vehicles that fly low still fit below
    /// a domino at this angle.
    /// </summary>
    private const float MaxLean = 55;

    /// <summary>Distance from the middle of a vehicle to its outside, in metres.</summary>
    private const float VehicleRadius = 1.4f;

    /// <summary>Forward speed that a vehicle loses when it hits a domino, as a fraction.</summary>
    private const float SpeedLoss = 0.07f;
    private const int PointsForHit = 40;
    private const int FragmentCount = 220;

    private const int KindCount = 12;

    private static readonly Color Ivory = Color.Hex("FFF4DF");
    private static readonly Color IvoryDark = Color.Hex("EBD9B8");

    private static readonly (float X, float Y)[] PipPlaces = [(-1, -1), (1, 1), (-1, 1), (1, -1), (0, -1), (0, 1), (0, 0)];

    /// <summary>The side of the course where the domino stands: 1 is right, -1 is left.</summary>
    public int side;

    public ParticleSystem? pieces;

    private Renderer _stone = null!;
    private float _fallen;
    private float _leaning;

    /// <param name="number">Decides how many dots the domino has, and their colour.</param>
    public static void Put(SceneBuilder s, SceneObject parent, float z, int side, int number)
    {
        var edge = s.Object("Domino", parent, new Vector3(side * EdgeDistance, 0, z));
        s.Put(
            "Stone",
            s.Shared($"mesh domino {number % KindCount}", () => Look(number % KindCount)),
            Paints.Gloss,
            edge,
            new Vector3(side * Width / 2, Height / 2, 0)
        );
        var domino = edge.Add<Domino>();
        domino.side = side;
        edge.Add<SlowDownTrigger>().slowDownPercent = SpeedLoss;
        domino.pieces = DebrisLooks.Splinters(
            s.Object("Pieces", parent, new Vector3(0, 0, z)),
            [Ivory, Ivory, IvoryDark, ColorOf(number % KindCount)]
        );
    }

    private static Color ColorOf(int number) =>
        (number % 4) switch
        {
            0 => Palette.RailRed,
            1 => Color.Hex("2F7BE0"),
            2 => Color.Hex("2FA866"),
            _ => Color.Hex("7B4FD0"),
        };

    private static Mesh Look(int number) => new MeshBuilder((ulong)(2701 + number)) { Variation = 0.01f }.Build("domino", mesh =>
    {
        mesh.Paint(Ivory)
            .Box(default, new(Width, Height, Depth), 0.8f)
            .Paint(IvoryDark)
            .Box(default, new(Width * 0.84f, 0.9f, Depth + 0.3f))
            .Paint(ColorOf(number));
        for (var half = 0; half < 2; half++)
            for (var i = 0; i < 1 + (number * 5 + half * 2) % 6; i++)
                // Add dots only to the front of the domino, because the back is never visible.
                mesh.Push()
                    .Move(PipPlaces[i].X * 6.8f, Height * (0.5f * half - 0.25f) + PipPlaces[i].Y * 7.4f, -Depth / 2)
                    .Turn(-90, 0, 0)
                    .Cylinder(new(0, -0.1f, 0), 2.4f, 0.3f, mesh.Coarse ? 10 : 14)
                    .Pop();
    });

    protected override void OnFirstFrame() => _stone = Below<MeshRenderer>()!;

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true, Rigid: var body } vehicle)
            return;
        var seconds = (Transform.Position.Z - body.Position.Z) / Math.Max(body.Velocity.Z, 1);
        if (_fallen == 0 && (vehicle.afterFirstHit || seconds > FallTime || seconds < 0))
            return;
        if (_fallen == 0)
            SfxManager.Instance?.PlaySound(ClipType.woodBreak2);
        _fallen += Time.Delta / FallTime;
        if (seconds > 0)
            _leaning = Math.Min(MathF.Atan((EdgeDistance + ReachPastMiddle) / Math.Max(body.Position.Y, 1)) / Maths.ToRadians, MaxLean);
        var angle = Math.Min(_leaning * _fallen * _fallen, 90);
        Transform.LocalRotation = Maths.FromEuler(0, 0, side * angle);
        if (!vehicle.afterFirstHit && IsMetBy(body))
            Burst(body);
        else if (angle == 90)
            Land();
    }

    /// <summary>Hides the domino while it is between the camera and a vehicle that has passed it.</summary>
    protected override void LateStep()
    {
        if (Camera.Main is { } camera)
            _stone.Enabled =
                Transform.Position.Z < camera.Transform.Position.Z - Depth || Transform.Position.Z > RearWheelDrive.WorldPos.Z;
    }

    private bool IsMetBy(Body body)
    {
        var at = Transform.ToLocal(body.Position);
        return Math.Abs(at.Z) < Depth / 2 + VehicleRadius
            && at.X * side > -VehicleRadius
            && at.X * side < Width
            && at.Y > 0
            && at.Y < Height;
    }

    /// <summary>
    /// Breaks the domino when a vehicle hits it. Otherwise it would cover the whole frame when the camera follows the vehicle.
    /// </summary>
    private void Burst(Body body)
    {
        Get<SlowDownTrigger>()!.SlowDown();
        PointsManager.Instance?.ShowHitNotification(body.Position + Vector3.UnitY, PointsForHit, true, Object);
        SfxManager.Instance?.PlaySound(ClipType.wallBricks1);
        if (pieces.OrNone() is { } all)
        {
            all.Transform.Position = body.Position + new Vector3(side * 2, 1, 4);
            all.Emit(FragmentCount);
        }
        Object.SetActive(false);
    }

    private void Land()
    {
        SfxManager.Instance?.PlaySound(ClipType.wallCement);
        Enabled = false;
    }
}
