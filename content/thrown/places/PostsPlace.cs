namespace GameContent;

/// <summary>A football field with yard lines. The character is kicked between two tall posts.</summary>
internal sealed class PostsPlace() : ThrowPlace("Posts")
{
    private const float BarHeight = 6;
    private const float HalfWidth = 7;
    private const float ZoneHeight = 26;

    /// <summary>
    /// Height of the visible part of the posts above the bar, in metres. It is small enough for the camera to show the posts from
    /// top to bottom.
    /// </summary>
    private const float PostHeight = 13;

    /// <summary>Distance from the football posts to the target board behind them, in metres.</summary>
    private const float BoardDistance = 44;

    /// <summary>Height of the target board above the ground, in metres. It can be seen between the posts.</summary>
    private const float BoardHeight = 16.5f;

    /// <summary>Radius of the target board, in metres.</summary>
    private const float BoardRadius = 7.5f;

    /// <summary>Width of each net, in metres. One net is behind the football posts, and one on each side of them.</summary>
    private const float NetWidth = 34;

    /// <summary>The left and the right net are this much nearer to the start than the football posts, in metres.</summary>
    private const float NetDistance = 12;

    /// <summary>Distance from the start to the first row of drums, which throw a landing character up again, in metres.</summary>
    private const float FirstDrums = 30;

    /// <summary>Distance from the last row of drums to the posts, in metres.</summary>
    private const float LastDrums = 26;

    /// <summary>Distance between two rows of drums, in metres.</summary>
    private const float DrumRowSpacing = 15;

    /// <summary>Distance between two drums in a row, in metres.</summary>
    private const float DrumSpacing = 6.2f;

    /// <summary>How far every second row of drums is shifted sideways on the first level, in metres.</summary>
    private const float DrumStagger = 1.7f;

    /// <summary>
    /// Players have to steer to the drums. From the second row on, the drums are shifted this far against the wind, in metres. Otherwise
    /// the wind would carry the character to them without any steering.
    /// </summary>
    private const float DrumOffset = 3.6f;

    /// <summary>
    /// How far the wind carries a character to the right on each level, in metres. Negative to the left. Without steering he would miss the
    /// drums and come close to a post.
    /// </summary>
    private static readonly float[] WindDrift = [6.2f, -6.2f, 5.5f];

    /// <summary>Number of petals per second from each wind machine. They show the wind without hiding the posts.</summary>
    private const float PetalRate = 30;

    public override (float Distance, Daylight Light)[] Levels => [(82, Daylight.Forenoon), (96, Daylight.Dusk), (122, Daylight.Floodlight)];

    /// <summary>The character starts on the grass and is kicked high up.</summary>
    public override float StartHeight => 0;

    protected override float AimHeight => BarHeight + 5;

    protected override float[] Slopes => [0.9f];

    /// <summary>The weakest throw is so slow that the character comes down long before the posts.</summary>
    protected override float WeakestShare => 0.58f;

    /// <summary>
    /// Higher than the default, because players can also reach the target with fewer upgrades if they steer to the drums.
    /// </summary>
    protected override int UpgradesForFirstLevel => 4;

    protected override float UpgradesPerLevel => 4;

    protected override Mesh Stand => ThrowStands.Tee;

    protected override PlacePicture Islet =>
        new(Color.Hex("3E9A4A"), Palette.White, (Plants.Round(0), new(0, 0, 0.66f), 0.09f), (Plants.Round(1), new(0.2f, 0, -0.6f), 0.07f))
        {
            Target = (Posts, 0.035f),
        };

    protected override void AddScenery(SceneBuilder s, SceneObject scenery, float distance)
    {
        var land = new Landscape
        {
            Height = static (x, z) => Relief.Rough(x * 0.014f, z * 0.014f, 53) * 6 * Maths.Clamp01((Math.Abs(x) - 50) / 40),
            Paint = static at =>
                Math.Abs(at.X) < 25 && at.Z is > -20 and < 200
                    ? MathF.Floor((at.Z + 300) / 15) % 2 == 0
                        ? Color.Hex("3E9A4A")
                        : Color.Hex("4BAE55")
                    : Landscape.Meadow(at),
            From = new(-150, -150),
            To = new(150, 375),
        };
        Dressing.Ground(s, Name, land, scenery);
        Dressing.Wood(s, Name, land, scenery, 300, 60);
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 100));
        var wind = WindDrift[LevelSelectController.CurrentLevelIndex];
        Swerve.Put(s, 16, wind, "steer_to_drums");
        HoldHint.Put(static () => Swerve.IsNow);
        for (var i = 0; i <= LevelSelectController.CurrentLevelIndex; i++)
            Gust.PutMachine(s, s.Object("Wind", scenery, new Vector3(0, 13, distance * 0.3f + i * 34)), -Math.Sign(wind), PetalRate);
        PutDrums(s, scenery, distance);
        TapAnswer.Put(scenery);
        DrumLesson.Put(s, scenery);
        s.Object("HeadOverHeels", scenery).Add<HeadOverHeels>();
        // Put soft objects where a character lands if the wind has carried him past the posts.
        PropField.Put(
            s,
            scenery,
            new Vector3(Math.Sign(wind) * (HalfWidth * SizeAt(distance) + 2), 0, distance - 21),
            Heap.Balls,
            PropKit.Yard
        );
        LayGround(s, scenery, StuntGrounds.Field, -GroundCover.Length, 150);
        // Put no spectators beside the posts. Characters who miss the posts land there, and the ropes would cover them.
        Onlookers.Line(s, scenery, 22, distance - 70, distance - 22);
        s.Put("Yards", s.Shared("mesh yard lines", Yards), Paints.Matte, scenery).WithoutShadow();
        for (var i = 0; i < 7; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                Stands.Put(s, scenery, new Vector3(side * 29, 0, 8 + i * (Stands.Length + 1)), side * 90, i);
                if (i % 2 == 0)
                    s.Put(
                        "Floodlight",
                        Floodlight,
                        Paints.Matte,
                        scenery,
                        new Vector3(side * 42, 0, 10 + i * 23),
                        new Vector3(0, side * -90, 0)
                    );
            }
        for (var i = 0; i < 3; i++)
            Stands.Put(s, scenery, new Vector3((i - 1) * (Stands.Length + 1), 0, distance + 34), 0, i);
    }

    protected override void AddTarget(SceneBuilder s, SceneObject goal, float size)
    {
        goal.Transform.LocalScale = new Vector3(size);
        s.Put("Posts", Posts, Paints.Gloss, goal).Add<HiddenNearCamera>().distanceInFlight = 18;
        var inside = s.Object("Inside", goal, new Vector3(0, BarHeight + ZoneHeight / 2, 0));
        inside.AddZone(new Vector3(2 * HalfWidth, ZoneHeight, 1.5f));
        var target = inside.Add<SceneTarget>();
        target.dontDisableSceneObject = true;
        target.overrideEndPos = goal.Transform;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            target.OnHitEvent.Bind(
                PartyLooks.ConfettiCannon(
                    s.Object("Cannon", goal, new Vector3(side * (HalfWidth + 2), 0, 0), new Vector3(-75, side * -25, 0)),
                    260
                ),
                static c => c.Play()
            );
        // The character flies toward this target board. It is behind the posts, so it is still ahead of him when he passes them.
        var board =
            s.Put("Board", s.Shared("mesh kick board", Board), Paints.Gloss, goal, new Vector3(0, 0, BoardDistance)).WithoutShadow();
        var tall = board.Add<TargetHeight>();
        tall.metres = (BoardHeight + BoardRadius) * size;
        tall.isGiant = true;
        var past = inside.Add<MissDistance>();
        past.halfWidth = HalfWidth * size;
        past.lowerEdge = BarHeight * size;
        // A net behind the posts catches a character who flies between them. Two more nets, beside the posts, stop characters who miss.
        var behind = new Vector3(0, 0, 15);
        PutPole(s, goal, behind, -1);
        PutPole(s, goal, behind, 1);
        var net = s.Put("Net", s.Shared("mesh kick net", Net), Paints.Matte, goal, behind);
        net.Add<VisibleNearby>();
        net.AddSolid(new Vector3(0, SwingingNet.Height / 2, 0), new Vector3(NetWidth, SwingingNet.Height, 0.6f));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var beside = new Vector3(side * (HalfWidth + NetWidth / 2 + 0.4f), 0, -NetDistance);
            // The poles that hold the nets stand at the outer ends, away from the posts.
            PutPole(s, goal, beside, side);
            SwingingNet.Put(s, goal, beside, NetWidth, s.Shared("mesh kick net", Net));
            // Walls between the outer nets and the posts. They stop a character who misses the posts. Otherwise he could get farther than a
            // winner.
            s.Object("Wing", goal, new Vector3(side * (HalfWidth + 0.4f), 0, -NetDistance / 2))
                .AddSolid(new Vector3(0, 16, 0), new Vector3(0.6f, 32, NetDistance));
        }
        Springboard
            .Put(
                s,
                goal,
                new Vector3(0, 0.1f, -9),
                new Vector3(0, BarHeight - 0.4f, -0.6f),
                BarHeight + 5,
                size,
                Palette.SteelBlue,
                Palette.White
            )
            .Add<HiddenNearCamera>();
    }

    protected override void AddOpening(SceneBuilder s, Vector3 back) =>
        Striker.Put(s, back, Striker.FromSide, StrikerArt.Boot).useSlowMotionOnHit = true;

    /// <summary>
    /// Adds rows of drums. The first row is wide and stands where the first kick lands, so that every player learns what a drum
    /// does. The other rows are shifted against the wind, so that players have to steer to them. Each level has fewer drums.
    /// </summary>
    private void PutDrums(SceneBuilder s, SceneObject scenery, float distance)
    {
        var level = LevelSelectController.CurrentLevelIndex;
        var downwind = Math.Sign(WindDrift[level]);
        var end = distance - LastDrums;
        var rows = (int)MathF.Round((end - FirstDrums) / DrumRowSpacing);
        for (var row = 0; row <= rows; row++)
        {
            var isFirst = row == 0;
            var count = isFirst ? 4 : Math.Max(2 - level, 1);
            var middle = isFirst ? 0 : -DrumOffset - (row + 1) % 2 * DrumStagger * Math.Min(level + 1, 2);
            for (var i = 0; i < count; i++)
                Drum.Put(
                    s,
                    scenery,
                    new Vector3(
                        downwind * (middle + (i - (count - 1) / 2f) * DrumSpacing),
                        0,
                        Maths.Lerp(FirstDrums, end, row / (float)rows)
                    ),
                    row == rows ? LastDrums - 4 : (end - FirstDrums) / rows
                );
        }
    }

    private static void PutPole(SceneBuilder s, SceneObject goal, Vector3 at, int side) =>
        s.Put("Pole", s.Shared("mesh net pole", Pole), Paints.Matte, goal, at + new Vector3(side * 16.6f, 0, 0)).Add<VisibleNearby>();

    private static Mesh Yards()
    {
        var mesh = new MeshBuilder(961) { Variation = 0 };
        for (var z = -30; z < 190; z += 10)
            mesh.Paint("57B961").Box(new(0, 0.01f, z + 2.5f), new(48, 0.03f, 5));
        // Short lines on the grass every two metres make the character's speed visible.
        for (var z = -20; z < 190; z += 2)
            foreach (var x in (ReadOnlySpan<float>)[-4.5f, 4.5f])
                mesh.Paint(Palette.White).Box(new(x, 0.02f, z), new(1.2f, 0.05f, 0.18f));
        for (var z = 10; z <= 190; z += 10)
        {
            mesh.Paint(Palette.White).Box(new(0, 0.02f, z), new(48, 0.05f, 0.4f));
            if (z % 20 != 0)
                continue;
            Signs.AddNumber(mesh, z, new Vector3(-15, 0, z + 1.5f), 0.06f);
            Signs.AddNumber(mesh, z, new Vector3(15, 0, z + 1.5f), 0.06f);
        }
        foreach (var x in (ReadOnlySpan<float>)[-24, 24])
            mesh.Box(new(x, 0.02f, 100), new(0.6f, 0.05f, 184));
        return mesh.Build("yard lines");
    }

    private static Mesh Posts => ContentStore.Shared("mesh tall posts", static () =>
    {
        var mesh = new MeshBuilder(962) { Variation = 0 }.Paint(Palette.Yellow);
        mesh.Rod(new(0, 0, 2), new(0, BarHeight - 1.2f, 2), 0.6f, 10)
            .Rod(new(0, BarHeight - 1.2f, 2), new(0, BarHeight, 0), 0.55f, 10)
            .Rod(new(-HalfWidth, BarHeight, 0), new(HalfWidth, BarHeight, 0), 0.7f, 8);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            const float top = BarHeight + PostHeight;
            for (var i = 0; i < 5; i++)
                mesh.Paint(i % 2 == 0 ? Palette.Yellow : Palette.CarRed)
                    .Rod(
                        new(side * HalfWidth, BarHeight + i * PostHeight / 5, 0),
                        new(side * HalfWidth, BarHeight + (i + 1) * PostHeight / 5, 0),
                        0.36f,
                        10
                    );
            mesh.Paint(Palette.ConeOrange)
                .Triangle(
                    new(side * HalfWidth, top + 2, 0),
                    new(side * HalfWidth, top + 0.2f, 0),
                    new(side * HalfWidth + 1.8f, top + 1.1f, 0)
                )
                .Triangle(
                    new(side * HalfWidth, top + 2, 0),
                    new(side * HalfWidth + 1.8f, top + 1.1f, 0),
                    new(side * HalfWidth, top + 0.2f, 0)
                );
        }
        return mesh.Build("tall posts");
    });

    private static readonly Color Thread = Color.Hex("E4F3FB");

    /// <summary>A net of ropes with pennants. Thin threads alone would look like scratches.</summary>
    private static Mesh Net()
    {
        const float rope = 0.03f;
        const float pennant = 0.68f;
        const float apart = 4;
        var mesh = new MeshBuilder(963) { Variation = 0 };
        for (var y = apart; y <= SwingingNet.Height; y += apart)
        {
            mesh.Paint(Palette.White).Box(new(0, y, 0), new(NetWidth, rope, rope));
            for (var i = 0; i < NetWidth / pennant; i++)
            {
                var from = new Vector3(i * pennant - NetWidth / 2, y, 0);
                mesh.Paint(i % 2 == 0 ? Palette.Yellow : Palette.White)
                    .Triangle(from, from + new Vector3(pennant * 0.8f, 0, 0), from + new Vector3(pennant * 0.4f, -0.45f, 0));
            }
        }
        return mesh.Build("kick net");
    }

    private static Mesh Pole() =>
        new MeshBuilder(965) { Variation = 0 }
            .Paint(Thread)
            .Rod(default, new(0, 33, 0), 0.2f, 8)
            .Build("net pole");

    /// <summary>A round target on two legs.</summary>
    private static Mesh Board()
    {
        var mesh = new MeshBuilder(966) { Variation = 0 }.Paint(Palette.Steel);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Rod(new(side * 4, 0, 0.8f), new(side * 4, BoardHeight, 0.8f), 0.4f, 6);
        mesh.Move(0, BoardHeight, 0).Turn(90, 0, 0);
        for (var i = 0; i < 4; i++)
            mesh.Paint(
                    i == 3 ? Palette.Yellow
                    : i % 2 == 0 ? Palette.CarRed
                    : Palette.White
                )
                .Cylinder(new(0, -0.25f * i - 0.3f, 0), BoardRadius * (1 - i * 0.25f), 0.3f, 28);
        return mesh.Build("kick board");
    }

    private static Mesh Floodlight => ContentStore.Shared("mesh floodlight", static () =>
    {
        var mesh = new MeshBuilder(964) { Variation = 0.01f };
        mesh.Paint(Palette.Steel).Rod(default, new(0, 27, 0), 0.5f, 8, 0.3f).Box(new(0, 29, 0), new(8, 4.6f, 0.5f), 0.1f).Paint("FFF7D6");
        for (var i = 0; i < 8; i++)
            mesh.Box(new(i % 4 * 1.9f - 2.85f, 28 + i / 4 * 2, 0.3f), new(1.5f, 1.5f, 0.12f), 0.05f);
        return mesh.Build("floodlight");
    });
}
