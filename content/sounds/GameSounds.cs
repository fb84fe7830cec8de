namespace GameContent;

/// <summary>The sounds of the game by clip type, made in code while the window opens.</summary>
public static class GameSounds
{
    /// <summary>The ones that a first run needs come first.</summary>
    private static readonly (ClipType Type, Func<float[]> Make)[] Recipes =
    [
        (ClipType.buttonDown, ScreenSounds.ButtonDown),
        (ClipType.buttonSlide, ScreenSounds.Slide),
        (ClipType.engineStart, AirSounds.EngineStart),
        (ClipType.engineLoop, EngineSounds.Car),
        (ClipType.skidmarksLoop, AirSounds.Skid),
        (ClipType.boostStart, AirSounds.BoostStart),
        (ClipType.boostLoop, AirSounds.Boost),
        (ClipType.flyLoop, AirSounds.Fly),
        (ClipType.carHit1, HitSounds.CarHit1),
        (ClipType.carHit2, HitSounds.CarHit2),
        (ClipType.carHit3, HitSounds.CarHit3),
        (ClipType.ragdollHit1, static () => HitSounds.Body(62, 1, 24)),
        (ClipType.ragdollHit2, static () => HitSounds.Body(55, 0.85f, 25)),
        (ClipType.ragdollHit3, static () => HitSounds.Body(70, 1.15f, 26)),
        (ClipType.ragdollHit4, static () => HitSounds.Landing(112, 27)),
        (ClipType.ragdollHit5, static () => HitSounds.Landing(96, 28)),
        (ClipType.ragdollHit6, static () => HitSounds.Landing(128, 29)),
        (ClipType.ragdollHit7, static () => HitSounds.Landing(104, 30)),
        (ClipType.pickupCoin, ScreenSounds.PickupCoin),
        (ClipType.coin, ScreenSounds.Coin),
        (ClipType.crashCoins, ScreenSounds.CrashCoins),
        (ClipType.flag, ScreenSounds.Flag),
        (ClipType.resultPageTick, ScreenSounds.LowTick),
        (ClipType.resultPageTick2, ScreenSounds.HighTick),
        (ClipType.resultPageShow, ScreenSounds.ResultPage),
        (ClipType.pointsShow, ScreenSounds.PointsShow),
        (ClipType.pointsHide, ScreenSounds.PointsHide),
        (ClipType.upgrade, ScreenSounds.Upgrade),
        (ClipType.resultPageMultiplierAnimStop, ScreenSounds.MultiplierStop),
        (ClipType.buttonInactive, ScreenSounds.ButtonInactive),
        (ClipType.szlabanCrack, BreakSounds.Barrier),
        (ClipType.woodBreak1, BreakSounds.Wood1),
        (ClipType.woodBreak2, BreakSounds.Wood2),
        (ClipType.waterSplash, BreakSounds.Splash),
        (ClipType.carHitHorn, MachineSounds.Horn),
        (ClipType.engineElectricLoop, EngineSounds.Electric),
        (ClipType.enginePlaneLoop, EngineSounds.Propeller),
        (ClipType.engineLoopMedium, EngineSounds.MediumCar),
        (ClipType.bikeEngineLoop, EngineSounds.Bike),
        (ClipType.planeFalcon, AirSounds.JetPass),
        (ClipType.planeCessna, EngineSounds.SmallPropeller),
        (ClipType.planeHelicopter, EngineSounds.Helicopter),
        (ClipType.skateboardLoop, AirSounds.Skateboard),
        (ClipType.boostStartWingsuit, AirSounds.BoostStartWingsuit),
        (ClipType.flyLoopWingsuit, AirSounds.FlyWingsuit),
        (ClipType.rain, AirSounds.Rain),
        (ClipType.thunderShort, BreakSounds.ThunderShort),
        (ClipType.thunderLong, BreakSounds.ThunderLong),
        (ClipType.burnout, AirSounds.Fire),
        (ClipType.pickupCoinShort, ScreenSounds.PickupCoinShort),
        (ClipType.ticket1, static () => ScreenSounds.Ticket(false)),
        (ClipType.ticket2, static () => ScreenSounds.Ticket(true)),
        (ClipType.ragdollHitUgh, VoiceSounds.Ugh),
        (ClipType.pizzaSay, VoiceSounds.Pizza),
        (ClipType.hitmetal, HitSounds.Metal),
        (ClipType.hitbyCar, HitSounds.HitByCar),
        (ClipType.universalHit1, HitSounds.Universal1),
        (ClipType.universalHit2, HitSounds.Universal2),
        (ClipType.universalHit3, HitSounds.Universal3),
        (ClipType.spikesHit, HitSounds.Spikes),
        (ClipType.brokenBone1, static () => HitSounds.Bone(760, 67)),
        (ClipType.brokenBone2, static () => HitSounds.Bone(590, 68)),
        (ClipType.slap, HitSounds.Slap),
        (ClipType.gear1, static () => MachineSounds.Gear(1)),
        (ClipType.gear2, static () => MachineSounds.Gear(2)),
        (ClipType.gear3, static () => MachineSounds.Gear(3)),
        (ClipType.gear4, static () => MachineSounds.Gear(4)),
        (ClipType.gear5, static () => MachineSounds.Gear(5)),
        (ClipType.gear6, static () => MachineSounds.Gear(6)),
        (ClipType.glassBreak1, static () => BreakSounds.GlassBreak(1, 34, 51)),
        (ClipType.glassBreak2, static () => BreakSounds.GlassBreak(0.82f, 42, 52)),
        (ClipType.glassBreak3, static () => BreakSounds.GlassBreak(1.2f, 28, 53)),
        (ClipType.wallBricks1, static () => BreakSounds.Wall(1, 30, 0.5f, 80)),
        (ClipType.wallBricks2, static () => BreakSounds.Wall(0.85f, 38, 0.55f, 81)),
        (ClipType.wallCement, static () => BreakSounds.Wall(0.6f, 16, 0.9f, 82)),
        (ClipType.bush1, static () => BreakSounds.Bush(1, 83)),
        (ClipType.bush2, static () => BreakSounds.Bush(0.8f, 84)),
        (ClipType.shredderLoop, MachineSounds.Shredder),
        (ClipType.shredderHit1, static () => HitSounds.ShredderHit(58)),
        (ClipType.shredderHit2, static () => HitSounds.ShredderHit(59)),
        (ClipType.shredderHit3, static () => HitSounds.ShredderHit(60)),
        (ClipType.truckSirens, MachineSounds.Sirens),
        (ClipType.blender, MachineSounds.Blender),
        (ClipType.eggTimer, MachineSounds.EggTimer),
        (ClipType.bounceCartoon, ScreenSounds.Bounce),
        (ClipType.fanfare, ScreenSounds.Fanfare),
    ];

    /// <summary>Plain samples, so they may outlive a run: each is made once in a process.</summary>
    private static readonly Lazy<Task<float[]>[]> Samples = new(static () =>
    {
        var made = new Task<float[]>[Recipes.Length];
        foreach (var (type, make) in Recipes)
            made[(int)type] = Task.Run(make);
        return made;
    });

    /// <summary>Starts the work in the background.</summary>
    public static void Begin() => _ = Samples.Value;

    /// <summary>The clip list of <see cref="SfxManager"/>.</summary>
    public static AudioClip[] Clips() => ContentStore.Shared("sounds", static () =>
    {
        var clips = new AudioClip[Samples.Value.Length];
        for (var i = 0; i < clips.Length; i++)
            clips[i] = new AudioClip(((ClipType)i).ToString(), Samples.Value[i]);
        return clips;
    });

    public static AudioClip Clip(ClipType type) => Clips()[(int)type];

    /// <summary>One that has no clip type, made in the background when it is first wanted.</summary>
    public static AudioClip Clip(string name, Func<float[]> make) =>
        ContentStore.Shared("sound " + name, () => new AudioClip(name, Task.Run(make)));
}
