/*
 * Supplies the particles of a run in two ways: Register stores hit effects as templates under
 * fixed keys, while the other methods build objects straight into a scene. Build adds the speed
 * lines and the splash and calls AddPools, which gives each buffer one switched-off model effect.
 * AddRampConfetti asks for three of the templates by key, so a key that changes must change for
 * both. The looks come from other classes; here they are placed, aimed and told when to start.
 */
namespace GameContent;

/// <summary>Adds the particle effects that a run needs to a scene.</summary>
internal static class SceneEffects
{
    private const string GroundHit = "Effects/GroundHit";
    public const string WaterHit = "Effects/WaterHit";
    public const string CurtainHit = "Effects/CurtainHit";
    private const string LavaHit = "Effects/LavaHit";

    public static void Register(ContentRegistry c)
    {
        c.Template(GroundHit, static s => PlayedAtOnce(EffectLooks.Dust(s.Object("GroundHit"))));
        // The drops hang on a child turned by -90 degrees about x, so that its z axis points up
        // while the root of the template stays unturned.
        c.Template(
            WaterHit,
            static s => PlayedAtOnce(WaterLooks.Drops(s.Object("Up", s.Object("WaterHit"), euler: new Vector3(-90, 0, 0))))
        );
        c.Template(
            CurtainHit,
            static s => PlayedAtOnce(WaterLooks.PartedWater(s.Object("Up", s.Object("CurtainHit"), euler: new Vector3(-90, 0, 0))))
        );
        c.Template(LavaHit, static s => PlayedAtOnce(FireLooks.Blast(s.Object("LavaHit"))));
    }

    /// <summary>
    /// Lets an effect start by itself when it becomes active. The loop includes switched-off
    /// systems, which would otherwise stay still once they are switched on.
    /// </summary>
    private static void PlayedAtOnce(ParticleSystem system)
    {
        foreach (var part in system.AllBelow<ParticleSystem>(inactive: true))
            part.PlayOnActivation = true;
    }

    /// <param name="camera">The camera, which the speed lines move with.</param>
    public static void Build(SceneBuilder s, SceneObject camera)
    {
        AddPools(s);
        // Add speed lines in front of the camera. They leave a gap in the middle, so that players see what is ahead.
        var lines = EffectLooks.SpeedLines(s.Object("SpeedLines", camera, at: new Vector3(0, 0, 42)));
        // The lines end ten metres in front of the lens. Any closer, they would look like scratches on it.
        lines.Look = lines.Look with { Box = new Vector3(30, 18, 30), Gap = 6, Size = (0.03f, 0.06f), Life = (0.12f, 0.18f) };
        lines.Object.Add<SpeedParticlesController>().emissionFactor = 4;

        var splash = s.Object("Splash", euler: new Vector3(-90, 0, 0));
        var effect = splash.Add<Effect>();
        effect.particles = [WaterLooks.Splash(splash)];
        s.Object("EffectMaker").Add<EffectMaker>().effects = [new EffectSettings { effect = effect, bufferCount = 4 }];
    }

    public static void AddPools(SceneBuilder s)
    {
        var service = s.Object("ParticleController").Add<ParticleController>();
        // The two numbers are the size of the buffer and the count for a single emission: Sparkles
        // has 24 and 10.
        service.particleBuffers =
        [
            Pool(s, service, "Sparkles", 24, 10, EffectLooks.Sparks(s.Object("Spark"))),
            Pool(s, service, "Finish", 2, 1, Fountain(s)),
            Pool(s, service, "Destroy", 3, 20, FireLooks.Blast(s.Object("Blast"))),
            Pool(s, service, "Hits", 12, 12, EffectLooks.Dust(s.Object("Puff"), 10)),
            Pool(s, service, "Shredder", 4, 20, DebrisLooks.Debris(s.Object("Shreds"), Palette.Steel, 34)),
            Pool(s, service, "Wall", 8, 9, DebrisLooks.Debris(s.Object("Bricks"), Color.Hex("C9694A"), 26)),
        ];
    }

    /// <summary>
    /// Turns the confetti cannon into a steady stream: without its bursts, only the rate of 60 a
    /// second is left.
    /// </summary>
    private static ParticleSystem Fountain(SceneBuilder s)
    {
        var fountain = PartyLooks.ConfettiCannon(s.Object("Fountain", euler: new Vector3(-90, 0, 0)), 240);
        fountain.Bursts = [];
        fountain.Rate = 60;
        fountain.Loop = true;
        fountain.PlayOnActivation = true;
        // The system runs from its activation on, but releases nothing until emission is switched
        // on.
        fountain.Emission = false;
        return fountain;
    }

    private static ParticleBuffer Pool(SceneBuilder s, Component service, string name, int size, int emitCount, ParticleSystem model)
    {
        var pool = s.Object(name, service.Object).Add<ParticleBuffer>();
        model.Transform.SetParent(pool.Transform);
        // The model only serves as a pattern. If it stayed active, one that plays on activation,
        // such as the fountain, would start by itself.
        model.Object.SetActive(false);
        pool.firstParticle = model.Object;
        pool.particlesBufforCount = size;
        pool.singleEmitCount = emitCount;
        return pool;
    }

    /// <summary>Two cannons greet the vehicle at the end of the ramp.</summary>
    /// <param name="shot">Creates the particles that the cannons shoot. The default is confetti.</param>
    public static void AddRampConfetti(SceneBuilder s, Vector3 end, float width, Func<SceneObject, ParticleSystem>? shot = null)
    {
        var manager = s.Object("ParticlesManager").Add<ParticlesManager>();
        manager.hitGroundParticle = s.Template(GroundHit);
        manager.hitWaterParticle = s.Template(WaterHit);
        manager.hitLavaParticle = s.Template(LavaHit);
        manager.rampParticles = [Cannon(-1), Cannon(1)];

        ParticleSystem Cannon(int side)
        {
            // For a ramp 10 metres wide, the cannons stand 7 metres to either side of its middle.
            // The turn of 15 degrees has the opposite sign to the side, so both aim inwards.
            var cannon = s.Object(
                "Cannon",
                manager.Object,
                end + new Vector3(side * (width / 2 + 2), -1, -1),
                new Vector3(-50, side * -15, 0)
            );
            // Confetti also steps in if shot returns null. Its 80 pieces leave in four bursts of
            // 20.
            return shot?.Invoke(cannon) ?? PartyLooks.ConfettiCannon(cannon, 80, isAtRampEnd: true);
        }
    }
}
