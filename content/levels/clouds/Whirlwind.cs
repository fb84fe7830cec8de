namespace GameContent;

/// <summary>It stands over the clouds, and carries up whoever flies into it: the faster he falls, the higher.</summary>
internal sealed class Whirlwind : Component
{
    private const float Width = 9;
    private const float Height = 70;
    private const float Foot = -32;
    private const int Worth = 60;
    private const int Turns = 12;

    /// <summary>The share of its height that lies below the way. What turns above that is thin: the target is seen through it.</summary>
    private const float Dense = 0.5f;

    private const float Thread = 0.24f;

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
        var air = s.Put("Air", s.Shared("mesh whirlwind air", Column), WaterPaints.Threads(0.22f, 0.05f), wind).WithoutShadow();
        var flow = air.Add<WaterUVAnim>();
        flow.speed = new Vector2(0.6f, -1.5f);
        flow.renderers = [air.Get<MeshRenderer>()!];
        var clouds = s.Object("Clouds", wind);
        for (var i = 0; i < Turns; i++)
        {
            var turn = s.Put(
                    "Cloud",
                    s.Shared("mesh whirlwind " + i, () => Turn(i)),
                    Paints.Matte,
                    clouds,
                    new Vector3(0, i * Height / Turns, 0)
                )
                .WithoutShadow()
                .Add<RotateConstant>();
            turn.axis1 = Vector3.UnitY;
            turn.angleSpeed = 4 - i * 0.2f;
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
        flier.Velocity = flier.Velocity with
        {
            Y = Math.Max(Maths.Lerp(flier.Velocity.Y, Rise - Math.Min(flier.Velocity.Y, 0) * Swoop, strength), flier.Velocity.Y),
        };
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

    /// <summary>Two bands of cloud that run around, pointed at both ends. Each turn is wider than the one below.</summary>
    private static Mesh Turn(int number)
    {
        // Dark below, as it comes out of white clouds.
        var mesh = new MeshBuilder((ulong)(2401 + number)) { Variation = 0.03f };
        for (var band = 0; band < 2; band++)
        {
            var part = (number + band / 2f) / Turns;
            if (part > Dense && band > 0)
                break;
            mesh.Paint(Color.Lerp(Storm, StormLight, part));
            AddBand(
                mesh,
                2.6f + 6.4f * part,
                band * Height / Turns / 2,
                number * 2.1f + band * 2.6f,
                part < Dense ? 0.7f + 0.6f * part : Thread
            );
        }
        return mesh.Build("whirlwind");
    }

    private static void AddBand(MeshBuilder mesh, float radius, float foot, float from, float half)
    {
        const int steps = 18;
        const float length = 5.1f;
        for (var i = 0; i < steps; i++)
        {
            var a = i;
            var b = i + 1;
            // Round outside, flat inside.
            mesh.Quad(At(a, -1), At(b, -1), At(b, 0), At(a, 0))
                .Quad(At(a, 0), At(b, 0), At(b, 1), At(a, 1))
                .Quad(At(a, 1), At(b, 1), At(b, -1), At(a, -1));
        }

        Vector3 At(int step, int up)
        {
            var (sin, cos) = MathF.SinCos(from + length * step / steps);
            var wide = half * MathF.Sin(step * MathF.PI / steps);
            var away = radius + (up == 0 ? wide * 0.7f : 0);
            return new Vector3(cos * away, foot + 2.2f * step / steps + up * wide, sin * away);
        }
    }
}
