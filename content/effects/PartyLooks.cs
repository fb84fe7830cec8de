using static GameContent.EffectLooks;

namespace GameContent;

/// <summary>Particle effects of confetti and fireworks.</summary>
internal static class PartyLooks
{
    private static readonly Color[] ConfettiColors =
        [Palette.Pink, Palette.Yellow, Palette.Green, Palette.Cyan, Color.Hex("9B5BE0"), Palette.RailRed];

    /// <summary>
    /// Colours at the end of the ramp, where the confetti flies in front of vehicles. Yellow paper would not stand out from yellow
    /// vehicles.
    /// </summary>
    private static readonly Color[] RampEndColors = [Palette.Pink, Palette.White, Palette.Green, Palette.Cyan, Color.Hex("9B5BE0")];

    /// <summary>Confetti that a cannon shoots up. It floats down for a long time.</summary>
    /// <param name="isAtRampEnd">If true, the confetti is larger and reaches the camera that shows the jump from the front.</param>
    public static ParticleSystem ConfettiCannon(SceneObject owner, int count, bool isAtRampEnd = false)
    {
        var cannon = Make(owner, Paper, count, Color.White, new()
        {
            Clear = NearCamera,
            Life = (3.5f, 6),
            Speed = isAtRampEnd ? (8, 34) : (7, 21),
            Size = isAtRampEnd ? (0.24f, 0.58f) : (0.16f, 0.34f),
            SizeOverLife = Curve.Lines((0, 1), (0.85f, 1), (1, 0)),
            Gravity = 0.22f,
            Drag = 1.5f,
            Spin = (120, 460),
            Angle = 42,
            Radius = 0.4f,
            Tumbles = true,
            Aspect = 0.6f,
        });
        cannon.StartColors = Unmixed(isAtRampEnd ? RampEndColors : ConfettiColors);
        cannon.Bursts = [new ParticleBurst(0, count / 4, 4, 0.09f)];
        return cannon;
    }

    /// <summary>A ball of sparks that sink slowly. Use it only far from the camera. Near the camera, it would fill the screen.</summary>
    public static ParticleSystem Firework(SceneObject owner, Color color) =>
        WithBurst(
            90,
            Make(
                owner,
                VehicleMaterials.Bead,
                180,
                color,
                new()
                {
                    Life = (0.9f, 1.6f),
                    Speed = (5, 10),
                    Size = (0.3f, 0.6f),
                    Gravity = 0.16f,
                    Drag = 1.3f,
                    Shape = ParticleShape.Sphere,
                    Radius = 0.1f,
                    Stretch = 0.05f,
                    ColorOverLife = Fading,
                }
            )
        );

    /// <summary>A rocket that bursts into thin streaks.</summary>
    public static ParticleSystem Starburst(SceneObject owner, Color color) =>
        WithBurst(
            110,
            Make(
                owner,
                VehicleMaterials.Spark,
                120,
                color,
                new()
                {
                    Life = (0.7f, 1.3f),
                    Speed = (9, 17),
                    Size = (0.1f, 0.2f),
                    Gravity = 0.2f,
                    Drag = 1.5f,
                    Shape = ParticleShape.Sphere,
                    Radius = 0.2f,
                    Stretch = 0.14f,
                    ColorOverLife = Fading,
                }
            )
        );

    /// <summary>Many fireworks that go off at once, as if a store of rockets had caught fire, and that continue for a while.</summary>
    public static ParticleSystem Fireworks(SceneObject owner)
    {
        for (var i = 0; i < 6; i++)
        {
            var rocket = Starburst(new SceneObject("Rocket", owner), ConfettiColors[i]);
            rocket.Transform.LocalPosition = new Vector3(i * 3.7f % 11 - 5, 3 + i * 2.3f % 5, i * 2.9f % 7 - 3);
            rocket.Bursts = [new ParticleBurst(0.15f + i * 0.22f, 60, 2, 1.3f)];
            rocket.Duration = 3;
        }
        return FireLooks.Blast(owner);
    }
}
