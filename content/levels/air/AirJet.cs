namespace GameContent;

/// <summary>A water jet that shoots up from the ground and lifts vehicles that fly through it.</summary>
internal static class AirJet
{
    private const float Width = 4;

    /// <summary>Distance to each side of the middle in which the jet lifts a vehicle, in metres.</summary>
    private const float Reach = 3.5f;

    /// <summary>Size of the ring on a small jet, as a fraction of the ring on a large one.</summary>
    private const float SmallRing = 0.85f;

    private const float Height = 46;
    private const int Worth = 100;

    /// <summary>
    /// Shape of the water column: its radius, and the height relative to the flight path at which it has this radius, in metres. It begins
    /// below the ground.
    /// </summary>
    private static readonly Vector2[] ColumnProfile = [new(1.1f, -36), new(1.3f, -9), new(1.6f, -5.5f), new(2.1f, -4.1f)];

    /// <summary>
    /// Height of the foam relative to the flight path, in metres. The foam is so low that it hides neither the ring on top of the jet nor
    /// the target.
    /// </summary>
    private const float FoamHeight = -4.2f;

    /// <summary>
    /// If a vehicle will miss the jet, the water sinks this long before the vehicle passes, in seconds. Otherwise the vehicle would seem to
    /// fly through it without effect.
    /// </summary>
    private const float SinkTime = 0.6f;

    /// <summary>Distance from the middle of a vehicle to its side, in metres.</summary>
    private const float VehicleHalfWidth = 1;

    /// <summary>Direction from which the whole column is lit, so that its upper part is as bright as its lower part.</summary>
    private static readonly Vector3 LightDirection = Vector3.Normalize(new(0, 1, -1.2f));

    /// <summary>Strength of a small jet, as a fraction of a large one's.</summary>
    private const float SmallStrength = 0.5f;

    /// <param name="at">Position of the jet, at the height of the ramp's end.</param>
    public static void Build(SceneBuilder s, FlightStops flight, Vector3 at) => Build(s, flight, at, 1);

    /// <param name="at">Position of the jet, at the height of the ramp's end.</param>
    public static void BuildSmall(SceneBuilder s, FlightStops flight, Vector3 at) => Build(s, flight, at, SmallStrength);

    private static void Build(SceneBuilder s, FlightStops flight, Vector3 at, float share)
    {
        var basin = s.Put("Basin", s.Shared("mesh jet basin", Basin), Paints.Matte, flight.Object, at with { Y = 0 });
        flight.HideAtEnd(basin);
        // During the flight, the jet's top moves to the vehicle's height.
        var jet = flight.AddStop(s, at);
        flight.HideAtEnd(jet);
        var look = s.Object("Look", jet);
        if (Levels.IsProduct)
        {
            var missed = jet.Add<MissedRing>();
            missed.look = look.Transform;
            missed.foot = basin.Transform;
            missed.radius = Reach;
            missed.closeBefore = SinkTime;
            missed.reach = Reach + VehicleHalfWidth;
        }
        var flow = jet.Add<WaterUVAnim>();
        flow.speed = new Vector2(0, -1.6f);
        flow.renderers =
        [
            s.Put("Column", s.Shared("mesh jet column", Column), WaterPaints.Spout(0.07f), look).WithoutShadow().Get<MeshRenderer>()!,
        ];
        var dance = s.Put("Foam", s.Shared("mesh jet foam", Foam), Paints.Foam, look, new Vector3(0, FoamHeight, 0))
            .WithoutShadow()
            .Add<Swaying>();
        dance.reach = new Vector3(0, 0.7f, 0);
        dance.period = 0.5f;
        var pass = AirThrow.Put(s, jet, new Vector3(2 * Reach, Height, 3));
        AddRing(s, pass, share < 1 ? SmallRing : 1);
        pass.lift = 8;
        pass.push = 0.05f;
        pass.strength = share;
        pass.sound = ClipType.waterSplash;
        pass.advice = "aim_jets";
        pass.AddRush(s, Color.White, Width);
        WaterLooks.Shower(s.Object("Shower", pass.rush!.Object)).Object.Add<LensWetter>();
        pass.Object.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(Worth, Worth);
    }

    /// <summary>Adds a ring on top of the jet. The water alone is hard to see behind the vehicle.</summary>
    private static void AddRing(SceneBuilder s, AirThrow pass, float size)
    {
        var ring = s.Put("Rim", AirThings.Ring, Paints.Gloss, pass.Object, default, default, size);
        pass.AddRing(s, ring, Palette.Pink, AirRing.Radius);
        AirRing.AddLift(s, pass, ring);
    }

    /// <summary>The water column. Its v texture coordinate follows the water's path, so that the texture can flow along it.</summary>
    private static Mesh Column()
    {
        const int sides = 10;
        var mesh = new MeshBuilder { Variation = 0, Lit = LightDirection };
        var gone = 0f;
        for (var i = 0; i + 1 < ColumnProfile.Length; i++)
        {
            var next = gone + Vector2.Distance(ColumnProfile[i], ColumnProfile[i + 1]);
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
            return new Vector3(cos * ColumnProfile[ring].X, ColumnProfile[ring].Y, sin * ColumnProfile[ring].X);
        }
    }

    /// <summary>Foam that falls to all sides in arcs and ends in drops. A compact shape would look like a cloud or a rock.</summary>
    private static Mesh Foam()
    {
        const int arcs = 9;
        const int parts = 7;
        var mesh = new MeshBuilder(194) { Variation = 0.02f };
        mesh.Paint(Palette.White).Blob(new(0, 0.2f, 0), new Vector3(1.7f, 0.8f, 1.7f), 0.04f, 2);
        for (var arc = 0; arc < arcs; arc++)
        {
            var (sin, cos) = MathF.SinCos(arc * MathF.Tau / arcs);
            var arcReach = 1.8f + arc % 3 * 0.4f;
            var rise = 1.6f + arc * 4 % 3 * 0.5f;
            for (var i = 0; i < parts; i++)
            {
                var part = (i + 1f) / parts;
                var outward = 1 + arcReach * part;
                mesh.Paint(Color.Lerp(Palette.White, Color.Hex("4CC4FF"), part))
                    .Blob(
                        new(cos * outward, rise * part * (1.7f - 1.9f * part), sin * outward),
                        Maths.Lerp(0.7f, 0.15f, part),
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
