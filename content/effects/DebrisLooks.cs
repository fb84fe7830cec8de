using static GameContent.EffectLooks;

namespace GameContent;

/// <summary>Pieces of what was broken, dug up or poured out.</summary>
internal static class DebrisLooks
{
    public static Material Splinter => ContentStore.Shared("splinter", static () => new Material(Shaders.Soft) { Name = "splinter" });

    /// <summary>Pieces of whatever was broken; the colour comes with the order.</summary>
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
                    Clear = NearEye,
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

    /// <summary>Of something soft that is hit in full drive: they fly on with who hits it.</summary>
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

    /// <summary>Thrown far aside and soon down again: neither the vehicle nor what it has missed is hidden.</summary>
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

    /// <summary>Splinters of crates. They lie about for a while.</summary>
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

    /// <summary>They are all around the bumper at once, and move with it: the slow picture of a blow begins with them.</summary>
    public static ParticleSystem FromBumper(SceneObject owner)
    {
        var splinters = Make(owner, Splinter, 30, Color.White, new()
        {
            Clear = NearBumper,
            // Nor does any hide the face of who is thrown out.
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
        // They stay below the lamps, and the driver who flies above them.
        splinters.Transform.LocalScale = new Vector3(1, 0.15f, 1);
        return splinters;
    }

    /// <summary>What was thrown up highest sails down last, and stays there.</summary>
    public static ParticleSystem LastPieces(SceneObject owner)
    {
        var pieces = Make(owner, Splinter, 30, Color.White, new()
        {
            // Flat on the ground they may lie near the eye.
            Clear = NearEye * 0.7f,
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

    /// <summary>Bits of the ground, as long as something slides over it.</summary>
    public static ParticleSystem Turf(SceneObject owner)
    {
        var turf = Make(owner, Splinter, 130, Color.White, new()
        {
            Clear = NearEye,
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

    /// <summary>What both rear wheels of a vehicle throw up, along z.</summary>
    /// <param name="glows">Sparks.</param>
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

    /// <summary>Lumps of what was built of snow.</summary>
    public static ParticleSystem Snow(SceneObject owner, int count) => WithBurst(count, Make(owner, ClearDust, 60, Color.White, new()
    {
        Clear = NearEye,
        // None of them hides who breaks through it.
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

    /// <summary>Snow off the edge of what carves through it, along z.</summary>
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

    /// <summary>Coal or sand down a chute.</summary>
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
