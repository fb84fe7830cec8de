/*
 * Reads the platform's number from a text resource at the first use, keeps it in a static field
 * and translates it into a name. A negative number means that there is no result yet: -1 before
 * the first attempt and -2 after the file was not found. Current reads the file again in both
 * cases, while 0, for a file with unreadable content, is kept.
 */
using System.Globalization;

namespace Palvane.Engine;

/// <summary>The platform for which the program was built. The build stores the platform's number in a file.</summary>
public static class Platform
{
    public const int MissingPlatformFile = -2;
    public const int Unknown = 0;
    public const int iOS = 1;
    public const int tvOS = 2;
    public const int Android = 3;
    public const int Amazon = 4;
    public const int WSAPlayer = 5;
    /// <summary>
    /// Has the same number as WSAPlayer, so GetPlatformName returns "WSAPlayer" for it, and a
    /// switch cannot have a case for each of them.
    /// </summary>
    public const int Windows = 5;
    public const int macOS = 7;
    public const int WindowsStandalone = 8;
    public const int Linux = 9;
    public const int WebGL = 10;
    public const int SamsungTV = 11;
    public const int Switch = 12;
    public const int DedicatedServer = 13;

    public const string PlatformFileResourcePath = "Core/BuildDefines/platformInfo";

    /// <summary>
    /// DedicatedServer is not in this list, so code that goes through it does not meet that
    /// platform.
    /// </summary>
    public static readonly int[] AllPlatforms =
        [iOS, tvOS, Amazon, Android, WSAPlayer, macOS, WindowsStandalone, Linux, WebGL, SamsungTV, Switch];

    private const int NotRead = -1;

    private static int _current = NotRead;

    /// <summary>
    /// The number of the current platform. If the file that contains the number is missing, every call looks for it again.
    /// </summary>
    public static int Current
    {
        get
        {
            if (_current < 0)
                ReloadCurrentPlatformFile();
            return _current;
        }
    }

    public static string CurrentPlatformName => GetPlatformName(Current);

    public static string GetPlatformName(int platform) => platform switch
    {
        iOS => "iOS",
        tvOS => "tvOS",
        Android => "Android",
        Amazon => "Amazon",
        WSAPlayer => "WSAPlayer",
        macOS => "macOS",
        WindowsStandalone => "WindowsStandalone",
        Linux => "Linux",
        WebGL => "WebGL",
        SamsungTV => "SamsungTV",
        Switch => "Nintendo Switch",
        DedicatedServer => "Dedicated Server",
        _ => "Unknown",
    };

    public static int ReadPlatformFile()
    {
        if (ContentStore.Load<TextAsset>(PlatformFileResourcePath) is not { } file)
            return MissingPlatformFile;
        // The text "3" gives Android, for example, but the text "Android" gives Unknown, because
        // only numbers are parsed. A number without a constant is returned unchanged.
        return int.TryParse(file.Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var platform) ? platform : Unknown;
    }

    public static void ReloadCurrentPlatformFile() => _current = ReadPlatformFile();
}
