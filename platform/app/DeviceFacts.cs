using System.Globalization;

namespace Stage;

/// <summary>Facts about the device and the product. They describe a desktop by default and can be changed during a run.</summary>
public static class DeviceFacts
{
    private static readonly string[] Languages =
    [
        "Afrikaans", "Arabic", "Basque", "Belarusian", "Bulgarian", "Catalan", "Chinese", "ChineseSimplified", "ChineseTraditional",
        "Czech", "Danish", "Dutch", "English", "Estonian", "Faroese", "Finnish", "French", "German", "Greek", "Hebrew", "Hungarian",
        "Icelandic", "Indonesian", "Italian", "Japanese", "Korean", "Latvian", "Lithuanian", "Norwegian", "Polish", "Portuguese",
        "Romanian", "Russian", "SerboCroatian", "Slovak", "Slovenian", "Spanish", "Swedish", "Thai", "Turkish", "Ukrainian",
        "Vietnamese",
    ];

    public static string PackageId { get; set; } = "";
    public static string ProductName { get; set; } = "Game";

    /// <summary>Draws the game's icon for the task bar. This function is called after the window has appeared.</summary>
    public static Func<Texture?>? ProductPicture { get; set; }

    public static string CompanyName { get; set; } = "";
    public static string Version { get; set; } = "1.0";
    public static string InstallingStore { get; set; } = "";

    /// <summary>Whether the game runs the code that was written for Android. True by default, on every system.</summary>
    public static bool IsAndroid { get; set; } = true;

    /// <summary>Whether the game runs on a real phone.</summary>
    public static bool IsMobile { get; set; }

    public static bool IsEditor { get; set; }
    public static bool IsPlaying { get; set; } = true;

#if DEBUG
    public static bool IsDebugBuild { get; set; } = true;
#else
    public static bool IsDebugBuild { get; set; }
#endif

    public static bool IsDeveloperMode { get; set; }
    public static bool NetworkReachable { get; set; } = true;

    /// <summary>
    /// Whether web addresses open in a real browser. Otherwise, the game shows a page of its own in place of the browser.
    /// </summary>
    public static bool HasBrowser { get; set; }

    /// <summary>Whether the game runs without a window, as it does for tests and scripts.</summary>
    public static bool IsBatch { get; internal set; } = true;

    /// <summary>English name of the system's language, for example "German". "Unknown" for languages that the game does not list.</summary>
    public static string SystemLanguage { get; set; } = "English";

    public static string Country { get; set; } = "US";

    public static string Locale { get; set; } = "en-US";

    public static string DeviceName { get; set; } = "";
    public static string OperatingSystem { get; set; } = "";
    public static int MemoryMegabytes { get; set; } = 4096;

    /// <summary>Battery charge from 0 to 1, or a negative value if the device has no battery.</summary>
    public static float Battery { get; set; } = -1;

    public static float Dpi { get; set; } = 420;
    public static bool ScreenSleepAllowed { get; set; } = true;

    /// <summary>
    /// The frame rate that the game has requested. The value is only stored: the game always runs at 60 frames per second.
    /// </summary>
    public static int TargetFrameRate { get; set; } = 60;

    /// <summary>
    /// Sets all facts about the device. With a window, they are read from the system. Without one, they are the same on every machine.
    /// </summary>
    internal static void Reset(bool real)
    {
        PackageId = CompanyName = InstallingStore = "";
        ProductName = "Game";
        ProductPicture = null;
        Version = "1.0";
        IsAndroid = true;
        IsMobile = IsEditor = IsDeveloperMode = HasBrowser = false;
        IsPlaying = NetworkReachable = ScreenSleepAllowed = true;
        IsBatch = !real;
        Battery = -1;
        Dpi = 420;
        TargetFrameRate = 60;
        SystemLanguage = "English";
        Country = "US";
        Locale = "en-US";
        DeviceName = "test";
        OperatingSystem = "test";
        MemoryMegabytes = 4096;
        if (real)
            ReadSystem();
    }

    /// <summary>
    /// Reads facts about the device from a file with lines such as "SystemLanguage = German", to run the game as if on another device.
    /// </summary>
    internal static void ReadFile(string path)
    {
        if (!File.Exists(path))
            return;
        foreach (var line in File.ReadAllLines(path))
        {
            var parts = line.Split('=', 2, StringSplitOptions.TrimEntries);
            if (parts.Length < 2 || line.StartsWith('#'))
                continue;
            try
            {
                var fact = typeof(DeviceFacts).GetProperty(parts[0]) ?? throw new FormatException("there is no such fact");
                fact.SetValue(null, Convert.ChangeType(parts[1], fact.PropertyType, CultureInfo.InvariantCulture));
            }
            catch (Exception error) when (error is FormatException or OverflowException or ArgumentException or InvalidCastException)
            {
                EngineLog.Warning($"\"{line}\" in {Path.GetFileName(path)} changes nothing: {error.Message}");
            }
        }
    }

    private static void ReadSystem()
    {
        DeviceName = Environment.MachineName;
        OperatingSystem = Environment.OSVersion.VersionString;
        MemoryMegabytes = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);
        var culture = CultureInfo.CurrentUICulture;
        if (culture.Name.Length == 0)
            return;
        Locale = culture.Name;
        var language = culture;
        while (language.Parent.Name.Length > 0)
            language = language.Parent;
        var name = language.Name switch
        {
            "zh" => IsTraditional(culture) ? "ChineseTraditional" : "ChineseSimplified",
            "nb" or "nn" or "no" => "Norwegian",
            "bs" or "hr" or "sr" => "SerboCroatian",
            _ => language.EnglishName,
        };
        SystemLanguage = Languages.Contains(name) ? name : "Unknown";
        var dash = culture.Name.LastIndexOf('-');
        Country = dash > 0 && culture.Name.Length - dash == 3 ? culture.Name[(dash + 1)..] : "";
    }

    private static bool IsTraditional(CultureInfo culture) =>
        culture.Name.Contains("Hant", StringComparison.Ordinal) || culture.Name[^2..] is "TW" or "HK" or "MO";
}
