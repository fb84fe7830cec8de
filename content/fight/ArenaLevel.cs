/*
 * Builds the scene of one fight: the land, the stands and the ring first, then the knock-out
 * forces, the two fighters and the props around them. Heights are measured from the canvas at y =
 * 0, so whatever stands on the meadow starts at Ground. The layout depends on a camera that looks
 * in from +x: that side has no ropes, its stand is the farthest away, and the flashes are in the
 * stand opposite. Opponent.Current decides the opponent's look, size and health, and whether there
 * is a storm.
 */
namespace GameContent;

/// <summary>A boxing ring on a meadow between stands, with the two fighters.</summary>
internal static class ArenaLevel
{
    /// <summary>
    /// ArenaScene registers Build under this constant and also writes it into the levels'
    /// sceneName, so both follow a change made here.
    /// </summary>
    public const string Name = "ArenaRing";

    /// <summary>
    /// The meadow lies one ring height below the canvas. The stage's collider fills exactly that
    /// gap, which puts its top at y = 0, where the fighters stand.
    /// </summary>
    private const float Ground = -RingArt.Height;
    private const float StandDistance = 8.5f;

    /// <summary>
    /// Opponent.Current is read while the scene is built, so it must be chosen before that.
    /// </summary>
    public static void Build(SceneBuilder s)
    {
        var scenery = s.Object("Scenery");
        AddLand(s, scenery);
        AddStands(s, scenery);
        AddRing(s);
        AddFlashes(s);

        var bounds = s.Object("FightRules").Add<GlobalPlayerFighterParameters>();
        // The force that throws a fighter back when he is knocked out, relative to the direction that he faces.
        bounds.playerRagdollForce = new Vector3(0, 230, -170);
        bounds.bossRagdollForce = new Vector3(0, 270, -190);
        AddPlayer(s);
        AddOpponent(s, Opponent.Current);
        // Put the bell outside the circle on which the camera moves around the winner.
        ArenaProps.AddBell(s, new Vector3(-6.7f, Ground, -1.8f));
        if (Opponent.Current.BringsStorm)
            ArenaProps.AddStorm(s);
        s.Object("Impatience").Add<WaitingFighters>();
    }

    private static void AddPlayer(SceneBuilder s)
    {
        var look = FighterLook.Hero;
        // The player starts at z = -0.62 and the opponent at z = 0.62, so they are 1.24 m apart
        // with the ring's middle between them.
        var fighter = Fighters.Put(s, "Player", look, new Vector3(0, 0, -0.62f));
        var parameters = fighter.fighterParameters = fighter.Object.Add<FighterParameters>();
        var figure = fighter.anim.Transform.Parent!;
        // Inactive meshes are included, so that parts of the figure that are hidden at this moment
        // are in the list too.
        parameters.skinnedMesh = [.. figure.AllBelow<SkinnedMeshRenderer>(inactive: true)];
        parameters.maxBlend0 = 100;
        parameters.transToScale = figure;
        parameters.minHeightScale = 0.98f;
        parameters.maxHeightScale = 1.12f;
        FightScreen.Connect(fighter.fighterHealthController, FightScreen.PlayerSide, look);
    }

    private static void AddOpponent(SceneBuilder s, Opponent opponent)
    {
        var fighter = Fighters.Put(s, "Opponent", opponent.Look, new Vector3(0, 0, 0.62f), opponent);
        fighter.autoPlay = true;
        // The size goes on the parent of the animated object, the same node that AddPlayer hands
        // over as transToScale.
        fighter.anim.Transform.Parent!.LocalScale = new Vector3(opponent.Size);
        fighter.skinnedMesh!.SetWeight(0, 60);
        // Set before Connect, so that the screen gets a controller that already has this
        // opponent's health.
        fighter.fighterHealthController.currentHealth = opponent.Health;
        FightScreen.Connect(fighter.fighterHealthController, FightScreen.OpponentSide, opponent.Look);
        // Size 1 gives a height of 1.9 m and size 1.25 gives 2.3 m: the first part grows with the
        // figure, while the gap of 0.3 m stays.
        AddIndicator(s, fighter, 1.6f * opponent.Size + 0.3f);
    }

    /// <summary>Adds an arrow above the opponent. A warning sign replaces the arrow while he winds up for a hit.</summary>
    private static void AddIndicator(SceneBuilder s, FighterController fighter, float height)
    {
        var sign = s.Put(
                "Warning",
                RingArt.Warning,
                Paints.Matte,
                fighter.Object,
                new Vector3(0, height - 0.12f, 0.5f),
                new Vector3(0, 90, 0)
            )
            .WithoutShadow();
        var flash = sign.Add<AnimatedObject>();
        flash.animDuration = HitWindUp.WarningTime;
        flash.useScale = flash.showOnEnableDisable = true;
        // Two pulses, then slow growth until the end. The last key shares its time with
        // animDuration, and WarningTime must be above 0.5 to keep the keys in order.
        flash.scaleCurve = Curve.Lines((0, 0.3f), (0.1f, 1.5f), (0.2f, 1), (0.35f, 1.2f), (0.5f, 1), (HitWindUp.WarningTime, 1.2f));
        sign.SetActive(false);
        var arrow = s.Put("Indicator", RingArt.Arrow, Paints.Matte, fighter.Object, new Vector3(0, height, 0), new Vector3(0, 90, 0));
        var pop = arrow.Add<AnimatedObject>();
        pop.animDuration = 0.5f;
        pop.useScale = true;
        pop.scaleCurve = Curve.Lines((0, 0), (0.25f, 1.25f), (0.4f, 0.92f), (0.5f, 1));
        arrow.Add<EnemyIndicator>().scale = pop;
        var hover = arrow.Add<Swaying>();
        hover.reach = new Vector3(0, 0.05f, 0);
        hover.period = 0.9f;
        var warning = fighter.Object.Add<HitWarning>();
        warning.opponent = fighter;
        warning.sign = sign;
        warning.arrow = arrow.Get<MeshRenderer>()!;
    }

    private static void AddLand(SceneBuilder s, SceneObject scenery)
    {
        // The land is flat up to 24 m from the middle, so that ring and stands are on level
        // ground. From there the relief grows: half of it at 49 m, all of it from 74 m on.
        var land = new Landscape
        {
            Height = static (x, z) =>
                Ground + Relief.Rough(x * 0.014f, z * 0.014f) * 7 * Maths.Clamp01((MathF.Sqrt(x * x + z * z) - 24) / 50),
            From = new(-150, -150),
            To = new(150, 150),
        };
        Dressing.Ground(s, "arena", land, scenery);
        // The condition holds only beyond 34 m from the middle, which keeps the wood clear of the
        // stands; the farthest one is put at 19 m.
        Dressing.Wood(s, "arena", land, scenery, 420, 0, static (x, z) => x * x + z * z > 34 * 34);
        Dressing.Clouds(s, scenery, default);
        Dressing.Balloons(s, scenery, (-46, 24, -16, 1), (-70, 36, 22, 1), (40, 30, 44, 1), (-20, 40, -70, 1.2f));
        // The box is 2 m high and its centre is 1 m below Ground, so its top is level with the
        // flat part of the land.
        s.Object("Ground", scenery, new Vector3(0, Ground - 1, 0)).AddSolid(new Vector3(200, 2, 200));
    }

    private static void AddStands(SceneBuilder s, SceneObject scenery)
    {
        for (var side = 0; side < 4; side++)
        {
            // Sides 0 to 3 point to +z, +x, -z and -x. Their stands are 13.5, 19, 13.5 and 8.5 m
            // away.
            var direction = Vector3.Transform(Vector3.UnitZ, Maths.FromEuler(0, side * 90, 0));
            // The camera is between the ring and one of the stands, so this stand is farther away from the ring.
            Stands.Put(
                s,
                scenery,
                direction * (side == 1 ? 19 : StandDistance + (side == 3 ? 0 : 5)) + new Vector3(0, Ground, 0),
                side * 90,
                side,
                people: Paints.ShadedCrowd,
                hasFaces: true
            );
        }
        for (var i = 0; i < 4; i++)
        {
            // Counts through the four corners: i = 0 is (-x, -z), 1 is (-x, +z), 2 is (+x, -z) and
            // 3 is (+x, +z).
            var x = i < 2 ? -1 : 1;
            var z = i % 2 == 0 ? -1 : 1;
            s.Put(
                "Banner",
                Signs.Banner(i),
                Paints.Matte,
                scenery,
                new Vector3(x * 7, Ground, z * 7.4f),
                new Vector3(0, z > 0 ? 90 : -90, 0)
            );
        }
    }

    private static void AddRing(SceneBuilder s)
    {
        var stage = s.Put("Stage", RingArt.Stage, Paints.Matte);
        // The extra 1.1 m lets the solid floor reach 0.55 m past the ropes on each side.
        stage.AddSolid(
            new Vector3(0, -RingArt.Height / 2, 0),
            new Vector3(2 * RingArt.HalfWidth + 1.1f, RingArt.Height, 2 * RingArt.HalfWidth + 1.1f)
        );
        var fence = s.Put("Fence", RingArt.Fence, Paints.Matte);
        for (var side = 1; side < 4; side++)
        {
            // Add ropes to three sides of the ring: toward -z, -x and +z.
            var ropes = s.Object("Ropes", fence, euler: new Vector3(0, 90 + side * 90, 0)).Add<BoxCollider>();
            // The object stays in the ring's middle and only turns; this offset moves the box out
            // to its side. It reaches from 0.2 to 1.3 m above the canvas.
            ropes.Center = new Vector3(0, 0.75f, RingArt.HalfWidth);
            ropes.Size = new Vector3(2 * RingArt.HalfWidth, 1.1f, 0.16f);
        }
    }

    private static void AddFlashes(SceneBuilder s)
    {
        var flashes = s.Object("Flashes");
        var source = new ChanceSource(305);
        for (var i = 0; i < 24; i++)
        {
            var row = source.Range(0, 6);
            // Each row is 1.15 m farther back and 0.75 m higher, like the seats: row 0 is at x =
            // -9.2, row 2 at x = -11.5 and 1.5 m higher.
            var at = new Vector3(-StandDistance - 0.7f - row * 1.15f, Ground + 2.5f + row * 0.75f, source.Range(-9f, 9f));
            s.Put("Flash", RingArt.Flash, ArenaProps.Glare, flashes, at, size: source.Range(0.8f, 1.4f)).WithoutShadow();
        }
        flashes.Add<ArenaFlashes>();
    }
}
