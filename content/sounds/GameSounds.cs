/*
 * Pairs each clip type with the recording that generates its samples, and hands the recordings out
 * wrapped in audio clips. Begin starts threads that work through the table from the top, while
 * Clips wraps the same Recording objects in an array indexed by clip type, so the threads and the
 * clips share one recording per row. The two don't depend on each other's order. Sounds outside
 * the table go through Clip with a name, which makes one clip at a time and starts its generation
 * itself.
 */
namespace GameContent;

/// <summary>The sounds of the game by clip type. They are generated in code while the window opens.</summary>
public static class GameSounds
{
    /// <summary>The sounds in the order in which they are generated. Sounds that a first run needs come first.</summary>
    private static readonly (ClipType Type, Recording Sound)[] Recordings =
    [
        (ClipType.buttonDown, new(ScreenSounds.ButtonDown)),
        (ClipType.buttonSlide, new(ScreenSounds.Slide)),
        (ClipType.engineStart, new(AirSounds.EngineStart)),
        (ClipType.engineLoop, EngineSounds.Car),
        (ClipType.skidmarksLoop, new(AirSounds.Skid)),
        (ClipType.boostStart, new(AirSounds.BoostStart)),
        (ClipType.boostLoop, new(AirSounds.Boost) { Channels = 2, Fade = 0.25f }),
        (ClipType.flyLoop, new(AirSounds.Fly) { Channels = 2, Fade = 0.15f }),
        (ClipType.carHit1, new(2, HitSounds.CarHit1)),
        (ClipType.carHit2, new(2, HitSounds.CarHit2)),
        (ClipType.carHit3, new(2, HitSounds.CarHit3)),
        (ClipType.ragdollHit1, new(static () => HitSounds.Body(62, 1, 24))),
        (ClipType.ragdollHit2, new(static () => HitSounds.Body(50, 0.7f, 25))),
        (ClipType.ragdollHit3, new(static () => HitSounds.GearedBody(74, 1.25f, 26))),
        (ClipType.ragdollHit4, new(2, static take => HitSounds.Landing(112, 27, take))),
        (ClipType.ragdollHit5, new(2, static take => HitSounds.Landing(96, 28, take))),
        (ClipType.ragdollHit6, new(2, static take => HitSounds.Landing(128, 29, take))),
        (ClipType.ragdollHit7, new(2, static take => HitSounds.Landing(104, 30, take))),
        (ClipType.pickupCoin, new(4, ScreenSounds.PickupCoin)),
        (ClipType.coin, new(4, ScreenSounds.Coin)),
        (ClipType.crashCoins, new(6, ScreenSounds.CrashCoins)),
        (ClipType.flag, new(3, ScreenSounds.Flag)),
        (ClipType.resultPageTick, new(ScreenSounds.LowTick)),
        (ClipType.resultPageTick2, new(ScreenSounds.HighTick)),
        (ClipType.resultPageShow, new(ScreenSounds.ResultPage)),
        (ClipType.pointsShow, new(ScreenSounds.PointsShow)),
        (ClipType.pointsHide, new(ScreenSounds.PointsHide)),
        (ClipType.upgrade, new(ScreenSounds.Upgrade)),
        (ClipType.resultPageMultiplierAnimStop, new(ScreenSounds.MultiplierStop)),
        (ClipType.buttonInactive, new(ScreenSounds.ButtonInactive)),
        (ClipType.szlabanCrack, new(3, BreakSounds.Barrier)),
        (ClipType.woodBreak1, new(3, BreakSounds.Wood1)),
        (ClipType.woodBreak2, new(3, BreakSounds.Wood2)),
        (ClipType.waterSplash, new(3, BreakSounds.Splash)),
        (ClipType.carHitHorn, new(MachineSounds.Horn)),
        (ClipType.engineElectricLoop, EngineSounds.Electric),
        (ClipType.enginePlaneLoop, EngineSounds.Propeller),
        (ClipType.engineLoopMedium, EngineSounds.MediumCar),
        (ClipType.bikeEngineLoop, EngineSounds.Bike),
        (ClipType.planeFalcon, new(AirSounds.JetPass)),
        (ClipType.planeCessna, EngineSounds.SmallPropeller),
        (ClipType.planeHelicopter, EngineSounds.Helicopter),
        (ClipType.skateboardLoop, new(AirSounds.Skateboard)),
        (ClipType.boostStartWingsuit, new(AirSounds.BoostStartWingsuit)),
        (ClipType.flyLoopWingsuit, new(AirSounds.FlyWingsuit) { Channels = 2, Fade = 0.15f }),
        (ClipType.rain, new(AirSounds.Rain)),
        (ClipType.thunderShort, new(BreakSounds.ThunderShort)),
        (ClipType.thunderLong, new(BreakSounds.ThunderLong)),
        (ClipType.burnout, new(AirSounds.Fire)),
        (ClipType.pickupCoinShort, new(ScreenSounds.PickupCoinShort)),
        (ClipType.ticket1, new(static () => ScreenSounds.Ticket(false))),
        (ClipType.ticket2, new(static () => ScreenSounds.Ticket(true))),
        (ClipType.ragdollHitUgh, new(3, VoiceSounds.Ugh)),
        (ClipType.pizzaSay, new(VoiceSounds.Pizza)),
        (ClipType.hitmetal, new(3, HitSounds.Metal)),
        (ClipType.hitbyCar, new(HitSounds.HitByCar)),
        (ClipType.universalHit1, new(HitSounds.Universal1)),
        (ClipType.universalHit2, new(HitSounds.Universal2)),
        (ClipType.universalHit3, new(HitSounds.Universal3)),
        (ClipType.spikesHit, new(3, HitSounds.Spikes)),
        (ClipType.brokenBone1, new(static () => HitSounds.Bone(760, 67))),
        (ClipType.brokenBone2, new(static () => HitSounds.Bone(590, 68))),
        (ClipType.slap, new(HitSounds.Slap)),
        (ClipType.gear1, new(static () => MachineSounds.Gear(1))),
        (ClipType.gear2, new(static () => MachineSounds.Gear(2))),
        (ClipType.gear3, new(static () => MachineSounds.Gear(3))),
        (ClipType.gear4, new(static () => MachineSounds.Gear(4))),
        (ClipType.gear5, new(static () => MachineSounds.Gear(5))),
        (ClipType.gear6, new(static () => MachineSounds.Gear(6))),
        (ClipType.glassBreak1, new(static () => BreakSounds.GlassBreak(1, 150, 51))),
        (ClipType.glassBreak2, new(static () => BreakSounds.GlassBreak(0.82f, 170, 52))),
        (ClipType.glassBreak3, new(static () => BreakSounds.GlassBreak(1.2f, 130, 53))),
        (ClipType.wallBricks1, new(static () => BreakSounds.Wall(1, 30, 0.5f, 80))),
        (ClipType.wallBricks2, new(static () => BreakSounds.Wall(0.85f, 38, 0.55f, 81))),
        (ClipType.wallCement, new(static () => BreakSounds.Wall(0.6f, 16, 0.9f, 82))),
        (ClipType.bush1, new(static () => BreakSounds.Bush(1, 83))),
        (ClipType.bush2, new(static () => BreakSounds.Bush(0.8f, 84))),
        (ClipType.shredderLoop, new(MachineSounds.Shredder)),
        (ClipType.shredderHit1, new(static () => HitSounds.ShredderHit(58))),
        (ClipType.shredderHit2, new(static () => HitSounds.ShredderHit(59))),
        (ClipType.shredderHit3, new(static () => HitSounds.ShredderHit(60))),
        (ClipType.truckSirens, new(MachineSounds.Sirens)),
        (ClipType.blender, new(MachineSounds.Blender)),
        (ClipType.eggTimer, new(MachineSounds.EggTimer)),
        (ClipType.bounceCartoon, new(ScreenSounds.Bounce)),
        (ClipType.fanfare, new(ScreenSounds.Fanfare)),
    ];

    /// <summary>
    /// This is 0 until Begin first runs with a window, and 1 from then on. In batch mode Begin
    /// returns before it reaches the exchange, so the value stays 0. Interlocked.Exchange returns
    /// the old value, so if two threads call Begin at the same moment, only one of them reads 0 and
    /// starts the threads.
    /// </summary>
    private static int _hasBegun;

    /// <summary>
    /// Starts to generate the sounds in the background, on half of the processor's cores, because the game needs the others to start. A
    /// sound that is needed earlier is generated at once. Each sound is generated only once per process.
    /// </summary>
    public static void Begin()
    {
        // Don't generate the sounds in advance if there is no window: nobody waits for them then, and most are never played.
        if (DeviceFacts.IsBatch || Interlocked.Exchange(ref _hasBegun, 1) != 0)
            return;
        // Interlocked.Increment returns the value after the addition, so the count starts at -1 to
        // make the first index 0. The threads capture this one variable, not a copy each, and that
        // is how they divide the table among themselves.
        var next = -1;
        // The integer division gives 0 on a single core, so Math.Max keeps at least one thread: 1
        // core gives 1 thread, and 8 cores give 4. As background threads they don't keep the
        // process alive if the player quits before the table is done.
        for (var i = 0; i < Math.Max(1, Environment.ProcessorCount / 2); i++)
            new Thread(MakeNext) { IsBackground = true, Name = "Sounds" }.Start();

        // Each thread takes one row at a time instead of a fixed share of the table. A sound that
        // takes long to generate therefore holds up only its own thread, while the others go on
        // with the rows after it.
        void MakeNext()
        {
            // The increment is atomic, so no two threads get the same row: if next is 4, two
            // threads that arrive together get 5 and 6. Rows are started in table order but may
            // finish in another. At the end each thread increments once more, gets an index past
            // the last row and stops, so next ends up larger than the last index.
            for (int at; (at = Interlocked.Increment(ref next)) < Recordings.Length;)
                Recordings[at].Sound.Make();
        }
    }

    /// <summary>Returns all sounds as the list of clips that <see cref="SfxManager"/> plays.</summary>
    public static AudioClip[] Clips() => ContentStore.Shared("sounds", static () =>
    {
        // The array has one slot per row but is indexed by the value of the clip type. This works
        // only if the types in the table have the values from 0 to Length - 1, each exactly once.
        // A type listed twice would overwrite its first clip and leave another slot null, and a
        // value beyond the end would throw. So a new clip type needs its own row in the table.
        var clips = new AudioClip[Recordings.Length];
        // The table is sorted by urgency, not by enum value, so the cast puts each clip in its
        // place. Rows can thus be moved to change what is generated first without changing which
        // clip a type returns.
        foreach (var (type, sound) in Recordings)
            clips[(int)type] = new AudioClip(type.ToString(), sound);
        return clips;
    });

    /// <summary>
    /// This looks up the slot that Clips filled for the type, so a value without a slot in the
    /// array throws an IndexOutOfRangeException.
    /// </summary>
    public static AudioClip Clip(ClipType type) => Clips()[(int)type];

    /// <summary>
    /// Returns a sound that is not in the list of <see cref="ClipType"/>. The sound is generated in the background when it is first
    /// requested.
    /// </summary>
    public static AudioClip Clip(string name, Func<float[]> make) => Clip(name, new Recording(make));

    /// <summary>
    /// Only the name goes into the key, not the recording, so two different sounds must not use the
    /// same name. The space after the prefix keeps these keys apart from "sounds", the key of the
    /// whole list.
    /// </summary>
    public static AudioClip Clip(string name, Recording sound) => ContentStore.Shared("sound " + name, () =>
    {
        // The task isn't awaited, so the caller gets the clip without waiting for the samples. In
        // batch mode nothing is generated in advance here, as in Begin.
        if (!DeviceFacts.IsBatch)
            Task.Run(sound.Make);
        // The clip gets the same recording that the task works on, so the samples made in the
        // background are the ones that belong to this clip.
        return new AudioClip(name, sound);
    });
}
