using static GameContent.EffectLooks;

namespace GameContent;

/// <summary>Particle effects of things that are broken, dug up or poured out.</summary>
internal static class DebrisLooks
{
    public static Material Splinter => ContentStore.Shared("splinter", static () => new Material(Shaders.Soft) { Name = "splinter" });

    /// <summary>Pieces of something that breaks, in any colour.</summary>
    public static ParticleSystem Debris(SceneObject owner, Color color, int count) =>
        WithBurst(
            count,
            Make(
                owner,
                Splinter,
                60,
                color,
                new()
                {
                    Clear = NearCamera,
                    Life = (0.7f, 1.4f),
                    Speed = (4, 11),
                    Size = (0.12f, 0.4f),
                    SizeOverLife = Curve.Lines((0, 1), (0.7f, 1), (1, 0)),
                    Gravity = 1.4f,
                    Spin = (200, 700),
                    Shape = ParticleShape.Sphere,
                    Radius = 0.6f,
                    Tumbles = true,
                    Aspect = 0.7f,
                }
            )
        );

    /// <summary>Pieces of something soft that a fast vehicle hits. They fly on with the vehicle.</summary>
    public static ParticleSystem Chunks(SceneObject owner, Color[] colors)
    {
        var chunks = Make(owner, Splinter, 60, Color.White, new()
        {
            Clear = BeforeVehicle,
            Life = (0.5f, 1),
            Speed = (3, 10),
            Size = (0.16f, 0.55f),
            SizeOverLife = Curve.Lines((0, 1), (0.7f, 1), (1, 0)),
            Gravity = 1.4f,
            Spin = (200, 700),
            Shape = ParticleShape.Sphere,
            Radius = 0.8f,
            Tumbles = true,
            Aspect = 0.8f,
        });
        chunks.StartColors = Unmixed(colors);
        return chunks;
    }

    /// <summary>
    /// Pieces that fly far to the sides and come down soon, so that they hide neither the vehicle nor the target that it has missed.
    /// </summary>
    public static ParticleSystem Wreckage(SceneObject owner, Color[] colors)
    {
        var pieces = Make(owner, Splinter, 80, Color.White, new()
        {
            Clear = BeforeVehicle,
            Life = (2, 4),
            Speed = (7, 14),
            Size = (0.2f, 0.46f),
            SizeOverLife = Curve.Lines((0, 1), (0.95f, 1), (1, 0)),
            Gravity = 1.8f,
            Drag = 0.6f,
            Spin = (200, 700),
            Angle = 68,
            Radius = 2.2f,
            Tumbles = true,
            Aspect = 0.5f,
        });
        pieces.StartColors = Unmixed(colors);
        return pieces;
    }

    /// <summary>Splinters of crates. They stay on the ground for a while.</summary>
    public static ParticleSystem Splinters(SceneObject owner, Color[] colors)
    {
        var splinters = Make(owner, Splinter, 90, Color.White, new()
        {
            Clear = BeforeVehicle,
            Life = (2, 4),
            Speed = (3, 8),
            Size = (0.16f, 0.5f),
            SizeOverLife = Curve.Lines((0, 1), (0.95f, 1), (1, 0)),
            Gravity = 1.8f,
            Drag = 0.5f,
            Spin = (200, 800),
            Shape = ParticleShape.Sphere,
            Radius = 0.5f,
            Tumbles = true,
            Aspect = 0.3f,
        });
        splinters.StartColors = Unmixed(colors);
        return splinters;
    }

    /// <summary>Splinters that appear all around the bumper at once and move along with the vehicle.</summary>
    public static ParticleSystem FromBumper(SceneObject owner)
    {
        var splinters = Make(owner, Splinter, 30, Color.White, new()
        {
            Clear = NearBumper,
            // The splinters must not hide the face of a thrown driver.
            Behind = VehicleLength,
            Life = (0.6f, 1.1f),
            Speed = (1.5f, 6),
            Size = (0.2f, 0.5f),
            SizeOverLife = Curve.Lines((0, 1), (0.8f, 1), (1, 0)),
            Gravity = 1.2f,
            Drag = 1,
            Spin = (200, 700),
            Shape = ParticleShape.Sphere,
            Radius = 2.1f,
            Tumbles = true,
            Aspect = 0.3f,
        });
        splinters.StartColors = Unmixed(PropKit.DarkWood);
        splinters.IsLocal = true;
        // Flatten the cloud of splinters, so that it stays below the headlights and below a thrown driver.
        splinters.Transform.LocalScale = new Vector3(1, 0.15f, 1);
        return splinters;
    }

    /// <summary>The broken pieces that fly up highest in a crash. They come down last and stay on the ground.</summary>
    public static ParticleSystem LastPieces(SceneObject owner)
    {
        var pieces = Make(owner, Splinter, 30, Color.White, new()
        {
            // Hide pieces only when they are very close to the camera. Farther away, they cover little of the view, because they lie flat
            // on the ground.
            Clear = NearCamera * 0.7f,
            Life = 20,
            Speed = (1, 3),
            Size = (0.14f, 0.42f),
            Gravity = 2,
            Drag = 0.3f,
            Spin = (150, 500),
            Shape = ParticleShape.Box,
            Box = new Vector3(7, 7, 0.5f),
            Tumbles = true,
            Aspect = 0.45f,
        });
        pieces.StartColors = Unmixed(PropKit.Wood);
        pieces.Loop = false;
        pieces.Rate = 120;
        pieces.Duration = 0.2f;
        pieces.PlayOnActivation = false;
        return pieces;
    }

    /// <summary>Bits of the ground that fly up as long as something slides over it.</summary>
    public static ParticleSystem Turf(SceneObject owner)
    {
        var turf = Make(owner, Splinter, 130, Color.White, new()
        {
            Clear = NearCamera,
            Life = (0.4f, 0.9f),
            Speed = (4, 10),
            Size = (0.12f, 0.34f),
            SizeOverLife = Curve.Lines((0, 1), (0.7f, 1), (1, 0)),
            Gravity = 1.4f,
            Spin = (200, 700),
            Radius = 1.5f,
            Angle = 58,
            Tumbles = true,
            Aspect = 0.6f,
        });
        turf.Loop = true;
        turf.Rate = 0;
        turf.RateOverDistance = 3;
        turf.Emission = false;
        turf.PlayOnActivation = true;
        return turf;
    }

    /// <summary>Bits of the ground that both rear wheels of a vehicle throw up, in the direction of z.</summary>
    /// <param name="glows">Whether the wheels throw up sparks.</param>
    public static ParticleSystem WheelSpray(SceneObject owner, Color[] colors, bool glows)
    {
        var spray = Make(owner, glows ? VehicleMaterials.Spark : Splinter, 160, Color.White, new()
        {
            Clear = NearBumper,
            Life = (0.2f, 0.6f),
            Speed = (4, 11),
            Size = glows ? (0.07f, 0.14f) : (0.07f, 0.16f),
            SizeOverLife = Curve.Lines((0, 0.6f), (0.4f, 1), (1, 0)),
            Gravity = 1.2f,
            Spin = (200, 700),
            Shape = ParticleShape.Box,
            Box = new Vector3(2.1f, 0.2f, 0.4f),
            Gap = 0.7f,
            Stretch = glows ? 0.022f : 0,
            Tumbles = !glows,
        });
        spray.StartColors = Unmixed(colors);
        spray.Loop = true;
        spray.RateOverDistance = glows ? 6.5f : 4.5f;
        spray.Emission = false;
        spray.PlayOnActivation = true;
        return spray;
    }

    /// <summary>Lumps of snow from something that breaks, such as a snowman.</summary>
    public static ParticleSystem Snow(SceneObject owner, int count) => WithBurst(count, Make(owner, ClearDust, 60, Color.White, new()
    {
        Clear = NearCamera,
        // The lumps of snow must not hide the vehicle that breaks through them.
        Behind = 1.6f,
        Life = (0.7f, 1.3f),
        Speed = (3, 9),
        Size = (0.18f, 0.56f),
        SizeOverLife = Curve.Lines((0, 1), (0.7f, 1), (1, 0)),
        Gravity = 1.4f,
        Spin = (-120, 120),
        Shape = ParticleShape.Sphere,
        Radius = 0.6f,
    }));

    /// <summary>Snow that a ski or the runner of a sledge throws up in a turn, in the direction of z.</summary>
    public static ParticleSystem CarvedSnow(SceneObject owner)
    {
        var snow = Make(owner, ClearDust, 90, Color.White, new()
        {
            Clear = 1.2f,
            Life = (0.25f, 0.5f),
            Speed = (4, 10),
            Size = (0.14f, 0.42f),
            SizeOverLife = Curve.Lines((0, 0.7f), (0.4f, 1), (1, 0)),
            Gravity = 1.3f,
            Spin = (-120, 120),
            Radius = 0.5f,
            Angle = 30,
        });
        snow.StartColors = Unmixed([Color.White, Color.Hex("E4F4FF")]);
        snow.Loop = true;
        snow.RateOverDistance = 12;
        snow.Emission = false;
        snow.PlayOnActivation = true;
        return snow;
    }

    /// <summary>Coal or sand that pours down a chute.</summary>
    public static ParticleSystem Pouring(SceneObject owner, Color color)
    {
        var system = Make(owner, Splinter, 160, color, new()
        {
            Life = (0.35f, 0.5f),
            Speed = (1, 2),
            Size = (0.16f, 0.36f),
            Gravity = 1.2f,
            Spin = (200, 700),
            Angle = 8,
            Radius = 0.45f,
            Tumbles = true,
        });
        system.Rate = 110;
        system.Duration = 1.4f;
        return system;
    }
}
