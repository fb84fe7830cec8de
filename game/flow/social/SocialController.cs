using System.Globalization;

namespace Game;

/// <summary>
/// Opens the game's page on a social network: in the network's own app, or in the browser if that app doesn't open. A player who returns to
/// the game after a while may claim a reward.
/// </summary>
public sealed class SocialController : BehaviourSingleton<SocialController>
{
    public const string ShowSocialCorName = nameof(ShowSocialCor);
    public const string BUTTON_REMOTE_NAME_FORMAT = "_GAME_SOCIAL_BUTTON_{0}";
    public const string WEB_REMOTE_NAME_FORMAT = "_GAME_SOCIAL_WEB_URL_{0}";
    public const string APP_REMOTE_NAME_FORMAT = "_GAME_SOCIAL_APP_URL_{0}";
    public const double waitingInBackgroundToAccept = 1.5;

    private const double AppTakesOver = 0.5;

    /// <summary>Networks whose buttons are shown unless remote values say otherwise.</summary>
    public List<SocialTypeEnum> enabledButtons = [];

    /// <summary>Addresses of the game's pages, indexed by network. Empty if there is no page.</summary>
    public string[] webUrls = ["", "", "", "", "", "", ""];

    public string[] appUrlsForAndroid = ["", "", "", "", "", "", ""];

    private SocialTypeEnum currentOpeningSocial = SocialTypeEnum.NONE;
    private bool appWasOpened;
    private double acceptTime;

    public static event Action? IsReadyEvent;

    /// <summary>Raised when the player returns from the page of a network.</summary>
    public static event Action<SocialTypeEnum>? IsSocialRewardClaimEvent;

    /// <summary>Whether the game already knows which buttons to show.</summary>
    public static bool IsReady { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        IsReady = false;
    }

    protected override IEnumerator FirstFrameRoutine()
    {
        ApplicationPauseHelper.ApplicationPausedEvent += ApplicationPaused;
        while (!QvPluginsBinding.IsReady)
            yield return null;
        IsReady = true;
        IsReadyEvent?.Invoke();
    }

    protected override void OnDestroyed()
    {
        IsReady = false;
        ApplicationPauseHelper.ApplicationPausedEvent -= ApplicationPaused;
    }

    public bool GetButtonState(SocialTypeEnum type) =>
        RemoteValue.GetParameter(Key(BUTTON_REMOTE_NAME_FORMAT, type), enabledButtons.Contains(type));

    public string GetAppUrl(SocialTypeEnum type) =>
        RemoteValue.GetParameter(Key(APP_REMOTE_NAME_FORMAT, type), appUrlsForAndroid[(int)type]);

    public string GetWebUrl(SocialTypeEnum type) =>
        RemoteValue.GetParameter(Key(WEB_REMOTE_NAME_FORMAT, type), webUrls[(int)type]);

    private static string Key(string format, SocialTypeEnum type) => string.Format(CultureInfo.InvariantCulture, format, type);

    public void ShowSocial(SocialTypeEnum type)
    {
        if (type == SocialTypeEnum.NONE || currentOpeningSocial != SocialTypeEnum.NONE)
            return;
        currentOpeningSocial = type;
        StopRoutines(ShowSocialCorName);
        StartRoutine(ShowSocialCor(type), ShowSocialCorName);
    }

    private IEnumerator ShowSocialCor(SocialTypeEnum type)
    {
        appWasOpened = false;
        SfxManager.PlayClick();
        EventManager.LogSocialButtonEvent(type.ToString());
        if (GetAppUrl(type) is { Length: > 0 } app)
        {
            SystemAddress.OpenAndWait(app);
            yield return Wait.Seconds(AppTakesOver);
        }
        if (appWasOpened)
            yield break;
        if (GetWebUrl(type) is { Length: > 0 } page)
            SystemAddress.OpenAndWait(page);
        else
            currentOpeningSocial = SocialTypeEnum.NONE;
    }

    private void ApplicationPaused(bool paused)
    {
        var opening = currentOpeningSocial;
        if (opening == SocialTypeEnum.NONE)
            return;
        if (paused)
        {
            acceptTime = Time.RealNow + waitingInBackgroundToAccept;
            appWasOpened = true;
            StopRoutines(ShowSocialCorName);
            return;
        }
        currentOpeningSocial = SocialTypeEnum.NONE;
        if (Time.Reached(Time.RealNow, acceptTime))
            IsSocialRewardClaimEvent?.Invoke(opening);
    }
}
