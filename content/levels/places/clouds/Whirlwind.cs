namespace GameContent;

/// <summary>A whirlwind above the clouds that throws vehicles up.</summary>
internal static class Whirlwind
{
    private const float Width = 9;
    private const float Height = 70;
    private const float Bottom = -32;
    private const int Coins = 60;
    private const int LayerCount = 12;

    /// <summary>
    /// Share of the whirlwind's height that has dense clouds. The upper part is thin, so that the target stays visible through it.
    /// </summary>
    private const float DenseShare = 0.5f;

    private const float ThinBandWidth = 0.24f;

    private static readonly Color Storm = Color.Hex("5B6FD8");
    private static readonly Color StormLight = Color.Hex("B9A4F2");

    /// <param name="lift">Upward speed that vehicles get, in metres per second.</param>
    public static void Put(SceneBuilder s, SceneObject parent, Vector3 at, float lift)
    {
        var wind = s.Object("Whirlwind", parent, at with { Y = Bottom });
        var air = s.Put("Air", s.Shared("mesh whirlwind air", Column), WaterPaints.Threads(0.22f, 0.05f), wind).WithoutShadow();
        var flow = air.Add<WaterUVAnim>();
        flow.speed = new Vector2(0.6f, -1.5f);
        flow.renderers = [air.Get<MeshRenderer>()!];
        var clouds = s.Object("Clouds", wind);
        for (var i = 0; i < LayerCount; i++)
        {
            var turn = s.Put(
                    "Cloud",
                    s.Shared("mesh whirlwind " + i, () => Turn(i)),
                    Paints.Matte,
                    clouds,
                    new Vector3(0, i * Height / LayerCount, 0)
                )
                .WithoutShadow()
                .Add<RotateConstant>();
            turn.axis1 = Vector3.UnitY;
            turn.angleSpeed = 4 - i * 0.2f;
        }
        // Hide the clouds near the camera, so that the player sees ahead.
        clouds.Add<ClearView>().near = 19;
        wind.AddZone(new Vector3(Width, 2 * Height + 60, 4));
        var rise = wind.Add<TrampolineTrigger>();
        rise.trampolinePower = 0;
        rise.trampolineForwardFactor = 0;
        rise.constantVelocityToAdd = lift;
        rise.clipsOnTrigger = [ClipType.boostStartWingsuit];
        wind.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(Coins, Coins);
    }

    /// <summary>A column of air that is visible from all sides.</summary>
    private static Mesh Column()
    {
        var mesh = new MeshBuilder { Variation = 0 };
        Vector3[] path = [default, new(0, Height / 2, 0.01f), new(0, Height + 20, 0.02f)];
        for (var turn = 0; turn < 180; turn += 45)
            mesh.Push().Turn(0, turn, 0).Ribbon(path, Width * 0.8f).Pop();
        return mesh.Build("whirlwind air");
    }

    /// <summary>
    /// One layer of the whirlwind: two bands of cloud that are pointed at both ends. Each layer is wider than the one below.
    /// </summary>
    private static Mesh Turn(int number)
    {
        // Make the lower layers of the whirlwind dark, so that they stand out from the white clouds.
        var mesh = new MeshBuilder((ulong)(2401 + number)) { Variation = 0.03f };
        for (var band = 0; band < 2; band++)
        {
            var part = (number + band / 2f) / LayerCount;
            if (part > DenseShare && band > 0)
                break;
            mesh.Paint(Color.Lerp(Storm, StormLight, part));
            AddBand(
                mesh,
                2.6f + 6.4f * part,
                band * Height / LayerCount / 2,
                number * 2.1f + band * 2.6f,
                part < DenseShare ? 0.7f + 0.6f * part : ThinBandWidth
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
            // The bands of cloud are round on the outside and flat on the inside.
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
