namespace GameContent;

/// <summary>A frozen lake among snowy hills. The character is the puck, and the goal is a giant one.</summary>
internal sealed class IcePlace() : ThrowPlace("IceRink")
{
    private const float Larger = 2.1f;

    /// <summary>How far aside one can slide.</summary>
    private const float Reach = 8;

    /// <summary>From the middle to the boards.</summary>
    private const float Wide = 15;

    private const float ManWidth = 1.7f;
    private const float ManMass = 32;

    /// <summary>With each try that was lost they give way sooner: nobody stays before them for ever.</summary>
    private const float Softer = 0.5f;

    /// <summary>Arrows lie from side to side, at these shares of the way to the goal. The last ones only farther out.</summary>
    private static readonly (float Way, float Aside)[] Arrows = [(0.3f, 4), (0.43f, -4), (0.55f, 5), (0.74f, -5), (0.88f, 4)];

    /// <summary>Metres to the first of them at most: the weakest hit comes so far.</summary>
    private const float FirstArrows = 20;

    /// <summary>The share of the way to the goal by which each sends somebody farther.</summary>
    private const float Push = 0.09f;

    /// <summary>Shares of the way to the goal, and where the gap is: at arrows.</summary>
    private static readonly (float Way, float Gap, bool Skates)[] Rows = [(0.78f, -5, false), (0.59f, 5, false), (0.92f, 4, true)];

    private static readonly Color Snow = Color.Hex("F3F7FC");
    private static readonly Color SnowShade = Color.Hex("D5E2F0");

    public override (float Distance, Daylight Light)[] Levels => [(70, Daylight.Morning), (92, Daylight.Dusk), (116, Daylight.Floodlight)];

    /// <summary>He stands on the ice, and slides from the first moment on.</summary>
    public override float Top => 0;

    protected override float Weakest => 0.48f;

    protected override float UpgradesPerLevel => 4;

    protected override int EnoughPractice => 3;

    /// <summary>Enough to come through snowmen, too.</summary>
    protected override Vector3 SpeedTo(float distance, float height, float rise) => new(0, 0, SlideArrows.SpeedOver(1.7f * distance));

    protected override Mesh Stand => ThrowStands.Puck;

    protected override PlacePicture Islet =>
        new(IceThings.Ice, Snow, (Plants.Pine(0), new(-0.1f, 0, 0.6f), 0.09f), (IceThings.Snowman(0), new(0.15f, 0, -0.55f), 0.14f), (Plants.Pine(1), new(0.35f, 0, 0.62f), 0.08f)) { Target = (GoalNet.Look(Palette.CarRed), 0.06f) };

    protected override void Dress(SceneBuilder s, SceneObject scenery, float distance)
    {
        var land = new Landscape
        {
            Height = static (x, z) => (Relief.Rough(x * 0.014f, z * 0.014f, 47) * 7 + 3) * Maths.Clamp01((Math.Abs(x) - 30) / 36),
            Paint = static at => Math.Abs(at.X) < 25 && at.Z is > -20 and < 190
                ? Relief.At(at.X * 0.06f, at.Z * 0.06f, 19) > 0.1f ? IceThings.IceLight : IceThings.Ice
                : Relief.At(at.X * 0.05f, at.Z * 0.05f, 20) > 0 ? Snow : SnowShade,
            Hills = static at => Relief.At(at.X * 0.02f, at.Z * 0.02f, 20) > 0 ? Snow : SnowShade,
            From = new(-150, -150),
            To = new(150, 375),
        };
        Dressing.Ground(s, Name, land, scenery);
        Dressing.Wood(s, Name, land, scenery, 380, 40);
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 100));
        s.Put("Lines", s.Shared($"mesh rink paint {distance}", () => IceThings.Paint(distance)), Paints.Matte, scenery).WithoutShadow();
        for (var i = 0; i < 6; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                var z = distance + 6 - i * (Stands.Length + 1);
                s.Put("Side", IceThings.Boards(11), Paints.Gloss, scenery, new Vector3(side * Wide, 0, z), new Vector3(0, side * 90, 0));
                Stands.Put(s, scenery, new Vector3(side * (Wide + 2), 0, z), side * 90, i);
            }
        AddRows(s, scenery, distance);
        Swerve.Put(s, Reach, aim: "steer_to_arrows");
        s.Object("Frost", scenery).Add<Frost>();
        s.Put("Puck", IceThings.Puck, Paints.Gloss, scenery, new Vector3(0, FlatBelow.OutOfSight, 0)).Add<FlatBelow>();
        SlideCoach.Put();
    }

    /// <summary>Snowmen from side to side, with a gap that arrows lead to: who runs into them pays for it with his speed. One more row from level to level, and the last one skates.</summary>
    private static void AddRows(SceneBuilder s, SceneObject scenery, float distance)
    {
        var pins = s.Object("Pins", scenery);
        pins.Add<ClearView>();
        foreach (var (way, aside) in Arrows)
            SlideArrows.Put(s, pins, new Vector3(aside, 0, way == Arrows[0].Way ? Math.Min(distance * way, FirstArrows) : distance * way), distance * Push);
        for (var i = 0; i <= Math.Min(LevelSelectController.CurrentLevelIndex, Rows.Length - 1); i++)
        {
            var (way, gap, skates) = Rows[i];
            var row = s.Object("Row", pins, new Vector3(gap, 0, distance * way));
            for (var place = -9; place <= 9; place++)
            {
                var x = place * ManWidth;
                if (Math.Abs(place) < 3 || Math.Abs(gap + x) > Reach + 3)
                    continue;
                var man = s.Put("Snowman", IceThings.Snowman((place + 9) % 3), Paints.Matte, row, new Vector3(x, 0, 0), new Vector3(0, 170 + place * 7 % 20, 0));
                man.AddSolid(new Vector3(0, 1.1f, 0), new Vector3(1.2f, 2.2f, 1.2f));
                man.AddBody(ManMass / (1 + Softer * GameContent.Levels.LostTries));
                var prop = man.Add<KinematicRigid>();
                (prop.pointsToAdd, prop.playSoundClips) = (new PointsRange(25, 35), [ClipType.bush1]);
            }
            if (!skates)
                continue;
            var skating = row.Add<ObstacleMove>();
            skating.endPosTrans = s.Object("Turn", pins, new Vector3(-gap, 0, distance * way)).Transform;
            skating.animationTime = 2.4f;
        }
    }

    protected override void AddTarget(SceneBuilder s, SceneObject goal, float size)
    {
        goal.Transform.LocalScale = new Vector3(Larger * size);
        GoalNet.Put(s, goal, Palette.CarRed);
        // Behind it: whoever slides well scores, too.
        s.Put("Boards", IceThings.Boards(8), Paints.Gloss, goal, new Vector3(0, 0, 4.4f)).Add<BoxCollider>().Size = new Vector3(16, 2.4f, 0.8f);
    }

    protected override void AddOpening(SceneBuilder s, Vector3 back) => Striker.Put(s, back, StrikerArt.Stick);
}
