using System.Globalization;

namespace Game;

/// <summary>Version texts that the build writes.</summary>
public sealed class VersionInfo : DataAsset
{
    public const string configPath = "VersionInfo/VersionInfoConfig";
    public const string defVersion = "0.0";
    public const string defBuildVersion = "0";

    private static VersionInfo? _instance;

    public string versionString = defVersion;

    /// <summary>Build number for iOS.</summary>
    public string buildNumberString = defBuildVersion;

    public string bundleVersionCode = defBuildVersion;

    private Version? _version;
    private int _buildVersion = -1;

    /// <summary>The game's version numbers. If the asset is missing, every call looks for it again.</summary>
    public static VersionInfo? Instance
    {
        get
        {
            if (_instance == null)
                _instance = ContentStore.Load<VersionInfo>(configPath);
            return _instance;
        }
    }

    public string platformVersionString => bundleVersionCode;

    public static string VersionString
    {
        get => Instance?.versionString ?? defVersion;
        set
        {
            if (Instance is { } asset)
                asset.versionString = ToVersion(value);
        }
    }

    public static string iOSNumber
    {
        get => Instance?.buildNumberString ?? defBuildVersion;
        set
        {
            if (Instance is { } asset)
                asset.buildNumberString = value.Length > 0 ? value : defBuildVersion;
        }
    }

    public static string AndroidNumber
    {
        get => Instance?.bundleVersionCode ?? defBuildVersion;
        set
        {
            if (Instance is { } asset)
                asset.bundleVersionCode = value.Length > 0 ? value : defBuildVersion;
        }
    }

    public static string BuildVersionString => AndroidNumber;

    public static Version VersionValue
    {
        get
        {
            if (Instance is not { } asset)
                return new Version(0, 0);
            return asset._version ??= Version.TryParse(asset.versionString, out var parsed) ? parsed : new Version(0, 0);
        }
    }

    /// <summary>The build number as an integer, or 0 if its text is not a number.</summary>
    public static int BuildVersionValue
    {
        get
        {
            if (Instance is not { } asset)
                return 0;
            if (asset._buildVersion < 0)
                _ = int.TryParse(asset.bundleVersionCode, NumberStyles.Integer, CultureInfo.InvariantCulture, out asset._buildVersion);
            return asset._buildVersion;
        }
    }

    /// <summary>Whether any of these values differs from the one stored in the asset.</summary>
    public static bool CanSaveAsset(string version, string otherNumber, string androidNumber) =>
        Instance is { } asset &&
        (asset.versionString != version || asset.buildNumberString != otherNumber || asset.bundleVersionCode != androidNumber);

    private static string ToVersion(string text)
    {
        if (text.Length == 0)
            return defVersion;
        var dotted = text.Replace(',', '.');
        return dotted.Contains('.') ? dotted : dotted + ".0";
    }
}
