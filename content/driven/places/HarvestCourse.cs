/*
 * Supplies EditionCourse with all that is special to one course: distances, ramp, light, colours
 * and terrain through properties, and objects through the overrides that receive a SceneBuilder.
 * HeightAt shapes the land, and Dress asks it again for the ground under each barn, mill and
 * scarecrow, so a change to it moves terrain and objects together. Fields colours the land in
 * large tilted squares, while Field and AddBeds draw the finer ground cover along the course. The
 * meshes come from HarvestThings. BuildGoal ties the pumpkin patch to the target distance of the
 * current level version.
 */
namespace GameContent;

/// <summary>Ripe fields in October. Vehicles bounce from pumpkin to pumpkin. The target is a giant lantern.</summary>
internal sealed class HarvestCourse() : EditionCourse("Harvest")
{
    /// <summary>Index of the right arm's joint in a figure.</summary>
    private const int RightArm = 5;

    /// <summary>Distance from the end of the pumpkin patch to the target, in metres.</summary>
    private const float FreeBeforeTarget = 20;

    private static readonly Color Wheat = Color.Hex("E9BC4C");
    private static readonly Color Stubble = Color.Hex("D2A054");
    private static readonly Color Soil = Color.Hex("8A5A44");
    private static readonly Color Late = Color.Hex("A8B04A");
    private static readonly Color Meadow = Color.Hex("96C84E");
    private static readonly Color Clover = Color.Hex("62AC50");
    private static readonly Color Heather = Color.Hex("9A86D2");
    private static readonly Color Leek = Color.Hex("3F9A78");
    private static readonly Color Cabbage = Color.Hex("6CC0A0");

    private static readonly Daylight Morning = new("october")
    {
        Horizon = Color.Hex("FFE6BE"),
        Middle = Color.Hex("8CC8EA"),
        Top = Color.Hex("2F78D0"),
        SunColor = Color.Hex("FFE2B0"),
        SunIntensity = 2.4f,
        SunDirection = new Vector3(0.62f, -0.5f, 0.5f),
        Ambient = Color.Hex("ADA8B0"),
        HazeStart = 160,
        HazeEnd = 1500,
    };

    /// <summary>
    /// Copies Morning and replaces only what is listed, so sun colour, sun direction and ambient
    /// light follow any change to Morning. Static fields are initialised from top to bottom, so
    /// this one has to stay below Morning.
    /// </summary>
    private static readonly Daylight Evening = Morning with
    {
        Name = "october evening",
        Horizon = Color.Hex("FFC874"),
        Middle = Color.Hex("EE8C78"),
        Top = Color.Hex("5A4FA8"),
        SunIntensity = 2.5f,
        HazeStart = 260,
        HazeEnd = 2000,
    };

    /// <summary>
    /// Based on the shared night instead of Morning: whatever is not set here, such as the sun and
    /// the haze, comes from Daylight.Night.
    /// </summary>
    private static readonly Daylight Halloween = Daylight.Night with
    {
        Name = "halloween",
        Horizon = Color.Hex("E88A3A"),
        Middle = Color.Hex("5C3A88"),
        Top = Color.Hex("1A1240"),
        Ambient = Color.Hex("6E5C94"),
    };

    /// <summary>
    /// LevelVersion is the index into this list, so a version needs an entry here before BuildGoal
    /// can place its patch.
    /// </summary>
    public override float[] Targets => [345, 470, 550, 554, 558, 562];

    /// <summary>The ramp is short, because most of the run takes place behind it, where the bus bounces from pumpkin to pumpkin.</summary>
    protected override RampLine Line => new() { Length = 46, Drop = 15, Kicker = 24, Kick = 30 };

    /// <summary>The camera films from above, so that players see which pumpkin they will land on.</summary>
    protected override Vector3 AirView => new(-30, 0, 0);

    /// <summary>The jump is low, so that vehicles land on the first rows of pumpkins.</summary>
    protected override float JumpRise => 12;

    /// <summary>The target stands behind the last row of pumpkins, so that vehicles can bounce into it.</summary>
    protected override bool IsOnGround => true;

    /// <summary>Short, because some vehicles only slide into the target.</summary>
    protected override float SlowMotionLength => 7;

    protected override Gift[] Gifts => [];

    protected override Daylight[] Lights => [Morning, Evening, Halloween];

    public override CourseLook Look { get; } = new()
    {
        Deck = Color.Hex("A8382C"),
        DeckLight = Color.Hex("B9483A"),
        Rail = Color.Hex("3F7A3A"),
        RailLight = Color.Hex("F3E8D4"),
        Post = Color.Hex("F3E8D4"),
        Brace = Palette.WoodLight,
        Heart = Palette.ConeOrange,
    };

    /// <summary>
    /// Uses the far version of the tree, which has a trunk with three sides and a coarser crown.
    /// </summary>
    public override Islet Islet => new(
        Wheat,
        Soil,
        (HarvestThings.Tree(0, true), new(-0.4f, 0, 0.6f), 0.09f),
        (HarvestThings.Barn, new(0.25f, 0, 0.58f), 0.035f),
        (HarvestThings.Pumpkin, new(0.1f, 0.1f, -0.55f), 0.24f));

    /// <summary>
    /// Height and Paint are the same functions for the whole course; Hills and Mountains only
    /// choose colours. Mountains turn grey above a height of 0.4 and are patched with orange and
    /// Late below it.
    /// </summary>
    protected override Landscape Land { get; } =
        new()
        {
            Height = HeightAt,
            Paint = Fields,
            Hills = static at => Relief.At(at.X * 0.03f, at.Z * 0.03f, 112) > 0 ? Late : Wheat,
            Mountains = static (at, height, _) =>
                height > 0.4f ? Color.Hex("A9B4C4")
                : Relief.At(at.X * 0.02f, at.Z * 0.02f, 113) > 0 ? Color.Hex("C8783A")
                : Late,
            To = new Vector2(150, FarEnd),
        };

    protected override (GroundCover, float, float)[] Covers { get; } = [(Field, -100, 500)];

    protected override PropKit Props => HarvestThings.Props;

    protected override Landmark Landmark => GiantLantern.Head;

    private static readonly GroundCover Field = new("harvest field", static pen =>
    {
        // The beds come first, as the base for the tracks, stones, kerbs and tufts that follow.
        // They reach 17 m to each side.
        AddBeds(pen);
        pen.Tracks(Soil, -1, 0.6f, 0.8f, 2);
        pen.ScatterBeside(110, 2, 13, at => pen.Stone(at, pen.Chance(0.25f, 0.45f), pen.OneOf(Cabbage, Clover, Color.Hex("C4D88A"))));
        pen.Kerb(Color.Hex("F3E8D4"), Color.Hex("A8382C"), 14, 0.7f, 18);
        pen.ScatterBeside(130, 1.6f, 16.5f, at => pen.Tuft(at, pen.Chance(0.25f, 0.5f), Color.Hex("B98434")));
        pen.ScatterBeside(
            60,
            16,
            31,
            at => pen.Patch(pen.OneOf(Color.Hex("E0682A"), Color.Hex("F2B632"), Color.Hex("B8402E")), at, pen.Chance(0.2f, 0.6f), 2)
        );
        // These pumpkins are only part of the ground cover and start where the beds end, 17 m from
        // the middle. The ones in the vehicle's way come from PumpkinPatch.
        pen.ScatterBeside(
            9,
            17,
            30,
            at => pen.Put(HarvestThings.Pumpkin, at, 0.7f, Soil, pen.Chance(0, 360), pen.Chance(0.7f, 1.3f), 0.4f)
        );
        pen.ScatterBeside(70, 17, 31, at => pen.Tuft(at, pen.Chance(0.6f, 1.2f), Wheat));
    });

    /// <summary>
    /// Strips of plants across the course, so that players see how fast they are. No strip is yellow, so that a yellow bus stands out.
    /// </summary>
    private static void AddBeds(GroundPen pen)
    {
        const int beds = 5;
        const float length = GroundCover.Length / beds;
        ReadOnlySpan<Color> crops = [Clover, Heather, Meadow, Leek, Cabbage];
        // The far version draws each bed as one plain strip. Nearby, six rows alternate between
        // the full colour and a slightly darker one.
        var rows = pen.IsFar ? 1 : 6;
        for (var i = 0; i < beds; i++)
            for (var side = 0; side < 2; side++)
            {
                // Side 0 covers x from -17 to 0, side 1 from 0 to 17.
                var left = side * 17 - 17;
                var near = i * length;
                // The right side is two crops ahead of the left, so the two halves of a bed never
                // match. In the last bed, i = 4, the left gets crop 4, Cabbage, and the right gets
                // (4 + 2) % 5 = 1, Heather.
                var crop = crops[(i + 2 * side) % crops.Length];
                for (var row = 0; row < rows; row++)
                    pen.Field(
                        row % 2 == 0 ? crop : crop * 0.86f,
                        left,
                        near + row * length / rows,
                        left + 17,
                        near + (row + 1) * length / rows
                    );
                // A pale line, 0.6 m wide, lies across the start of each bed and separates it from
                // the one before.
                pen.Field(Color.Hex("C9D68A"), left, near - 0.3f, left + 17, near + 0.3f, 1);
            }
    }

    /// <summary>
    /// Only the rolling part is scaled by Beside, which depends on the distance from the middle.
    /// Rise is added unscaled, so it lifts the land equally at all x.
    /// </summary>
    private static float HeightAt(float x, float z) =>
        (6 + 7 * Relief.Rough(x * 0.011f, z * 0.011f, 111)) * Beside(x, CourseHalfWidth + 14, 60) + Rise(z);

    /// <summary>A patchwork of fields.</summary>
    private static Color Fields(Vector3 at)
    {
        // Both axes are slanted by the same 0.12, so the field borders stay at right angles to
        // each other while running askew to the course. Floor is needed because a plain cast
        // rounds toward zero and would make the fields around zero twice as wide.
        var column = (int)MathF.Floor((at.X + at.Z * 0.12f) / 42);
        var row = (int)MathF.Floor((at.Z - at.X * 0.12f) / 58);
        // The remainder is taken twice because it is negative for negative sums: column -1, row 0
        // gives -7 % 4 = -3, then 1, which is Soil. One column further adds 7 and one row further
        // adds 5, neither a multiple of 4, so fields that share a border differ in colour.
        return (((column * 7 + row * 5) % 4 + 4) % 4) switch { 0 => Wheat, 1 => Soil, 2 => Late, _ => Stubble };
    }

    /// <summary>A bus stop with waving children.</summary>
    protected override void DressStart(SceneBuilder s, SceneObject track, RampArt ramp, string look)
    {
        // The mesh faces +z. The quarter turn points it to +x, from the left edge toward the
        // middle of the deck.
        s.Put("BusStop", HarvestThings.BusStop, Paints.Matte, track, ramp.OnDeck(-3.4f, 5.5f, 0), new Vector3(0, 90, 0));
        foreach (
            var (x, along, color) in (ReadOnlySpan<(float, float, Color)>)
                [(-3, 3.1f, Palette.Cyan), (-3.5f, 7.9f, Palette.Pink), (-2.7f, 8.6f, Palette.Green)]
        )
        {
            var child = FigureArt.Put(s, "Child", color, ramp.OnDeck(x, along, 0), new Vector3(0, 150, 0), track);
            child.Transform.Parent!.LocalScale = new Vector3(0.78f);
            child.Joints[RightArm]!.LocalEuler = new Vector3(0, 0, 150);
            // The arm is already raised by 150 degrees. With no reach, the swaying only turns it
            // about z. The place along the ramp serves as the phase, so the children don't wave in
            // step.
            var wave = child.Joints[RightArm]!.Object.Add<Swaying>();
            wave.reach = Vector3.Zero;
            wave.turn = new Vector3(0, 0, 22);
            wave.period = 0.9f;
            wave.phase = along;
        }
    }

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        AddHills(s, scenery, () => Land.Ring("harvest ring", 90));
        Dressing.Wood(
            s,
            Name,
            Land,
            scenery,
            480,
            CourseHalfWidth + 18,
            static (x, z) => Relief.At(x * 0.03f, z * 0.03f, 114) > -0.1f,
            plant: HarvestThings.Tree
        );
        Dressing.Clouds(s, scenery, new Vector3(0, 20, 200), 16);
        PutDistances(s, scenery, Signs.Distances("harvest", 50, 500, 50, 2 * CourseHalfWidth - 2));
        Dressing.Birds(s, scenery, (0, 34, 150, 40), (14, 30, 320, 36));
        foreach (var (x, z, turn) in (ReadOnlySpan<(float, float, float)>)[(33, 62, 70), (-34, 140, -80), (34, 250, 100), (-34, 350, -70)])
        {
            // Sunk by 0.4 m, because the height is taken at one point only and a slope would
            // otherwise leave a gap under a corner.
            var barn = s.Put(
                "Barn",
                HarvestThings.Barn,
                Paints.Matte,
                scenery,
                new Vector3(x, HeightAt(x, z) - 0.4f, z),
                new Vector3(0, turn, 0)
            );
            // A child of the barn, so it turns with it. At 8.6 m it clears the barn's roof, which
            // ends at 5.9 m.
            s.Put("Silo", HarvestThings.Silo, Paints.Matte, barn, new Vector3(8.6f, 0, 3));
        }
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-31, 52), (32, 172), (-32, 268)])
        {
            var mill = s.Put(
                "Mill",
                HarvestThings.Mill,
                Paints.Matte,
                scenery,
                new Vector3(x, HeightAt(x, z) - 0.4f, z),
                new Vector3(0, x > 0 ? 30 : -30, 0)
            );
            // The sails sit near the end of the mill's shaft, which runs at a height of 12.6 m to
            // z = -3.6. Change both together. They spin about z, in their own plane.
            var sails = s.Put("Sails", HarvestThings.Sails, Paints.Matte, mill, new Vector3(0, 12.6f, -3.4f)).Add<RotateConstant>();
            sails.axis1 = Vector3.UnitZ;
            sails.angleSpeed = 0.7f;
        }
        for (var i = 0; i < 16; i++)
        {
            // Sides alternate, and the distance cycles through 21, 23 and 25 m. For i = 4 this
            // gives x = -23 and z = 136. Every third object is a scarecrow, the others are straw
            // rolls, but all of them bear the name Scarecrow.
            var x = (i % 2 * 2 - 1) * (21 + i % 3 * 2f);
            var z = 12 + i * 31f;
            s.Put(
                "Scarecrow",
                i % 3 == 0 ? HarvestThings.Scarecrow : HarvestThings.Roll,
                Paints.Matte,
                scenery,
                new Vector3(x, HeightAt(x, z), z),
                new Vector3(0, i * 47, 0),
                i % 3 == 0 ? 1.5f : 1.2f
            );
        }
    }

    protected override void DressTarget(SceneBuilder s, SceneObject target) => BurstBehind.Put(s, target, 0.46f);

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        Stands.Frame(s, goal, CourseHalfWidth + 4, 18, 3, [Palette.ConeOrange, Palette.Green]);
        FinishField.Strew(s, goal);
        // The patch ends 20 m before the target: at 325 m for the first version, whose target
        // stands at 345 m.
        PumpkinPatch.Build(s, s.Object("Patch"), Targets[LevelVersion] - FreeBeforeTarget);
    }
}
