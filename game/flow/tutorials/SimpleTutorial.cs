namespace Game;

/// <summary>
/// Explains how to start the first run, and points to the upgrades before the second. Each of these hints is shown only once.
/// </summary>
public sealed class SimpleTutorial : Component
{
    private const string FirstKey = "tut1";
    private const string SecondKey = "tut2";
    private const int StepCount = 3;

    public List<GuiRectAnim> firstAttemptTutorial = [];

    /// <summary>Panels behind the animated hands that point at the upgrade buttons.</summary>
    public List<GuiRectAnim> secondAttemptTutorialRects = [];

    public List<GuiImageAnim> secondAttemptTutorialImages = [];

    // Animated hands that point at the upgrade buttons for engine, boost and earnings.
    public List<GuiRectAnim> secondAttemptTutorialRect1 = [];
    public List<GuiImageAnim> secondAttemptTutorialImages1 = [];
    public List<GuiRectAnim> secondAttemptTutorialRect2 = [];
    public List<GuiImageAnim> secondAttemptTutorialImages2 = [];
    public List<GuiRectAnim> secondAttemptTutorialRect3 = [];
    public List<GuiImageAnim> secondAttemptTutorialImages3 = [];

    private int _step;

    public bool AllowTutorial1
    {
        get => GameManager.Instance is { AttemptsEndCounter: <= 0 } && Preferences.Get(FirstKey, 1) == 1;
        set => Preferences.Set(FirstKey, value ? 1 : 0);
    }

    public bool AllowTutorial2
    {
        get => GameManager.Instance is { AttemptsEndCounter: < 2 } && Preferences.Get(SecondKey, 1) == 1;
        set => Preferences.Set(SecondKey, value ? 1 : 0);
    }

    protected override void OnCreated()
    {
        var upgrades = CarParameterManager.Instance;
        if (upgrades is { CanOverrideUpgrades: true } || GameManager.Instance is not { } game)
            return;
        if (AllowTutorial1)
        {
            game.OnGameplayStart += HandleGameplayStart;
        }
        else if (AllowTutorial2)
        {
            game.OnGameplayStart += HandleGameplayStart;
            Listen(upgrades?.engineUpgradeButton, ActionUpgradeButton1);
            Listen(upgrades?.tiresUpgradeButton, ActionUpgradeButton2);
            Listen(upgrades?.offlineEarningsUpgradeButton, ActionUpgradeButton3);
        }
    }

    protected override void OnFirstFrame()
    {
        if (!DebugController.GetDebugValue(DebugValueType.HUD_ENABLED) || GameManager.inGameplay || GameManager.Instance is not { } game)
            return;
        if (AllowTutorial1 && game.AttemptsCounter == 0)
            EnableFirstAttemptTutorial();
        else if (AllowTutorial2 && game.AttemptsCounter == 1)
            EnableSecondAttemptTutorial(0);
    }

    protected override void OnDestroyed() => StopListening();

    public void EnableFirstAttemptTutorial()
    {
        firstAttemptTutorial.Show();
    }

    public void DisableFirstAttemptTutorial()
    {
        AllowTutorial1 = false;
        firstAttemptTutorial.Hide();
    }

    /// <summary>Points to one of the upgrades, and makes sure that the player can afford it.</summary>
    public void EnableSecondAttemptTutorial(int step)
    {
        if (step is < 0 or >= StepCount)
        {
            DisableSecondAttemptTutorial();
            return;
        }
        _step = step;
        FillWallet(step);
        Set(secondAttemptTutorialRects, secondAttemptTutorialImages, true);
        ShowPointer(step);
    }

    public void DisableSecondAttemptTutorial()
    {
        Set(secondAttemptTutorialRects, secondAttemptTutorialImages, false);
        ShowPointer(-1);
        AllowTutorial2 = false;
    }

    public void DisableTutorials()
    {
        StopListeningToButtons();
        if (AllowTutorial1)
            DisableFirstAttemptTutorial();
        else
            DisableSecondAttemptTutorial();
    }

    public void ActionUpgradeButton1()
    {
        Forget(CarParameterManager.Instance?.engineUpgradeButton, ActionUpgradeButton1);
        // Never goes back to an earlier hint, because the player may have bought the second upgrade before the first.
        EnableSecondAttemptTutorial(Math.Max(_step, 1));
    }

    public void ActionUpgradeButton2()
    {
        Forget(CarParameterManager.Instance?.tiresUpgradeButton, ActionUpgradeButton2);
        EnableSecondAttemptTutorial(2);
    }

    public void ActionUpgradeButton3()
    {
        StopListeningToButtons();
        DisableSecondAttemptTutorial();
    }

    public void HandleGameplayStart()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStart -= HandleGameplayStart;
        DisableTutorials();
    }

    private static void FillWallet(int step)
    {
        if (CarParameterManager.Instance is not { } upgrades || CoinsManager.Instance is not { } wallet)
            return;
        var price = step switch
        {
            0 => upgrades.GetEngineUpgradePrice(),
            1 => upgrades.GetBoostUpgradePrice(),
            _ => upgrades.GetCoinsUpgradePrice(),
        };
        if (price > wallet.coinsValueFast)
            wallet.AddCoins((int)(price - wallet.coinsValueFast), forceSave: false, withAnim: false);
    }

    private void ShowPointer(int step)
    {
        Set(secondAttemptTutorialRect1, secondAttemptTutorialImages1, step == 0);
        Set(secondAttemptTutorialRect2, secondAttemptTutorialImages2, step == 1);
        Set(secondAttemptTutorialRect3, secondAttemptTutorialImages3, step == 2);
    }

    private static void Set(List<GuiRectAnim> panels, List<GuiImageAnim> images, bool shown)
    {
        panels.Turn(shown);
        images.Turn(shown);
    }

    private void StopListening()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStart -= HandleGameplayStart;
        StopListeningToButtons();
    }

    private void StopListeningToButtons()
    {
        var upgrades = CarParameterManager.Instance;
        Forget(upgrades?.engineUpgradeButton, ActionUpgradeButton1);
        Forget(upgrades?.tiresUpgradeButton, ActionUpgradeButton2);
        Forget(upgrades?.offlineEarningsUpgradeButton, ActionUpgradeButton3);
    }

    private static void Listen(UpgradeButton? button, Action bought)
    {
        button.OrNone()?.OnButtonAction += bought;
    }

    private static void Forget(UpgradeButton? button, Action bought)
    {
        button.OrNone()?.OnButtonAction -= bought;
    }
}
