namespace GameContent;

/// <summary>The particle effects of the game, which callers place or copy.</summary>
internal static class EffectLooks
{
    public static readonly ColorGradient Fading =
        new((0, Color.White), (0.6f, Color.White), (1, Color.White.WithAlpha(0)));

    private const float DefaultDuration = 1;

    /// <summary>
    /// Particles are not drawn closer to the camera than this, in metres. Otherwise they would hide the vehicle or the character that they
    /// fly around.
    /// </summary>
    public const float NearCamera = 3;

    /// <summary>The value of <see cref="NearCamera"/> for particles from a bumper that the camera sees from close by.</summary>
    public const float NearBumper = 1.8f;

    /// <summary>
    /// Particles of dense effects are not drawn closer to the camera than this, in metres. The distance is larger than
    /// <see cref="NearCamera"/>, because dense effects hide more.
    /// </summary>
    public const float BeforeVehicle = 5;

    public const float VehicleLength = 4;

    public static Material Paper => ContentStore.Shared("confetti paper", static () => new Material(Shaders.Soft) { Name = "confetti" });

    private static Material Star => ContentStore.Shared("impact star", static () => Surface.Soft("impact star", SoftPictures.Star));

    public static Material Glint => ContentStore.Shared("glint", static () => Surface.Soft("glint", SoftPictures.Glint, glow: true));

    private static Material Circle => ContentStore.Shared("bright circle", static () => Surface.Soft("bright circle", SoftPictures.Circle));

    public static Material ClearDust => ContentStore.Shared("clear dust", static () => Surface.Soft("clear dust", FacetPictures.Puff));

    /// <summary>Sparks of scraping metal. They don't glow. Otherwise they would look like white scratches on a blue road.</summary>
    public static ParticleSystem Sparks(SceneObject owner) => Make(owner, VehicleMaterials.Bead, 60, Color.Hex("FFB81C"), new()
    {
        Clear = NearCamera,
        Life = (0.2f, 0.55f),
        Speed = (3, 10),
        Size = (0.035f, 0.075f),
        Gravity = 1,
        Drag = 0.8f,
        Shape = ParticleShape.Sphere,
        Radius = 0.1f,
        Stretch = 0.035f,
        // Limits the length of the sparks: they fly on at the vehicle's speed, which would otherwise stretch them too far.
        MaxStretch = 0.45f,
        ColorOverLife = Fading,
    });

    /// <summary>Glitter that appears for a moment where a coin was collected.</summary>
    public static ParticleSystem Glitter(SceneObject owner) => WithBurst(14, Make(owner, Glint, 14, Color.Hex("FFE98A"), new()
    {
        Clear = BeforeVehicle,
        Life = (0.2f, 0.45f),
        Speed = (4, 11),
        Size = (0.3f, 0.75f),
        SizeOverLife = Curve.Lines((0, 0.3f), (0.2f, 1), (1, 0)),
        Gravity = 0.4f,
        Drag = 2,
        Spin = (90, 360),
        Shape = ParticleShape.Sphere,
        Radius = 0.5f,
    }));

    /// <summary>The effect of a hard hit, as in a comic: a jagged star with a bright core and thin rays.</summary>
    public static ParticleSystem Impact(SceneObject owner, Color color, float scale = 1)
    {
        var core = Make(new SceneObject("Core", owner), Star, 2, Color.White, Burst(0.5f * scale));
        core.SortingOrder = 1;
        var rays = Make(new SceneObject("Rays", owner), VehicleMaterials.Air, 40, color, new()
        {
            Life = (0.14f, 0.3f),
            Speed = (3 * scale, 7 * scale),
            Size = (0.05f * scale, 0.1f * scale),
            Drag = 2.5f,
            Shape = ParticleShape.Sphere,
            Radius = 0.2f * scale,
            Stretch = 0.08f,
            ColorOverLife = Fading,
        });
        var star = Make(owner, Star, 2, color, Burst(0.85f * scale));
        // The effect is short, so that it can play again at the next hit.
        core.Duration = rays.Duration = star.Duration = 0.1f;
        WithBurst(1, core);
        WithBurst(14, rays);
        return WithBurst(1, star);

        static ParticleLook Burst(float size) => new()
        {
            Life = 0.2f,
            Speed = 0,
            Size = size,
            SizeOverLife = Curve.Lines((0, 0.4f), (0.25f, 1.1f), (0.7f, 1), (1, 0.2f)),
        };
    }

    /// <summary>Dust that a falling character or thing throws up where it lands. The dust never hides what has fallen.</summary>
    public static ParticleSystem Dust(SceneObject owner, int count = 18) =>
        WithBurst(
            count,
            Make(
                owner,
                ClearDust,
                40,
                Color.Hex("FFF4E0"),
                new()
                {
                    Clear = BeforeVehicle,
                    Behind = VehicleLength,
                    Life = (0.4f, 0.9f),
                    Speed = (2, 5.5f),
                    Size = (0.25f, 0.75f),
                    SizeOverLife = Curve.Lines((0, 0.6f), (0.2f, 1), (0.6f, 1.15f), (1, 0)),
                    Gravity = -0.03f,
                    Drag = 3,
                    Spin = (-50, 50),
                    Turned = false,
                    Shape = ParticleShape.Sphere,
                    Radius = 0.5f,
                }
            )
        );

    /// <summary>
    /// Spreads pieces over all sides of a vehicle, so that the vehicle doesn't hide them when the slow motion of a hit begins with a close
    /// view. The space above the roof stays free for a driver who is thrown out.
    /// </summary>
    public static ParticleSystem AroundVehicle(ParticleSystem pieces)
    {
        pieces.Look = pieces.Look with
        {
            Shape = ParticleShape.Box,
            Box = new Vector3(7, 1.6f, 4),
            Clear = NearBumper,
            Speed = (1, 6),
            Size = (0.3f, 0.7f),
        };
        return pieces;
    }

    /// <summary>Spreads dust low on both sides of the vehicle.</summary>
    public static ParticleSystem BesideVehicle(ParticleSystem dust)
    {
        dust.Look = dust.Look with
        {
            Shape = ParticleShape.Box,
            Box = new Vector3(6.5f, 0.6f, 2),
            Gap = 1.3f,
            Clear = NearBumper,
            Behind = 0,
            Speed = (0.5f, 2),
            Size = (0.5f, 1.1f),
        };
        return dust;
    }

    /// <summary>
    /// A few puffs of dust that roll away from the wheels where a vehicle comes down hard. They are drawn behind the vehicle, so that they
    /// don't hide it.
    /// </summary>
    public static ParticleSystem BurstOfDust(SceneObject owner, Color color)
    {
        var dust = Make(owner, ClearDust, 16, color, new()
        {
            Clear = NearCamera,
            Behind = 1.2f,
            Life = (0.5f, 0.95f),
            Speed = (2, 4.5f),
            Size = (0.6f, 1.35f),
            SizeOverLife = Curve.Lines((0, 0.5f), (0.12f, 1), (0.6f, 1.1f), (1, 0)),
            Gravity = -0.02f,
            Drag = 3,
            Spin = (-50, 50),
            Turned = false,
            Shape = ParticleShape.Sphere,
            Radius = 1.9f,
        });
        dust.IsLocal = true;
        // Draw the dust over tyre tracks.
        dust.SortingOrder = 1;
        // Flatten the cloud of dust, so that none of it disappears in the ground.
        dust.Transform.LocalScale = new Vector3(1, 0.3f, 1);
        return dust;
    }

    /// <summary>Dust that shoots away to all sides, low over the ground, where a vehicle comes down. It makes the impact obvious.</summary>
    public static ParticleSystem BlowDust(SceneObject owner, Color color)
    {
        var dust = Make(owner, ClearDust, 32, color, new()
        {
            Clear = 1.5f,
            Life = (0.25f, 0.5f),
            Speed = (4, 12),
            Size = (0.14f, 0.45f),
            SizeOverLife = Curve.Lines((0, 0.6f), (0.2f, 1), (0.6f, 0.9f), (1, 0)),
            Drag = 5,
            Spin = (-90, 90),
            Turned = false,
            Shape = ParticleShape.Sphere,
            Radius = 2.6f,
        });
        dust.IsLocal = true;
        dust.SortingOrder = 1;
        dust.Transform.LocalScale = new Vector3(1, 0.1f, 1);
        return dust;
    }

    /// <summary>Dust that rolls away behind both rear wheels of a vehicle, along z.</summary>
    public static ParticleSystem WheelDust(SceneObject owner)
    {
        var dust = Make(owner, VehicleMaterials.Smoke, 40, Color.Hex("F6F1E8").WithAlpha(0.45f), new()
        {
            Clear = 1.2f,
            Life = (0.2f, 0.4f),
            Speed = (1, 3),
            Size = (0.18f, 0.34f),
            SizeOverLife = Curve.Line(0, 0.6f, 1, 1.9f),
            Shape = ParticleShape.Box,
            // The dust rises beside the bumper, not over it.
            Box = new Vector3(2.4f, 0.1f, 0.4f),
            Gap = 1.05f,
            Gravity = 0.1f,
            ColorOverLife = Fading,
        });
        dust.Loop = true;
        dust.RateOverDistance = 1;
        dust.Emission = false;
        dust.PlayOnActivation = true;
        return dust;
    }

    /// <summary>A gradient in which each point has one of the colours, never a blend of two.</summary>
    public static ColorGradient Unmixed(Color[] colors)
    {
        var keys = new (float, Color)[colors.Length * 2];
        for (var i = 0; i < colors.Length; i++)
        {
            keys[i * 2] = ((float)i / colors.Length, colors[i]);
            keys[i * 2 + 1] = ((i + 0.999f) / colors.Length, colors[i]);
        }
        return new ColorGradient(keys);
    }

    /// <summary>Streaks of air that pass the camera.</summary>
    public static ParticleSystem SpeedLines(SceneObject owner)
    {
        var lines = Make(owner, VehicleMaterials.Spark, 120, Color.White.WithAlpha(0.34f), new()
        {
            Life = (0.25f, 0.5f),
            Speed = (-95, -60),
            Size = (0.05f, 0.1f),
            Shape = ParticleShape.Box,
            Box = new Vector3(20, 26, 16),
            Stretch = 0.045f,
            Turned = false,
            ColorOverLife = new((0, Color.White.WithAlpha(0)), (0.3f, Color.White), (1, Color.White.WithAlpha(0))),
        });
        lines.IsLocal = true;
        lines.Loop = true;
        lines.PlayOnActivation = true;
        return lines;
    }

    /// <summary>Air that streams off the hands and feet of a flying character, along z.</summary>
    public static ParticleSystem AirStreaks(SceneObject owner)
    {
        var air = Make(owner, VehicleMaterials.Air, 40, Color.White.WithAlpha(0.75f), new()
        {
            Clear = 1.2f,
            Life = (0.16f, 0.32f),
            Speed = (7, 12),
            Size = (0.05f, 0.09f),
            Shape = ParticleShape.Box,
            Box = new Vector3(1.4f, 1.8f, 0.3f),
            Stretch = 0.11f,
            Turned = false,
            ColorOverLife = Fading,
        });
        air.Loop = true;
        air.RateOverDistance = 1.6f;
        air.Emission = false;
        air.PlayOnActivation = true;
        return air;
    }

    /// <summary>Adds the effect of something that pushes a vehicle on: circles of light widen around it, and air rushes past.</summary>
    public static ParticleSystem Rush(SceneObject owner, Color color, float radius)
    {
        var air = Make(new SceneObject("Air", owner), VehicleMaterials.Spark, 90, Color.Lerp(color, Color.White, 0.5f), new()
        {
            // The streaks live only for a short time, so that they are gone before they reach the camera.
            Life = (0.1f, 0.19f),
            Speed = (-45, -30),
            Size = (0.08f, 0.16f),
            Shape = ParticleShape.Box,
            // The streaks start in a wide box around the vehicle, so that the vehicle stays visible.
            Box = new Vector3(18, 9, 8),
            Gap = 5,
            Stretch = 0.07f,
            Turned = false,
            ColorOverLife = Fading,
        });
        air.Bursts = [new ParticleBurst(0, 8, 14, 0.06f)];
        var circles = Make(owner, Circle, 3, color.WithAlpha(0.45f), new()
        {
            // The circle lives only for a short time, so that it is gone before it covers the next thing on the course.
            Life = 0.2f,
            Speed = 0,
            // The visible circle is a little smaller than this size. A wider circle would cover the target.
            Size = radius * 2.4f,
            SizeOverLife = Curve.Line(0, 0.5f, 1, 0.95f),
            ColorOverLife = Fading,
        });
        circles.Bursts = [new ParticleBurst(0, 1)];
        air.IsLocal = circles.IsLocal = true;
        return circles;
    }

    public static ParticleSystem Make(SceneObject owner, Material material, int capacity, Color color, ParticleLook look)
    {
        var system = owner.Add<ParticleSystem>();
        system.SharedMaterial = material;
        system.CastsShadow = false;
        system.Capacity = capacity;
        system.StartColor = color;
        system.Look = look;
        system.Rate = 0;
        system.Duration = DefaultDuration;
        system.Loop = false;
        system.PlayOnActivation = false;
        return system;
    }

    public static ParticleSystem WithBurst(int count, ParticleSystem system)
    {
        system.Bursts = [new ParticleBurst(0, count)];
        return system;
    }
}
