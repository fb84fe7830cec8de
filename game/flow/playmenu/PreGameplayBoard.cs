using System.Globalization;

namespace Game;

/// <summary>
/// A row of buttons on the play menu. Each starts the run with a different power and shows a different object in the level. On each
/// level, some buttons must first be unlocked by a video or by a crate in the level.
/// </summary>
public sealed partial class PreGameplayBoard : BehaviourSingleton<PreGameplayBoard>
{
    private const string HitObjectsName = "HIT OBJECTS";
    private const double ButtonsLeave = 0.66;
    private const float FirstButtonScale = 1.5f;
    private const int SpritesPerLevel = 3;

    public GuiRectAnim[] preGameplayButtonsGuiAnims = [];
    public SceneObject[] preGameplayButtonsSceneObjects = [];

    /// <summary>Badges of locked buttons. A button without a badge is never locked.</summary>
    public SceneObject?[] adBadges = [];

    public GuiImageAnim[] buttonHighlight = [];
    public SceneObject[] buttonSlotBgs = [];

    /// <summary>Launch power of the first three buttons.</summary>
    public float[] powerValues = [1, 1.075f, 1.15f];

    /// <summary>Parents of the buttons' icons. Each parent has one icon per level.</summary>
    public Transform[] iconsParents = [];

    public SceneObject[] disableAfterStartPreGameplayState = [];
    public bool disableHitObjects = true;
    public GuiRectAnim? newAvailableLabel;
    public SceneObject? tapToPlay;
    public GuiRectAnim? tapToPlayAnim;
    public SceneObject? fingerLoopAnim;
    public SceneObject? fullScreenButton;
    public GuiRectAnim? tutorialGuiAnim;
    public GuiRectAnim? showOnStartPreGameplay;

    /// <summary>When the player presses a button, this image shows the button's picture from <see cref="spritesToSet"/>.</summary>
    public Image? imageToSetSprite;

    /// <summary>Pictures for <see cref="imageToSetSprite"/>. Each level has three, one for each button.</summary>
    public Sprite[] spritesToSet = [];

    public bool setSpriteOnButtonDown;

    public bool startLevelOnButtonDown = true;

    /// <summary>Delay before the run starts, in seconds of real time.</summary>
    public double startGameplayDelay;

    /// <summary>
    /// Whether touching a button starts the run: at once if the button is already selected, otherwise after
    /// <see cref="forceShootAfterClickDelay"/>.
    /// </summary>
    public bool forceShootAfterClick;

    public float forceShootAfterClickDelay;

    /// <summary>Whether the run starts when the player presses the button that is already selected.</summary>
    public bool actionOnButtonDownIfSelected;

    public bool forceHighlightLockedButtons;

    /// <summary>In the very first run, shows one larger button in the middle.</summary>
    public bool hardcodedCenterFirstItemOnFirstAttempt;

    public bool invokeFirstButtonDownOnStartPreGameplay;

    /// <summary>Whether a button is selected as soon as the player has unlocked it by watching a video.</summary>
    public bool buttonActionOnRV;

    /// <summary>
    /// Makes the selected weapon shoot before the run starts. <see cref="WeaponAnimationController.startGameplayAdditionalDelay"/> is the
    /// time between the two.
    /// </summary>
    public bool useWeaponAnimationControllers;

    /// <summary>Whether selecting a button starts a mini-game instead of a run.</summary>
    public bool DSBoardVersion;

    private Transform[] hitObjects = [];
    private bool allowStartGameplay = true;
    private bool blockPreGameplayButtonDown;

    public static event Action<int>? OnButtonDownEvent;

    /// <summary>Whether the buttons are visible.</summary>
    public bool isShown { get; private set; }

    /// <summary>The button that was selected last on the current level.</summary>
    public static int LastButtonIndex
    {
        get => Preferences.Get(LastButtonKey, 0);
        set => Preferences.Set(LastButtonKey, value);
    }

    private static string LastButtonKey => "bti" + LevelSelectController.CurrentPrefsID.ToString(CultureInfo.InvariantCulture);

    private static bool HudEnabled => DebugController.GetDebugValue(DebugValueType.HUD_ENABLED);

    private static bool ItsFirstAttempt => GameManager.Instance is { AttemptsCounter: 0 };

    protected override void OnCreated()
    {
        base.OnCreated();
        if (DSBoardVersion)
        {
            fullScreenButton.OrNone()?.SetActive(false);
            fingerLoopAnim.OrNone()?.SetActive(false);
        }
        tapToPlay.OrNone()?.SetActive(false);
        newAvailableLabel.OrNone()?.HideImmediately();
    }

    public void Init()
    {
        for (var i = 0; i < adBadges.Length; i++)
            if (IsButtonUnlocked(i))
                adBadges[i].OrNone()?.SetActive(false);
    }

    /// <summary>Prepares the buttons for the current level.</summary>
    public void StartPreGameplay()
    {
        isShown = true;
        if (!HudEnabled)
            return;
        tutorialGuiAnim.OrNone()?.Show();
        HideControllsOnPlayMenuBoard();
        Init();
        var level = LevelSelectController.CurrentLevelIndex;
        foreach (var icons in iconsParents)
            for (var i = 0; i < icons.ChildCount; i++)
                icons.Child(i).Object.SetActive(i == level);
        disableAfterStartPreGameplayState.SetActive(false);
        foreach (var slide in preGameplayButtonsGuiAnims)
            slide.Show();
        FindHitObjects();
        if (ItsFirstAttempt)
            OfferFirstButtonOnly();
        Search.First<CrosspromoController>()?.Hide();
        showOnStartPreGameplay.OrNone()?.Show();
        // Select the button that was used last, or the first one if that is locked. Selecting a locked button would offer a video.
        if (invokeFirstButtonDownOnStartPreGameplay)
            PreButtonAction(IsButtonUnlockedVisually(LastButtonIndex) ? LastButtonIndex : 0);
    }

    private void FindHitObjects()
    {
        if (Search.Named(HitObjectsName) is not { } parent)
            return;
        hitObjects = [.. parent.Transform.Children];
        if (!disableHitObjects)
            return;
        foreach (var entry in hitObjects)
            entry.Object.SetActive(false);
    }

    /// <summary>Shows the object that belongs to the selected button, and hides that of the previous one.</summary>
    private void ShowHitObject(int index)
    {
        if (index >= hitObjects.Length)
            return;
        for (var i = 0; i < hitObjects.Length; i++)
            if (i == index || disableHitObjects)
                hitObjects[i].Object.SetActive(i == index);
    }

    private void OfferFirstButtonOnly()
    {
        buttonSlotBgs.SetActive(false);
        for (var i = 1; i < preGameplayButtonsSceneObjects.Length; i++)
            preGameplayButtonsSceneObjects[i].SetActive(false);
        if (hardcodedCenterFirstItemOnFirstAttempt && preGameplayButtonsSceneObjects.Length > 0)
        {
            var first = preGameplayButtonsSceneObjects[0].Transform;
            first.LocalPosition = first.LocalPosition with { X = 0 };
            first.LocalScale *= FirstButtonScale;
        }
        if (!DSBoardVersion)
            return;
        if (hitObjects.Length > 0)
            hitObjects[0].Object.SetActive(true);
        tapToPlay.OrNone()?.SetActive(true);
        fingerLoopAnim.OrNone()?.SetActive(true);
        fullScreenButton.OrNone()?.SetActive(true);
    }

    /// <summary>Called when a finger touches a button, before the finger is lifted.</summary>
    public void PreButtonActionDown(int buttonIndex)
    {
        if (blockPreGameplayButtonDown || buttonDown || GameManager.inGameplay || !IsButtonUnlockedVisually(buttonIndex))
            return;
        if (usePowerBar)
            StartPowerBar(buttonIndex);
        var wasChosen = buttonIndex == LastButtonIndex;
        if (forceShootAfterClick)
        {
            blockPreGameplayButtonDown = true;
            if (!wasChosen)
            {
                CallLater(StartGameplay, forceShootAfterClickDelay);
                return;
            }
            StartGameplay();
            tapToPlayAnim.OrNone()?.Hide();
        }
        else if (actionOnButtonDownIfSelected && wasChosen)
        {
            StartGameplay();
        }
    }

    /// <summary>Called when the player has clicked a button. Selects that button.</summary>
    public void PreButtonAction(int buttonIndex)
    {
        if (GameManager.inGameplay)
            return;
        LastButtonIndex = buttonIndex;
        if (buttonIndex == 0 && hardcodedCenterFirstItemOnFirstAttempt && ItsFirstAttempt)
            preGameplayButtonsSceneObjects[0].SetActive(false);
        if (DSBoardVersion)
        {
            tapToPlay.OrNone()?.SetActive(false);
            tapToPlayAnim.OrNone()?.Hide();
            fingerLoopAnim.OrNone()?.SetActive(false);
            fullScreenButton.OrNone()?.SetActive(false);
        }
        if (!IsButtonUnlockedVisually(buttonIndex))
        {
            UnlockButton(buttonIndex, false);
            return;
        }
        tapToPlay.OrNone()?.SetActive(true);
        tapToPlayAnim.OrNone()?.Show();
        SetPower(buttonIndex);
        ShowHitObject(buttonIndex);
        if (startLevelOnButtonDown)
            StartRoutine(HideButtonsAfter(buttonIndex));
        StartChosen();
        Highlight(buttonIndex);
        if (setSpriteOnButtonDown && imageToSetSprite != null && spritesToSet.Length > 0)
            imageToSetSprite!.Sprite = spritesToSet[
                (buttonIndex + SpritesPerLevel * LevelSelectController.CurrentLevelIndex) % spritesToSet.Length
            ];
        OnButtonDownEvent?.Invoke(buttonIndex);
    }

    private void SetPower(int buttonIndex)
    {
        if (buttonIndex < Math.Min(powerValues.Length, SpritesPerLevel))
            PowerIndicator.power = powerValues[buttonIndex];
        if (usePowerBar)
            PowerIndicator.power *= StopPowerBar();
    }

    private void StartChosen()
    {
        if (DSBoardVersion)
        {
            MiniGameManager.Instance?.StartMiniGame();
            return;
        }
        if (!startLevelOnButtonDown || !allowStartGameplay)
            return;
        allowStartGameplay = false;
        if (startGameplayDelay > 0)
            tapToPlayAnim.OrNone()?.Hide();
        StartRoutine(StartAfterDelay());
    }

    private void Highlight(int buttonIndex)
    {
        for (var i = 0; i < buttonHighlight.Length; i++)
        {
            if (i == buttonIndex || forceHighlightLockedButtons && !IsButtonUnlocked(i))
                buttonHighlight[i].Show();
            else
                buttonHighlight[i].Hide();
        }
    }

    private IEnumerator HideButtonsAfter(int chosen)
    {
        for (var i = 0; i < preGameplayButtonsGuiAnims.Length; i++)
            if (i != chosen)
                preGameplayButtonsGuiAnims[i].Hide();
        yield return Wait.RealSeconds(ButtonsLeave);
        HideButtons();
    }

    public void HideButtons()
    {
        foreach (var slide in preGameplayButtonsGuiAnims)
            slide.Hide();
    }

    /// <summary>Requests the start of the run, once per load of the scene.</summary>
    public void StartGameplay()
    {
        if (!allowStartGameplay)
            return;
        allowStartGameplay = false;
        HideButtons();
        foreach (var highlight in buttonHighlight)
            highlight.Hide();
        buttonSlotBgs.SetActive(false);
        tapToPlay.OrNone()?.SetActive(false);
        tapToPlayAnim.OrNone()?.Hide();
        if (useWeaponAnimationControllers)
        {
            WeaponAnimationController.playShoot = true;
            startGameplayDelay +=
                Search.All<WeaponAnimationController>().Find(static weapon => weapon.selected)?.startGameplayAdditionalDelay ?? 0;
        }
        StartRoutine(StartAfterDelay());
        tutorialGuiAnim.OrNone()?.Hide();
    }

    private IEnumerator StartAfterDelay()
    {
        if (startGameplayDelay > 0)
            yield return Wait.RealSeconds(startGameplayDelay);
        // Waits until the game is ready, because the start is requested only once and would otherwise be refused.
        while (GameManager.Instance is { IsReadyForRun: false })
            yield return null;
        GameManagerInstanceStartGameplay();
    }

    private void GameManagerInstanceStartGameplay()
    {
        isShown = false;
        GameManager.Instance?.StartGameplay();
        tapToPlayAnim.OrNone()?.Hide();
    }

    public void ShowTapToPlay()
    {
        tapToPlay.OrNone()?.SetActive(true);
        tapToPlayAnim.OrNone()?.Show();
        fullScreenButton.OrNone()?.SetActive(true);
        disableAfterStartPreGameplayState.SetActive(false);
    }

    public void HideControllsOnPlayMenuBoard()
    {
        if (BoardManager.Instance is { CurrentBoard: Board.playMenu } boards)
            boards.HideControlls();
    }
}
