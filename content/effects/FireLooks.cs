/*
 * Builds one-off and lasting fire effects from the shared helpers Make and WithBurst. Make adds a
 * particle system to the given object with no emission rate, no loop, a duration of one second and
 * no start on activation; each method then changes only what its effect needs. Explosions get a
 * single burst at time 0, while the lasting effects get a rate instead. Capacity has to cover the
 * particles alive at once, so change it together with rate, burst count and lifetime.
 */
using static GameContent.EffectLooks;

namespace GameContent;

/// <summary>Particle effects of flames, explosions and stage fire.</summary>
internal static class FireLooks
{
    /// <summary>A ball of fire with smoke behind it.</summary>
    public static ParticleSystem Blast(SceneObject owner)
    {
        // The smoke needs its own child object, because Flash adds the flames' particle system to
        // the owner itself.
        var smoke = new SceneObject("Smoke", owner);
        WithBurst(24, Make(smoke, VehicleMaterials.Smoke, 30, Color.Hex("4A4650").WithAlpha(0.7f), new()
        {
            Clear = NearCamera,
            Life = (0.9f, 1.8f),
            Speed = (2, 6),
            Size = (1.2f, 2.4f),
            SizeOverLife = Curve.Line(0, 0.5f, 1, 1.8f),
            Gravity = -0.12f,
            Drag = 2.5f,
            Shape = ParticleShape.Sphere,
            Radius = 0.8f,
            ColorOverLife = Fading,
        }));
        // Callers get only the flames' system, so a change to its settings doesn't reach the
        // smoke.
        return Flash(owner);
    }

    /// <summary>A ball of fire without smoke. It disappears quickly, so that it doesn't hide things for long.</summary>
    public static ParticleSystem Flash(SceneObject owner) =>
        WithBurst(
            26,
            Make(
                owner,
                VehicleMaterials.Flame,
                30,
                Color.Hex("FF9A2E"),
                new()
                {
                    Clear = NearCamera,
                    Life = (0.25f, 0.6f),
                    Speed = (3, 9),
                    Size = (0.9f, 1.9f),
                    SizeOverLife = Curve.Line(0, 1, 1, 0.2f),
                    Drag = 3,
                    Shape = ParticleShape.Sphere,
                    Radius = 0.6f,
                    ColorOverLife = Fading,
                }
            )
        );

    /// <summary>Flames that burn around something.</summary>
    public static ParticleSystem Burning(SceneObject owner, float radius)
    {
        var fire = Make(owner, VehicleMaterials.Flame, 40, Color.Hex("FF9A2E"), new()
        {
            Clear = NearCamera,
            Life = (0.3f, 0.7f),
            Speed = (1, 4),
            Size = (0.7f, 1.4f),
            SizeOverLife = Curve.Line(0, 1, 1, 0.2f),
            Gravity = -0.8f,
            Shape = ParticleShape.Sphere,
            Radius = radius,
            ColorOverLife = Fading,
        });
        // At most about 32 flames live at once (45 per second for up to 0.7 seconds), which fits
        // the capacity of 40.
        fire.Rate = 45;
        fire.Loop = true;
        fire.PlayOnActivation = true;
        return fire;
    }

    /// <summary>A long tongue of fire in the direction in which the owner points.</summary>
    public static ParticleSystem DragonFire(SceneObject owner)
    {
        // Without drag, a flame travels between 8 (16 × 0.5) and about 23 (26 × 0.9) units, which
        // sets the length of the tongue.
        var fire = Make(owner, VehicleMaterials.Flame, 260, Color.Hex("FF7A1E"), new()
        {
            Life = (0.5f, 0.9f),
            Speed = (16, 26),
            Size = (0.8f, 1.6f),
            SizeOverLife = Curve.Lines((0, 0.4f), (0.6f, 2.4f), (1, 0.3f)),
            Angle = 9,
            ColorOverLife = Fading,
        });
        fire.Rate = 150;
        fire.Loop = true;
        fire.PlayOnActivation = true;
        return fire;
    }

    /// <summary>Stage fire: a high, narrow stream of sparks that lasts a few seconds.</summary>
    public static ParticleSystem FireFountain(SceneObject owner)
    {
        var fountain = Make(owner, VehicleMaterials.Spark, 260, Color.Hex("FFC24A"), new()
        {
            Clear = NearCamera,
            Life = (0.5f, 1.1f),
            Speed = (9, 15),
            Size = (0.08f, 0.2f),
            Gravity = 0.9f,
            Angle = 9,
            Radius = 0.1f,
            Stretch = 0.03f,
            ColorOverLife = Fading,
        });
        // Up to 231 sparks live at once (210 × 1.1), close to the capacity of 260.
        fountain.Rate = 210;
        // Loop and PlayOnActivation stay off, so the caller has to start the fountain. The last
        // sparks fade up to 1.1 seconds after emission ends.
        fountain.Duration = 3;
        return fountain;
    }
}
