/*
 * Builds a course whose target travels with a train behind a row of powder stores. The base class
 * FarCourse takes the settings, such as light, colours, land and props, from overridden members,
 * and the scene from three methods. Dress lines the course with the town, BuildGoal lays the
 * rails, heaps and powder stores around the goal, and DressTarget hangs the train on the target
 * itself, so the wagons go where the target goes. HeightAt and Ground give the shape and colour of
 * the land for a position.
 */
using static Game.TrainGameManager;

namespace GameContent;

/// <summary>The target is on a train that moves back and forth, and vehicles that land too early hit powder stores.</summary>
internal sealed class WestCourse() : FarCourse("West")
{
    /// <summary>Factor by which the wagons are enlarged to suit the target. Their meshes were made for toy trains.</summary>
    private const float WagonSize = 1.5f;

    private const float WagonMass = 60;

    /// <summary>The share of its speed that a vehicle loses when it hits a wagon.</summary>
    private const float WagonDrag = 0.15f;

    /// <summary>Distance from the camera within which wagons are hidden after a win, in metres.</summary>
    private const float WinnersViewRoom = 18;

    /// <summary>Largest distance from a powder store to the target, in metres.</summary>
    private const float PowderFrom = 96;

    /// <summary>Smallest distance from a powder store to the target, in metres.</summary>
    private const float PowderTo = 44;

    /// <summary>
    /// SunDirection has a negative y, so it points the way the light falls and not towards the sun.
    /// Its length is about 0.92, and 0.55 / 0.92 puts the sun about 37 degrees above the horizon,
    /// in spite of the name.
    /// </summary>
    private static readonly Daylight HighNoon = new("high noon")
    {
        Horizon = Color.Hex("FFE3B0"),
        Middle = Color.Hex("86D2DC"),
        Top = Color.Hex("2478C8"),
        SunColor = Color.Hex("FFDFA0"),
        SunIntensity = 2.6f,
        SunDirection = new Vector3(-0.58f, -0.55f, 0.45f),
        Ambient = Color.Hex("B5A0B0"),
        HazeEnd = 1600,
    };

    private static readonly Color Sage = Color.Hex("94A65A");

    public override float[] Targets => [738, 742, 746];

    protected override Punchline Punchline => Punchline.CowboyHat;

    public override Daylight Light => HighNoon;

    protected override float JumpRise => 20;

    public override CourseLook Look { get; } = new()
    {
        Dress = RampDress.Planks,
        Deck = Color.Hex("9C5F3C"),
        DeckLight = Color.Hex("B07249"),
        Arrow = Color.Hex("FFE9C0"),
        Rail = Color.Hex("3C9C94"),
        RailLight = Color.Hex("FFE9C0"),
        Post = Color.Hex("7A4A34"),
        Brace = Color.Hex("C9604A"),
        Heart = Palette.RailRed,
    };

    public override Islet Islet => new(
        WestThings.Prairie,
        WestThings.Mesa,
        (WestThings.Saloon(0), new(-0.3f, 0, 0.55f), 0.045f),
        (WestThings.WaterTower, new(0.4f, 0, 0.6f), 0.035f),
        (DesertThings.Cactus, new(0.15f, 0, -0.58f), 0.09f));

    protected override RampFoot BelowRamp =>
        new() { Large = [WestThings.Saloon(0), WestThings.WaterTower, WestThings.Saloon(1)], Plant = static _ => DesertThings.Cactus };

    protected override bool IsOnGround => true;

    /// <summary>
    /// The wagons and their smoke are children of the target and swing with it, while the rails and
    /// powder stores are children of the goal.
    /// </summary>
    protected override float TargetSwing => 6;

    /// <summary>
    /// The order of the tests in Mountains matters: steep slopes are Mesa at any height, flatter
    /// places above 0.25 get the lighter red, and the rest falls back to Ground.
    /// </summary>
    protected override Landscape Land { get; } = new()
    {
        Height = HeightAt,
        Paint = Ground,
        Hills = Ground,
        Mountains = static (at, height, steep) => steep > 0.4f ? WestThings.Mesa : height > 0.25f ? Color.Hex("D98A78") : Ground(at),
        To = new Vector2(150, FarEnd),
    };

    protected override (GroundCover, float, float)[] Covers { get; } = [(Trail, 0, 600)];

    protected override PropKit Props => WestThings.Props;

    protected override Gift[] Gifts { get; } = [Gift.Crates, Gift.Bow];

    private static readonly GroundCover Trail = new("wagon trail", static pen =>
    {
        // The 17 on each side returns in ClosedHalf and in the test that makes tufts three times
        // as large farther out, so these values belong together.
        pen.Field(WestThings.Dry, -17, 0, 17, GroundCover.Length);
        pen.Tracks(Color.Hex("A8744A"), -2, 0.5f, 2, 2);
        pen.Tracks(Color.Hex("A8744A"), 6, 0.5f, -2, 2);
        pen.ScatterBeside(
            12,
            2,
            17,
            at => pen.Patch(pen.OneOf(WestThings.Prairie, Color.Hex("C08A50"), Sage), at, pen.Chance(1.2f, 3.4f), 1)
        );
        pen.Kerb(Color.Hex("3C9C94"), Color.Hex("FFE9C0"), 14, 0.7f, 16);
        pen.ScatterBeside(
            130,
            2,
            31,
            at => pen.Tuft(at, pen.Chance(0.2f, 0.4f) * (Math.Abs(at.X) > 17 ? 3 : 1), pen.OneOf(Color.Hex("F0D08A"), Sage))
        );
        pen.ScatterBeside(12, 3, 30, at => pen.Stone(at, pen.Chance(0.2f, 0.7f), WestThings.Mesa));
    })
    { ClosedHalf = 17 };

    /// <summary>Height of the ground, with table mountains behind the town.</summary>
    private static float HeightAt(float x, float z)
    {
        // The factor 9 and the clamp turn smooth noise into flat tops with steep sides. Noise up
        // to 0.12 gives 0, and from about 0.23 it gives 1. Noise of 0.15 gives 0.27, which is
        // about 9 of the full 34 metres where Beside is 1.
        var table = Maths.Clamp01((Relief.At(x * 0.013f, z * 0.011f, 251) - 0.12f) * 9) * Beside(x, 78, 10);
        return 1.4f * Relief.Rough(x * 0.02f, z * 0.02f, 252) * Beside(x, CourseHalfWidth + 14, 30) + table * 34 + Rise(z);
    }

    /// <summary>
    /// Above 5 metres, rock is striped in layers 5 metres thick: a height of 7 gives 1 and the
    /// lighter red, 12 gives 2 and Mesa. Lower ground is chosen by noise.
    /// </summary>
    private static Color Ground(Vector3 at) =>
        at.Y > 5
            ? (int)(at.Y / 5) % 2 == 0
                ? WestThings.Mesa
                : Color.Hex("D98A78")
            : Relief.At(at.X * 0.04f, at.Z * 0.04f, 253) > 0.1f
                ? WestThings.Prairie
                : WestThings.Dry;

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        AddHills(s, scenery, () => Land.Ring("west ring", 120));
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 200), 20);
        Dressing.Birds(s, scenery, (0, 40, 150, 46), (14, 34, 340, 36));
        PutDistances(s, scenery, Signs.Distances("west", 50, 500, 50, 2 * CourseHalfWidth - 2));
        foreach (var (i, side, z) in SidesOfCourse(26, 25))
        {
            // Steps the buildings between 26 and 30 metres from the middle, so that their fronts
            // don't form one straight wall.
            var x = side * (26 + i % 5);
            var isTower = i % 9 == 4;
            s.Put(
                "Town",
                isTower ? WestThings.WaterTower : WestThings.Saloon(i),
                Paints.Matte,
                scenery,
                new Vector3(x, -0.1f, z),
                new Vector3(0, side * -90, 0),
                1.35f
            );
            if (i % 2 == 0)
                s.Put(
                    "Cactus",
                    DesertThings.Cactus,
                    Paints.Matte,
                    scenery,
                    new Vector3(-side * (20 + i % 3 * 1.5f), 0, z + 9),
                    new Vector3(0, i * 50, 0),
                    1.6f
                );
        }
    }

    protected override void DressTarget(SceneBuilder s, SceneObject target)
    {
        // The target must already have its SceneTarget, because the handler below is bound to it
        // at once.
        var train = s.Object("Train", target, new Vector3(0, Bullseye.Foot + 0.2f, 2.2f));
        // Hide wagons that are close to the camera, because they would block its view.
        var view = train.Add<ClearView>();
        view.bySize = true;
        view.near = 11;
        view.room = 4;
        view.middle = 4;
        // After a hit, the camera circles the vehicle while wagons tumble around it. Keep a larger space around the camera free of wagons.
        target.Get<SceneTarget>()!.OnHitEvent.Bind(view, static v => v.near = WinnersViewRoom);
        var smashing = new SmashEffects(s, train);
        // Length of train laid so far, counted back from the front end at 22. If the first wagon
        // is 10 metres long, its middle is at 17 and x becomes 10.5, so the next wagon begins at
        // 11.5, after a gap of half a metre.
        var x = 0f;
        foreach (
            var type in (ReadOnlySpan<RailcarType>)
                [
                    RailcarType.locomotive,
                    RailcarType.boxcar,
                    RailcarType.flatcar,
                    RailcarType.flatcar,
                    RailcarType.gondola,
                    RailcarType.passenger,
                ]
        )
        {
            var length = RailcarArt.Length(type) * WagonSize;
            var look = RailcarArt.Body(type);
            LetFly(
                s.Put("Wagon", look, Paints.Gloss, train, new Vector3(22 - x - length / 2, 0, 0), new Vector3(0, 90, 0), WagonSize),
                look.Bounds,
                smashing
            );
            x += length + 0.5f;
        }
        // The smoke is placed 2 metres behind the front end, where the locomotive is because it
        // comes first in the list. Changing that order or the 22 means moving the smoke too.
        var smoke = SmokeLooks.ChimneySmoke(s.Object("Smoke", train, new Vector3(20, 5, 0)), Palette.White);
        smoke.Loop = true;
    }

    /// <summary>Lets the player's vehicle knock a wagon off the rails.</summary>
    private static void LetFly(SceneObject wagon, Bounds size, SmashEffects smashing)
    {
        // The bounds are those of the mesh before WagonSize, so the solid relies on the wagon's
        // own scale to fit.
        wagon.AddSolid(size.Center, size.Size);
        wagon.AddBody(WagonMass);
        var prop = wagon.Add<KinematicRigid>();
        prop.unparent = true;
        prop.ignoreCollisionsWithCar = true;
        prop.addCarVelocityMultiplier = 1.1f;
        prop.playSoundClips = PropSounds.Car;
        prop.playSoundForce = true;
        prop.pointsToAdd = new PointsRange(50, 50);
        smashing.AddTo(prop, PropKit.Wood);
        wagon.Add<SlowDownTrigger>().slowDownPercent = WagonDrag;
    }

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        s.Put("Rails", WestThings.Rails, Paints.Matte, goal, new Vector3(0, 0, 2.6f));
        LayHeaps(s, goal, 60, -PowderFrom - 14);
        // The first side is drawn by chance, then the loop flips it so that neighbouring stores
        // stand on opposite sides. Steps of 16 give stores at -96, -80, -64 and -48. Their z must
        // count from the target's foot, because PowderStore.Put calculates the strength of the
        // throw from it.
        var side = Chance.Range(0, 2) * 2 - 1;
        for (var z = -PowderFrom; z <= -PowderTo; z += 16, side = -side)
            PowderStore.Put(s, goal, new Vector3(side * Chance.Range(1.5f, 8), 0, z));
        Stands.Frame(s, goal, CourseHalfWidth + 5, 20, 3);
        PropField.Lay(s, goal, 24, 70, Heaps, Props);
    }
}
