namespace GameContent;

/// <summary>The particle effects of a tailpipe. They point along Z.</summary>
internal static class PipeLooks
{
    /// <summary>
    /// Width of a flame's glowing core, relative to the flame. A wider one would look like a pale haze in front of a bright sea.
    /// </summary>
    private const float CoreWidth = 0.7f;

    /// <summary>Length of a flame's glowing core, relative to the flame.</summary>
    private const float CoreLength = 0.9f;

    /// <summary>The flame of the boost in the air.</summary>
    public static ParticleSystem AddFlame(SceneObject pipe)
    {
        var flame = pipe.Add<ParticleSystem>();
        flame.SharedMaterial = VehicleMaterials.Flame;
        flame.Rate = 90;
        flame.Emission = false;
        flame.IsLocal = true;
        flame.Capacity = 80;
        flame.StartColor = Color.Hex("FF7A1A");
        flame.Look = new ParticleLook
        {
            Life = new(0.12f, 0.32f),
            Speed = new(8, 15),
            Size = new(0.3f, 0.62f),
            SizeOverLife = Curve.Line(0, 1, 1, 0.1f),
            Angle = 4,
            Stretch = 0.05f,
        };
        return flame;
    }

    /// <summary>Orange flames are hidden within this many metres of the camera, and fade as they approach that distance.</summary>
    private const float HiddenNearCamera = 3.2f;

    /// <summary>
    /// Surrounds a glowing flame with an orange one, which has a clear edge. Without the orange flame, the glowing one would look white in
    /// front of a bright sea.
    /// </summary>
    public static ParticleSystem AddBlaze(ParticleSystem flame)
    {
        var fire = new SceneObject("Orange", flame.Object).Add<ParticleSystem>();
        fire.SharedMaterial = VehicleMaterials.Bead;
        fire.Rate = flame.Rate * 0.9f;
        fire.Capacity = flame.Capacity;
        fire.Emission = flame.Emission;
        fire.IsLocal = true;
        fire.StartColor = Color.Hex("FF6E00");
        fire.Look = flame.Look with { Clear = HiddenNearCamera, Size = new(flame.Look.Size.From * 0.9f, flame.Look.Size.To * 0.95f) };
        flame.Look = flame.Look with
        {
            Life = new(flame.Look.Life.From * CoreLength, flame.Look.Life.To * CoreLength),
            Size = new(flame.Look.Size.From * CoreWidth, flame.Look.Size.To * CoreWidth),
        };
        return fire;
    }

    /// <summary>Adds a short glowing flame with an orange one around it, for a person or a small object in the air.</summary>
    /// <param name="clear">The orange flame is hidden within this many metres of the camera.</param>
    public static ParticleSystem[] AddJet(
        SceneObject nozzle,
        ValueRange size,
        ValueRange speed,
        ValueRange life,
        float clear = HiddenNearCamera
    )
    {
        var flame = AddFlame(nozzle);
        flame.Capacity = 30;
        flame.Look = flame.Look with { Size = size, Speed = speed, Life = life };
        var blaze = AddBlaze(flame);
        blaze.Look = blaze.Look with { Clear = clear };
        return [flame, blaze];
    }

    /// <summary>Adds the small flame that burns while the boost is off.</summary>
    public static void AddAfterburn(SceneObject pipe)
    {
        var fire = AddFlame(pipe);
        fire.Emission = true;
        fire.Rate = 70;
        fire.Capacity = 20;
        fire.StartColor = Color.Hex("FF8A24");
        fire.Look = fire.Look with { Life = new(0.1f, 0.22f), Speed = new(7, 12), Size = new(0.24f, 0.44f), Angle = 3 };
        AddBlaze(fire);
    }

    /// <summary>Adds the flames that a powerful engine spits while it idles.</summary>
    public static void AddFire(SceneObject pipe)
    {
        var fire = AddFlame(pipe);
        fire.Emission = true;
        fire.PlayOnActivation = false;
        fire.Look = fire.Look with { Life = new(0.15f, 0.4f), Speed = new(1.5f, 4), Size = new(0.2f, 0.42f) };
    }

    /// <summary>The smoke of an idling engine. The vehicle sets its colour.</summary>
    public static ParticleSystem AddExhaust(SceneObject pipe)
    {
        var exhaust = pipe.Add<ParticleSystem>();
        exhaust.SharedMaterial = VehicleMaterials.Smoke;
        exhaust.Rate = 4;
        exhaust.Capacity = 60;
        exhaust.StartColor = new Color(0.75f, 0.75f, 0.78f, 0);
        exhaust.Look = new ParticleLook
        {
            // Hides smoke near the camera, which flies through it. Otherwise the smoke would look like dirt on the lens.
            Clear = 4.5f,
            Life = new(0.3f, 0.7f),
            Speed = new(1, 2),
            Size = new(0.12f, 0.25f),
            SizeOverLife = Curve.Line(0, 0.6f, 1, 2.5f),
            Gravity = -0.05f,
        };
        return exhaust;
    }
}
