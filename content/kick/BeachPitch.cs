namespace GameContent;

/// <summary>
/// A beach. The player runs with the ball past surfboards, ice cream cones and sand towers, and shoots it into a castle, a
/// ship or a stall with a crab as the keeper.
/// </summary>
internal sealed class BeachPitch() : Pitch("BeachPitch")
{
    /// <summary>
    /// Distance from the middle to the sea on the left, in metres. The sea is near while the player runs, and farther away at the goal.
    /// </summary>
    private static float ShoreAt(float z) => 4.5f + 13 * Maths.Clamp01((z - 38) / 12);

    /// <summary>Distance from the start to the sea behind the farthest goal, in metres.</summary>
    private const float BeachEnd = 66 + Dribble.RunLength;

    /// <summary>Distance from the start to the first row of surfboards, in metres.</summary>
    private const float FirstRow = 15;

    /// <summary>Distance between two rows of surfboards, in metres.</summary>
    private const float RowSpacing = 8.5f;

    /// <summary>Number of rows of surfboards.</summary>
    private const int Rows = 4;

    private const int BoardsPerRow = 5;

    /// <summary>
    /// Distance from the middle of the beach to the gap in a row of surfboards, in metres. The gaps are on alternating sides.
    /// </summary>
    private const float GapOffset = 2.9f;

    private static readonly Color Golden = Color.Hex("FFBC52");
    private static readonly Color Pale = Color.Hex("FFD87E");

    /// <summary>Raked sand. Its bands make the speed visible.</summary>
    private static readonly GroundCover SandCover = new("strand", static pen =>
    {
        const int bands = 16;
        for (var i = 0; i < bands; i++)
            pen.Field(i % 2 == 0 ? Pale : Golden, -6.2f, i * GroundCover.Length / bands, 14, (i + 1) * GroundCover.Length / bands);
        // Foam of the last wave.
        pen.Scatter(60, -6.6f, -6, at => pen.Patch(Palette.White, at, pen.Chance(0.25f, 0.6f), 2));
        // Towels and starfish to run over.
        pen.ScatterBeside(44, 0.6f, 4.4f, at => Plaza.AddTowel(pen, at));
        pen.ScatterBeside(26, 0.4f, 4.6f, at => AddStarfish(pen, at, pen.Chance(0.5f, 0.9f)));
        Beach.Strew(pen, 4.7f, 6);
    })
    {
        Close = static pen => Details.Spots(pen, 0, 5, 60, 0.15f, 0.5f, Golden, Pale),
    };

    private static void AddStarfish(GroundPen pen, Vector2 at, float size)
    {
        var color = pen.OneOf(Palette.ConeOrange, Palette.Pink, Palette.Cyan);
        var turn = pen.Chance(0f, 36f);
        for (var i = 0; i < 5 && !pen.IsFar; i++)
        {
            var (sin, cos) = MathF.SinCos((turn + i * 72) * Maths.ToRadians);
            pen.Bar(color, at + new Vector2(sin, cos) * (size * 0.3f), new Vector2(size * 0.26f, size * 0.66f), turn + i * 72, 7);
        }
    }

    protected override float RunUpLength => Dribble.RunLength;

    /// <summary>
    /// Speed of a kick without upgrades, as a fraction of the strongest kick's speed. It is high, so that a player who runs through all
    /// gaps can already score in the first run.
    /// </summary>
    protected override float WeakestShare => 0.75f;

    public override (float Distance, Daylight Light)[] Levels =>
        [(RunUpLength + 22, Daylight.Morning), (RunUpLength + 28, Daylight.Evening), (RunUpLength + 34, Daylight.Moonlight)];

    /// <summary>
    /// Adds rows of blockers, alternately on the left and on the right. There are coins in the gap of each row, and shells on
    /// the sand that lead to it.
    /// </summary>
    protected override void AddWalls(SceneBuilder s, SceneObject? parent, int level, int target)
    {
        var side = (level + target) % 2 == 0 ? 1 : -1;
        s.Put("Way", ShellTrail(-side), Paints.Banner, parent).WithoutShadow();
        AddToys(s, parent);
        var coins = s.Object("Coins", parent);
        // Hide coins that are close to the camera. Otherwise the ones that the player has passed would fill the frame.
        coins.Add<ClearView>().near = 7;
        for (var (row, z) = (0, FirstRow); row < Rows; row++, side = -side, z += RowSpacing)
        {
            // Each row of surfboards blocks one side and the middle of the beach, so that the player can't just run straight ahead. The gap
            // is on the other side. In the first level, the gaps are wider.
            AddWall(s, parent, BoardsPerRow, side * (level == 0 ? 1.75f : 1.6f), z, target * BoardsPerRow);
            var gap = SpeedGap.Put(s, coins, new Vector3(-side * GapOffset, 0.9f, z));
            var trail = s.Object("Trail", gap);
            trail.Transform.LocalScale = new Vector3(0.6f);
            for (var i = -1; i <= 1; i++)
                AirCoins.Add(s, trail, new Vector3(0, 0, i * 3), 2, 10, i + 1);
        }
    }

    /// <summary>Adds swimming rings between the rows of surfboards. The player kicks them away without getting slower.</summary>
    private static void AddToys(SceneBuilder s, SceneObject? parent)
    {
        var toys = s.Object("Toys", parent);
        // The toys are hidden once the player is past them.
        toys.Add<ClearView>().near = 4.5f;
        for (var i = 0; i < 2 * Rows; i++)
        {
            var toy = s.Put(
                "Toy",
                SeaThings.Lifebuoy,
                Paints.Matte,
                toys,
                new Vector3(i % 2 * 2.2f - 1.1f, 0.16f, FirstRow + (i / 2 - 0.5f) * RowSpacing + i % 2 * 1.4f),
                new Vector3(0, i % 2 == 0 ? -70 : 70, 0),
                0.62f
            );
            toy.Add<BoxCollider>().Size = new Vector3(2.2f, 1.2f, 2.2f);
            toy.Add<Body>().Mass = 1;
            var prop = toy.Add<KinematicRigid>();
            prop.addCarVelocity = false;
            prop.addForwardVelocity = true;
            prop.forwardVelocityFactor = 5;
            prop.playSoundClips = [ClipType.bounceCartoon];
        }
    }

    /// <summary>A trail of shells from the start through all gaps.</summary>
    /// <param name="first">The side of the first gap: 1 for the right, -1 for the left.</param>
    private static Mesh ShellTrail(int first) => ContentStore.Shared($"mesh beach way {first}", () =>
    {
        const float apart = 0.95f;
        var mesh = new MeshBuilder(999) { Variation = 0 };
        for (var (i, z) = (0, BallPlace.Z + apart); z < FirstRow + (Rows - 1) * RowSpacing; i++, z += apart)
            mesh.Paint(i % 4 == 0 ? Palette.Pink : Palette.White).Cylinder(new Vector3(SidewaysAt(z), 0.02f, z), 0.24f, 0.08f, 8, 0.16f);
        return mesh.Build("beach way");

        float SidewaysAt(float z)
        {
            var row = (z - FirstRow) / RowSpacing;
            // The trail leads straight through the gap in each row of surfboards. Between two rows, it crosses to the other side of the
            // beach, where the next gap is.
            return first * GapOffset * (row < 0 ? (1 - MathF.Cos(z / FirstRow * MathF.PI)) / 2 : MathF.Cos(row * MathF.PI));
        }
    });

    public override float[][] Keepers => [[1.7f], [1.1f], [1.9f, 1.9f]];

    /// <summary>The crabs come forward by a random distance, so that their paths are unpredictable.</summary>
    protected override float WalkForward => Chance.Range(0, 7f);

    public override bool Dribbles => true;

    protected override float KeeperWidth => 2.7f;

    /// <summary>How strongly the sand slows rolling balls. Sand slows them more than grass, so that weak balls get stuck.</summary>
    public override float RollingDrag => 3.2f;

    protected override Color Posts => Color.Hex("C9A25B");

    protected override PlacePicture Islet =>
        new(
            Palette.Sand,
            Palette.Water,
            (SeaThings.Palm(0), new(-0.1f, 0, 0.55f), 0.09f),
            (SeaThings.Umbrella(0), new(0.3f, 0, 0.6f), 0.12f),
            (Balls.MeshOf(Balls.OfBeach[0]), new(0, 0.12f, -0.5f), 0.4f)
        )
        {
            Target = (GoalNet.WithNet(Palette.White), 0.06f),
        };

    protected override void AddScenery(SceneBuilder s, SceneObject scenery, float distance)
    {
        var land = new Landscape
        {
            Height = static (x, z) =>
                x > 0 && z < BeachEnd
                    ? Relief.Rough(x * 0.014f, z * 0.014f, 57) * 6 * Maths.Clamp01((x - 34) / 40)
                    : -0.25f * Math.Max(0, Math.Max(-x - ShoreAt(z), z - BeachEnd) + Relief.At((x + z) * 0.05f, 1, 3)),
            Paint = static at => at.X < 36 ? Golden : Landscape.Meadow(at),
            IsDark = true,
            From = new(-150, -150),
            To = new(150, 300),
        };
        Dressing.Ground(s, Name, land, scenery);
        s.Put("Water", s.Shared("mesh beach water", Sea), Paints.Water, scenery, new Vector3(0, -0.6f, 0)).WithoutShadow();
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 60));
        // `isDark` says that the colours are already those of the night, so that moonlight doesn't darken the sand.
        SandCover.Lay(s, scenery, -50, 100, isDark: true);
        SandCover.LayClose(s, scenery, -5, distance, isDark: true);
        s.Put("Towel", s.Shared("mesh round towel", RoundTowel), Paints.Matte, scenery, new Vector3(0, 0, 0.2f)).WithoutShadow();
        for (var i = 0; i < 24; i++)
        {
            var z = -14 + i * 4.6f;
            KeepClear(
                s.Put(
                    "Palm",
                    SeaThings.Palm(i % 3),
                    Paints.Airy,
                    scenery,
                    new Vector3(i % 4 == 0 ? -5.6f : 8 + i * 7 % 12, 0, z),
                    new Vector3(0, i * 67, 0),
                    1.2f
                )
            );
            KeepClear(
                s.Put(
                    "Umbrella",
                    SeaThings.Umbrella(i),
                    Paints.Matte,
                    scenery,
                    new Vector3(i % 3 == 0 ? -5.2f : 7, 0, z + 3),
                    new Vector3(0, i * 40, 0)
                )
            );
        }
        for (var i = 0; i < 6; i++)
        {
            s.Put(
                "Boat",
                SeaThings.SailBoat(i),
                Paints.Floating,
                scenery,
                new Vector3(i * 22 - 48, -0.6f, BeachEnd + 34 + i * 29 % 40),
                new Vector3(0, i * 80, 0),
                1.6f
            );
            s.Put(
                "Boat",
                SeaThings.SailBoat(i + 1),
                Paints.Floating,
                scenery,
                new Vector3(-13 - i * 7, -0.6f, 22 + i * 11),
                new Vector3(0, i * 70, 0)
            );
        }
    }

    /// <summary>The round towel on which the player stands at the start.</summary>
    private static Mesh RoundTowel()
    {
        const float high = 0.04f;
        const float half = 2.3f;
        var mesh = new MeshBuilder(999) { Variation = 0 }.Paint(Palette.Pink).Cylinder(default, half + 0.25f, high, 28);
        return Sunburst.Add(mesh, new Vector3(0, high + 0.005f, 0), 0, half, 20, Color.Hex("FF8A4C"), Palette.Yellow).Build("round towel");
    }

    /// <summary>Hides a tall object when it comes between the camera and the runner.</summary>
    private static void KeepClear(SceneObject thing)
    {
        var view = thing.Add<ClearView>();
        view.near = 9;
        view.room = 2.4f;
        view.middle = 2.2f;
    }

    private static Mesh Sea() =>
        new MeshBuilder(991) { Variation = 0.02f }
            .Paint(Palette.Water)
            .Quad(new(-900, 0, -400), new(-900, 0, BeachEnd - 6), new(-3, 0, BeachEnd - 6), new(-3, 0, -400))
            .Quad(new(-900, 0, BeachEnd - 6), new(-900, 0, 900), new(900, 0, 900), new(900, 0, BeachEnd - 6))
            .Build("beach water");

    protected override void DressGoal(SceneBuilder s, SceneObject goal, int target)
    {
        (Func<Mesh> Look, float Top) gate = target switch { 0 => (Castle, 2.2f), 1 => (Ship, 2.9f), _ => (Stall, 1.7f) };
        s.Put("Gate", s.Shared($"mesh beach gate {target}", gate.Look), Paints.Matte, goal);
        // Put a larger copy of the goal's building behind the goal. It rises above the blockers and shows the player where to shoot.
        var landmark = s.Put(
                "Landmark",
                s.Shared($"mesh beach gate {target}", gate.Look),
                Paints.Matte,
                goal,
                new Vector3(0, 0, 22),
                size: 2.6f
            )
            .WithoutShadow();
        // Put a figure of the keeper on the large building behind the goal. It disappears when the player scores.
        var king = s.Put("King", Keeper, Paints.Matte, landmark, new Vector3(0, GoalNet.Height + gate.Top, 0), size: 1.5f).WithoutShadow();
        goal.Below<SceneTarget>(inactive: true)!.OnHitEvent.Bind(king, static k => k.SetActive(false));
        // Spectators behind the goal, seen through the net.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            Onlookers.Put(s, goal, new Vector3(side * 6, 0, 6.5f), 0, (side + 1) / 2);
    }

    /// <summary>A pirate ship. The goal is a hole in its side.</summary>
    private static Mesh Ship()
    {
        const float wide = GoalNet.HalfWidth + 4.5f;
        const float high = GoalNet.Height;
        var mesh = new MeshBuilder(997) { Variation = 0.05f };
        for (var i = 0; i < 4; i++)
            mesh.Paint(i % 2 == 0 ? Palette.CarRed : Palette.Wood)
                .Box(new(0, high + 0.55f + i * 0.7f, 0.6f), new(2 * wide + i * 0.8f, 0.68f, 1.6f), 0.05f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            for (var i = 0; i < 4; i++)
                mesh.Paint(i % 2 == 0 ? Palette.WoodLight : Palette.Wood)
                    .Box(
                        new(side * (GoalNet.HalfWidth + wide + 0.6f) / 2, 0.45f + i * high / 4, 0.6f),
                        new(wide - GoalNet.HalfWidth - 0.9f + i * 0.3f, high / 4 - 0.04f, 1.4f),
                        0.05f
                    );
            var foot = new Vector3(side * 4, high + 3, 1.4f);
            mesh.Paint(Palette.WoodLight).Rod(foot, foot + new Vector3(0, 7, 0), 0.2f, 7);
            for (var i = 0; i < 4; i++)
                mesh.Paint(i % 2 == 0 ? Palette.White : Palette.CarRed)
                    .Box(foot + new Vector3(0, 2 + i * 1.1f, -0.3f), new(5 - i * 0.4f, 1.08f, 0.12f));
        }
        return mesh.Build("stranded ship");
    }

    /// <summary>An ice cream stall with tall cones as pillars.</summary>
    private static Mesh Stall()
    {
        const float high = GoalNet.Height;
        var mesh = new MeshBuilder(998) { Variation = 0.02f };
        for (var i = -5; i <= 5; i++)
            mesh.Push()
                .Move(i * 1.45f, high + 1.1f, 0.4f)
                .Turn(-24, 0, 0)
                .Paint(i % 2 == 0 ? Palette.Pink : Palette.White)
                .Box(default, new(1.43f, 0.3f, 3.4f), 0.04f)
                .Pop();
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var top = new Vector3(side * (GoalNet.HalfWidth + 2.2f), high + 0.4f, 0.6f);
            mesh.Push().Move(top.X, top.Y, top.Z).Turn(180, 0, 0).Paint("D9974A").Cone(default, 1.5f, high + 0.6f, 14).Pop();
            mesh.Paint(side < 0 ? Palette.Pink : Palette.Yellow)
                .Blob(top + new Vector3(0, 0.5f, 0), 1.6f, 0, 2)
                .Paint(Palette.White)
                .Blob(top + new Vector3(0, 2.3f, 0), 1.25f, 0, 2)
                .Paint(Palette.CarRed)
                .Blob(top + new Vector3(0, 3.7f, 0), 0.42f, 0);
        }
        return mesh.Build("ice cream stall");
    }

    /// <summary>A sand castle with the goal as its gate.</summary>
    private static Mesh Castle()
    {
        Color sand = Color.Hex("E8B866");
        Color wet = Color.Hex("C98F4A");
        var mesh = new MeshBuilder(996) { Variation = 0.03f };
        const float wide = GoalNet.HalfWidth;
        const float high = GoalNet.Height;
        mesh.Paint(sand).Box(new(0, high + 0.9f, 0.5f), new(2 * wide + 1, 1.4f, 1.2f), 0.15f);
        for (var i = -4; i <= 4; i++)
            mesh.Paint(sand).Box(new(i * 1.55f, high + 1.9f, 0.5f), new(0.85f, 0.8f, 1.2f), 0.1f);
        // Hang small flags over the gate.
        Color[] colors = [Palette.Pink, Palette.Cyan, Palette.White, Palette.CarRed];
        for (var i = 0; i < 12; i++)
        {
            var from = new Vector3((i - 6) * 1.08f, high + 1.5f, -0.16f);
            mesh.Paint(colors[i % colors.Length]).Triangle(from, from + new Vector3(1.04f, 0, 0), from + new Vector3(0.52f, -1.15f, 0));
        }
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            AddTower(mesh, new(side * (wide + 1.6f), 0, 0.6f), 1.45f, high + 2.6f);
            AddTower(mesh, new(side * (wide + 4), 0, 3), 1.2f, high + 0.4f);
        }
        return mesh.Build("sand castle");

        void AddTower(MeshBuilder mesh, Vector3 foot, float radius, float height)
        {
            // Add round towers, as if they had been made with a bucket.
            mesh.Paint(sand)
                .Cylinder(foot, radius * 1.15f, height * 0.55f, 14, radius)
                .Paint(wet)
                .Cylinder(foot + new Vector3(0, height * 0.55f, 0), radius * 1.05f, 0.3f, 14);
            mesh.Paint(sand)
                .Cylinder(foot + new Vector3(0, height * 0.55f + 0.3f, 0), radius, height * 0.45f, 14, radius * 0.85f)
                .Paint(Palette.RailRed)
                .Cone(foot + new Vector3(0, height + 0.3f, 0), radius * 1.05f, radius * 1.5f, 14);
            var top = foot + new Vector3(0, height + 0.3f + radius * 1.5f, 0);
            mesh.Paint(Palette.White)
                .Rod(top - Vector3.UnitY * 0.3f, top + Vector3.UnitY * 1.6f, 0.06f, 5)
                .Paint(Palette.Pink)
                .Box(top + new Vector3(0.6f, 1.2f, 0), new(1.1f, 0.7f, 0.05f));
        }
    }

    /// <summary>
    /// A thing that blocks the way to the goal. It depends on the goal whether it is a surfboard, an ice cream or a tower of sand.
    /// </summary>
    protected override Mesh Blocker(int kind) => ContentStore.Shared($"mesh beach blocker {kind}", () =>
    {
        Color[] colors = [Palette.Cyan, Palette.Pink, Palette.Yellow];
        var mesh = new MeshBuilder((ulong)(1200 + kind)) { Variation = 0 };
        var color = colors[kind % BoardsPerRow % colors.Length];
        return (kind / BoardsPerRow) switch { 0 => Surfboard(mesh, color), 1 => IceCream(mesh, color), _ => SandTower(mesh, color) };
    });

    /// <summary>A surfboard in the sand, low enough for players to see the goal over it.</summary>
    private static Mesh Surfboard(MeshBuilder mesh, Color color)
    {
        var outline = new Vector2[14];
        for (var i = 0; i < outline.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / outline.Length);
            outline[i] = new Vector2(cos * 0.4f, sin * 0.78f - 0.2f);
        }
        return mesh.Paint(color)
            .Plate(outline, 0.16f, 0.05f)
            .Paint(Palette.White)
            .Box(new(0, -0.2f, -0.09f), new(0.14f, 1.34f, 0.03f))
            .Build("surfboard");
    }

    private static Mesh IceCream(MeshBuilder mesh, Color color)
    {
        mesh.Push().Turn(180, 0, 0).Paint(Color.Hex("D9974A")).Cone(new(0, -0.2f, 0), 0.42f, 1.2f, 12).Pop();
        return mesh.Paint(color)
            .Blob(new(0, 0.42f, 0), 0.46f, 0, 2)
            .Paint(Palette.White)
            .Blob(new(0, 0.95f, 0), 0.36f, 0, 2)
            .Paint(Palette.CarRed)
            .Blob(new(0, 1.32f, 0), 0.13f, 0, 1)
            .Build("ice cream");
    }

    private static Mesh SandTower(MeshBuilder mesh, Color color)
    {
        mesh.Paint("E8B866").Cylinder(new(0, -0.9f, 0), 0.5f, 1.3f, 12, 0.4f).Paint("C98F4A").Cylinder(new(0, 0.4f, 0), 0.47f, 0.2f, 12);
        return mesh.Paint("E8B866")
            .Cone(new(0, 0.6f, 0), 0.42f, 0.6f, 12)
            .Paint(Palette.White)
            .Rod(new(0, 1, 0), new(0, 1.7f, 0), 0.04f, 5)
            .Paint(color)
            .Box(new(0.24f, 1.5f, 0), new(0.44f, 0.3f, 0.04f))
            .Build("sand tower");
    }

    protected override Mesh Keeper => ContentStore.Shared("mesh crab", static () =>
    {
        Color shell = Palette.CarRed;
        Color pale = Color.Hex("FF7A55");
        var mesh = new MeshBuilder(995) { Variation = 0.02f }.Paint(shell);
        mesh.Blob(new(0, 1, 0), new Vector3(1.05f, 0.58f, 0.6f), 0, 2)
            .Paint(pale)
            .Blob(new(0, 0.86f, -0.12f), new Vector3(0.86f, 0.42f, 0.54f), 0, 2);
        // Add the crab's laughing mouth.
        mesh.Paint(Palette.Dark)
            .Box(new(0, 0.94f, -0.64f), new(0.44f, 0.16f, 0.08f), 0.03f)
            .Paint(Palette.White)
            .Box(new(0, 0.99f, -0.68f), new(0.36f, 0.05f, 0.04f));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            for (var i = 0; i < 3; i++)
            {
                var knee = new Vector3(side * (1.24f + i * 0.08f), 0.86f, i * 0.4f - 0.4f);
                mesh.Paint(shell)
                    .Rod(new(side * 0.7f, 0.8f, i * 0.3f - 0.3f), knee, 0.1f, 6)
                    .Rod(knee, new(side * 1.5f, 0, i * 0.5f - 0.5f), 0.09f, 6, 0.03f);
            }
            var wrist = new Vector3(side * 1.24f, 1.62f, -0.36f);
            mesh.Rod(new(side * 0.8f, 1.1f, -0.2f), wrist, 0.15f, 7);
            // Add a crab's claw with two fingers.
            mesh.Push()
                .Move(wrist.X, wrist.Y, wrist.Z)
                .Turn(0, 0, side * 14)
                .Blob(new(side * 0.05f, 0.24f, 0), new Vector3(0.34f, 0.3f, 0.2f), 0, 2);
            mesh.Rod(new(side * 0.24f, 0.36f, 0), new(side * 0.16f, 0.98f, 0), 0.19f, 8, 0.03f)
                .Rod(new(side * -0.16f, 0.34f, 0), new(side * -0.24f, 0.8f, 0), 0.14f, 8, 0.03f)
                .Pop();
            mesh.Rod(new(side * 0.27f, 1.4f, -0.3f), new(side * 0.3f, 1.8f, -0.35f), 0.07f, 6)
                .Paint(Palette.White)
                .Blob(new(side * 0.3f, 1.94f, -0.36f), 0.22f, 0, 2)
                .Paint(Palette.Dark)
                .Blob(new(side * 0.27f, 1.95f, -0.54f), 0.1f, 0);
        }
        return mesh.Build("crab");
    });
}
