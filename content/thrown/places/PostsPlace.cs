namespace GameContent;

/// <summary>A football field with yard lines. The kick goes between two tall posts.</summary>
internal sealed class PostsPlace() : ThrowPlace("Posts")
{
    private const float Bar = 6;
    private const float Half = 7;
    private const float Tall = 26;

    /// <summary>Of that, what is seen: both ends are in the picture.</summary>
    private const float Seen = 13;

    // Metres from the posts to the target behind them, above the stands, and of that to its middle and from there to its edge: it
    // is seen between the posts.
    private const float BoardBehind = 44;
    private const float BoardHigh = 16.5f;
    private const float BoardHalf = 7.5f;

    // Metres: the nets' width, and how far those on both sides stand before the posts; of the drums, to the first row, from the
    // last one to the posts, from row to row, side by side, and to the side from one row to the next on the first level.
    private const float NetWide = 34;
    private const float NetBefore = 12;
    private const float FirstDrums = 30;
    private const float DrumsEnd = 26;
    private const float DrumRows = 15;
    private const float DrumPitch = 6.2f;
    private const float DrumsAside = 1.7f;

    /// <summary>Metres by which drums stand against the wind, which else would carry a still finger onto them.</summary>
    private const float Upwind = 3.6f;

    /// <summary>Metres to the right by which the wind carries a kick on each level: past the drums, and close to a post.</summary>
    private static readonly float[] Wind = [5, -6.2f, 7.8f];

    /// <summary>A second, from each machine: they show the wind, and not to hide the posts.</summary>
    private const float Petals = 30;

    public override (float Distance, Daylight Light)[] Levels => [(72, Daylight.Forenoon), (96, Daylight.Dusk), (122, Daylight.Floodlight)];

    /// <summary>From the grass, high up.</summary>
    public override float Top => 0;

    protected override float Aim => Bar + 5;

    protected override float[] Rises => [0.9f];

    /// <summary>The first kicks come down long before the posts.</summary>
    protected override float Weakest => 0.58f;

    /// <summary>Who comes to the posts without a drum has bought for long.</summary>
    protected override int FirstUpgrades => 5;

    protected override float UpgradesPerLevel => 5;

    protected override Mesh Stand => ThrowStands.Tee;

    protected override PlacePicture Islet =>
        new(Color.Hex("3E9A4A"), Palette.White, (Plants.Round(0), new(0, 0, 0.66f), 0.09f), (Plants.Round(1), new(0.2f, 0, -0.6f), 0.07f))
        {
            Target = (Posts, 0.035f),
        };

    protected override void Dress(SceneBuilder s, SceneObject scenery, float distance)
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
        var wind = Wind[LevelSelectController.CurrentLevelIndex];
        Swerve.Put(s, 16, wind, "steer_to_drums");
        HoldCall.Put(static () => Swerve.IsNow);
        for (var i = 0; i <= LevelSelectController.CurrentLevelIndex; i++)
            Gust.PutMachine(s, s.Object("Wind", scenery, new Vector3(0, 13, distance * 0.3f + i * 34)), -Math.Sign(wind), Petals);
        PutDrums(s, scenery, distance);
        TapAnswer.Put(scenery);
        DrumLesson.Put(s, scenery);
        s.Object("Turf", scenery).Add<Turf>();
        s.Object("HeadOverHeels", scenery).Add<HeadOverHeels>();
        // Where the wind lays down who has not steered.
        PropField.Put(s, scenery, new Vector3(Math.Sign(wind) * (Half * SizeAt(distance) + 2), 0, distance - 21), Heap.Balls, PropKit.Yard);
        Cover(s, scenery, StuntGrounds.Field, -GroundCover.Length, 150);
        Onlookers.Line(s, scenery, 22, distance - 40, distance + 8);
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
        s.Put("Posts", Posts, Paints.Gloss, goal).Add<OutOfWay>().flying = 18;
        var inside = s.Object("Inside", goal, new Vector3(0, Bar + Tall / 2, 0));
        inside.AddZone(new Vector3(2 * Half - 2, Tall, 1.5f));
        var target = inside.Add<SceneTarget>();
        target.dontDisableSceneObject = true;
        target.overrideEndPos = goal.Transform;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            target.OnHitEvent.Bind(
                PartyLooks.ConfettiCannon(
                    s.Object("Cannon", goal, new Vector3(side * (Half + 2), 0, 0), new Vector3(-75, side * -25, 0)),
                    260
                ),
                static c => c.Play()
            );
        // He flies to it, and it is still before him as he comes between the posts.
        var board = s.Put("Board", s.Shared("mesh kick board", Board), Paints.Gloss, goal, new Vector3(0, 0, BoardBehind)).WithoutShadow();
        var tall = board.Add<TargetHeight>();
        tall.metres = (BoardHigh + BoardHalf) * size;
        tall.isGiant = true;
        var past = inside.Add<FlownPast>();
        past.half = Half * size;
        past.low = Bar * size;
        // Behind the posts he falls softly, into a net. Beside them he does not even come as far as they stand.
        var behind = new Vector3(0, 0, 15);
        PutPole(s, goal, behind, -1);
        PutPole(s, goal, behind, 1);
        var net = s.Put("Net", s.Shared("mesh kick net", Net), Paints.Matte, goal, behind);
        net.Add<SeenNear>();
        net.AddSolid(new Vector3(0, SwingingNet.Height / 2, 0), new Vector3(NetWide, SwingingNet.Height, 0.6f));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var beside = new Vector3(side * (Half + NetWide / 2 + 0.4f), 0, -NetBefore);
            // None stands right before the posts.
            PutPole(s, goal, beside, side);
            SwingingNet.Put(s, goal, beside, NetWide, s.Shared("mesh kick net", Net));
            // Who has come between them leaves by the posts alone: nobody passes those outside, and lands farther off than who hits.
            s.Object("Wing", goal, new Vector3(side * (Half + 0.4f), 0, -NetBefore / 2))
                .AddSolid(new Vector3(0, 16, 0), new Vector3(0.6f, 32, NetBefore));
        }
        Springboard
            .Put(s, goal, new Vector3(0, 0.1f, -9), new Vector3(0, Bar - 0.4f, -0.6f), Bar + 5, size, Palette.SteelBlue, Palette.White)
            .Add<OutOfWay>();
    }

    protected override void AddOpening(SceneBuilder s, Vector3 back) =>
        Striker.Put(s, back, Striker.FromSide, StrikerArt.Boot).useSlowMotionOnHit = true;

    /// <summary>
    /// The first row of drums is wide and stands where the first kick comes down: everybody feels what a drum does. The others
    /// stand against the wind, now nearer to the middle, now farther from it, and there are fewer on each level: the wind carries a
    /// still finger past them.
    /// </summary>
    private void PutDrums(SceneBuilder s, SceneObject scenery, float distance)
    {
        var level = LevelSelectController.CurrentLevelIndex;
        var downwind = Math.Sign(Wind[level]);
        var end = distance - DrumsEnd;
        var rows = (int)MathF.Round((end - FirstDrums) / DrumRows);
        for (var row = 0; row <= rows; row++)
        {
            var isFirst = row == 0;
            var count = isFirst ? 4 : Math.Max(2 - level, 1);
            var middle = isFirst ? 0 : -Upwind - (row + 1) % 2 * DrumsAside * Math.Min(level + 1, 2);
            for (var i = 0; i < count; i++)
                Drum.Put(
                    s,
                    scenery,
                    new Vector3(
                        downwind * (middle + (i - (count - 1) / 2f) * DrumPitch),
                        0,
                        Maths.Lerp(FirstDrums, end, row / (float)rows)
                    ),
                    row == rows ? DrumsEnd - 4 : (end - FirstDrums) / rows
                );
        }
    }

    private static void PutPole(SceneBuilder s, SceneObject goal, Vector3 at, int side) =>
        s.Put("Pole", s.Shared("mesh net pole", Pole), Paints.Matte, goal, at + new Vector3(side * 16.6f, 0, 0)).Add<SeenNear>();

    private static Mesh Yards()
    {
        var mesh = new MeshBuilder(961) { Variation = 0 };
        for (var z = -30; z < 190; z += 10)
            mesh.Paint("57B961").Box(new(0, 0.01f, z + 2.5f), new(48, 0.03f, 5));
        // A short one for each two yards: they show how fast he is.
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
        mesh.Rod(new(0, 0, 2), new(0, Bar - 1.2f, 2), 0.6f, 10)
            .Rod(new(0, Bar - 1.2f, 2), new(0, Bar, 0), 0.55f, 10)
            .Rod(new(-Half, Bar, 0), new(Half, Bar, 0), 0.7f, 8);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            const float top = Bar + Seen;
            for (var i = 0; i < 5; i++)
                mesh.Paint(i % 2 == 0 ? Palette.Yellow : Palette.CarRed)
                    .Rod(new(side * Half, Bar + i * Seen / 5, 0), new(side * Half, Bar + (i + 1) * Seen / 5, 0), 0.36f, 10);
            mesh.Paint(Palette.ConeOrange)
                .Triangle(new(side * Half, top + 2, 0), new(side * Half, top + 0.2f, 0), new(side * Half + 1.8f, top + 1.1f, 0))
                .Triangle(new(side * Half, top + 2, 0), new(side * Half + 1.8f, top + 1.1f, 0), new(side * Half, top + 0.2f, 0));
        }
        return mesh.Build("tall posts");
    });

    private static readonly Color Thread = Color.Hex("E4F3FB");

    /// <summary>Ropes with pennants: thin threads alone would be scratches in the picture.</summary>
    private static Mesh Net()
    {
        const float rope = 0.03f;
        const float pennant = 0.68f;
        const float apart = 4;
        var mesh = new MeshBuilder(963) { Variation = 0 };
        for (var y = apart; y <= SwingingNet.Height; y += apart)
        {
            mesh.Paint(Palette.White).Box(new(0, y, 0), new(NetWide, rope, rope));
            for (var i = 0; i < NetWide / pennant; i++)
            {
                var from = new Vector3(i * pennant - NetWide / 2, y, 0);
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

    /// <summary>A target for who is kicked, on two legs.</summary>
    private static Mesh Board()
    {
        var mesh = new MeshBuilder(966) { Variation = 0 }.Paint(Palette.Steel);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Rod(new(side * 4, 0, 0.8f), new(side * 4, BoardHigh, 0.8f), 0.4f, 6);
        mesh.Move(0, BoardHigh, 0).Turn(90, 0, 0);
        for (var i = 0; i < 4; i++)
            mesh.Paint(
                    i == 3 ? Palette.Yellow
                    : i % 2 == 0 ? Palette.CarRed
                    : Palette.White
                )
                .Cylinder(new(0, -0.25f * i - 0.3f, 0), BoardHalf * (1 - i * 0.25f), 0.3f, 28);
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
