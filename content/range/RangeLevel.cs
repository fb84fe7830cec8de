namespace GameContent;

/// <summary>A meadow with a platform from which the stuntman is thrown at the villain on his tower.</summary>
internal sealed class RangeLevel() : ThrowPlace("RangeField")
{
    public const float PlatformHeight = 11;

    /// <summary>Distance from the stuntman to the edge of the platform, in metres.</summary>
    public const float PlatformEdge = 3;

    private const float TowerHeight = VillainTower.Height;

    public override (float Distance, Daylight Light)[] Levels => [(60, Daylight.Noon), (72, Daylight.Evening), (84, Daylight.Dusk)];

    public override float StartHeight => PlatformHeight;

    protected override float AimHeight => TowerHeight + 2.4f;

    protected override float[] Slopes => [0.3f, 0.12f, 0.6f];

    /// <summary>
    /// Factors that strengthen throws to make up for drag. They are all 1 here, because slightly stronger throws would fly over the
    /// villain.
    /// </summary>
    protected override float[] DragFactors => [1, 1, 1];

    /// <summary>The weakest throw is only half as fast as the strongest, so that players notice the effect of each upgrade.</summary>
    protected override float WeakestShare => 0.5f;

    protected override float UpgradesPerLevel => 4;

    protected override int UpgradesForFirstLevel => 2;

    protected override string HitText => "boom";

    protected override PlacePicture Islet =>
        new(
            Palette.Grass,
            Palette.GrassDark,
            (Plants.Round(0), new(-0.2f, 0, 0.6f), 0.1f),
            (Plants.Pine(1), new(0.2f, 0, 0.66f), 0.1f),
            (Stones, new(0.1f, 0, -0.6f), 0.2f)
        );

    protected override void AddScenery(SceneBuilder s, SceneObject scenery, float distance)
    {
        AddLand(s, scenery);
        StuntPlatform.Put(s, scenery, PlatformHeight, 12);
        if (HasChoice)
        {
            AddCrate(s);
            ThrowDots.Put(s, new Vector3(0, PlatformHeight + PedestalHeight + HipHeight, 0));
        }
        // Later levels have piles of things in front of the villain's bridge, one more row on each level.
        var rows = LevelSelectController.CurrentLevelIndex;
        var end = distance - VillainTower.BridgeFoot;
        if (rows > 0)
            PropField.Build(s, scenery, new Vector3(0, 0, end -= 4 + 3.4f * rows), rows);
        GloveHops.Put(s, scenery, end - (rows > 0 ? 6 : 2), new Vector2(distance, AimHeight));
    }

    /// <summary>True if there are weapons to choose from. The first level has only one.</summary>
    private static bool HasChoice => LevelSelectController.Instance is { CurrentSelectedLevel.levelVersion: > 0 };

    protected override void AddOpening(SceneBuilder s, Vector3 back) => Weapons.Put(s, back);

    protected override void AddTarget(SceneBuilder s, SceneObject goal, float size)
    {
        AddVillain(s, goal);
        AddHostages(s, goal);
        Stands.Frame(s, goal, 12.5f, 0, 1, hasFaces: true);
        // Building material beside the bridge.
        PropField.Build(s, goal, new Vector3(-7.5f, 0, -6), 1);
        PropField.Build(s, goal, new Vector3(9.5f, 0, -6), 1);
    }

    private static void AddLand(SceneBuilder s, SceneObject scenery)
    {
        var land = new Landscape
        {
            Height = static (x, z) => Relief.Rough(x * 0.014f, z * 0.014f) * 6 * Maths.Clamp01((Math.Abs(x) - 16) / 40),
            From = new(-150, -150),
            To = new(150, 300),
        };
        Dressing.Ground(s, "range", land, scenery);
        LayGround(s, scenery, Lawn.Castle, 0, 100);
        Dressing.Wood(s, "range", land, scenery, 500, 15);
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 60));
        Dressing.Balloons(s, scenery, (-46, 22, 90, 1), (22, 33, 120, 1), (-52, 40, 40, 1));
        for (var i = 0; i < 4; i++)
            s.Put(
                "Banner",
                Signs.Banner(i),
                Paints.Matte,
                scenery,
                new Vector3(i % 2 == 0 ? -9 : 9, 0, 18 + i / 2 * 16),
                new Vector3(0, i % 2 == 0 ? 0 : 180, 0)
            );
    }

    /// <summary>
    /// Adds a hammer that hangs from a balloon, in the flight path of every strong throw. A character who touches the hammer unlocks it as
    /// a weapon on this level.
    /// </summary>
    private static void AddCrate(SceneBuilder s)
    {
        var crate = s.Object("HammerCrate", at: new Vector3(0, 12.5f, 17));
        crate.AddZone(new Vector3(6, 10, 1));
        var seen = s.Put("Hammer", Weapons.HangingHammer, Paints.Matte, crate, new Vector3(4.3f, 0.5f, 0), new Vector3(0, 60, 0));
        s.Put("Balloon", SkyThings.Balloon(0), Paints.Matte, seen, new Vector3(0, 5, 0), default, 0.24f);
        var gift = crate.Add<UnlockHitCrate>();
        gift.hitIndex = Weapons.Hammer;
        gift.hitParticles = EffectLooks.Glitter(s.Object("Glitter", crate)).Object;
        gift.hitParticles.SetActive(false);
        var touch = crate.Add<TriggerEvent>();
        touch.layerMask = Layers.Mask("Car", "Ragdoll0", "Ragdoll1");
        touch.TriggerEnteredEvent.Bind(gift, static g =>
        {
            g.Collect();
            PreGameplayBoard.LastButtonIndex = g.hitIndex;
        });
        touch.TriggerEnteredEvent.Bind(seen, static o => o.SetActive(false));
    }

    private static void AddVillain(SceneBuilder s, SceneObject goal)
    {
        s.Put("Tower", VillainTower.Keep, Paints.Matte, goal).Add<MeshCollider>().Mesh = VillainTower.Keep;
        s.Put("Turrets", VillainTower.Turrets, Paints.Matte, goal);
        var bridge = s.Put("Bridge", VillainTower.Bridge, Paints.Matte, goal);
        var bed = bridge.Add<MeshCollider>();
        bed.Mesh = VillainTower.BridgeBed;
        bed.Material = ContentStore.Shared("bridge carpet", static () => DataAsset.Create<PhysicsMaterial>(static m => m.Friction = 0.1f));
        // The backdrop keeps a character who has hit the villain from falling off the tower.
        var backdrop = s.Put("Backdrop", VillainTower.Backdrop, Paints.Matte, goal, new Vector3(0, TowerHeight, VillainTower.Depth / 2))
            .Add<BoxCollider>();
        backdrop.Center = new Vector3(0, VillainTower.BackdropHeight / 2, 0);
        backdrop.Size = new Vector3(VillainTower.Width, VillainTower.BackdropHeight, 0.4f);
        // The zone in which the villain can be hit begins at the end of the bridge.
        ThrowTargets.AddVillain(
            s,
            goal,
            new Vector3(0, TowerHeight, 0),
            new Vector3(6.5f, VillainTower.BackdropHeight, VillainTower.Depth + 0.8f),
            2,
            fall: new(0, 0, 0.4f),
            ground: [Palette.Rock, Palette.RockDark, Color.Hex("7A46C0")],
            visibleScale: 2.2f,
            turn: -80
        );
    }

    /// <summary>Adds two hostages on balloons who fly away when the run starts.</summary>
    private static void AddHostages(SceneBuilder s, SceneObject goal)
    {
        for (var i = 0; i < 2; i++)
        {
            var side = i * 2 - 1;
            var hostage = s.Put("Hostage", SkyThings.Balloon(i + 1), Paints.Matte, goal, new Vector3(side * 6.5f, 1.2f, 1), default, 0.3f);
            var free = hostage.Add<HostageObject>();
            free.targetRotation = new Vector3(0, side * 120, 0);
            free.targetDeltaPosition = new Vector3(side * 5, 24, 16);
            free.lerpSpeed = 0.18f;
        }
    }

    private static Mesh Stones =>
        ContentStore.Shared(
            "mesh range stones",
            static () => new MeshBuilder(326).Paint(Palette.Rock).Box(new(0, 0.5f, 0), new(1.4f, 1, 1), 0.1f).Build("range stones")
        );
}
