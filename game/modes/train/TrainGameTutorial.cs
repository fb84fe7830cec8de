using System.Globalization;
using static Game.TrainGameManager;

namespace Game;

/// <summary>
/// Guides the player through the first levels, one message at a time. The message after each level leads to the next one. The game is
/// paused while a message is shown.
/// </summary>
public sealed class TrainGameTutorial : Component
{
    private const string CAN_SHOW_TUTORIAL = "TutorialStep";
    private const float NextHintDelay = 5;

    private static TrainGameTutorial? _instance;

    public enum TutorialStep
    {
        welcome = 0,
        get100 = 1,
        buy_a_hopper = 2,
        select_a_hopper = 3,
        buy_second_hopper = 4,
        low_speed = 5,
        next_level = 6,
        completed_level2 = 7,
        completed_level3 = 8,
        low_speed2 = 9,
        buy_a_flatcar = 10,
    }

    public UiText? tutorialMessage;
    public UiText? tutorialButtonText;
    public Button? tutorialButton;
    public SceneObject? tutorialBoard;

    // The lists below have one entry for each step of the tutorial.
    public SceneObjectTab[] tutorialObjects = [];

    /// <summary>For each step, an optional button outside the tutorial's board that also completes the step.</summary>
    public Button?[] tutorialCustomCloseButton = new Button?[11];

    public bool[] tutorialAutoNextStep = [true, false, true, false, false, false, false, false, false, false, false];

    public string[] tutorialStepsMessage =
    [
        "Welcome to the\nworld's best train game.",
        "Here's $100 to get you started.\n\nBuy yourself a nice wagon.",
        "\nBuy a wagon so you can transport coal and earn money!",
        "\nA hopper wagon will be suitable for transporting coal.",
        "\nGreat!\nNow you can afford\u00a0to add a second wagon.",
        "The engine load is high.\n\nThe train is traveling too slowly? Upgrade your POWER!",
        "Congratulations!\nYou've cracked the first level!",
        "Congratulations!\nYou passed the second level!",
        "Congratulations!\nYou have completed level 3, the last one.",
        "\nLow speed? Upgrade your POWER!",
        "\nIn this location you will have to deliver wood.\nFlatcar is for this purpose.",
    ];

    public string[] tutorialStepsButtonTxt = ["OK", "Get $100", "", "", "", "", "Next Level", "Next Level", "Next Level", "", ""];

    /// <summary>Width of the button below the message in each step. 0 hides the button.</summary>
    public float[] tutorialStepsButtonWidth = [190, 360, 0, 0, 0, 0, 490, 490, 490, 0, 0];

    public int[] addCoinsAtStepStart = new int[11];
    public int[] addCoinsAtStepEnd = [0, 100, 0, 0, 0, 0, 0, 0, 0, 0, 0];

    /// <summary>The upgrade that is free in each step, or -1 for none.</summary>
    public int[] setUpgradeForFreeAtStepStart =
    [
        -1,
        -1,
        -1,
        -1,
        -1,
        TrainUpgradesManager.Power,
        -1,
        -1,
        -1,
        TrainUpgradesManager.Power,
        -1,
    ];

    /// <summary>The current step of the tutorial. It is kept when the message closes.</summary>
    public int currentStep { get; private set; }

    public static TrainGameTutorial? Instance => SceneSingleton.Find(ref _instance);

    private static TrainContainer? MainTrain => TrainGameManager.Instance?.mainTrain.OrNone();

    protected override void OnFirstFrame()
    {
        tutorialButton.OrNone()?.OnClick.Add(TutorialButtonDown);
        if (CanShowStep((int)TutorialStep.welcome))
        {
            Show(TutorialStep.welcome);
            return;
        }
        // The player may have closed the game before he took the coins that this step offers, so show it again.
        if (CanShowStep((int)TutorialStep.get100))
        {
            Show(TutorialStep.get100);
            return;
        }
        if (TrainGameManager.Instance is { currentLevelIndex: 1 } && CanShowStep((int)TutorialStep.buy_a_flatcar))
            CallLater(CheckLevel2FlatcarTutorial, NextHintDelay);
        HideBoard();
    }

    private static string Key(int step) => CAN_SHOW_TUTORIAL + step.ToString(CultureInfo.InvariantCulture);

    public bool CanShowStep(int step) => Preferences.Get(Key(step), 1) == 1;

    private bool CanShow(TutorialStep step) => CanShowStep((int)step);

    private void Show(TutorialStep step)
    {
        ApplyTutorialValues((int)step);
        ShowBoard();
    }

    public void ApplyTutorialValues(int step)
    {
        currentStep = step;
        if (tutorialCustomCloseButton[step] != null)
        {
            tutorialCustomCloseButton[step]!.OnClick.Remove(TutorialButtonDown);
            tutorialCustomCloseButton[step]!.OnClick.Add(TutorialButtonDown);
        }
        TrainCoinsManager.Instance?.AddCoins(addCoinsAtStepStart[step]);
        TrainUpgradesManager.Instance?.SetUpgradeForFree(FreeUpgradeOf(step));
        HideTabs();
        if (step < tutorialObjects.Length)
            tutorialObjects[step].sceneObjects.SetActive(true);
        tutorialMessage.OrNone()?.Text = tutorialStepsMessage[step];
        tutorialButtonText.OrNone()?.Text = tutorialStepsButtonTxt[step];
        ShowButton(tutorialStepsButtonWidth[step]);
    }

    /// <summary>
    /// The upgrade that a step gives to the player for free. In some steps the game is paused until he buys a railcar, and he would be
    /// stuck if he had already spent the money.
    /// </summary>
    private int FreeUpgradeOf(int step)
    {
        var free = setUpgradeForFreeAtStepStart[step];
        if (
            free >= 0
            || (TutorialStep)step is not (TutorialStep.buy_a_hopper or TutorialStep.buy_second_hopper or TutorialStep.buy_a_flatcar)
        )
            return free;
        return
            TrainCoinsManager.Instance is { } wallet
            && TrainUpgradesManager.Instance is { } upgrades
            && !wallet.CanAfford(upgrades.GetUpgradePrice(TrainUpgradesManager.AddWagon))
            ? TrainUpgradesManager.AddWagon
            : free;
    }

    private void ShowButton(float width)
    {
        if (tutorialButton == null)
            return;
        tutorialButton.Object.SetActive(width > 0);
        if (width > 0 && tutorialButton.Transform is RectTransform rect)
            rect.SizeDelta = rect.SizeDelta with { X = width };
    }

    public void ShowBoard()
    {
        Time.Scale = 0;
        tutorialBoard.OrNone()?.SetActive(true);
    }

    public void HideBoard()
    {
        Time.Scale = 1;
        tutorialBoard.OrNone()?.SetActive(false);
        // Also hide the objects for each step of the tutorial, because some of them are not part of the panel that was hidden above.
        HideTabs();
    }

    private void HideTabs()
    {
        foreach (var tab in tutorialObjects)
            tab.sceneObjects.SetActive(false);
    }

    public void TutorialButtonDown()
    {
        TrainCoinsManager.Instance?.AddCoins(addCoinsAtStepEnd[currentStep]);
        tutorialCustomCloseButton[currentStep].OrNone()?.OnClick.Remove(TutorialButtonDown);
        if ((TutorialStep)currentStep is TutorialStep.next_level or TutorialStep.completed_level2 or TutorialStep.completed_level3)
            HideLevelCompletedTutorial();
        else
            NextStep();
    }

    public void NextStep()
    {
        MarkStepAsCompleted(currentStep);
        if (tutorialAutoNextStep[currentStep])
            ApplyTutorialValues(currentStep + 1);
        else
            EndTutorial();
    }

    public void MarkStepAsCompleted(int step)
    {
        Preferences.Set(Key(step), 0);
        Preferences.Flush();
    }

    public void EndTutorial()
    {
        MarkStepAsCompleted(currentStep);
        HideBoard();
        if (currentStep == (int)TutorialStep.get100)
            CallLater(HopperTutorial, NextHintDelay);
    }

    public void HopperTutorial()
    {
        if (CanShow(TutorialStep.buy_a_hopper) && MainTrain?.GetRailcarCount(RailcarType.hopper) == 0)
            Show(TutorialStep.buy_a_hopper);
    }

    public void HopperSecondTutorial(float delay)
    {
        if (CanShow(TutorialStep.buy_second_hopper))
            CallLater(ShowSecondHopper, delay);
    }

    private void ShowSecondHopper()
    {
        if (CanShow(TutorialStep.buy_second_hopper) && MainTrain?.GetRailcarCount(RailcarType.hopper) == 1)
            Show(TutorialStep.buy_second_hopper);
    }

    public void ShowSpeedTutorialLevel0(float delay)
    {
        if (CanShow(TutorialStep.low_speed))
            CallLater(ShowLowSpeed, delay);
    }

    private void ShowLowSpeed()
    {
        if (CanShow(TutorialStep.low_speed))
            Show(TutorialStep.low_speed);
    }

    public void ShowSpeedTutorialLevel1(float delay)
    {
        if (CanShow(TutorialStep.low_speed2))
            CallLater(ShowLowSpeed2, delay);
    }

    private void ShowLowSpeed2()
    {
        if (CanShow(TutorialStep.low_speed2))
            Show(TutorialStep.low_speed2);
    }

    /// <summary>Waits until the train is moving, then asks the player to buy a flatcar if the train has none.</summary>
    public void CheckLevel2FlatcarTutorial()
    {
        if (MainTrain is not { } train)
            return;
        if (train.trainMoveState != TrainMoveState.autoAcceleration)
            CallLater(CheckLevel2FlatcarTutorial, 1);
        else if (CanShow(TutorialStep.buy_a_flatcar) && train.GetRailcarCount(RailcarType.flatcar) == 0)
            Show(TutorialStep.buy_a_flatcar);
    }

    public void ShowLevelCompletedTutorial(int levelNumber)
    {
        if (levelNumber == 2)
            tutorialStepsMessage[(int)TutorialStep.completed_level3] += "\nPlayTime = " + TimeUtils.GetTimeString((int)Time.RealNow);
        if (levelNumber is >= 0 and <= 2)
            ApplyTutorialValues((int)TutorialStep.next_level + levelNumber);
        ShowBoard();
    }

    public void HideLevelCompletedTutorial()
    {
        EndTutorial();
        TrainGameManager.Instance?.GoToNextLevel();
    }

    public void CloseHopperTutorial() => Close(TutorialStep.select_a_hopper);

    public void CloseSecondHopperTutorial() => Close(TutorialStep.buy_second_hopper);

    public void CloseFlatcarTutorial() => Close(TutorialStep.buy_a_flatcar);

    public void CloseSpeedTutorial()
    {
        Close(TutorialStep.low_speed);
        Close(TutorialStep.low_speed2);
    }

    private void Close(TutorialStep step)
    {
        if (currentStep == (int)step)
            TutorialButtonDown();
    }
}
