namespace GameContent;

/// <summary>
/// The target of the stunt show: a large burning hoop covered with paper. The paper bursts when a bike jumps through, and the fire goes on
/// burning.
/// </summary>
internal static class BurningHoop
{
    private const int Rays = 14;
    private const float Hole = 2.3f;
    private const float Paper = 6.4f;
    private const float RimRadius = 7;

    /// <summary>Number of flames on the rim.</summary>
    private const int Flames = 26;

    /// <summary>Speed at which the flames run around the rim, in radians per second.</summary>
    private const float FlameSpeed = 1.6f;

    /// <summary>Closer than this, in metres, the hoop has its true size; farther away it is enlarged.</summary>
    private const float TrueSizeWithin = 60;

    private static readonly Color Ember = Color.Hex("FF3404");
    private static readonly Color Tip = Color.Hex("FF6410");

    /// <summary>A dark background makes the fire stand out.</summary>
    private static readonly Color Night = Color.Hex("2A1F6B");

    public static Landmark WithPaper => new(AddPaper)
    {
        TrueWithin = TrueSizeWithin,
        StandGrows = true,
        Stand = ContentStore.Shared("mesh hoop stand", Stand),
        Sound = ClipType.fanfare,
        Inside = static place => FireLooks.Blast(place),
    };

    /// <summary>Adds the flames around the paper in the hoop.</summary>
    public static void Light(SceneBuilder s, SceneObject target)
    {
        var fire = s.Object("Fire", target, new Vector3(0, Bullseye.Foot, 0));
        fire.Add<LargeFromAfar>().near = TrueSizeWithin;
        var hoop = NightThings.PutHoop(s, s.Object("Around", fire, new Vector3(0, Bullseye.Middle - Bullseye.Foot, 0)), RimRadius, Ember);
        AddFlames(s, hoop, RimRadius, FlameSpeed);
        if (target.Get<SceneTarget>() is not { shatterParent: { } pieces } hit)
            return;
        var paper = target.Add<TornPaper>();
        paper.pieces = pieces;
        paper.Enabled = false;
        hit.OnHitEvent.Bind(paper, static torn => torn.Tear());
    }

    /// <summary>Adds flames around a hoop, in two colours that run in opposite directions.</summary>
    /// <param name="flicker">How fast the flames run, in radians per second.</param>
    public static void AddFlames(SceneBuilder s, SceneObject hoop, float radius, float flicker)
    {
        foreach (var direction in (ReadOnlySpan<int>)[-1, 1])
        {
            var flames = s.Put(
                    "Flames",
                    Tongues(direction),
                    NightThings.Neon(direction > 0 ? Tip : Ember),
                    hoop,
                    new Vector3(0, 0, direction * 0.2f),
                    default,
                    radius / RimRadius
                )
                .WithoutShadow()
                .Add<RotateConstant>();
            flames.axis1 = Vector3.UnitZ;
            flames.angleSpeed = direction * flicker;
        }
    }

    private static void AddPaper(SceneBuilder s, SceneObject pieces)
    {
        for (var i = 0; i < Rays; i++)
        {
            var turn = i * 360f / Rays;
            Put(Ray(i % 2), Vector3.Transform(new Vector3(0, (Hole + Paper) / 2, 0), Maths.FromEuler(0, 0, turn)), turn);
        }
        for (var i = 0; i < 4; i++)
            Put(Quarter, default, i * 90);

        void Put(Mesh mesh, Vector3 at, float turn) => Landmark.Put(s, pieces, mesh, at, new Vector3(0, 0, turn), Paints.Shining);
    }

    private static Mesh Ray(int kind) => ContentStore.Shared($"mesh hoop paper {kind}", () =>
    {
        var wide = MathF.Tan(MathF.PI / Rays);
        var high = (Paper - Hole) / 2;
        return new MeshBuilder { Variation = 0 }
            .Paint((kind == 0 ? Night : Palette.RailRed).WithAlpha(0.6f))
            .Plate([new(-Hole * wide, -high), new(Hole * wide, -high), new(Paper * wide, high), new(-Paper * wide, high)], 0.3f)
            .Build("hoop paper");
    });

    private static Mesh Quarter =>
        ContentStore.Shared(
            "mesh hoop paper heart",
            static () =>
                new MeshBuilder { Variation = 0 }
                    .Paint(Palette.Yellow.WithAlpha(0.4f))
                    .Plate([new(0, 0), new(Hole, 0), new(Hole * 0.72f, Hole * 0.72f), new(0, Hole)], 0.4f)
                    .Build("hoop paper heart")
        );

    /// <summary>A ring of flames. They lean in the direction in which the ring rotates.</summary>
    private static Mesh Tongues(int direction) => ContentStore.Shared($"mesh hoop flames {direction}", () =>
    {
        var mesh = new MeshBuilder(1631) { Variation = 0 };
        for (var i = 0; i < Flames; i++)
        {
            var high = i % 3 == 0 ? 1.9f : i % 3 == 1 ? 1.1f : 1.5f;
            mesh.Push()
                .Turn(0, 0, (i + direction * 0.25f) * 360f / Flames)
                .Move(0, RimRadius, 0)
                .Plate([new(-0.7f, -0.1f), new(0.7f, -0.1f), new(-direction * 0.5f, high)], 0.2f)
                .Pop();
        }
        return mesh.Build("hoop flames");
    });

    private static Mesh Stand()
    {
        var mesh = new MeshBuilder(1632) { Variation = 0.02f }.Paint(Palette.Steel);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Rod(new(side * 8.6f, 0, 0), new(side * 6, Bullseye.Middle - 4.2f, 0), 0.3f, 8)
                .Rod(new(side * 4.4f, 0, 0), new(side * 4.6f, Bullseye.Middle - 5.6f, 0), 0.3f, 8);
        return mesh.Build("hoop stand");
    }
}
