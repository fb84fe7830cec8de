using Utils.Localizations;

namespace Game;

/// <summary>
/// After the player has watched a video, every run pays more for a limited time. The first time, runs pay double, the next time triple, the
/// time after that double again, and so on. Videos for some other rewards, such as upgrades, extend the current period.
/// </summary>
public sealed class DoubleEarningsManager : Component
{
    private const string EnableTimeKey = "deet";
    private const string CompletedKey = "DoubleEarningsCompletedCounter";
    private const string PreGameplayWatch = "PreGameplayWatch";
    private const int AlwaysFromAttempt = 10;

    /// <summary>
    /// Videos extend a period to far less than this many seconds. If more are left, it started while the device's clock was ahead.
    /// </summary>
    private const int MaxTimeLeft = 3600;

    private static DoubleEarningsManager? instance;

    /// <summary>Length of a period of multiplied rewards, in seconds.</summary>
    public int doubleEarningsDuration = 600;

    /// <summary>
    /// What the player must do to get higher rewards: watch a video or install another game. The button shows a badge for it.
    /// </summary>
    public MultiplierActivator multiplierActivator;

    /// <summary>Text on the video button that shows how long rewards will be multiplied.</summary>
    public UiText? text;

    public GuiRectAnim? buttonRectAnim;
    public SceneObject[] multiplierBadgesX2 = [];
    public SceneObject[] multiplierBadgesX3 = [];
    public SceneObject[] multiplierBadgesX2onlyIfOn = [];
    public SceneObject[] multiplierBadgesX3onlyIfOn = [];

    /// <summary>Panel that is visible while rewards are multiplied.</summary>
    public GuiRectAnim? doubleEarningsCommonIndicator;

    /// <summary>Badges of the button, one for each way to start a period of higher rewards.</summary>
    public SceneObject[] buttonActivatorBadge = [];

    /// <summary>Texts that show how much longer rewards are multiplied.</summary>
    public UiText[] multiplierResultPageCounters = [];

    private readonly PrefsValue _enableTime = new(EnableTimeKey, 0);
    private bool countdownTimerIsOn;

    public static DoubleEarningsManager? Instance => SceneSingleton.Find(ref instance);

    /// <summary>Multiplier of rewards in the current or next period.</summary>
    public MultiplierValue multiplierValue { get; private set; }

    /// <summary>Start of the period in seconds since 1970, or 0 while there is none.</summary>
    public int EnableTime
    {
        get => _enableTime.ValueInt;
        set => _enableTime.ValueInt = value;
    }

    public int DoubleEarningsCompletedCounter => Preferences.Get(CompletedKey, 0);

    /// <summary>Seconds until the period ends. Negative after its end, and if it started while the device's clock was ahead.</summary>
    private int TimeLeft =>
        doubleEarningsDuration + EnableTime - TimeUtils.GetNowSeconds() is var left and <= MaxTimeLeft ? left : -1;

    protected override void OnCreated()
    {
        instance = this;
        text.OrNone()?.Text = "";
        buttonActivatorBadge.SetActive(false);
    }

    protected override void OnFirstFrame()
    {
        HideBadges();
        if (BoardManager.Instance is not { } boards)
            return;
        boards.OnBoardShow += HandleBoardShow;
        HandleBoardShow(boards.CurrentBoard);
    }

    protected override void OnDestroyed()
    {
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow -= HandleBoardShow;
    }

    public bool DoubleEarningsIsOn() => EnableTime != 0 && TimeLeft > 0;

    /// <summary>Starts the period of higher rewards, or restarts it. Called after the video was watched.</summary>
    public void EnableDoubleEarnings()
    {
        EventManager.SendEvent("ENABLE_DOUBLE_EARNINGS");
        EnableTime = TimeUtils.GetNowSeconds();
        Init();
        HideButton();
    }

    public void AddTime(int sec)
    {
        if (DoubleEarningsIsOn())
            EnableTime += sec;
    }

    public void ButtonAction() => QvPluginsBinding.Instance?.ShowVideo(BonusType.more_income);

    public void ShowButton() => buttonRectAnim.OrNone()?.Show();

    public void HideButton() => buttonRectAnim.OrNone()?.Hide();

    /// <summary>
    /// Whether to offer the video for higher rewards. It is offered after attempts 2, 3, 5, 7 and 9 on a level, and after every attempt
    /// from the tenth on.
    /// </summary>
    public bool CanShowButton()
    {
        if (QvPluginsBinding.isInReview || GameManager.Instance is not { AttemptsPerLevel: > 1 and var attempts })
            return false;
        return attempts == 2 || attempts >= AlwaysFromAttempt || attempts % 2 == 1;
    }

    public void DoubleEarningsCompleted() => Preferences.Set(CompletedKey, DoubleEarningsCompletedCounter + 1);

    private void HandleBoardShow(Board board)
    {
        if (!DebugController.GetDebugValue(DebugValueType.HUD_ENABLED))
        {
            HideButton();
            return;
        }
        StopRoutines(PreGameplayWatch);
        switch (board)
        {
            case Board.resultPage:
                Init();
                HideButton();
                break;
            case Board.playMenu:
                Init();
                OfferOnMenu();
                break;
            default:
                doubleEarningsCommonIndicator.OrNone()?.Hide();
                HideButton();
                break;
        }
    }

    private void OfferOnMenu()
    {
        var hits = PreGameplayBoard.Instance;
        if (hits is { isShown: true } || DoubleEarningsIsOn())
        {
            HideButton();
            return;
        }
        if (hits is not null)
            StartRoutine(WatchPreGameplay(hits), PreGameplayWatch);
        if (CanShowButton())
            ShowButton();
    }

    /// <summary>Hides the video button when the buttons of <see cref="PreGameplayBoard"/> appear, because those need the space.</summary>
    private IEnumerator WatchPreGameplay(PreGameplayBoard hits)
    {
        do
            yield return null;
        while (!hits.isShown && BoardManager.Instance is { CurrentBoard: Board.playMenu });
        if (hits.isShown)
            HideButton();
    }

    private void Init()
    {
        SetTextParameter.SetValueTxt(text, (int)Math.Round(doubleEarningsDuration / 60.0), "(", " min)");
        if ((int)multiplierActivator < buttonActivatorBadge.Length)
            buttonActivatorBadge[(int)multiplierActivator].SetActive(true);
        multiplierValue = (MultiplierValue)(DoubleEarningsCompletedCounter & 1);
        var triple = multiplierValue == MultiplierValue.triple;
        (triple ? multiplierBadgesX3 : multiplierBadgesX2).SetActive(true);
        if (!DoubleEarningsIsOn())
            return;
        (triple ? multiplierBadgesX3onlyIfOn : multiplierBadgesX2onlyIfOn).SetActive(true);
        doubleEarningsCommonIndicator.OrNone()?.Show();
        if (countdownTimerIsOn)
            return;
        countdownTimerIsOn = true;
        StartRoutine(Countdown());
    }

    private IEnumerator Countdown()
    {
        do
        {
            for (var left = TimeLeft; left >= 0; left = TimeLeft)
            {
                ShowTime(TimeUtils.GetTimeString(left));
                yield return Wait.RealSeconds(1);
            }
            ShowTime(";(");
            yield return Wait.RealSeconds(0.75);
        }
        // Hide the badge only when the period of higher rewards is really over. Another video may have restarted it.
        while (DoubleEarningsIsOn());
        doubleEarningsCommonIndicator.OrNone()?.Hide();
        EnableTime = 0;
        countdownTimerIsOn = false;
        HideBadges();
        DoubleEarningsCompleted();
    }

    private void ShowTime(string time)
    {
        foreach (var counter in multiplierResultPageCounters)
            counter.Text = time;
    }

    /// <summary>Hides the badges. On the result screen, the badges of a multiplied reward stay.</summary>
    private void HideBadges()
    {
        multiplierBadgesX2.SetActive(false);
        multiplierBadgesX3.SetActive(false);
        if (BoardManager.Instance is { CurrentBoard: Board.resultPage or Board.waitForPM })
            return;
        multiplierBadgesX2onlyIfOn.SetActive(false);
        multiplierBadgesX3onlyIfOn.SetActive(false);
    }

    public enum MultiplierValue
    {
        doubleUp = 0,
        triple = 1,
    }

    /// <summary>The ways to start a period of multiplied rewards.</summary>
    public enum MultiplierActivator
    {
        RV = 0,
        installCP = 1,
    }
}
