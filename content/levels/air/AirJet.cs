namespace GameContent;

/// <summary>A column of water that shoots up from the ground, and takes up whoever flies through it.</summary>
internal static class AirJet
{
    private const float Width = 4;

    /// <summary>To each side of its middle, where it still takes a vehicle up.</summary>
    private const float Reach = 3.5f;

    private const float Height = 46;
    private const int Worth = 100;

    /// <summary>Of the column, by the height above who flies through it. It comes out of the ground.</summary>
    private static readonly Vector2[] Trunk = [new(1.5f, -36), new(1.7f, -8), new(2.1f, -3.5f), new(3, -1.5f)];

    /// <summary>Of the foam, above who flies through it: it stays below the target.</summary>
    private const float Crown = -1.6f;

    /// <summary>
    /// Seconds before somebody passes beside it: right behind his vehicle it would seem to go through that, and do nothing.
    /// </summary>
    private const float Sinks = 0.6f;

    /// <summary>Metres from the middle of a vehicle to its side.</summary>
    private const float HalfVehicle = 1;

    /// <summary>Whoever comes sees water as bright above him as below.</summary>
    private static readonly Vector3 TowardEye = Vector3.Normalize(new(0, 1, -1.2f));

    /// <summary>Of a large one, what a small one does.</summary>
    private const float Small = 0.5f;

    /// <param name="at">Its height is that of the ramp's end.</param>
    public static void Build(SceneBuilder s, FlightWay way, Vector3 at) => Build(s, way, at, 1);

    /// <param name="at">Its height is that of the ramp's end.</param>
    public static void BuildSmall(SceneBuilder s, FlightWay way, Vector3 at) => Build(s, way, at, Small);

    private static void Build(SceneBuilder s, FlightWay way, Vector3 at, float share)
    {
        var basin = s.Put("Basin", s.Shared("mesh jet basin", Basin), Paints.Matte, way.Object, at with { Y = 0 });
        way.HideAtEnd(basin);
        // It shoots as high as he flies.
        var jet = way.AddStop(s, at);
        way.HideAtEnd(jet);
        var look = s.Object("Look", jet);
        if (Levels.IsHere)
        {
            var missed = jet.Add<MissedRing>();
            missed.look = look.Transform;
            missed.foot = basin.Transform;
            missed.radius = Reach;
            missed.soon = Sinks;
            missed.reach = Reach + HalfVehicle;
        }
        var flow = jet.Add<WaterUVAnim>();
        flow.speed = new Vector2(0, -1.6f);
        flow.renderers =
        [
            s.Put("Column", s.Shared("mesh jet column", Column), WaterPaints.Spout(0.07f), look).WithoutShadow().Get<MeshRenderer>()!,
        ];
        var dance = s.Put("Foam", s.Shared("mesh jet foam", Foam), Paints.Foam, look, new Vector3(0, Crown, 0))
            .WithoutShadow()
            .Add<Swaying>();
        dance.reach = new Vector3(0, 0.7f, 0);
        dance.period = 0.5f;
        var pass = AirThrow.Put(s, jet, new Vector3(2 * Reach, Height, 3));
        pass.lift = 8;
        pass.push = 0.05f;
        pass.strength = share;
        pass.sound = ClipType.waterSplash;
        pass.advice = "aim_jets";
        pass.AddRush(s, Color.White, Width);
        WaterLooks.Shower(s.Object("Shower", pass.rush!.Object)).Object.Add<LensWetter>();
        pass.Object.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(Worth, Worth);
    }

    /// <summary>Water runs along it: the second coordinate is the way it has come.</summary>
    private static Mesh Column()
    {
        const int sides = 10;
        var mesh = new MeshBuilder { Variation = 0, Lit = TowardEye };
        var gone = 0f;
        for (var i = 0; i + 1 < Trunk.Length; i++)
        {
            var next = gone + Vector2.Distance(Trunk[i], Trunk[i + 1]);
            for (var side = 0; side < sides; side++)
            {
                var a = At(i, side);
                var b = At(i + 1, side);
                var c = At(i + 1, side + 1);
                var d = At(i, side + 1);
                mesh.TextureMap = at => new Vector2((at == a || at == b ? side : side + 1f) / sides, at == a || at == d ? gone : next);
                mesh.Quad(a, b, c, d);
            }
            gone = next;
        }
        return mesh.Build("jet");

        Vector3 At(int ring, int side)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            return new Vector3(cos * Trunk[ring].X, Trunk[ring].Y, sin * Trunk[ring].X);
        }
    }

    /// <summary>Falls apart to all sides in bows of foam, which end in drops: it must not look like a cloud, or like a rock.</summary>
    private static Mesh Foam()
    {
        const int bows = 9, parts = 7;
        var mesh = new MeshBuilder(194) { Variation = 0.02f };
        mesh.Paint(Palette.White).Blob(new(0, 0.9f, 0), new Vector3(2.1f, 1.5f, 2.1f), 0.04f, 2);
        for (var bow = 0; bow < bows; bow++)
        {
            var (sin, cos) = MathF.SinCos(bow * MathF.Tau / bows);
            var reach = 3 + bow % 3 * 0.6f;
            var rise = 3.4f + bow * 4 % 3;
            for (var i = 0; i < parts; i++)
            {
                var part = (i + 1f) / parts;
                var aside = 1 + reach * part;
                mesh.Paint(Color.Lerp(Palette.White, Color.Hex("4CC4FF"), part))
                    .Blob(
                        new(cos * aside, rise * part * (1.7f - 1.9f * part), sin * aside),
                        Maths.Lerp(1.15f, 0.2f, part),
                        0.04f,
                        part < 0.6f ? 2 : 1
                    );
            }
        }
        return mesh.Build("jet foam");
    }

    private static Mesh Basin()
    {
        var mesh = new MeshBuilder(193) { Variation = 0.03f };
        for (var i = 0; i < 16; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 16);
            mesh.Paint(i % 2 == 0 ? Palette.White : Palette.Cyan).Blob(new(cos * 3, 0.3f, sin * 3), 0.75f, 0, 1);
        }
        return mesh.Build("jet basin");
    }
}
