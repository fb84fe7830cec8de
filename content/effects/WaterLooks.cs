using static GameContent.EffectLooks;

namespace GameContent;

/// <summary>Particle effects of water.</summary>
internal static class WaterLooks
{
    /// <summary>Colour of drops. White drops would look like paper.</summary>
    private static readonly Color Water = Color.Hex("A8E6FF").WithAlpha(0.75f);

    private static readonly Color BubbleColor = Color.Hex("DFFBFF").WithAlpha(0.6f);

    private static Material Spray => ContentStore.Shared("spray", static () => Surface.Soft("spray", SplashPictures.Spray));

    private static Material ClearDrop => ContentStore.Shared("clear drop", static () => Surface.Soft("clear drop", SplashPictures.Bead));

    /// <summary>Drops that wheels throw to both sides on a wet slope.</summary>
    public static ParticleSystem WheelSpray(SceneObject owner)
    {
        var drops = Make(owner, ClearDrop, 60, Color.Hex("E6FAFF"), new()
        {
            Clear = 1.2f,
            Life = (0.2f, 0.4f),
            Speed = (4, 9),
            Size = (0.08f, 0.2f),
            SizeOverLife = Curve.Lines((0, 0.6f), (0.4f, 1), (1, 0)),
            Gravity = 1.1f,
            // The drops aren't stretched along their course. Otherwise they would look like splinters.
            Turned = false,
            Shape = ParticleShape.Box,
            Box = new Vector3(2.3f, 0.2f, 0.4f),
            Gap = 0.85f,
        });
        drops.Loop = true;
        drops.RateOverDistance = 2.2f;
        drops.Emission = false;
        drops.PlayOnActivation = true;
        return drops;
    }

    /// <summary>
    /// The jet of a hose: spray and drops that spread with the distance. It reaches from 0 to 1 on the owner's own z axis.
    /// </summary>
    public static void Jet(SceneObject owner)
    {
        const float life = 0.42f;
        var stream = Make(new SceneObject("Stream", owner), Spray, 120, Color.Hex("E2F7FF").WithAlpha(0.85f), new()
        {
            Clear = 1.5f,
            Life = life,
            Speed = 1 / life,
            Size = (1.1f, 2.3f),
            SizeOverLife = Curve.Lines((0, 0.25f), (1, 1)),
            Angle = 16,
            Stretch = 0.012f,
            MaxStretch = 1.6f,
            ColorOverLife = Fading,
        });
        var drops = Make(new SceneObject("Loose", owner), ClearDrop, 60, Color.Hex("BDEEFF"), new()
        {
            Clear = 1.5f,
            Life = life,
            Speed = (0.8f / life, 1.05f / life),
            Size = (0.16f, 0.5f),
            SizeOverLife = Curve.Lines((0, 0.4f), (0.6f, 1), (1, 0.6f)),
            Angle = 38,
            Turned = false,
        });
        foreach (var (system, rate) in (ReadOnlySpan<(ParticleSystem, float)>)[(stream, 260), (drops, 130)])
        {
            system.Rate = rate;
            system.Loop = true;
            system.IsLocal = true;
            system.Emission = true;
            system.PlayOnActivation = true;
        }
    }

    /// <summary>Drops where a jet hits something.</summary>
    public static ParticleSystem JetDrops(SceneObject owner)
    {
        var drops = Make(owner, ClearDrop, 70, Color.Hex("CFF4FF"), new()
        {
            Clear = NearCamera,
            Life = (0.25f, 0.5f),
            Speed = (4, 10),
            Size = (0.3f, 0.8f),
            SizeOverLife = Curve.Lines((0, 0.7f), (0.4f, 1), (1, 0)),
            Gravity = 0.8f,
            Turned = false,
            Shape = ParticleShape.Sphere,
            Radius = 0.5f,
        });
        drops.Rate = 130;
        drops.Loop = true;
        drops.Emission = false;
        drops.PlayOnActivation = true;
        return drops;
    }

    /// <summary>
    /// A column of drops with a ring of smaller drops around it. There are gaps between the drops, so that the thing that fell in stays
    /// visible.
    /// </summary>
    public static ParticleSystem Splash(SceneObject owner)
    {
        WithBurst(22, Make(new SceneObject("Column", owner), ClearDrop, 22, Color.Hex("DDF7FF"), new()
        {
            Clear = NearCamera,
            Life = (0.5f, 1.1f),
            Speed = (5, 12),
            Size = (0.12f, 0.4f),
            SizeOverLife = Curve.Lines((0, 0.7f), (0.3f, 1), (0.7f, 0.8f), (1, 0)),
            Gravity = 1.5f,
            Drag = 0.3f,
            Angle = 12,
            Radius = 0.9f,
            Turned = false,
        }));
        WithBurst(30, Make(new SceneObject("Crown", owner), ClearDrop, 30, Color.Hex("BDEFFC"), new()
        {
            Clear = NearCamera,
            Life = (0.4f, 0.8f),
            Speed = (4, 8),
            Size = (0.12f, 0.4f),
            SizeOverLife = Curve.Lines((0, 1), (0.6f, 0.9f), (1, 0)),
            Gravity = 1,
            Drag = 0.6f,
            Angle = 48,
            Radius = 2.2f,
            Turned = false,
        }));
        return Drops(owner);
    }

    /// <summary>All the water of a broken tank, on all sides of the vehicle that broke it.</summary>
    public static ParticleSystem Deluge(SceneObject owner) => WithBurst(80, Make(owner, Spray, 80, Color.Hex("C9F6FF"), new()
    {
        Clear = NearCamera,
        Life = (0.5f, 1.3f),
        Speed = (6, 26),
        Size = (1, 2.8f),
        SizeOverLife = Curve.Lines((0, 0.8f), (0.5f, 1), (1, 1.4f)),
        Gravity = 1.2f,
        Drag = 0.6f,
        Spin = (0, 90),
        Shape = ParticleShape.Sphere,
        Radius = 5,
        ColorOverLife = Fading,
    }));

    /// <summary>Water that a vehicle or another heavy thing throws to one side as it falls into the sea.</summary>
    public static ParticleSystem WingOfWater(SceneObject owner)
    {
        return WithBurst(46, Make(owner, ClearDrop, 46, Color.Hex("CFF3FD"), new()
        {
            Clear = BeforeVehicle,
            Life = (0.8f, 1.6f),
            Speed = (5, 14),
            Size = (0.12f, 0.6f),
            SizeOverLife = Curve.Lines((0, 1), (0.7f, 0.9f), (1, 0)),
            Turned = false,
            Gravity = 1.3f,
            Drag = 0.3f,
            Angle = 20,
            Radius = 0.8f,
            ColorOverLife = Fading,
        }));
    }

    /// <summary>Foam that shoots out from under a hull to all sides and piles up around it.</summary>
    public static ParticleSystem HeapsOfFoam(SceneObject owner)
    {
        var heaps = WithBurst(46, Make(owner, ClearDust, 46, Color.Hex("F4FDFF"), new()
        {
            Clear = NearBumper,
            Life = (0.5f, 1.2f),
            Speed = (2, 7),
            Size = (0.35f, 1.1f),
            SizeOverLife = Curve.Lines((0, 0.6f), (0.12f, 1), (0.6f, 1), (1, 0)),
            Drag = 4,
            Spin = (-40, 40),
            Turned = false,
            Shape = ParticleShape.Sphere,
            Radius = 2.3f,
        }));
        heaps.IsLocal = true;
        heaps.Transform.LocalScale = new Vector3(1, 0.15f, 1);
        return heaps;
    }

    /// <summary>Glints of sunlight in a splash.</summary>
    public static ParticleSystem Glints(SceneObject owner) => WithBurst(16, Make(owner, Glint, 16, Color.Hex("E8FCFF"), new()
    {
        Clear = NearCamera,
        Life = (0.3f, 1.1f),
        Speed = (0.2f, 0.6f),
        Size = (0.5f, 1),
        SizeOverLife = Curve.Lines((0, 0.2f), (0.3f, 1), (1, 0)),
        Spin = (0, 60),
        Shape = ParticleShape.Box,
        Box = new Vector3(11, 1.6f, 9),
        Gap = 2.2f,
    }));

    /// <summary>Air that bubbles up around something that is about to sink.</summary>
    public static ParticleSystem Boiling(SceneObject owner)
    {
        var drops = Make(owner, VehicleMaterials.Bead, 50, Water, new()
        {
            Clear = BeforeVehicle,
            Life = (0.3f, 0.65f),
            Speed = (1.5f, 3.6f),
            Size = (0.04f, 0.1f),
            SizeOverLife = Curve.Lines((0, 0.4f), (0.3f, 1), (1, 0.6f)),
            Gravity = 0.9f,
            Angle = 18,
            Radius = 2.6f,
        });
        drops.Loop = true;
        drops.Rate = 60;
        drops.PlayOnActivation = false;
        return drops;
    }

    /// <summary>Drops that fly off something that gets wet but doesn't fall into the water.</summary>
    public static ParticleSystem Drops(SceneObject owner) =>
        WithBurst(80, Make(owner, VehicleMaterials.Bead, 80, Water, new()
        {
            Clear = BeforeVehicle,
            Life = (0.5f, 1.1f),
            Speed = (4, 12),
            Size = (0.03f, 0.1f),
            SizeOverLife = Curve.Lines((0, 1), (0.6f, 1), (1, 0.3f)),
            Gravity = 1.5f,
            Drag = 0.3f,
            Angle = 34,
            Radius = 1.8f,
            Stretch = 0.02f,
            ColorOverLife = Fading,
        }));

    /// <summary>Drops of sweat that fly off a fighter who is hit, in the direction of z.</summary>
    public static ParticleSystem Sweat(SceneObject owner) => WithBurst(22, Make(owner, VehicleMaterials.Bead, 44, Color.Hex("D8F6FF"), new()
    {
        Life = (0.3f, 0.65f),
        Speed = (1.5f, 4.5f),
        Size = (0.035f, 0.085f),
        SizeOverLife = Curve.Lines((0, 1), (0.7f, 1), (1, 0.2f)),
        Gravity = 1.1f,
        Angle = 75,
        Radius = 0.12f,
        Stretch = 0.03f,
        ColorOverLife = Fading,
    }));

    /// <summary>Drops on both sides of a vehicle that flies through water. The vehicle stays visible.</summary>
    public static ParticleSystem PartedWater(SceneObject owner)
    {
        var drops = Drops(owner);
        drops.Look = drops.Look with { Shape = ParticleShape.Box, Box = new Vector3(8, 5, 1), Gap = 1.7f };
        return drops;
    }

    /// <summary>
    /// Water that bursts out to all sides of a vehicle that flies into it. It moves along with the vehicle for a moment.
    /// </summary>
    public static ParticleSystem Shower(SceneObject owner)
    {
        // Few and small drops, so that the target stays visible.
        var spray = WithBurst(30, Make(owner, Spray, 30, Color.Hex("E4F8FF"), new()
        {
            Clear = BeforeVehicle,
            Life = (0.2f, 0.34f),
            Speed = (8, 17),
            Size = (0.3f, 0.7f),
            SizeOverLife = Curve.Line(0, 0.6f, 1, 1.6f),
            Gravity = 1.2f,
            Drag = 1.5f,
            Shape = ParticleShape.Sphere,
            Radius = 1.6f,
            Stretch = 0.03f,
            ColorOverLife = Fading,
        }));
        spray.IsLocal = true;
        return spray;
    }

    /// <summary>Bubbles that rise from the bottom of a sea and grow on their way.</summary>
    public static void Bubbles(SceneObject owner)
    {
        var bubbles = Make(owner, VehicleMaterials.Bead, 60, BubbleColor, new()
        {
            Life = (4, 7),
            Speed = (2.5f, 4),
            Size = (0.12f, 0.4f),
            SizeOverLife = Curve.Line(0, 0.6f, 1, 1.7f),
            Angle = 7,
            Radius = 0.5f,
            ColorOverLife = Fading,
        });
        bubbles.Rate = 7;
        bubbles.Loop = true;
        bubbles.PlayOnActivation = true;
    }

    /// <summary>A burst of rising bubbles under water.</summary>
    public static ParticleSystem RisingAir(SceneObject owner) => WithBurst(44, Make(owner, VehicleMaterials.Bead, 44, BubbleColor, new()
    {
        Clear = NearCamera,
        Life = (1.2f, 2.6f),
        Speed = (5, 20),
        Size = (0.14f, 0.5f),
        SizeOverLife = Curve.Line(0, 0.5f, 1, 1.3f),
        Gravity = -0.3f,
        Drag = 1.5f,
        Angle = 36,
        Radius = 0.4f,
        ColorOverLife = Fading,
    }));

    /// <summary>Makes an exhaust pipe blow bubbles instead of its usual particles, for vehicles under water.</summary>
    public static void BecomeBubbles(ParticleSystem pipe)
    {
        pipe.SharedMaterial = VehicleMaterials.Bead;
        pipe.StartColor = BubbleColor;
        pipe.IsLocal = false;
        pipe.Look = pipe.Look with
        {
            Life = new(0.4f, 1.1f),
            Speed = new(2, 7),
            Size = new(0.1f, 0.34f),
            SizeOverLife = Curve.Line(0, 0.5f, 1, 1.3f),
            Gravity = -0.3f,
            Drag = 1.5f,
            Angle = 16,
            Stretch = 0,
            ColorOverLife = Fading,
        };
    }
}
