namespace GameContent;

/// <summary>From a platform over a meadow to the villain on his tower.</summary>
internal static class RangeLevel
{
    public const string Name = "RangeField";

    private const float Platform = 8;
    private const float Tower = VillainTower.Height;

    /// <summary>The farther the villain, the stronger the weapon that reaches him.</summary>
    public static readonly (float TowerAt, Daylight Light)[] All = [(41.3f, Daylight.Noon), (46.8f, Daylight.Evening), (52.8f, Daylight.Dusk)];

    private static float TowerAt =>
        All[Math.Clamp(LevelSelectController.Instance?.CurrentSelectedLevel.levelVersion ?? 0, 0, All.Length - 1)].TowerAt;

    public static void Build(SceneBuilder s)
    {
        AddLand(s);
        AddPlatform(s);
        AddVillain(s);
        AddHostages(s);
        AddCrate(s);
        var launch = s.Object("Upgrades").Add<LevelUpgrades>();
        launch.maxUpgradeLvl = 20;
        launch.startVelocityMin = new Vector3(0, 9.5f, 17.5f);
        launch.startVelocityMax = new Vector3(0, 13, 26);
    }

    private static void AddLand(SceneBuilder s)
    {
        var land = new Landscape
        {
            Height = static (x, z) => Relief.Rough(x * 0.014f, z * 0.014f) * 6 * Maths.Clamp01((Math.Abs(x) - 16) / 40),
            From = new(-150, -150),
            To = new(150, 300),
        };
        var scenery = s.Object("Scenery");
        Dressing.Ground(s, "range", land, scenery);
        Dressing.Wood(s, "range", land, scenery, 500, 15);
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 60));
        Dressing.Balloons(s, scenery, (-30, 22, 90, 1), (36, 30, 120, 1), (-52, 40, 40, 1));
        for (var i = 0; i < 4; i++)
            s.Put("Banner", Signs.Banner(i), Paints.Matte, scenery, new Vector3(i % 2 == 0 ? -9 : 9, 0, 18 + i / 2 * 16), new Vector3(0, i % 2 == 0 ? 0 : 180, 0));
        Stands.Put(s, scenery, new Vector3(-17, 0, 34), -90);
        Stands.Put(s, scenery, new Vector3(17, 0, 34), 90, 1);
        var ground = s.Object("Ground", scenery, new Vector3(0, -1, 80)).Add<BoxCollider>();
        ground.Size = new Vector3(400, 2, 500);
    }

    private static void AddPlatform(SceneBuilder s)
    {
        var mesh = ContentStore.Shared("mesh range platform", static () =>
        {
            var made = new MeshBuilder(321) { Variation = 0.03f };
            for (var i = 0; i < 12; i++)
            {
                made.Paint(i % 2 == 0 ? Palette.RampDark : Palette.RampLight).Box(new(0, Platform - 0.3f, i - 9.5f), new(7, 0.6f, 1));
                made.Paint(i % 2 == 0 ? Palette.RailRed : Palette.White);
                foreach (var x in (ReadOnlySpan<float>)[-3.5f, 3.5f])
                    made.Box(new(x, Platform - 0.1f, i - 9.5f), new(0.3f, 0.8f, 1));
            }
            // Arrows toward the edge, from where the weapons stand.
            made.Paint(Palette.Arrow);
            const float top = Platform + 0.012f;
            for (var z = -8.6f; z < -1.5f; z += 2.4f)
                foreach (var x in (ReadOnlySpan<float>)[-2, 2])
                    made.Face(-Vector3.UnitY, new(0, top, z + 1), new(0, top, z + 1.7f), new(x, top, z + 0.7f), new(x, top, z));
            for (var i = 0; i < 10; i++)
                made.Paint(i % 2 == 0 ? Palette.Dark : Palette.Yellow).Box(new((i - 4.5f) * 0.7f, Platform - 0.3f, 2.05f), new(0.7f, 0.64f, 0.14f));
            made.Paint(Palette.Steel);
            foreach (var x in (ReadOnlySpan<float>)[-3, 3])
                foreach (var z in (ReadOnlySpan<float>)[-9.4f, 1.4f])
                    made.Beam(new(x, Platform - 0.5f, z), new(x * 1.15f, 0, z), 0.4f);
            made.Paint(Palette.SteelBlue);
            foreach (var z in (ReadOnlySpan<float>)[-9.4f, 1.4f])
                made.Beam(new(-3, 0.4f, z), new(3, Platform - 0.8f, z), 0.24f).Beam(new(3, 0.4f, z), new(-3, Platform - 0.8f, z), 0.24f);
            foreach (var x in (ReadOnlySpan<float>)[-3.2f, 3.2f])
                made.Beam(new(x, 0.4f, -9.4f), new(x, Platform - 0.8f, 1.4f), 0.24f).Beam(new(x, 0.4f, 1.4f), new(x, Platform - 0.8f, -9.4f), 0.24f);
            return made.Build("range platform");
        });
        s.Put("Platform", mesh, Paints.Matte);
        var floor = s.Object("Floor", at: new Vector3(0, Platform - 0.3f, -4)).Add<BoxCollider>();
        floor.Size = new Vector3(7, 0.6f, 12);
        s.Object("Start", at: new Vector3(0, Platform, 0)).Add<StartingPlayerLocation>();
        Weapons.Put(s, new Vector3(0, Platform + 1.05f, -0.3f));
    }

    /// <summary>Hangs in the way of every shot: whoever has no hammer on this level finds it there.</summary>
    private static void AddCrate(SceneBuilder s)
    {
        var crate = s.Object("HammerCrate", at: new Vector3(0, 14, 17));
        var reach = crate.Add<BoxCollider>();
        (reach.Size, reach.IsTrigger) = (new Vector3(6, 9, 1), true);
        var seen = s.Put("Crate", Things.Crate, Paints.Matte, crate, default, new Vector3(12, 30, 0), 1.5f);
        s.Put("Balloon", SkyThings.Balloon(0), Paints.Matte, seen, new Vector3(0, 3.2f, 0), default, 0.16f);
        var gift = crate.Add<UnlockHitCrate>();
        gift.hitIndex = Weapons.Hammer;
        gift.hitParticles = EffectLooks.Glitter(s.Object("Glitter", crate)).Object;
        gift.hitParticles.SetActive(false);
        var touch = crate.Add<TriggerEvent>();
        touch.layerMask = Layers.Mask("Car", "Ragdoll0", "Ragdoll1");
        touch.TriggerEnteredEvent.Bind(gift, static g => g.Collect());
        touch.TriggerEnteredEvent.Bind(seen, static o => o.SetActive(false));
    }

    private static void AddVillain(SceneBuilder s)
    {
        var place = s.Put("Tower", VillainTower.Keep, Paints.Matte, null, new Vector3(0, 0, TowerAt));
        place.Add<MeshCollider>().Mesh = VillainTower.Keep;
        s.Put("Turrets", VillainTower.Turrets, Paints.Matte, place);
        // Who has hit the villain stays with him.
        var backdrop = s.Put("Backdrop", VillainTower.Backdrop, Paints.Matte, place, new Vector3(0, Tower, VillainTower.Deep / 2)).Add<BoxCollider>();
        backdrop.Center = new Vector3(0, VillainTower.Cloth / 2, 0);
        backdrop.Size = new Vector3(VillainTower.Wide, VillainTower.Cloth, 0.4f);
        var goal = s.Object("Target", at: new Vector3(0, Tower, TowerAt));
        var reach = goal.Add<BoxCollider>();
        reach.Center = new Vector3(0, 1.2f, 0);
        reach.Size = new Vector3(6.5f, 3.4f, 3.4f);
        reach.IsTrigger = true;
        var target = goal.Add<SceneTarget>();
        target.dontDisableSceneObject = true;

        var villain = s.Object("Villain", at: new Vector3(0, Tower, TowerAt), euler: new Vector3(0, 180, 0)).Add<VillainContainer>();
        villain.st = target;
        villain.scale = 1.5f;
        villain.hitTarget = s.Object("Hit", villain.Object, new Vector3(0, 1.6f, 0.5f)).Transform;
        villain.hitParticles = [HitTemplate];
        var arrow = s.Put("Indicator", RingArt.Arrow, Paints.Matte, null, new Vector3(0, Tower + 4.6f, TowerAt), default, 1);
        var pop = arrow.Add<AnimatedObject>();
        pop.animDuration = 0.5f;
        pop.useScale = true;
        pop.scaleCurve = Curve.Lines((0, 0), (0.25f, 4), (0.4f, 3), (0.5f, 3.3f));
        arrow.Add<EnemyIndicator>().scale = pop;
    }

    private static SceneObject HitTemplate => ContentStore.Load<SceneObject>(VillainArt.Hit)!;

    /// <summary>They were tied up and fly away when the run starts.</summary>
    private static void AddHostages(SceneBuilder s)
    {
        for (var i = 0; i < 2; i++)
        {
            var side = i * 2 - 1;
            var hostage = s.Put("Hostage", SkyThings.Balloon(i + 1), Paints.Matte, null, new Vector3(side * 6.5f, 1.2f, TowerAt + 1), default, 0.3f);
            var free = hostage.Add<HostageObject>();
            free.targetRotation = new Vector3(0, side * 120, 0);
            free.targetDeltaPosition = new Vector3(side * 5, 24, 16);
            free.lerpSpeed = 0.18f;
        }
    }
}
