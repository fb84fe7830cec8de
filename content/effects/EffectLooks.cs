namespace GameContent;

/// <summary>The particle systems of the game; whoever needs one copies or places it.</summary>
internal static class EffectLooks
{
    public static readonly ColorGradient Fading =
        new((0, Color.White), (0.6f, Color.White), (1, Color.White.WithAlpha(0)));

    private const float RoundTime = 1;

    /// <summary>Metres: what flies there would hide what it flies around.</summary>
    private const float NearEye = 3;

    /// <summary>The same for what flies in heaps: most of it is seen behind the vehicle.</summary>
    private const float BeforeVehicle = 5;

    private const float VehicleLength = 4;

    /// <summary>Drops of it. White ones would be paper.</summary>
    private static readonly Color Water = Color.Hex("A8E6FF").WithAlpha(0.75f);

    /// <summary>Across the way, along it, and its depth: it lies on its back.</summary>
    private static readonly Vector3 Cloud = new(40, 60, 22);

    private static readonly Color[] ConfettiColors =
        [Palette.Pink, Palette.Yellow, Palette.Green, Palette.Cyan, Color.Hex("9B5BE0"), Palette.RailRed];

    private static readonly Color BubbleColor = Color.Hex("DFFBFF").WithAlpha(0.6f);

    private static Material Paper => ContentStore.Shared("confetti paper", static () => new Material(Shaders.Soft) { Name = "confetti" });

    private static Material Star => ContentStore.Shared("impact star", static () => Surface.Soft("impact star", SoftPictures.Star));

    private static Material Glint => ContentStore.Shared("glint", static () => Surface.Soft("glint", SoftPictures.Glint, glow: true));

    private static Material Circle => ContentStore.Shared("bright circle", static () => Surface.Soft("bright circle", SoftPictures.Circle));

    private static Material Spray => ContentStore.Shared("spray", static () => Surface.Soft("spray", SplashPictures.Spray));

    private static Material Splinter => ContentStore.Shared("splinter", static () => new Material(Shaders.Soft) { Name = "splinter" });

    /// <summary>Scraping metal.</summary>
    public static ParticleSystem Sparks(SceneObject owner) => Make(owner, VehicleMaterials.Spark, 60, Color.Hex("FFB648"), new()
    {
        Clear = NearEye,
        Life = (0.2f, 0.55f),
        Speed = (3, 10),
        Size = (0.018f, 0.04f),
        Gravity = 1,
        Drag = 0.8f,
        Shape = ParticleShape.Sphere,
        Radius = 0.1f,
        Stretch = 0.035f,
        ColorOverLife = Fading,
    });

    /// <summary>Where a coin was. It is over before the vehicle has passed.</summary>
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

    /// <summary>A blow that meets: a jagged star with a light core, and streaks away from it.</summary>
    public static ParticleSystem Impact(SceneObject owner, Color color)
    {
        var core = Make(new SceneObject("Core", owner), Star, 2, Color.White, Burst(0.5f));
        core.SortingOrder = 1;
        var streaks = Make(new SceneObject("Streaks", owner), Splinter, 40, color, new()
        {
            Life = (0.14f, 0.3f),
            Speed = (3, 7),
            Size = (0.02f, 0.045f),
            Drag = 2.5f,
            Shape = ParticleShape.Sphere,
            Radius = 0.15f,
            Stretch = 0.06f,
            ColorOverLife = Fading,
        });
        var star = Make(owner, Star, 2, color, Burst(0.85f));
        // Ready again for the next blow.
        core.Duration = streaks.Duration = star.Duration = 0.1f;
        WithBurst(1, core);
        WithBurst(14, streaks);
        return WithBurst(1, star);

        static ParticleLook Burst(float size) => new()
        {
            Life = 0.2f,
            Speed = 0,
            Size = size,
            SizeOverLife = Curve.Lines((0, 0.4f), (0.25f, 1.1f), (0.7f, 1), (1, 0.2f)),
        };
    }

    /// <summary>What a body throws up where it lands. None of it hides the body.</summary>
    public static ParticleSystem Dust(SceneObject owner, int count = 18) => WithBurst(count, Make(owner, VehicleMaterials.Smoke, 40, Color.Hex("F1E9D6").WithAlpha(0.5f), new()
    {
        Clear = BeforeVehicle,
        Behind = VehicleLength,
        Life = (0.5f, 1.1f),
        Speed = (2, 5.5f),
        Size = (0.35f, 0.8f),
        SizeOverLife = Curve.Line(0, 0.6f, 1, 2.2f),
        Gravity = -0.03f,
        Drag = 3,
        Shape = ParticleShape.Sphere,
        Radius = 0.5f,
        ColorOverLife = Fading,
    }));

    /// <summary>A ball of fire with smoke behind it.</summary>
    public static ParticleSystem Blast(SceneObject owner)
    {
        var smoke = new SceneObject("Smoke", owner);
        WithBurst(24, Make(smoke, VehicleMaterials.Smoke, 30, Color.Hex("4A4650").WithAlpha(0.7f), new()
        {
            Clear = NearEye,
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
        return WithBurst(26, Make(owner, VehicleMaterials.Flame, 30, Color.Hex("FF9A2E"), new()
        {
            Clear = NearEye,
            Life = (0.25f, 0.6f),
            Speed = (3, 9),
            Size = (0.9f, 1.9f),
            SizeOverLife = Curve.Line(0, 1, 1, 0.2f),
            Drag = 3,
            Shape = ParticleShape.Sphere,
            Radius = 0.6f,
            ColorOverLife = Fading,
        }));
    }

    /// <summary>Flames that stand around something.</summary>
    public static ParticleSystem Burning(SceneObject owner, float radius)
    {
        var fire = Make(owner, VehicleMaterials.Flame, 40, Color.Hex("FF9A2E"), new()
        {
            Clear = NearEye,
            Life = (0.3f, 0.7f),
            Speed = (1, 4),
            Size = (0.7f, 1.4f),
            SizeOverLife = Curve.Line(0, 1, 1, 0.2f),
            Gravity = -0.8f,
            Shape = ParticleShape.Sphere,
            Radius = radius,
            ColorOverLife = Fading,
        });
        (fire.Rate, fire.Loop, fire.PlayOnActivation) = (45, true, true);
        return fire;
    }

    /// <summary>Where water meets a fire.</summary>
    public static ParticleSystem SteamCloud(SceneObject owner) => WithBurst(30, Make(owner, VehicleMaterials.Smoke, 30, Color.White.WithAlpha(0.75f), new()
    {
        Clear = NearEye,
        Life = (0.7f, 1.6f),
        Speed = (3, 9),
        Size = (1.6f, 3),
        SizeOverLife = Curve.Line(0, 0.5f, 1, 1.9f),
        Gravity = -0.2f,
        Drag = 2,
        Shape = ParticleShape.Sphere,
        Radius = 1.2f,
        ColorOverLife = Fading,
    }));

    /// <summary>A long jet of water.</summary>
    public static ParticleSystem Hose(SceneObject owner)
    {
        var water = Make(owner, VehicleMaterials.Air, 240, Color.Hex("D6F4FF").WithAlpha(0.75f), new()
        {
            Life = (0.6f, 0.75f),
            Speed = (40, 46),
            Size = (0.26f, 0.5f),
            SizeOverLife = Curve.Line(0, 0.6f, 1, 3),
            Gravity = 0.5f,
            Angle = 1.6f,
            Radius = 0.05f,
            Stretch = 0.03f,
            ColorOverLife = Fading,
        });
        (water.Rate, water.Loop, water.Emission, water.PlayOnActivation) = (300, true, false, true);
        return water;
    }

    /// <summary>A long tongue of fire along the owner's way.</summary>
    public static ParticleSystem DragonFire(SceneObject owner)
    {
        var fire = Make(owner, VehicleMaterials.Flame, 260, Color.Hex("FF7A1E"), new()
        {
            Life = (0.5f, 0.9f),
            Speed = (16, 26),
            Size = (0.8f, 1.6f),
            SizeOverLife = Curve.Lines((0, 0.4f), (0.6f, 2.4f), (1, 0.3f)),
            Angle = 9,
            ColorOverLife = Fading,
        });
        (fire.Rate, fire.Loop, fire.PlayOnActivation) = (150, true, true);
        return fire;
    }

    /// <summary>Pieces of whatever was broken; the colour comes with the order.</summary>
    public static ParticleSystem Debris(SceneObject owner, Color color, int count) => WithBurst(count, Make(owner, Splinter, 60, color, new()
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
    }));

    /// <summary>Thrown high, and seen in the air for a while.</summary>
    public static ParticleSystem Wreckage(SceneObject owner, Color[] colors)
    {
        var pieces = Make(owner, Splinter, 140, Color.White, new()
        {
            Clear = BeforeVehicle,
            Life = (4, 8),
            Speed = (9, 22),
            Size = (0.16f, 0.46f),
            SizeOverLife = Curve.Lines((0, 1), (0.95f, 1), (1, 0)),
            Gravity = 0.8f,
            Drag = 1.6f,
            Spin = (200, 700),
            Angle = 52,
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
        var splinters = Make(owner, Splinter, 400, Color.White, new()
        {
            Clear = BeforeVehicle,
            Life = (3, 6),
            Speed = (3, 10),
            Size = (0.16f, 0.5f),
            SizeOverLife = Curve.Lines((0, 1), (0.95f, 1), (1, 0)),
            Gravity = 1.2f,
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

    /// <summary>Out of a bonnet that was hit too often.</summary>
    public static ParticleSystem BonnetSteam(SceneObject owner)
    {
        var steam = Make(owner, VehicleMaterials.Smoke, 16, Color.White.WithAlpha(0.16f), new()
        {
            Behind = VehicleLength,
            Life = (0.6f, 1.1f),
            Speed = (1.2f, 2.6f),
            Size = (0.35f, 0.7f),
            SizeOverLife = Curve.Line(0, 0.5f, 1, 2.2f),
            Gravity = -0.06f,
            Drag = 0.8f,
            Radius = 0.35f,
            Angle = 16,
            ColorOverLife = Fading,
        });
        (steam.Loop, steam.Rate, steam.PlayOnActivation) = (true, 8, false);
        return steam;
    }

    /// <summary>What was thrown up highest sails down last, and stays there.</summary>
    public static ParticleSystem LastPieces(SceneObject owner)
    {
        var pieces = Make(owner, Splinter, 60, Color.White, new()
        {
            Clear = NearEye,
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
        (pieces.Loop, pieces.Rate, pieces.Duration, pieces.PlayOnActivation) = (false, 280, 0.2f, false);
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
            Size = (0.16f, 0.5f),
            SizeOverLife = Curve.Lines((0, 1), (0.7f, 1), (1, 0)),
            Gravity = 1.4f,
            Spin = (200, 700),
            Radius = 1.5f,
            Angle = 58,
            Tumbles = true,
            Aspect = 0.6f,
        });
        (turf.Loop, turf.Rate, turf.RateOverDistance, turf.Emission, turf.PlayOnActivation) = (true, 0, 4, false, true);
        return turf;
    }

    /// <summary>What both rear wheels of a vehicle throw up, along z.</summary>
    /// <param name="glows">Sparks.</param>
    public static ParticleSystem WheelSpray(SceneObject owner, Color[] colors, bool glows)
    {
        var spray = Make(owner, glows ? VehicleMaterials.Spark : Splinter, 60, Color.White, new()
        {
            Life = (0.18f, 0.42f),
            Speed = (3, 9),
            Size = glows ? (0.05f, 0.1f) : (0.07f, 0.2f),
            SizeOverLife = Curve.Lines((0, 0.6f), (0.4f, 1), (1, 0)),
            Gravity = 1.2f,
            Spin = (200, 700),
            Shape = ParticleShape.Box,
            Box = new Vector3(2.1f, 0.2f, 0.4f),
            Gap = 0.7f,
            Stretch = glows ? 0.03f : 0,
            Tumbles = !glows,
        });
        spray.StartColors = Unmixed(colors);
        (spray.Loop, spray.RateOverDistance, spray.Emission, spray.PlayOnActivation) = (true, 2.2f, false, true);
        return spray;
    }

    /// <summary>A column of spray between two crowns, of foam and of drops. All of it is thin: what fell in stays in sight.</summary>
    public static ParticleSystem Splash(SceneObject owner)
    {
        var spray = Color.Hex("F4FCFF");
        WithBurst(16, Make(new SceneObject("Column", owner), Spray, 16, spray, new()
        {
            Clear = NearEye,
            Life = (0.5f, 1),
            Speed = (5, 11),
            Size = (0.7f, 1.3f),
            SizeOverLife = Curve.Lines((0, 0.5f), (0.4f, 1), (1, 1.5f)),
            Gravity = 1.5f,
            Drag = 0.3f,
            Angle = 7,
            Radius = 0.8f,
            Stretch = 0.12f,
            ColorOverLife = Fading,
        }));
        WithBurst(30, Make(new SceneObject("Crown", owner), Spray, 30, spray, new()
        {
            Clear = NearEye,
            Life = (0.4f, 0.7f),
            Speed = (4, 7),
            Size = (0.35f, 0.7f),
            SizeOverLife = Curve.Line(0, 0.7f, 1, 1.8f),
            Gravity = 0.8f,
            Drag = 0.6f,
            Angle = 48,
            Radius = 2.2f,
            Stretch = 0.1f,
            ColorOverLife = Fading,
        }));
        return Drops(owner);
    }

    /// <summary>What a heavy thing throws up to one side as it falls into the sea.</summary>
    public static ParticleSystem WingOfWater(SceneObject owner)
    {
        var spray = Color.Hex("F4FCFF");
        WithBurst(34, Make(new SceneObject("Spray", owner), Spray, 34, spray, new()
        {
            Clear = NearEye,
            Life = (0.9f, 1.6f),
            Speed = (5, 15),
            Size = (0.6f, 1.3f),
            SizeOverLife = Curve.Lines((0, 0.5f), (0.4f, 1), (1, 1.7f)),
            Gravity = 1.3f,
            Drag = 0.5f,
            Angle = 11,
            Radius = 0.7f,
            Stretch = 0.07f,
            ColorOverLife = Fading,
        }));
        return WithBurst(70, Make(owner, VehicleMaterials.Bead, 70, Water, new()
        {
            Clear = BeforeVehicle,
            Life = (1, 1.9f),
            Speed = (5, 17),
            Size = (0.04f, 0.11f),
            SizeOverLife = Curve.Lines((0, 1), (0.7f, 1), (1, 0.3f)),
            Gravity = 1.3f,
            Drag = 0.3f,
            Angle = 20,
            Radius = 0.8f,
            ColorOverLife = Fading,
        }));
    }

    /// <summary>Air that comes up around something that is going to sink.</summary>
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
        (drops.Loop, drops.Rate, drops.PlayOnActivation) = (true, 60, false);
        return drops;
    }

    /// <summary>Where something only gets wet.</summary>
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

    /// <summary>The same on both sides of what flies through: that stays in sight.</summary>
    public static ParticleSystem PartedWater(SceneObject owner)
    {
        var drops = Drops(owner);
        drops.Look = drops.Look with { Shape = ParticleShape.Box, Box = new Vector3(8, 5, 1), Gap = 1.7f };
        return drops;
    }

    /// <summary>Thrown up from a cannon, then sailing down for a long time.</summary>
    public static ParticleSystem ConfettiCannon(SceneObject owner, int count)
    {
        var cannon = Make(owner, Paper, count, Color.White, new()
        {
            Clear = NearEye,
            Life = (3.5f, 6),
            Speed = (7, 21),
            Size = (0.16f, 0.34f),
            SizeOverLife = Curve.Lines((0, 1), (0.85f, 1), (1, 0)),
            Gravity = 0.22f,
            Drag = 1.5f,
            Spin = (120, 460),
            Angle = 42,
            Radius = 0.4f,
            Tumbles = true,
            Aspect = 0.6f,
        });
        cannon.StartColors = Unmixed(ConfettiColors);
        cannon.Bursts = [new ParticleBurst(0, count / 4, 4, 0.09f)];
        return cannon;
    }

    /// <summary>All over the place at once, for a cut to another view: nobody sees where it comes from.</summary>
    public static ParticleSystem ConfettiCloud(SceneObject owner)
    {
        const int count = 320;
        var cloud = ConfettiCannon(owner, count);
        cloud.Look = cloud.Look with { Shape = ParticleShape.Box, Box = new Vector3(22, 30, 13), Speed = (0, 3), Life = (1.6f, 3), Size = (0.2f, 0.42f) };
        cloud.Bursts = [new ParticleBurst(0, count)];
        return cloud;
    }

    /// <summary>A point of it is always one of the colours, never a blend.</summary>
    private static ColorGradient Unmixed(Color[] colors)
    {
        var keys = new (float, Color)[colors.Length * 2];
        for (var i = 0; i < colors.Length; i++)
        {
            keys[i * 2] = ((float)i / colors.Length, colors[i]);
            keys[i * 2 + 1] = ((i + 0.999f) / colors.Length, colors[i]);
        }
        return new ColorGradient(keys);
    }

    /// <summary>Stage fire: a high, narrow stream of sparks for a while.</summary>
    public static ParticleSystem FireFountain(SceneObject owner)
    {
        var fountain = Make(owner, VehicleMaterials.Spark, 260, Color.Hex("FFC24A"), new()
        {
            Life = (0.5f, 1.1f),
            Speed = (9, 15),
            Size = (0.08f, 0.2f),
            Gravity = 0.9f,
            Angle = 9,
            Radius = 0.1f,
            Stretch = 0.03f,
            ColorOverLife = Fading,
        });
        fountain.Rate = 210;
        fountain.Duration = 3;
        return fountain;
    }

    /// <summary>A ball of sparks that sink slowly, for far away: near the eye it fills the picture.</summary>
    public static ParticleSystem Firework(SceneObject owner, Color color) => WithBurst(90, Make(owner, VehicleMaterials.Bead, 180, color, new()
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
    }));

    /// <summary>A rocket that bursts into thin streaks.</summary>
    public static ParticleSystem Starburst(SceneObject owner, Color color) => WithBurst(110, Make(owner, VehicleMaterials.Spark, 120, color, new()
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
    }));

    /// <summary>A store of rockets that goes up all at once, and on and on.</summary>
    public static ParticleSystem Fireworks(SceneObject owner)
    {
        for (var i = 0; i < 6; i++)
        {
            var rocket = Starburst(new SceneObject("Rocket", owner), ConfettiColors[i]);
            rocket.Transform.LocalPosition = new Vector3(i * 3.7f % 11 - 5, 3 + i * 2.3f % 5, i * 2.9f % 7 - 3);
            rocket.Bursts = [new ParticleBurst(0.15f + i * 0.22f, 60, 2, 1.3f)];
            rocket.Duration = 3;
        }
        return Blast(owner);
    }

    /// <summary>Coloured, as stunt fliers draw it.</summary>
    public static ParticleSystem ShowSmoke(SceneObject owner, Color color)
    {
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
        smoke.Rate = 60;
        smoke.Loop = smoke.PlayOnActivation = true;
        return smoke;
    }

    /// <summary>Rises from a chimney or a fire that nobody minds.</summary>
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
        smoke.Rate = 3;
        smoke.Loop = smoke.PlayOnActivation = true;
        smoke.Transform.LocalEuler = new Vector3(-82, 0, 0);
        return smoke;
    }

    /// <summary>They rise from the bottom of a sea, and grow on their way.</summary>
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
        (bubbles.Rate, bubbles.Loop, bubbles.PlayOnActivation) = (7, true, true);
    }

    /// <summary>What comes out of a pipe below water.</summary>
    public static void BecomeBubbles(ParticleSystem pipe)
    {
        (pipe.SharedMaterial, pipe.StartColor, pipe.IsLocal) = (VehicleMaterials.Bead, BubbleColor, false);
        pipe.Look = pipe.Look with { Life = new(0.4f, 1.1f), Speed = new(2, 7), Size = new(0.1f, 0.34f), SizeOverLife = Curve.Line(0, 0.5f, 1, 1.3f), Gravity = -0.3f, Drag = 1.5f, Angle = 16, Stretch = 0, ColorOverLife = Fading };
    }

    /// <summary>Streaks of air that pass the eye.</summary>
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

    /// <summary>Something throws a vehicle on: circles of light widen around it, and air rushes past.</summary>
    public static ParticleSystem Rush(SceneObject owner, Color color, float radius)
    {
        var air = Make(new SceneObject("Air", owner), VehicleMaterials.Spark, 90, Color.Lerp(color, Color.White, 0.5f), new()
        {
            // Gone before they come to the eye.
            Life = (0.1f, 0.19f),
            Speed = (-45, -30),
            Size = (0.08f, 0.16f),
            Shape = ParticleShape.Box,
            // The vehicle stays in sight.
            Box = new Vector3(18, 9, 8),
            Gap = 5,
            Stretch = 0.07f,
            Turned = false,
            ColorOverLife = Fading,
        });
        air.Bursts = [new ParticleBurst(0, 8, 14, 0.06f)];
        var circles = Make(owner, Circle, 3, color, new()
        {
            Life = 0.4f,
            Speed = 0,
            // The circle of the picture is a little smaller than that. Wider ones would cover what the vehicle flies to.
            Size = radius * 2.4f,
            SizeOverLife = Curve.Line(0, 0.5f, 1, 0.95f),
            ColorOverLife = Fading,
        });
        circles.Bursts = [new ParticleBurst(0, 1, 2, 0.1f)];
        air.IsLocal = circles.IsLocal = true;
        return circles;
    }

    /// <summary>Out of a cloud.</summary>
    public static void Rain(SceneObject cloud) => Fall(320, Make(cloud, VehicleMaterials.Air, 300, Color.White.WithAlpha(0.5f), new()
    {
        Life = 0.7f,
        Speed = (30, 38),
        Size = (0.05f, 0.09f),
        Shape = ParticleShape.Box,
        Box = Cloud,
        Stretch = 0.05f,
        Turned = false,
        Clear = NearEye,
    }));

    /// <summary>Snow, blossoms or leaves, which sail down.</summary>
    public static void Flakes(SceneObject cloud, params Color[] colors)
    {
        var flakes = Make(cloud, colors.Length == 1 ? VehicleMaterials.Bead : Paper, 420, colors[0], new()
        {
            Life = 2.2f,
            Speed = (3, 7),
            Size = (0.2f, 0.44f),
            Spin = (60, 240),
            Shape = ParticleShape.Box,
            Box = Cloud,
            Tumbles = colors.Length > 1,
            Clear = NearEye,
        });
        if (colors.Length > 1)
            flakes.StartColors = Mixed(colors);
        Fall(190, flakes);
    }

    /// <summary>What a storm carries along, from there ahead.</summary>
    /// <param name="source">Its height and width.</param>
    public static void Petals(SceneObject owner, Vector2 source, float rate, params Color[] colors)
    {
        var petals = Make(owner, Paper, 190, colors[0], new()
        {
            Life = 1.15f,
            Speed = (34, 44),
            Size = (0.9f, 2),
            Spin = (200, 700),
            Shape = ParticleShape.Box,
            Box = new Vector3(source.X, source.Y, 6),
            Tumbles = true,
            Clear = NearEye,
        });
        petals.StartColors = Mixed(colors);
        Fall(rate, petals);
    }

    private static ColorGradient Mixed(Color[] colors) => new([.. colors.Select((color, i) => (i / (colors.Length - 1f), color))]);

    private static void Fall(float rate, ParticleSystem cloud) =>
        (cloud.Rate, cloud.Loop, cloud.PlayOnActivation, cloud.PreWarm) = (rate, true, true, true);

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

    /// <summary>White clouds from a chimney that moves along.</summary>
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
        system.RateOverDistance = 0.8f;
        system.Loop = system.PlayOnActivation = true;
        return system;
    }

    private static ParticleSystem Make(SceneObject owner, Material material, int capacity, Color color, ParticleLook look)
    {
        var system = owner.Add<ParticleSystem>();
        system.SharedMaterial = material;
        system.CastsShadow = false;
        system.Capacity = capacity;
        system.StartColor = color;
        system.Look = look;
        system.Rate = 0;
        system.Duration = RoundTime;
        system.Loop = false;
        system.PlayOnActivation = false;
        return system;
    }

    private static ParticleSystem WithBurst(int count, ParticleSystem system)
    {
        system.Bursts = [new ParticleBurst(0, count)];
        return system;
    }
}
