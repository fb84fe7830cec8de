using Utils.Localizations;
using Zentrik.HyperCasual;
using static Game.EditionSet;
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>
/// Reminds the player to return: schedules notifications when the game goes to the background, and cancels them when it returns. The
/// player must be registered for notifications first.
/// </summary>
public sealed class LocalNotificationBinding : Component
{
    public const string REGISTER_PUSH_KEY = "_GAME_LOCAL_PUSH_REGISTER";
    public const string REGISTER_PUSH_DEFAULT = "MANUAL";
    public const string androidChannelID = "AndroidChannelID";
    public const string androidSmallIcon = "android_icon_small";

    private const string RegisterAtOnce = "AUTO";
    private const int NotRead = -1;
    private const int Day = 24;

    private static readonly EditionSet TellsOfCars = Drifters;
    private static readonly EditionSet TellsOfSkins = new(Thrown.Without(Korvallo), Heroes);

    private static LocalNotificationBinding? _instance;
    private static int _showAfterGames = NotRead;
    private static bool isInitedQv;
    private static bool isPushRegistered;
    private static string registerValue = "";
    private static bool isChannelInited;

    /// <summary>The player is registered for notifications after this many loads of the main scene.</summary>
    public int showAfterGames = 1;

    public static LocalNotificationBinding? Instance => SceneSingleton.Find(ref _instance);

    /// <summary>
    /// How many more times the main scene must be loaded before the player is registered for notifications. Kept until the
    /// program ends.
    /// </summary>
    public static int ShowAfterGamesStatic
    {
        get
        {
            if (_showAfterGames == NotRead && Instance is { } binding)
                _showAfterGames = binding.showAfterGames;
            return _showAfterGames;
        }
        set => _showAfterGames = value;
    }

    protected override void OnCreated()
    {
        _instance = this;
        if (!isChannelInited)
        {
            isChannelInited = true;
            LocalNotifications.RegisterChannel(new NotificationChannel(androidChannelID, DeviceFacts.ProductName, DeviceFacts.CompanyName));
        }
        if (isInitedQv)
            return;
        QvPluginsBinding.WhenReady(QvInited);
    }

    protected override void OnFirstFrame()
    {
        if (!isPushRegistered)
        {
            if (ShowAfterGamesStatic <= 0)
                TryRegisterPush();
            else
                ShowAfterGamesStatic--;
        }
        ClearNotifications();
        ApplicationPauseHelper.ApplicationPausedEvent += ApplicationPaused;
    }

    protected override void OnDestroyed()
    {
        QvPluginsBinding.InitializationEvent -= QvInited;
        ApplicationPauseHelper.ApplicationPausedEvent -= ApplicationPaused;
    }

    private void QvInited()
    {
        QvPluginsBinding.InitializationEvent -= QvInited;
        isInitedQv = true;
        registerValue = RemoteValue.GetParameter(REGISTER_PUSH_KEY, REGISTER_PUSH_DEFAULT, toUpper: true);
        if (registerValue == RegisterAtOnce)
            RegisterPush();
    }

    /// <summary>Resets the static state to that of a new process.</summary>
    internal static void ForgetProcess()
    {
        _showAfterGames = NotRead;
        isInitedQv = isPushRegistered = isChannelInited = false;
        registerValue = "";
    }

    /// <summary>Registers the player for notifications, unless that has already been done.</summary>
    public static void TryRegisterPush()
    {
        if (!isPushRegistered && registerValue == REGISTER_PUSH_DEFAULT)
            RegisterPush();
    }

    public static void RegisterPush()
    {
        if (isPushRegistered)
            return;
        isPushRegistered = true;
        QvPluginsBinding.Instance?.RegisterPush();
    }

    public static void ClearNotifications()
    {
        if (isPushRegistered)
            LocalNotifications.CancelAll();
    }

    public void ApplicationPaused(bool paused)
    {
        if (paused)
            ScheduleNotifications();
        else
            ClearNotifications();
    }

    public static void ScheduleNotifications()
    {
        if (!isPushRegistered)
            return;
        ClearNotifications();
        var now = Clock.LocalNow;
        var tomorrow = now + (DebugController.IsDebugEnabled ? TimeSpan.FromSeconds(Day) : TimeSpan.FromHours(Day));
        if (Races.HasCurrent)
        {
            ScheduleGameNotification(LocalizeString.GetRandomNotificationMessage(), tomorrow);
            return;
        }
        ScheduleGameNotification(LocalizeString.GetLocalize(LocalizeKeys.FreeCoins_Key, LocalizeKeys.FreeCoins_Default), tomorrow);
        if (NewCarCounterManager.Instance is { } roster && roster.AnyCarIsWaitingForUnlock())
            ScheduleIn(roster.GetSecondsToNextCarUnlock(), VehicleMessage);
        if (LiveOpsTimer.Instance is { IsCountingDown: true } bonus)
            ScheduleIn(bonus.TimeToUnlock, BonusMessage);
        if (FortuneWheelPopup.Instance is { canUseTimer: true } wheel)
            ScheduleIn(
                wheel.TimeToUnlock,
                LocalizeString.GetLocalize(LocalizeKeys.FortuneWheelUnlocked_Key, LocalizeKeys.FortuneWheelUnlocked_Default)
            );

        void ScheduleIn(int seconds, string message)
        {
            if (seconds > 0 && message.Length > 0)
                ScheduleGameNotification(message, now.AddSeconds(seconds));
        }
    }

    public static void ScheduleGameNotification(string message, DateTime time) =>
        LocalNotifications.Send(new LocalNotification(message, androidSmallIcon, time), androidChannelID);

    private static string VehicleMessage =>
        TellsOfCars.HasCurrent ? LocalizeString.GetLocalize(LocalizeKeys.CarUnlocked_Key, LocalizeKeys.CarUnlocked_Default)
        : TellsOfSkins.HasCurrent ? LocalizeString.GetLocalize(LocalizeKeys.SkinUnlocked_Key, LocalizeKeys.SkinUnlocked_Default)
        : LocalizeString.GetLocalize(LocalizeKeys.VehicleJumpUnlocked_Key, LocalizeKeys.VehicleJumpUnlocked_Default);

    private static string BonusMessage =>
        LiveOpsManager.ItsLiveOpsType(LiveOpsEnumType.DrawMode)
            ? LocalizeString.GetLocalize(LocalizeKeys.DrawUnlocked_Key, LocalizeKeys.DrawUnlocked_Default)
        : LiveOpsManager.ItsLiveOpsType(LiveOpsEnumType.Slingshot2D)
            ? LocalizeString.GetLocalize(LocalizeKeys.SlingshotUnlocked_Key, LocalizeKeys.SlingshotUnlocked_Default)
        : "";
}
