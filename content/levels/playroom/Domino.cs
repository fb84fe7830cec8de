namespace GameContent;

/// <summary>
/// A domino as high as a tower. It stands beside the way, and falls across it when somebody comes: there is room on the other
/// side.
/// </summary>
internal sealed class Domino : Component
{
    private const float Height = 50;
    private const float Width = 24;
    private const float Depth = 5;

    /// <summary>Metres from the middle to the edge that it falls over.</summary>
    private const float Aside = 18;

    /// <summary>Metres beyond the middle that it reaches when somebody comes by.</summary>
    private const float Across = 3;

    /// <summary>Seconds from when it begins to fall.</summary>
    private const float Warning = 1.5f;

    /// <summary>Degrees: whoever flies low has it above him.</summary>
    private const float MostLeaning = 55;

    /// <summary>Metres around the middle of a vehicle.</summary>
    private const float Room = 1.4f;

    // Who hits it is pushed aside, in metres a second, and loses that share of his speed.
    private const float Push = 11;
    private const float Loss = 0.11f;
    private const int Worth = 40;
    private const int PieceCount = 220;

    private const int Kinds = 12;

    private static readonly Color Ivory = Color.Hex("FFF4DF");
    private static readonly Color IvoryDark = Color.Hex("EBD9B8");

    private static readonly (float X, float Y)[] Six = [(-1, -1), (1, 1), (-1, 1), (1, -1), (0, -1), (0, 1), (0, 0)];

    /// <summary>1 on the right.</summary>
    public int side;

    public ParticleSystem? pieces;

    private Renderer _stone = null!;
    private float _fallen;
    private float _leaning;

    /// <param name="number">Its pips, in two halves.</param>
    public static void Put(SceneBuilder s, SceneObject parent, float z, int side, int number)
    {
        var edge = s.Object("Domino", parent, new Vector3(side * Aside, 0, z));
        s.Put(
            "Stone",
            s.Shared($"mesh domino {number % Kinds}", () => Look(number % Kinds)),
            Paints.Gloss,
            edge,
            new Vector3(side * Width / 2, Height / 2, 0)
        );
        var domino = edge.Add<Domino>();
        domino.side = side;
        domino.pieces = DebrisLooks.Splinters(
            s.Object("Pieces", parent, new Vector3(0, 0, z)),
            [Ivory, Ivory, IvoryDark, ColorOf(number % Kinds)]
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
                // Only the side that one comes from is seen.
                mesh.Push()
                    .Move(Six[i].X * 6.8f, Height * (0.5f * half - 0.25f) + Six[i].Y * 7.4f, -Depth / 2)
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
        if (_fallen == 0 && (vehicle.afterFirstHit || seconds > Warning || seconds < 0))
            return;
        if (_fallen == 0)
            SfxManager.Instance?.PlaySound(ClipType.woodBreak2);
        _fallen += Time.Delta / Warning;
        if (seconds > 0)
            _leaning = Math.Min(MathF.Atan((Aside + Across) / Math.Max(body.Position.Y, 1)) / Maths.ToRadians, MostLeaning);
        var angle = Math.Min(_leaning * _fallen * _fallen, 90);
        Transform.LocalRotation = Maths.FromEuler(0, 0, side * angle);
        if (!vehicle.afterFirstHit && IsMetBy(body))
            Burst(body);
        else if (angle == 90)
            Land();
    }

    /// <summary>Whoever has come by is seen, and not what falls behind him.</summary>
    protected override void LateStep()
    {
        if (Camera.Main is { } eye)
            _stone.Enabled = Transform.Position.Z < eye.Transform.Position.Z - Depth || Transform.Position.Z > RearWheelDrive.WorldPos.Z;
    }

    private bool IsMetBy(Body body)
    {
        var at = Transform.ToLocal(body.Position);
        return Math.Abs(at.Z) < Depth / 2 + Room && at.X * side > -Room && at.X * side < Width && at.Y > 0 && at.Y < Height;
    }

    /// <summary>Into pieces, or it would fill the eye that follows.</summary>
    private void Burst(Body body)
    {
        var speed = body.Velocity;
        body.Velocity = new Vector3(-side * Push, speed.Y, speed.Z * (1 - Loss));
        PointsManager.Instance?.ShowHitNotification(body.Position + Vector3.UnitY, Worth, true, Object);
        SfxManager.Instance?.PlaySound(ClipType.wallBricks1);
        if (pieces.OrNone() is { } all)
        {
            all.Transform.Position = body.Position + new Vector3(side * 2, 1, 4);
            all.Emit(PieceCount);
        }
        Object.SetActive(false);
    }

    private void Land()
    {
        SfxManager.Instance?.PlaySound(ClipType.wallCement);
        Enabled = false;
    }
}
