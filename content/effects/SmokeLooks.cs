/*
 * Builds smoke and steam from one recipe: each method passes a material, a count, a colour and a
 * look to Make, then sets how the result is emitted. SteamCloud is a single burst, and the others
 * loop at a steady rate. WreckSteam waits until something plays it, whereas the remaining loops
 * start on activation. Negative gravity makes puffs rise, and most looks let them grow while they
 * fade.
 */
using static GameContent.EffectLooks;

namespace GameContent;

/// <summary>Particle effects of smoke and steam.</summary>
internal static class SmokeLooks
{
    /// <summary>
    /// Steam where water meets a fire. It is thin and soon gone, because the vehicle that has put out the fire flies through it.
    /// </summary>
    public static ParticleSystem SteamCloud(SceneObject owner) =>
        WithBurst(
            18,
            Make(
                owner,
                VehicleMaterials.Smoke,
                18,
                Color.White.WithAlpha(0.45f),
                new()
                {
                    Clear = NearCamera,
                    Life = (0.5f, 1.1f),
                    Speed = (3, 9),
                    Size = (1.2f, 2.2f),
                    SizeOverLife = Curve.Line(0, 0.5f, 1, 1.6f),
                    Gravity = -0.2f,
                    Drag = 2,
                    Shape = ParticleShape.Sphere,
                    Radius = 1.2f,
                    ColorOverLife = Fading,
                }
            )
        );

    /// <summary>Steam that rises from a wrecked vehicle, in the direction of z.</summary>
    public static ParticleSystem WreckSteam(SceneObject owner)
    {
        // This look has no fading colour. The puffs vanish because their size swells to 1.2 times
        // at half their life and then shrinks to zero.
        var steam = Make(owner, ClearDust, 20, Color.Hex("DDE1EA"), new()
        {
            Behind = 1.4f,
            Life = (0.7f, 1),
            Speed = (2, 3.4f),
            Size = (0.45f, 0.8f),
            SizeOverLife = Curve.Lines((0, 0.4f), (0.5f, 1.2f), (1, 0)),
            Drag = 0.6f,
            Spin = (-60, 60),
            Turned = false,
            Radius = 0.3f,
            Angle = 14,
        });
        steam.Loop = true;
        // With a life of at most one second, about 14 puffs exist at once, which fits into the
        // count of 20 above.
        steam.Rate = 14;
        steam.PlayOnActivation = false;
        return steam;
    }

    /// <summary>The coloured smoke of stunt planes.</summary>
    public static ParticleSystem ShowSmoke(SceneObject owner, Color color)
    {
        // The narrow angle and small radius keep the trail thin at its source; it widens as each
        // puff grows from 0.6 to 2.6 times its size.
        var smoke = Make(owner, VehicleMaterials.Smoke, 110, color.WithAlpha(0.6f), new()
        {
            Life = (0.8f, 1.5f),
            Speed = (2, 4),
            Size = (0.3f, 0.55f),
            SizeOverLife = Curve.Line(0, 0.6f, 1, 2.6f),
            Drag = 1.6f,
            Gravity = -0.02f,
            Angle = 5,
            Radius = 0.05f,
            ColorOverLife = Fading,
        });
        // A plane at 30 metres a second leaves a puff every half metre. A lower rate would tear
        // the trail into separate clouds.
        smoke.Rate = 60;
        smoke.Loop = smoke.PlayOnActivation = true;
        return smoke;
    }

    /// <summary>Smoke of a chimney or a harmless fire.</summary>
    public static ParticleSystem ChimneySmoke(SceneObject owner, Color color)
    {
        var smoke = Make(owner, VehicleMaterials.Smoke, 24, color.WithAlpha(0.5f), new()
        {
            Life = (5, 7),
            Speed = (1.6f, 2.6f),
            Size = (0.9f, 1.5f),
            SizeOverLife = Curve.Line(0, 0.5f, 1, 3.4f),
            Gravity = -0.01f,
            Angle = 8,
            ColorOverLife = Fading,
        });
        // Puffs live for up to 7 seconds, so about 21 exist at once, just below the count of 24. A
        // higher rate or longer life needs a higher count.
        smoke.Rate = 3;
        smoke.Loop = smoke.PlayOnActivation = true;
        // Points z upwards, 8 degrees off the vertical. This replaces the local rotation, so a
        // caller who wants another direction must set it afterwards.
        smoke.Transform.LocalEuler = new Vector3(-82, 0, 0);
        return smoke;
    }

    /// <summary>White clouds from the chimney of something that moves.</summary>
    public static ParticleSystem Steam(SceneObject owner)
    {
        var system = Make(owner, VehicleMaterials.Smoke, 90, Color.White.WithAlpha(0.8f), new()
        {
            Life = (1.4f, 2.2f),
            Speed = (2.5f, 4),
            Size = (0.6f, 1),
            SizeOverLife = Curve.Line(0, 0.6f, 1, 2.4f),
            ColorOverLife = Fading,
            Drag = 0.8f,
            Gravity = -0.04f,
            Angle = 12,
            Radius = 0.15f,
        });
        system.Rate = 3;
        // Adds puffs for the distance covered, so that the trail stays closed at speed: 3 a second
        // at a standstill, but 11 a second at 10 metres a second.
        system.RateOverDistance = 0.8f;
        system.Loop = system.PlayOnActivation = true;
        return system;
    }
}
