namespace GameContent;

/// <summary>The light of a level: its sky, its sun and the haze that makes far things pale.</summary>
internal sealed record Daylight(string Name)
{
    public static readonly Daylight Noon = new("day");

    /// <summary>A low sun; what it does not reach lies in violet shade.</summary>
    public static readonly Daylight Evening = new("evening")
    {
        Horizon = Color.Hex("FFE08F"),
        Middle = Color.Hex("FF9A6B"),
        Top = Color.Hex("6A55C8"),
        SunColor = Color.Hex("FFD08A"),
        SunIntensity = 2.55f,
        SunWay = new Vector3(-0.62f, -0.52f, 0.5f),
        Ambient = Color.Hex("B79FB6"),
        HazeEnd = 1500,
    };

    /// <summary>Clear air over water.</summary>
    public static readonly Daylight Morning = new("morning")
    {
        Horizon = Color.Hex("CFF4FF"),
        Middle = Color.Hex("6CD2F7"),
        Top = Color.Hex("1E84E6"),
        SunColor = Color.Hex("FFF0D6"),
        SunIntensity = 2.35f,
        SunWay = new Vector3(0.58f, -0.6f, 0.34f),
        Ambient = Color.Hex("B4BDB9"),
        HazeStart = 380,
        HazeEnd = 3000,
    };

    /// <summary>A full moon: dark enough for lamps, light enough to see the way.</summary>
    public static readonly Daylight Night = new("night")
    {
        IsDark = true,
        Horizon = Color.Hex("5A6FC4"),
        Middle = Color.Hex("2B3886"),
        Top = Color.Hex("10143F"),
        SunColor = Color.Hex("A9BEFF"),
        SunIntensity = 1.05f,
        SunWay = new Vector3(-0.5f, -0.7f, 0.4f),
        Ambient = Color.Hex("4E5C94"),
        HazeEnd = 900,
    };

    /// <summary>Above the clouds, after the sun has set for those below.</summary>
    public static readonly Daylight Dusk = new("dusk")
    {
        Horizon = Color.Hex("FFC2D1"),
        Middle = Color.Hex("B58CE8"),
        Top = Color.Hex("4B4FC4"),
        SunColor = Color.Hex("FFE0B8"),
        SunIntensity = 2.3f,
        SunWay = new Vector3(-0.5f, -0.62f, 0.5f),
        Ambient = Color.Hex("BBAED0"),
        HazeEnd = 1300,
    };

    public Color Horizon { get; init; } = Color.Hex("DBF2FF");
    public Color Middle { get; init; } = Color.Hex("6BBDFA");
    public Color Top { get; init; } = Color.Hex("3585EA");
    public Color SunColor { get; init; } = Light.Sunshine;
    public float SunIntensity { get; init; } = Light.SunIntensity;
    public Vector3 SunWay { get; init; } = Light.SunWay;
    public Color Ambient { get; init; } = new(0.6588235f, 0.6588235f, 0.6588235f);
    /// <summary>Nearer things keep their colour.</summary>
    public float HazeStart { get; init; } = 260;

    public float HazeEnd { get; init; } = 2700;

    /// <summary>Vehicles have their lamps on.</summary>
    public bool IsDark { get; init; }

    public Material Sky => ContentStore.Shared("sky " + Name, () =>
    {
        var sky = new Material(Shaders.Sky) { Name = "sky " + Name };
        sky.SetColor("_Horizon", Horizon);
        sky.SetColor("_Middle", Middle);
        sky.SetColor("_Top", Top);
        return sky;
    });

    public FogSettings Haze => new() { use = true, startFog = HazeStart, endFog = HazeEnd };

    /// <param name="sun">Of this light; none leaves the one of the main scene.</param>
    public LevelSelectController.LevelSettings ShineOn(LevelSelectController.LevelSettings level, SceneObject? sun = null)
    {
        (level.customLightObject, level.skyboxMaterial, level.ambientColor, level.fogSettings) = (sun, Sky, Ambient, Haze);
        level.enableCarLights = IsDark;
        return level;
    }

    /// <summary>Off until its level is chosen.</summary>
    public SceneObject AddSun(SceneBuilder s)
    {
        var sun = s.Object("Sun " + Name);
        var light = sun.Add<Light>().BecomeSun();
        (light.Color, light.Intensity) = (SunColor, SunIntensity);
        sun.Transform.Rotation = Maths.LookRotation(SunWay);
        sun.SetActive(false);
        return sun;
    }
}
