namespace GameContent;

/// <summary>It stands over the clouds, and carries up whoever flies into it: the faster he falls, the higher.</summary>
internal sealed class Whirlwind : Component
{
    private const float Width = 9;
    private const float Height = 70;
    private const float Foot = -32;
    private const int Worth = 60;
    private const int Turns = 12;

    // Metres a second: what it gives everybody, and for each that he falls by.
    private const float Rise = 8;
    private const float Swoop = 0.25f;

    private static readonly Color Storm = Color.Hex("5B6FD8");
    private static readonly Color StormLight = Color.Hex("B9A4F2");

    public float strength = 1;

    private bool _isUsed;

    public static void Put(SceneBuilder s, SceneObject parent, Vector3 at, float strength)
    {
        var wind = s.Object("Whirlwind", parent, at with { Y = Foot });
        var air = s.Put("Air", s.Shared("mesh whirlwind air", Column), WaterPaints.Threads(0.85f, 0.05f), wind).WithoutShadow();
        var flow = air.Add<WaterUVAnim>();
        (flow.speed, flow.renderers) = (new Vector2(0.6f, -1.5f), [air.Get<MeshRenderer>()!]);
        var clouds = s.Object("Clouds", wind);
        for (var i = 0; i < Turns; i++)
        {
            var turn = s.Put("Cloud", s.Shared("mesh whirlwind " + i, () => Turn(i)), Paints.Cloud, clouds, new Vector3(0, i * Height / Turns, 0)).WithoutShadow().Add<RotateConstant>();
            (turn.axis1, turn.angleSpeed) = (Vector3.UnitY, 4 - i * 0.2f);
        }
        // Who flies through sees where to.
        clouds.Add<ClearView>().near = 19;
        wind.AddZone(new Vector3(Width, 2 * Height + 60, 4));
        wind.Add<Whirlwind>().strength = strength;
        wind.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(Worth, Worth);
    }

    protected override void TriggerBegan(Collider other)
    {
        if (_isUsed || AirThrow.FlierOf(other) is not { } flier)
            return;
        _isUsed = true;
        flier.Velocity = flier.Velocity with { Y = Math.Max(Maths.Lerp(flier.Velocity.Y, (Rise - Math.Min(flier.Velocity.Y, 0) * Swoop) * SteepLeap.Gain, strength), flier.Velocity.Y) };
        SfxManager.Instance?.PlaySound(ClipType.boostStartWingsuit);
    }

    /// <summary>Seen from all sides.</summary>
    private static Mesh Column()
    {
        var mesh = new MeshBuilder { Variation = 0 };
        Vector3[] way = [default, new(0, Height / 2, 0.01f), new(0, Height + 20, 0.02f)];
        for (var turn = 0; turn < 180; turn += 45)
            mesh.Push().Turn(0, turn, 0).Ribbon(way, Width * 0.8f).Pop();
        return mesh.Build("whirlwind air");
    }

    /// <summary>Each is wider than the one below.</summary>
    private static Mesh Turn(int number)
    {
        const int puffs = 5;
        // Dark below, as it comes out of white clouds.
        var mesh = new MeshBuilder((ulong)(2401 + number)) { Variation = 0.03f }.Paint(Color.Lerp(Storm, StormLight, number / (Turns - 1f)));
        for (var i = 0; i < puffs; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / puffs + number * 0.6f);
            var reach = 2.2f + number * 0.5f;
            mesh.Blob(new(cos * reach, i * Height / Turns / puffs, sin * reach), new Vector3(2.4f, 0.8f, 2.4f) * (0.7f + number * 0.06f), 0.05f, 0);
        }
        return mesh.Build("whirlwind");
    }
}
