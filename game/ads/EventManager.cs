namespace Game;

/// <summary>The game's analytics vocabulary. Nothing is logged before the binding is ready.</summary>
public sealed class EventManager : Component
{
    public static int VideoSuccessCount => Preferences.Get("EM_videoCount", 0);

    public static void SendEvent(string name)
    {
    }

    public static void SendEvent(string name, Dictionary<string, object> parameters)
    {
    }

    public static void SendAppsFlyerEvent(string name, Dictionary<string, string> parameters)
    {
    }

    public static void LogEventUpgrade(EventType type, int upgradeLevel)
    {
    }

    public static void LogGetCoinsEvent(EventType type, int reward, int multiplier)
    {
    }

    public static void LogGameplayEvent(EventType type)
    {
    }

    public static void LogCarForVideoEvent(EventType type, int vehicleId)
    {
    }

    public static void LogCarForVideoEvent(EventType type, int level, string vehicleName)
    {
    }

    public static void LogTryLevelForVideoEvent(int levelIndex)
    {
    }

    public static void LogUnlockLevelForVideoEvent(int levelIndex)
    {
    }

    public static void LogInterstitialAdEvent(EventType type)
    {
    }

    public static void LogVideoAdEvent(EventType type, BonusType reason)
    {
    }

    public static void LogSocialButtonEvent(string networkName)
    {
    }

    public static void LogButtonEvent(EventType type)
    {
    }

    public static void LogVideoBoxCollected(int boxesCollected)
    {
    }

    public static void LogGameplayLoop()
    {
    }

    public static void LogCustomEvent(string name)
    {
    }

    public static void LogCustomAppsflyerEvent(string name)
    {
    }
}
