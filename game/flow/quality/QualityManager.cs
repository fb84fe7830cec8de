using System.Globalization;

namespace Game;

/// <summary>
/// Sets high or low graphics quality. The device determines the quality until the player selects one. The player's selection is saved.
/// </summary>
public sealed class QualityManager : Component
{
    public const string HqEnabledData = "hqEnabled";

    private const int NotRead = -1;
    private const int UnknownLevel = -999;
    private const string LevelMark = "API-";
    private const int LevelDigits = 3;
    private const int LastOldLevel = 27;

    /// <summary>
    /// Devices that report less memory than this, in megabytes, count as devices with up to 4 GB. The value is half a gigabyte higher,
    /// because reported values are not exact.
    /// </summary>
    private const int Below4GB = 4609;

    /// <summary>Devices that report less memory than this, in megabytes, count as devices with up to 6 GB.</summary>
    private const int Below6GB = 6657;

    /// <summary>A device with more memory than this, in megabytes, starts in high quality.</summary>
    private const int HqNeeds = 3584;

    private static QualityManager? _instance;
    private static int _androidLevel = NotRead;

    /// <summary>Whether fog is switched off in low quality, because fog slows the game down.</summary>
    public bool disableFogIfLQ;

    public List<SceneObject> hqOnSceneObject = [];
    public List<SceneObject> hqOffSceneObject = [];

    private int hqEnabledValue = NotRead;
    private bool initialized;

    public static event Action<bool>? QualityChangeEvent;

    /// <summary>Raised when the quality changes: 0 is low, 1 is high.</summary>
    public static event Action<int>? QualityLevelChangeEvent;

    /// <summary>The latest quality setting. Available even if the scene has no manager.</summary>
    public static bool HqEnabledStatic { get; private set; } = true;

    public static QualityManager? Instance
    {
        get
        {
            var found = SceneSingleton.Find(ref _instance);
            found?.Init();
            return found;
        }
    }

    /// <summary>Version of the Android API, or -999 if unknown.</summary>
    public static int AndroidLevelAPI
    {
        get
        {
            if (_androidLevel == NotRead)
            {
                _androidLevel = ReadAndroidLevel(DeviceFacts.OperatingSystem);
                EngineLog.Error(string.Create(
                    CultureInfo.InvariantCulture,
                    $"[VENKO] OperatingSystem: {DeviceFacts.OperatingSystem}\n [VENKO] Android API: {_androidLevel}"));
            }
            return _androidLevel;
        }
    }

    public static bool IsAndroid9orAbove => AndroidLevelAPI is UnknownLevel or > LastOldLevel;

    public static bool IsAndroidWithRamBelow4GB => DeviceFacts.MemoryMegabytes < Below4GB;

    public static bool IsAndroidWithRamBelow6GB => DeviceFacts.MemoryMegabytes < Below6GB;

    public static int DefaultQualityLevel => IsAndroid9orAbove && DeviceFacts.MemoryMegabytes > HqNeeds ? 1 : 0;

    public int QualityLevelValue => HqEnabled ? 1 : 0;

    public bool HqEnabled
    {
        get
        {
            if (hqEnabledValue == NotRead)
                hqEnabledValue = StoredValue;
            return hqEnabledValue == 1;
        }
        set
        {
            HqEnabledStatic = value;
            var number = value ? 1 : 0;
            if (number == hqEnabledValue)
                return;
            hqEnabledValue = number;
            Preferences.Set(HqEnabledData, number);
            Quality.Level = number;
            if (value)
                Quality.ShadowResolution = IsAndroidWithRamBelow4GB ? ShadowResolution.High : ShadowResolution.VeryHigh;
            UpdateHqObject(value);
            QualityChangeEvent?.Invoke(value);
            QualityLevelChangeEvent?.Invoke(number);
            if (disableFogIfLQ)
                UpdateFog();
        }
    }

    private static int StoredValue => Preferences.Get(HqEnabledData, DefaultQualityLevel);

    protected override void OnCreated()
    {
        _instance = this;
        Init();
    }

    /// <summary>Applies the stored quality even if it has not changed, because the scene's objects are new.</summary>
    private void Init()
    {
        if (initialized)
            return;
        initialized = true;
        HqEnabled = StoredValue == 1;
    }

    /// <summary>Called by the button in the settings.</summary>
    public void SwitchHqEnabled()
    {
        SfxManager.PlayClick();
        HqEnabled = !HqEnabled;
    }

    public void UpdateHqObject(bool hq)
    {
        foreach (var shown in hqOnSceneObject)
            shown.SetActive(hq);
        foreach (var shown in hqOffSceneObject)
            shown.SetActive(!hq);
    }

    public void UpdateFog() =>
        SceneLighting.Current.Fog = HqEnabled && LevelSelectController.Instance?.CurrentSelectedLevel is { fogSettings.use: true };

    /// <summary>Clears the cached version of the Android API, so that tests can describe another device.</summary>
    internal static void ForgetDevice() => _androidLevel = NotRead;

    private static int ReadAndroidLevel(string description)
    {
        var mark = description.IndexOf(LevelMark, StringComparison.Ordinal);
        if (mark < 0)
            return UnknownLevel;
        var digits = description.AsSpan(mark + LevelMark.Length);
        if (digits.Length >= LevelDigits &&
            int.TryParse(digits[..LevelDigits], NumberStyles.Integer, CultureInfo.InvariantCulture, out var level))
        {
            return level;
        }
        EngineLog.Error($"No level after \"{LevelMark}\" in \"{description}\"");
        return UnknownLevel;
    }
}
