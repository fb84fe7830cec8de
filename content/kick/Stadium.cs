namespace GameContent;

/// <summary>A pitch with a wall of players and a goal, which is farther away from level to level.</summary>
internal static class Stadium
{
    public const string Name = "Stadium";

    private const float HalfGoal = 6.5f;
    private const float GoalHeight = 4.4f;
    private const float GoalDepth = 3.4f;
    private const float WallAt = 13;

    public static readonly (float Distance, Daylight Light)[] All = [(28, Daylight.Noon), (36.5f, Daylight.Evening), (42.5f, Daylight.Dusk)];

    private static float GoalAt => All[Math.Clamp(LevelSelectController.Instance?.CurrentSelectedLevel.levelVersion ?? 0, 0, All.Length - 1)].Distance;

    public static void Build(SceneBuilder s)
    {
        AddLand(s);
        s.Object("Start").Add<StartingPlayerLocation>();
        AddWall(s);
        AddGoal(s, GoalAt);
        var launch = s.Object("Upgrades").Add<LevelUpgrades>();
        launch.maxUpgradeLvl = 20;
        launch.startVelocityMin = new Vector3(0, 5.5f, 18);
        launch.startVelocityMax = new Vector3(0, 8, 26);
    }

    private static void AddLand(SceneBuilder s)
    {
        var land = new Landscape
        {
            Height = static (x, z) => Relief.Rough(x * 0.014f, z * 0.014f) * 6 * Maths.Clamp01((Math.Max(Math.Abs(x), Math.Abs(z - 25) - 30) - 34) / 40),
            Paint = static at => Math.Abs(at.X) < 24 && at.Z is > -14 and < 66 ? MathF.Floor((at.Z + 14) / 8) % 2 == 0 ? Palette.Grass : Palette.GrassLight : Landscape.Meadow(at),
            From = new(-150, -150),
            To = new(150, 300),
        };
        var scenery = s.Object("Scenery");
        Dressing.Ground(s, "stadium", land, scenery);
        s.Put("Lines", s.Shared("mesh stadium lines", Lines), Paints.Matte, scenery);
        Dressing.Wood(s, "stadium", land, scenery, 500, 40);
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 60));
        Dressing.Balloons(s, scenery, (-30, 22, 90, 1), (36, 30, 120, 1), (-52, 40, 40, 1));
        for (var i = 0; i < 4; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                Stands.Put(s, scenery, new Vector3(side * 25, 0, 4 + i * (Stands.Length + 1)), side * 90, i);
        for (var i = 0; i < 3; i++)
            Stands.Put(s, scenery, new Vector3((i - 1) * (Stands.Length + 1), 0, 66), 0, i);
        var ground = s.Object("Ground", scenery, new Vector3(0, -1, 80)).Add<BoxCollider>();
        ground.Size = new Vector3(400, 2, 500);
    }

    private static Mesh Lines()
    {
        var mesh = new MeshBuilder(861) { Variation = 0 };
        mesh.Paint(Palette.White);
        const float high = 0.02f;
        foreach (var x in (ReadOnlySpan<float>)[-20, 20])
            mesh.Box(new(x, 0, 24), new(0.3f, high * 2, 68));
        foreach (var z in (ReadOnlySpan<float>)[-10, 58])
            mesh.Box(new(0, 0, z), new(40, high * 2, 0.3f));
        for (var i = 0; i < 28; i++)
        {
            var ((sin, cos), (next, ahead)) = (MathF.SinCos(i * MathF.Tau / 28), MathF.SinCos((i + 1) * MathF.Tau / 28));
            mesh.Beam(new(sin * 7, 0, cos * 7 + 1.5f), new(next * 7, 0, ahead * 7 + 1.5f), 0.3f, high * 2);
        }
        return mesh.Build("stadium lines");
    }

    /// <summary>Whom the ball meets, flies.</summary>
    private static void AddWall(SceneBuilder s)
    {
        for (var i = 0; i < 5; i++)
        {
            var player = s.Put("Player", s.Shared($"mesh wall player {i % 2}", () => Player(i % 2)), Paints.Matte, null, new Vector3((i - 2) * 1.15f, 0.9f, WallAt));
            player.Add<BoxCollider>().Size = new Vector3(0.7f, 1.8f, 0.4f);
            player.Add<Body>().Mass = 4;
            var prop = player.Add<KinematicRigid>();
            (prop.addCarVelocity, prop.addForwardVelocity, prop.forwardVelocityFactor) = (false, true, 7);
            (prop.ignoreGroundCollisions, prop.pointsToAdd, prop.playSoundClips) = (false, new PointsRange(20, 31), [ClipType.ragdollHitUgh]);
        }
    }

    private static Mesh Player(int kind)
    {
        var mesh = new MeshBuilder((ulong)(862 + kind)) { Variation = 0.02f };
        mesh.Paint(Palette.Yellow).Box(new(0, 0.18f, 0), new(0.62f, 0.72f, 0.3f), 0.1f).Paint(Palette.Dark).Box(new(0, -0.32f, 0), new(0.56f, 0.3f, 0.3f), 0.06f);
        mesh.Paint(kind == 0 ? "F0C29A" : "9A6240").Blob(new Vector3(0, 0.74f, 0), 0.22f, 0, 2);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Box(new(side * 0.15f, -0.64f, 0), new(0.18f, 0.5f, 0.2f), 0.05f).Rod(new(side * 0.36f, 0.42f, 0), new(side * 0.12f, -0.16f, -0.2f), 0.08f, 6);
        }
        return mesh.Build("wall player");
    }

    private static void AddGoal(SceneBuilder s, float at)
    {
        var goal = s.Put("Goal", s.Shared("mesh goal", Goal), Paints.Gloss, null, new Vector3(0, 0, at));
        AddSide(new(0, GoalHeight / 2, GoalDepth), new(2 * HalfGoal, GoalHeight, 0.2f));
        AddSide(new(0, GoalHeight, GoalDepth / 2), new(2 * HalfGoal, 0.2f, GoalDepth));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            AddSide(new(side * HalfGoal, GoalHeight / 2, GoalDepth / 2), new(0.3f, GoalHeight, GoalDepth));
        var inside = s.Object("Inside", goal, new Vector3(0, GoalHeight / 2, GoalDepth / 2 + 0.5f));
        var mouth = inside.Add<BoxCollider>();
        (mouth.Size, mouth.IsTrigger) = (new Vector3(2 * HalfGoal - 0.5f, GoalHeight - 0.3f, GoalDepth - 1.2f), true);
        var target = inside.Add<SceneTarget>();
        (target.dontDisableSceneObject, target.clampRigidVelocity, target.clampVelocityFactor) = (true, true, new Vector3(0.35f));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            target.OnHitEvent.Bind(EffectLooks.ConfettiCannon(s.Object("Cannon", goal, new Vector3(side * (HalfGoal + 1), 0, 0), new Vector3(-70, side * -30, 0)), 260), static c => c.Play());
        target.OnHitEvent.Bind(goal, static _ => SfxManager.Instance?.PlaySound(ClipType.fanfare));
        AddKeeper(s, at);

        void AddSide(Vector3 middle, Vector3 size) => s.Object("Net", goal, middle).Add<BoxCollider>().Size = size;
    }

    /// <summary>Walks from post to post.</summary>
    private static void AddKeeper(SceneBuilder s, float at)
    {
        var keeper = s.Put("Keeper", s.Shared("mesh keeper", Keeper), Paints.Matte, null, new Vector3(-HalfGoal + 1.6f, 0, at - 0.8f));
        var body = keeper.Add<BoxCollider>();
        (body.Center, body.Size) = (new Vector3(0, 1.15f, 0), new Vector3(1.7f, 2.3f, 0.4f));
        var walk = keeper.Add<ObstacleMove>();
        walk.endPosTrans = s.Object("Post", at: new Vector3(HalfGoal - 1.6f, 0, at - 0.8f)).Transform;
        (walk.animationTime, walk.intervalTime) = (1.7f, 0.2f);
    }

    private static Mesh Keeper()
    {
        var mesh = new MeshBuilder(864) { Variation = 0.02f };
        mesh.Paint(Palette.Pink).Box(new(0, 1.2f, 0), new(0.7f, 0.8f, 0.34f), 0.1f).Paint(Palette.Navy).Box(new(0, 0.68f, 0), new(0.62f, 0.32f, 0.32f), 0.06f).Paint("F0C29A").Blob(new Vector3(0, 1.84f, 0), 0.25f, 0, 2);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint("F0C29A").Box(new(side * 0.2f, 0.3f, 0), new(0.2f, 0.6f, 0.22f), 0.05f).Paint(Palette.Pink).Rod(new(side * 0.34f, 1.46f, 0), new(side * 0.78f, 1.9f, 0), 0.1f, 6);
            mesh.Paint(Palette.Green).Blob(new Vector3(side * 0.84f, 2, -0.04f), new Vector3(0.17f, 0.2f, 0.14f), 0, 2);
        }
        return mesh.Build("keeper");
    }

    private static Mesh Goal()
    {
        var mesh = new MeshBuilder(865) { Variation = 0 };
        mesh.Paint(Palette.White).Rod(new(-HalfGoal, GoalHeight, 0), new(HalfGoal, GoalHeight, 0), 0.16f, 8);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Rod(new(side * HalfGoal, 0, 0), new(side * HalfGoal, GoalHeight, 0), 0.16f, 8).Rod(new(side * HalfGoal, GoalHeight, 0), new(side * HalfGoal, 0, GoalDepth), 0.07f, 6);
        mesh.Paint(Palette.Steel);
        for (var i = 0; i <= 16; i++)
        {
            var x = (i / 8f - 1) * HalfGoal;
            mesh.Rod(new(x, GoalHeight, 0), new(x, GoalHeight * 0.94f, GoalDepth * 0.7f), 0.025f, 4).Rod(new(x, GoalHeight * 0.94f, GoalDepth * 0.7f), new(x, 0, GoalDepth), 0.025f, 4);
        }
        for (var i = 0; i < 6; i++)
        {
            var (y, z) = (i * GoalHeight * 0.94f / 5, GoalDepth - i * GoalDepth * 0.3f / 5);
            mesh.Rod(new(-HalfGoal, y, z), new(HalfGoal, y, z), 0.025f, 4);
        }
        return mesh.Build("goal");
    }
}
