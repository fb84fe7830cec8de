namespace GameContent;

/// <summary>The light of a level: its sky, its sun, and the haze that fades distant things.</summary>
internal sealed record Daylight(string Name)
{
    public static readonly Daylight Noon = new("day");

    /// <summary>A low sun with violet shadows.</summary>
    public static readonly Daylight Evening = new("evening")
    {
        Horizon = Color.Hex("FFB088"),
        Middle = Color.Hex("F76C98"),
        Top = Color.Hex("6450D0"),
        SunColor = Color.Hex("FFD08A"),
        SunIntensity = 2.55f,
        SunDirection = new Vector3(-0.62f, -0.52f, 0.5f),
        Ambient = Color.Hex("B79FB6"),
        HazeEnd = 3200,
    };

    /// <summary>A clear morning by the sea.</summary>
    public static readonly Daylight Morning = new("morning")
    {
        Horizon = Color.Hex("9DE8FF"),
        Middle = Color.Hex("4CC6F7"),
        Top = Color.Hex("1E84E6"),
        SunColor = Color.Hex("FFF0D6"),
        SunIntensity = 2.35f,
        SunDirection = new Vector3(0.58f, -0.6f, 0.34f),
        Ambient = Color.Hex("B4BDB9"),
        HazeEnd = 3800,
    };

    /// <summary>A spring day in a town.</summary>
    public static readonly Daylight Forenoon = new("forenoon")
    {
        Horizon = Color.Hex("A9E0FF"),
        Middle = Color.Hex("58B8FA"),
        Top = Color.Hex("2E78E8"),
        SunColor = Color.Hex("FFEFD0"),
        SunIntensity = 2.35f,
        SunDirection = new Vector3(0.5f, -0.68f, 0.45f),
    };

    /// <summary>Golden light. The sun is high enough to light up a steep slope.</summary>
    public static readonly Daylight Afternoon = new("afternoon")
    {
        Horizon = Color.Hex("BCE8F6"),
        Middle = Color.Hex("50BAF2"),
        Top = Color.Hex("2C7CE2"),
        SunColor = Color.Hex("FFD992"),
        SunIntensity = 2.55f,
        SunDirection = new Vector3(-0.62f, -0.7f, 0.3f),
        Ambient = Color.Hex("A8A6B4"),
    };

    /// <summary>Clear afternoon light for places with white walls and water.</summary>
    public static readonly Daylight ClearAfternoon = Afternoon with
    {
        Name = "clear afternoon",
        Horizon = Color.Hex("A8ECFA"),
        Middle = Color.Hex("3EB8F6"),
        Top = Color.Hex("1E6CE0"),
        SunColor = Color.Hex("FFE2B4"),
        HazeEnd = 4200,
    };

    public static readonly Daylight Summer = new("summer")
    {
        Horizon = Color.Hex("A4F0F6"),
        Middle = Color.Hex("36C4F2"),
        Top = Color.Hex("1470DC"),
        SunColor = Color.Hex("FFF6DC"),
        SunIntensity = 2.5f,
        SunDirection = new Vector3(-0.4f, -0.86f, 0.36f),
        Ambient = Color.Hex("B0BAB8"),
        HazeEnd = 3800,
    };

    public static readonly Daylight Sunset = new("sunset")
    {
        Horizon = Color.Hex("FFD074"),
        Middle = Color.Hex("F0705E"),
        Top = Color.Hex("553C9C"),
        SunColor = Color.Hex("FFBE7A"),
        SunIntensity = 2.7f,
        SunDirection = new Vector3(0.6f, -0.46f, 0.55f),
        Ambient = Color.Hex("B096B8"),
    };

    /// <summary>Pink and golden light, as in a fairy tale.</summary>
    public static readonly Daylight Rose = new("rose")
    {
        Horizon = Color.Hex("FFB8B8"),
        Middle = Color.Hex("F27FB4"),
        Top = Color.Hex("6B66DC"),
        SunColor = Color.Hex("FFDFA6"),
        SunIntensity = 2.45f,
        SunDirection = new Vector3(0.55f, -0.58f, 0.46f),
        Ambient = Color.Hex("BCA9C6"),
    };

    /// <summary>A full moon: dark enough for lamps, bright enough to see the course.</summary>
    public static readonly Daylight Night = new("night")
    {
        IsDark = true,
        Horizon = Color.Hex("B05CB4"),
        Middle = Color.Hex("33358C"),
        Top = Color.Hex("0C1142"),
        SunColor = Color.Hex("A9BEFF"),
        SunIntensity = 0.7f,
        SunDirection = new Vector3(-0.5f, -0.7f, 0.4f),
        Ambient = Color.Hex("4A5490"),
        HazeStart = 200,
        HazeEnd = 900,
    };

    /// <summary>A moonlit night for an old town by the sea.</summary>
    public static readonly Daylight Moonlight = Night with
    {
        Name = "moonlight",
        SunIntensity = 1,
        Ambient = Color.Hex("5E6BAA"),
        Horizon = Color.Hex("4FB2C9"),
        Middle = Color.Hex("28509F"),
    };

    /// <summary>A night in a city full of neon lights.</summary>
    public static readonly Daylight Neon = new("neon")
    {
        IsDark = true,
        Horizon = Color.Hex("D9659A"),
        Middle = Color.Hex("4A3A9C"),
        Top = Color.Hex("0C1142"),
        SunColor = Color.Hex("A9BEFF"),
        SunIntensity = 0.9f,
        SunDirection = new Vector3(-0.5f, -0.7f, 0.4f),
        Ambient = Color.Hex("5A5C9E"),
        HazeStart = 160,
        HazeEnd = 1100,
    };

    /// <summary>A stadium under floodlights at night.</summary>
    public static readonly Daylight Floodlight = new("floodlight")
    {
        IsDark = true,
        Horizon = Color.Hex("C0569A"),
        Middle = Color.Hex("4B3AA6"),
        Top = Color.Hex("0E1246"),
        SunColor = Color.Hex("FFF2DC"),
        SunIntensity = 1.9f,
        SunDirection = new Vector3(-0.45f, -0.75f, 0.45f),
        Ambient = Color.Hex("8C86C0"),
        HazeStart = 220,
        HazeEnd = 1500,
    };

    /// <summary>Light above the clouds, when the sun has already set on the ground.</summary>
    public static readonly Daylight Dusk = new("dusk")
    {
        Horizon = Color.Hex("FFA0C4"),
        Middle = Color.Hex("A673F0"),
        Top = Color.Hex("4B4FC4"),
        SunColor = Color.Hex("FFE0B8"),
        SunIntensity = 2.3f,
        SunDirection = new Vector3(-0.5f, -0.62f, 0.5f),
        Ambient = Color.Hex("BBAED0"),
        HazeEnd = 3000,
    };

    /// <summary>Cold, clear light, brightened by the snow.</summary>
    public static readonly Daylight Winter = new("winter")
    {
        Horizon = Color.Hex("A8D6FF"),
        Middle = Color.Hex("5CB0FA"),
        Top = Color.Hex("1C62DC"),
        SunColor = Color.Hex("FFF0D2"),
        SunIntensity = 2.05f,
        SunDirection = new Vector3(0.5f, -0.72f, 0.42f),
        Ambient = Color.Hex("8FAAE2"),
        HazeEnd = 3600,
    };

    /// <summary>A grey day with poor visibility.</summary>
    public static readonly Daylight Rain = new("rain")
    {
        Horizon = Color.Hex("C9D3CF"),
        Middle = Color.Hex("8FA3AE"),
        Top = Color.Hex("5F7688"),
        SunColor = Color.Hex("DDE6E4"),
        SunIntensity = 1.5f,
        Ambient = Color.Hex("A3ACB0"),
        HazeStart = 90,
        HazeEnd = 700,
    };

    /// <summary>Whether it is night in the level that is played or being built.</summary>
    public static bool IsNight => LevelSelectController.Instance is { IsCarLightsEnabled: true };

    private static readonly Daylight[] Days = [Noon, Evening, Morning, Dusk];

    public Color Horizon { get; init; } = Color.Hex("A6E1FF");
    public Color Middle { get; init; } = Color.Hex("4FB2FA");
    public Color Top { get; init; } = Color.Hex("3585EA");
    public Color SunColor { get; init; } = Light.Sunshine;
    public float SunIntensity { get; init; } = Light.SunIntensity;
    public Vector3 SunDirection { get; init; } = Light.SunDirection;
    public Color Ambient { get; init; } = new(0.6588235f, 0.6588235f, 0.6588235f);

    /// <summary>Distance at which the haze starts, in metres.</summary>
    public float HazeStart { get; init; } = 200;

    public float HazeEnd { get; init; } = 3400;

    /// <summary>Whether it is so dark that vehicles turn their lamps on.</summary>
    public bool IsDark { get; init; }

    /// <summary>Adds rain, snow or the like to a cloud that follows the vehicle. Null if nothing falls.</summary>
    public Action<SceneObject>? Falls { get; init; }

    public Material Sky => ContentStore.Shared("sky " + Name, () =>
    {
        var sky = new Material(Shaders.Sky) { Name = "sky " + Name };
        sky.SetColor("_Horizon", Horizon);
        sky.SetColor("_Middle", Middle);
        sky.SetColor("_Top", Top);
        return sky;
    });

    public FogSettings Haze => new() { use = true, startFog = HazeStart, endFog = HazeEnd };

    /// <summary>The light for the same place when the player comes back to it in a later level.</summary>
    public Daylight Later(int days) => days == 0 ? this : Days[(Array.IndexOf(Days, this) + days + Days.Length) % Days.Length];

    /// <param name="sun">The sun that belongs to this light. If null, the sun of the main scene stays.</param>
    public LevelSelectController.LevelSettings ShineOn(LevelSelectController.LevelSettings level, SceneObject? sun = null)
    {
        level.customLightObject = sun;
        level.skyboxMaterial = Sky;
        level.ambientColor = Ambient;
        level.fogSettings = Haze;
        level.enableCarLights = IsDark;
        return level;
    }

    /// <summary>Adds the sun for this light. It is switched off until a level with this light is chosen.</summary>
    public SceneObject AddSun(SceneBuilder s)
    {
        var sun = s.Object("Sun " + Name);
        var light = sun.Add<Light>().BecomeSun();
        light.Color = SunColor;
        light.Intensity = SunIntensity;
        sun.Transform.Rotation = Maths.LookRotation(SunDirection);
        if (Falls != null)
            Falling.Build(s, sun, Falls);
        sun.SetActive(false);
        return sun;
    }
}
