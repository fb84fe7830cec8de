/*
 * Supplies the grass version of a free-kick place: its levels, wall, keeper, markings and
 * surroundings. Pitch drives it: for a goal, AddTarget calls DressGoal and AddWalls, then takes
 * the keeper meshes, while AddScenery builds what surrounds the pitch. The kicker looks along +z,
 * so the figures are modelled with their faces toward -z. Meshes of players, keepers and lines are
 * fetched by key, and a mesh that looks different needs a key of its own.
 */
namespace GameContent;

/// <summary>A football pitch with a wall of players in front of the goal.</summary>
internal sealed class Stadium() : Pitch("Stadium")
{
    /// <summary>
    /// AddWalls, SavingReach and MaxKeeperOffset choose their cases by level index, so check them
    /// when entries are added or change places.
    /// </summary>
    public override (float Distance, Daylight Light)[] Levels => [(28, Daylight.Noon), (36, Daylight.Evening), (44, Daylight.Dusk)];

    /// <summary>The keeper reaches farther on the first level, where the goal is small and near.</summary>
    protected override float SavingReach => LevelSelectController.CurrentLevelIndex == 0 ? 2.4f : 1;

    /// <summary>
    /// Goes with the longer SavingReach of level 0: a reach of 2.4 m would be cut short by the
    /// usual limit of 1.6 m from the middle.
    /// </summary>
    protected override float MaxKeeperOffset => LevelSelectController.CurrentLevelIndex == 0 ? 2.5f : base.MaxKeeperOffset;

    protected override float WeakestShare => 0.84f;

    /// <summary>The drag is low, because the grass is short: weak balls still reach the keeper.</summary>
    public override float RollingDrag => 1.8f;

    protected override float UpgradesPerLevel => 2.5f;

    /// <summary>
    /// Measured from the start and not from the goal, so a more distant goal leaves more room
    /// behind the wall for the ball to bend.
    /// </summary>
    private const float WallDistance = 13;

    /// <summary>Distance from the middle of the goal to the wall of players when it covers one side, in metres.</summary>
    private const float WallOffset = 3.4f;

    /// <summary>
    /// Adds a wall of players in front of each goal, which leaves one side of the goal open. The open side changes from goal to goal.
    /// </summary>
    protected override void AddWalls(SceneBuilder s, SceneObject? parent, int level, int target)
    {
        // The guarded case comes first, so goals after the first ignore the level's own row.
        // AddWall spaces blockers 1.15 m apart around the offset: level 0 has them at -1.15, 0 and
        // 1.15 m, level 1 from -2.725 to 0.725 m, and later levels from -1.2 to 3.4 m.
        var (count, sideways) = level switch
        {
            _ when target > 0 => (5, (level + target) % 2 == 0 ? -WallOffset : WallOffset),
            0 => (3, 0),
            1 => (4, -1),
            _ => (5, 1.1f),
        };
        AddWall(s, parent, count, sideways, WallDistance);
    }

    private static readonly GroundCover GrassCover = new("turf", static pen =>
    {
        pen.Tiles(Color.Hex("A4E05A"), Color.Hex("67BC48"), 20, 16, 20);
        pen.ScatterBeside(70, 0.5f, 20, at => pen.Tuft(at, pen.Chance(0.12f, 0.3f), Palette.GrassDark));
        // Add patches where the players' boots have torn the grass.
        pen.ScatterBeside(26, 0.5f, 12, at => pen.Patch(pen.OneOf(Lawn.Earth, Palette.GrassDark), at, pen.Chance(0.15f, 0.5f), 1));
    })
    { Close = static pen => Details.Grass(pen, 0, Color.Hex("7DCB4D"), Color.Hex("6CBE45"), Color.Hex("92D957")) };

    protected override PlacePicture Islet =>
        new(Palette.Grass, Palette.GrassDark, (Plants.Round(0), new(-0.2f, 0, 0.62f), 0.1f), (Balls.MeshOf(0), new(0, 0.12f, -0.5f), 0.4f))
        {
            Target = (GoalNet.WithNet(Palette.White), 0.06f),
        };

    /// <summary>
    /// Kinds count up along a row, and the remainder makes two looks alternate: 0, 1, 0, 1, 0 for
    /// five blockers. The key uses the same remainder, so each look has one key.
    /// </summary>
    protected override Mesh Blocker(int kind) => ContentStore.Shared($"mesh wall player {kind % 2}", () => Player(kind % 2));

    protected override Mesh Keeper => ContentStore.Shared("mesh keeper", static () => MakeKeeper("keeper", HandsUp));

    /// <summary>
    /// The gloves are derived from the ball's place, so they follow when BallAtChest changes.
    /// MakeKeeper mirrors the 0.36 m, which puts one glove on either side.
    /// </summary>
    protected override Mesh? KeeperWithBall =>
        ContentStore.Shared(
            "mesh keeper with ball",
            static () => MakeKeeper("keeper with ball", Goalkeeper.BallAtChest + new Vector3(0.36f, 0, 0), laughs: true)
        );

    /// <summary>
    /// Kneeling lowers the gloves with the body, from 2.2 to 1.9 m, just above the head, whose top
    /// comes down from 2.17 to 1.87 m.
    /// </summary>
    protected override Mesh? BeatenKeeper =>
        ContentStore.Shared("mesh beaten keeper", static () => MakeKeeper("beaten keeper", new Vector3(0.34f, 2.2f, -0.1f), kneels: true));

    protected override void DressGoal(SceneBuilder s, SceneObject goal, int target)
    {
        // Boards and stand are children of the goal, so they grow with the scale that AddTarget
        // gives it. Subtracting 1.5 centres the four boards: -1.5, -0.5, 0.5 and 1.5 lengths.
        for (var i = 0; i < 4; i++)
            s.Put("Board", Signs.Board(i), Paints.Matte, goal, new Vector3((i - 1.5f) * Signs.BoardLength, 0, 5.4f), new Vector3(0, 90, 0));
        Stands.Put(s, goal, new Vector3(0, 0, 8), 0, 1, solid: false, hasFaces: true);
    }

    /// <summary>
    /// The cones below rely on the integer division i / 2, which gives both cones of a pair the
    /// same step. Seven pairs widen from 1.45 to 4.75 m off the middle and end at 11.8 m, before
    /// the wall at 13 m.
    /// </summary>
    protected override void AddScenery(SceneBuilder s, SceneObject scenery, float distance)
    {
        // Height is 0 wherever |x| is at most 34 and z lies between -39 and 89, which keeps the
        // pitch and nearby stands level; the hills reach full height 40 m farther out. Paint makes
        // stripes 8 m deep: z = 0 gives 14 / 8, floored to 1, so light grass. Adding 14 keeps the
        // number from going negative, where the remainder could be -1.
        var land = new Landscape
        {
            Height = static (x, z) =>
                Relief.Rough(x * 0.014f, z * 0.014f) * 6 * Maths.Clamp01((Math.Max(Math.Abs(x), Math.Abs(z - 25) - 30) - 34) / 40),
            Paint = static at =>
                Math.Abs(at.X) < 24 && at.Z is > -14 and < 66
                    ? MathF.Floor((at.Z + 14) / 8) % 2 == 0
                        ? Palette.Grass
                        : Palette.GrassLight
                    : Landscape.Meadow(at),
            From = new(-150, -150),
            To = new(150, 300),
        };
        Dressing.Ground(s, "stadium", land, scenery);
        GrassCover.Lay(s, scenery, -50, 50);
        GrassCover.LayClose(s, scenery, -5, 30);
        s.Put("Lines", s.Shared("mesh stadium lines", Lines), Paints.Matte, scenery);
        // Put a row of training cones on each side of the ball's path to the goal.
        for (var i = 0; i < 14; i++)
            s.Put(
                "Cone",
                Things.Cone,
                Paints.Matte,
                scenery,
                new Vector3((i % 2 * 2 - 1) * (1.45f + i / 2 * 0.55f), 0, i / 2 * 1.9f + 0.4f),
                size: 0.42f
            );
        // Put two small training cones beside the kicker, near the camera.
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(0.72f, -1.35f), (1.12f, -0.35f)])
            s.Put("Cone", Things.Cone, Paints.Matte, scenery, new Vector3(x, 0, z), size: 0.42f);
        Dressing.Wood(s, "stadium", land, scenery, 500, 40);
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 60));
        Dressing.Balloons(s, scenery, (-56, 34, 90, 1), (36, 30, 120, 1), (-52, 40, 40, 1));
        for (var i = 0; i < 4; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                Stands.Put(s, scenery, new Vector3(side * 25, 0, 4 + i * (Stands.Length + 1)), side * 90, i);
        // The row stays at least 30 m behind the goal distance and never comes nearer than 66 m,
        // where the striped grass ends: a distance of 28 gives 66, and 44 gives 74.
        for (var i = 0; i < 3; i++)
            Stands.Put(s, scenery, new Vector3((i - 1) * (Stands.Length + 1), 0, Math.Max(66, distance + 30)), 0, i);
        // Add the stand behind the kicker, which is visible during his run-up.
        Stands.Put(s, scenery, new Vector3(0, 0, -27), 180, 2, solid: false, hasFaces: true);
    }

    private static Mesh Lines()
    {
        var mesh = new MeshBuilder(861) { Variation = 0 };
        mesh.Paint(Palette.White);
        // Boxes are centred on the ground, so twice this height leaves 3 cm visible above it.
        const float high = 0.03f;
        foreach (var x in (ReadOnlySpan<float>)[-20, 20])
            mesh.Box(new(x, 0, 24), new(0.3f, high * 2, 68));
        // These must meet the side lines, which are 68 m long around z = 24 and so run from -10 to
        // 58.
        foreach (var z in (ReadOnlySpan<float>)[-10, 58])
            mesh.Box(new(0, 0, z), new(40, high * 2, 0.3f));
        AddCircle(new(0, 0, 1.5f), 7, 0.3f);
        AddCircle(BallPlace, 0.62f, 0.09f);
        AddCircle(BallPlace, 2.7f, 0.14f);
        // Uses the radii of the two rings above, which frame it. It lies at 0.024 m, below their
        // tops at 0.03 m, so the rings cover its edges.
        Sunburst.Add(mesh, BallPlace + new Vector3(0, 0.024f, 0), 0.62f, 2.7f, 24, Palette.RailRed, Color.Hex("FF7257"));
        return mesh.Build("stadium lines");

        void AddCircle(Vector3 middle, float radius, float width)
        {
            for (var i = 0; i < 28; i++)
            {
                // The last beam, with i = 27, ends at a full turn and closes the circle.
                var ((sin, cos), (next, ahead)) = (MathF.SinCos(i * MathF.Tau / 28), MathF.SinCos((i + 1) * MathF.Tau / 28));
                mesh.Beam(middle + new Vector3(sin, 0, cos) * radius, middle + new Vector3(next, 0, ahead) * radius, width, high * 2);
            }
        }
    }

    /// <summary>
    /// The origin is the middle of the figure, because AddWall places it 0.9 m up: the legs end at
    /// -0.89 m, so they stand 1 cm above the ground.
    /// </summary>
    private static Mesh Player(int kind)
    {
        var mesh = new MeshBuilder((ulong)(862 + kind)) { Variation = 0.02f };
        mesh.Paint(Palette.Yellow)
            .Box(new(0, 0.18f, 0), new(0.62f, 0.72f, 0.3f), 0.1f)
            .Paint(Palette.Dark)
            .Box(new(0, -0.32f, 0), new(0.56f, 0.3f, 0.3f), 0.06f);
        mesh.Paint(kind == 0 ? "F0C29A" : "9A6240").Box(new(0, 0.72f, 0), new(0.3f, 0.36f, 0.3f), 0.07f);
        AddFace(mesh, new Vector3(0, 0.72f, -0.15f), kind == 0 ? Palette.Wood : Palette.Dark);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Box(new(side * 0.15f, -0.64f, 0), new(0.18f, 0.5f, 0.2f), 0.05f)
                .Rod(new(side * 0.36f, 0.42f, 0), new(side * 0.12f, -0.16f, -0.2f), 0.08f, 6);
        }
        return mesh.Build("wall player");
    }

    /// <summary>
    /// Mirrored, this puts the gloves 1.72 m apart, which fits the inherited KeeperWidth of 1.7 m.
    /// Change both together, or the collider no longer matches the hands.
    /// </summary>
    private static readonly Vector3 HandsUp = new(0.86f, 2, -0.06f);

    /// <param name="hand">Place of the left hand. The right hand mirrors it.</param>
    private static Mesh MakeKeeper(string name, Vector3 hand, bool laughs = false, bool kneels = false)
    {
        const float kneeling = 0.3f;
        const string skin = "F0C29A";
        var mesh = new MeshBuilder(864) { Variation = 0.02f };
        // Lowers everything up to the matching Pop, including the hands. The legs come after it,
        // in heights above the ground, and have their own kneeling positions.
        mesh.Push().Move(0, kneels ? -kneeling : 0, 0);
        mesh.Paint(Palette.Pink)
            .Box(new(0, 1.24f, 0), new(0.74f, 0.74f, 0.42f), 0.14f)
            .Paint(Palette.Yellow)
            .Box(new(0, 1.22f, -0.2f), new(0.66f, 0.14f, 0.05f), 0.02f)
            .Box(new(0, 1.6f, 0), new(0.36f, 0.1f, 0.34f), 0.04f);
        mesh.Paint(Palette.Navy).Box(new(0, 0.8f, 0), new(0.68f, 0.28f, 0.4f), 0.08f);
        mesh.Paint(skin).Box(new(0, 1.92f, 0), new(0.5f, 0.5f, 0.46f), 0.12f);
        // Puts the origin on the front of the head, half its depth of 0.46 m forward. AddFace is
        // measured for a head 0.3 m wide, so it is enlarged for this one of 0.5 m.
        mesh.Push().Move(0, 1.92f, -0.23f).Scale(1.45f);
        AddFace(mesh, default, Color.Hex("E0701C"));
        // Either mouth is larger than the one from AddFace and sticks out farther, so it hides it.
        // Laughing wins if both flags are set.
        if (laughs)
            mesh.Paint(Palette.White).Box(new(0, -0.085f, -0.015f), new(0.2f, 0.07f, 0.02f));
        else if (kneels)
            mesh.Paint(Palette.Dark).Box(new(0, -0.1f, -0.005f), new(0.13f, 0.1f, 0.03f), 0.01f);
        mesh.Pop();
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var shoulder = new Vector3(side * 0.38f, 1.46f, 0);
            var glove = hand with { X = side * hand.X };
            // Starts halfway along the arm and bends it outward, much farther when kneeling, so
            // that the elbows stand out beside the head.
            var elbow = Vector3.Lerp(shoulder, glove, 0.5f) + new Vector3(side * (kneels ? 0.36f : 0.08f), -0.08f, 0);
            mesh.Paint(Palette.Pink).Rod(shoulder, elbow, 0.14f, 8, 0.12f).Rod(elbow, glove, 0.12f, 8, 0.1f).Blob(elbow, 0.125f, 0);
            AddGlove(mesh, glove, Maths.Normalise(glove - elbow), side);
        }
        mesh.Pop();
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var hip = new Vector3(side * 0.19f, kneels ? 0.48f : 0.74f, 0);
            // When kneeling, the knee's centre is 0.13 m up and its radius 0.125 m, so it just
            // touches the ground, with the foot behind it.
            var knee = new Vector3(side * 0.22f, kneels ? 0.13f : 0.46f, kneels ? -0.16f : -0.02f);
            var foot = kneels ? new Vector3(side * 0.24f, 0.12f, 0.4f) : new Vector3(side * 0.22f, 0.1f, 0);
            // Shorts and socks are thicker rods around the same leg, so the skin shows only around
            // the knee.
            mesh.Paint(Palette.Navy)
                .Rod(hip, Vector3.Lerp(hip, knee, 0.5f), 0.17f, 8)
                .Paint(skin)
                .Rod(hip, knee, 0.12f, 8)
                .Blob(knee, 0.125f, 0)
                .Paint(Palette.Pink)
                .Rod(Vector3.Lerp(knee, foot, 0.2f), foot, 0.125f, 8);
            mesh.Paint(Palette.Dark).Box(foot + new Vector3(0, -0.02f, kneels ? 0.06f : -0.08f), new(0.23f, 0.17f, 0.4f), 0.06f);
        }
        return mesh.Build(name);
    }

    private static void AddGlove(MeshBuilder mesh, Vector3 at, Vector3 direction, int side)
    {
        // A quarter turn of the direction within the x-y plane: a hand pointing straight up gets
        // (1, 0, 0). The direction needs some x or y, since along z alone nothing would be left to
        // normalise.
        var across = Maths.Normalise(new Vector3(direction.Y, -direction.X, 0));
        mesh.Paint(Palette.Green)
            .Blob(at, new Vector3(0.17f, 0.17f, 0.1f), 0, 2)
            .Paint(Palette.White)
            .Rod(at - direction * 0.18f, at - direction * 0.1f, 0.13f, 8)
            .Paint(Palette.Green);
        for (var i = 0; i < 4; i++)
        {
            // Four fingers around the middle of the hand, fanning out: the outer ones start 0.1275
            // m from it and end at 0.1725 m.
            var root = at + direction * 0.08f + across * ((i - 1.5f) * 0.085f);
            mesh.Rod(root, root + direction * 0.2f + across * ((i - 1.5f) * 0.03f), 0.05f, 6);
        }
        // The thumb. Multiplying by side turns it inward, toward the head, on both raised hands.
        mesh.Rod(at, at - across * (side * 0.22f) + direction * 0.08f, 0.055f, 6);
    }

    /// <summary>Adds eyes, mouth and hair to a head that looks toward -z. `front` is the middle of its front.</summary>
    private static void AddFace(MeshBuilder mesh, Vector3 front, Color hair)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(Palette.White).Box(front + new Vector3(side * 0.07f, 0.03f, 0), new(0.08f, 0.07f, 0.02f));
            // The pupils reach 9 mm farther forward than the whites, or they would be hidden
            // inside them.
            mesh.Paint(Palette.Dark).Box(front + new Vector3(side * 0.065f, 0.025f, -0.012f), new(0.035f, 0.045f, 0.014f));
        }
        // Drawn in the dark colour that the loop painted last, so keep it before the hair.
        mesh.Box(front + new Vector3(0, -0.08f, 0), new(0.11f, 0.03f, 0.02f));
        mesh.Paint(hair)
            .Box(front + new Vector3(0, 0.17f, 0.14f), new(0.34f, 0.11f, 0.34f), 0.04f)
            .Box(front + new Vector3(0, 0.08f, 0.27f), new(0.33f, 0.2f, 0.08f), 0.03f);
    }
}
