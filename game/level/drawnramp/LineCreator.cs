using System.Globalization;

namespace Game;

/// <summary>The tablet on which the player draws the ramp, as a chain of straight parts.</summary>
public sealed partial class LineCreator : Component
{
    private const string SavedLinesKey = "SavedLastLines";
    private const string ClearLinesKey = "ClearLinesValue";
    private const string VideoChunksKey = "VideoChunkCount";
    private const string ChunkTextFormat = "{0}/{1}";

    /// <summary>Maximum number of straight parts that a drawn ramp can have.</summary>
    private const int MaxLineLength = 30;

    private const int AttemptsBeforeVideos = 2;

    /// <summary>
    /// Whether the next attempt starts with the ramp from the last attempt. This value survives a reload of the scene, and a win resets it.
    /// </summary>
    public static bool RevertLastLinesAndCreateIt;

    private static LineCreator? instance;

    /// <summary>Minimum length of a straight part of the drawn ramp, in units of the drawing tablet.</summary>
    public float minPartHeight = 20;

    /// <summary>Maximum length of a straight part of the drawn ramp, in units of the drawing tablet.</summary>
    public float maxPartHeight = 55;

    /// <summary>Added to the hand pointer's position to convert it to the coordinates of the line's parts.</summary>
    public Vector2 handPointerDeltaPos = new(0, 500);

    // Pitch of the sound when the player places a part of the ramp:
    public float pitchStart = 0.5f;
    public float pitchDelta = 0.01f;

    /// <summary>Whether the player must draw a ramp before the run can start.</summary>
    public bool startOnlyWhenChunks = true;

    public bool clearLinesOnSucces = true;

    public bool alwaysUseTutorialRamp;

    /// <summary>Parent of the ready-made ramp that the player gets on the first level.</summary>
    public SceneObject? tutorialRamp;

    /// <summary>The first part, and the template for the others.</summary>
    public LinePart? linePart;

    public RectTransform? handPointer;
    public Canvas? canvas;
    public Button? playButton;
    public Button? trashButton;
    public Button? undoButton;
    public Toggle? clearLinesToggle;
    public UiText? chunksText;
    public SceneObject? videoButtonParent;

    /// <summary>Animations that pulse when the player has no more parts to draw with.</summary>
    public AnimatedObject?[] pulseNoLineAnims = [];

    public GuiRectAnim? tapGuiAnim;
    public GuiRectAnim? drawGuiAnim;

    private readonly LinePart[] lineParts = new LinePart[MaxLineLength];
    private readonly float[] _angles = new float[MaxLineLength];
    private List<LinePart> _tutorialParts = [];
    private DrawedRampController? rampController;
    private Vector2 handPointerDefaultPos;
    private Vector2 partDefaultPos;
    private bool isReady;
    private bool canStartGame;
    private bool pulseAnimState;

    public static LineCreator? Instance => SceneSingleton.Find(ref instance);

    /// <summary>Number of additional ramp parts that the player has earned by watching videos.</summary>
    public static int VideoChunkCount
    {
        get => Preferences.Get(VideoChunksKey, 0);
        private set => Preferences.Set(VideoChunksKey, value);
    }

    /// <summary>The last drawing: its parts in order, separated by number signs.</summary>
    public static string SavedLastLines
    {
        get => Preferences.Get(SavedLinesKey, "");
        private set => Preferences.Set(SavedLinesKey, value);
    }

    /// <summary>Whether the player's drawn ramps are discarded instead of saved.</summary>
    public bool ClearLines
    {
        get => Preferences.Get(ClearLinesKey, 0) == 1;
        private set => Preferences.Set(ClearLinesKey, value ? 1 : 0);
    }

    private static int Attempts => GameManager.Instance?.AttemptsCounter ?? 0;

    protected override void OnCreated()
    {
        HideAllPanels();
        Subscribe();
        if (clearLinesToggle != null)
        {
            clearLinesToggle.Value = ClearLines;
            clearLinesToggle.OnChanged.Add(SetClearLines);
        }
        SetButtons(false);
        partDefaultPos = linePart!.Rect.AnchoredPosition;
        handPointerDefaultPos = handPointer!.AnchoredPosition;
        MakeParts(linePart);
        if (tutorialRamp != null)
        {
            _tutorialParts = tutorialRamp.AllBelow<LinePart>();
            tutorialRamp.SetActive(alwaysUseTutorialRamp || IsFirstLevel);
        }
        if (LevelSelectController.Instance is { IsLevelLoaded: true })
            InitLineCreator();
        else
            LevelSelectController.LevelLoadedEvent += LevelLoaded;
    }

    private void Subscribe()
    {
        CarParameterManager.EngineUpgradeEvent += EngineUpgraded;
        if (GameManager.Instance is { } game)
            game.OnGameplayStart += GameplayStarted;
        if (BoardManager.Instance is not { } boards)
            return;
        boards.OnBoardShow += BoardShown;
        boards.OnBoardHide += BoardHidden;
    }

    protected override void OnDestroyed()
    {
        // Discards the drawn ramp after a win, because the next level needs another one.
        if (GameManager.win)
            RevertLastLinesAndCreateIt = false;
        CarParameterManager.EngineUpgradeEvent -= EngineUpgraded;
        LevelSelectController.LevelLoadedEvent -= LevelLoaded;
        ForgetUpgradeHint();
        if (GameManager.Instance is { } game)
            game.OnGameplayStart -= GameplayStarted;
        if (BoardManager.Instance is not { } boards)
            return;
        boards.OnBoardShow -= BoardShown;
        boards.OnBoardHide -= BoardHidden;
    }

    private void MakeParts(LinePart pattern)
    {
        lineParts[0] = pattern;
        for (var i = 1; i < lineParts.Length; i++)
        {
            lineParts[i] = Copy(pattern, pattern.Transform.Parent);
            lineParts[i].Object.Name = "Part_" + i.ToString(CultureInfo.InvariantCulture);
        }
        foreach (var part in lineParts)
            part.Object.SetActive(false);
    }

    private static bool IsFirstLevel => LiveOpsManager.Instance is { } bonus
        ? bonus.missionIndex == 0 && bonus.variantIndex == 0
        : LevelSelectController.CurrentLevelIndex == 0 && LevelSelectController.Instance is not { CurrentVariantIndex: > 0 };

    private void LevelLoaded(string levelName, bool success, SceneObject[]? rootObjects)
    {
        LevelSelectController.LevelLoadedEvent -= LevelLoaded;
        InitLineCreator();
    }

    private void InitLineCreator()
    {
        if (Attempts > 0)
            RevertLines();
        else
            RevertDefaultLines(false);
        SetChunkText();
        isReady = true;
    }

    private void EngineUpgraded(int level)
    {
        SetChunkText();
        SetPulseAnim(false);
    }

    private void GameplayStarted()
    {
        PointerUp();
        SaveLines();
        tapGuiAnim.OrNone()?.Hide();
        drawGuiAnim.OrNone()?.Hide();
    }

    public void StartGameplay()
    {
        if (canStartGame || !startOnlyWhenChunks)
            GameManager.Instance?.StartGameplay();
    }

    private void ShowTapAnim()
    {
        if (partIndex <= 0 || canStartGame)
            return;
        canStartGame = true;
        tapGuiAnim.OrNone()?.Show();
        drawGuiAnim.OrNone()?.Hide();
    }

    private void HideTapAnim()
    {
        if (!canStartGame)
            return;
        canStartGame = false;
        tapGuiAnim.OrNone()?.Hide();
        drawGuiAnim.OrNone()?.Show();
    }

    public void TabletChunkVideoButton() => QvPluginsBinding.Instance?.ShowVideo(BonusType.tablet_chunk);

    public void TabletChunkVideoSucces()
    {
        VideoChunkCount++;
        SetChunkText();
        SetPulseAnim(false);
    }

    private void SetChunkText()
    {
        var available = CarParameterManager.AvailableDrawRampChunks;
        if (chunksText != null)
            chunksText.Text = string.Format(
                CultureInfo.InvariantCulture,
                ChunkTextFormat,
                lineParts.Count(static part => part.completed),
                available
            );
        videoButtonParent.OrNone()?.SetActive(
            Attempts >= AttemptsBeforeVideos && available < CarParameterManager.MaxDrawRampChunksWithVideo);
    }

    private void SetPulseAnim(bool state)
    {
        if (pulseAnimState == state)
            return;
        pulseAnimState = state;
        foreach (var pulse in pulseNoLineAnims)
        {
            if (pulse == null)
                continue;
            if (state)
            {
                pulse.EnableLoop();
                pulse.Enable();
            }
            else
            {
                pulse.DisableLoop();
                pulse.EnableRewers();
            }
        }
    }

    private void SetButtons(bool state)
    {
        foreach (var button in (ReadOnlySpan<Button?>)[playButton, trashButton, undoButton])
            button.OrNone()?.Interactable = state;
    }

    /// <summary>Gives the level's ramp the drawn shape.</summary>
    private void InitRamp()
    {
        var any = false;
        for (var i = 0; i < lineParts.Length; i++)
        {
            var part = lineParts[i];
            any |= part.completed;
            _angles[i] = part.completed ? Maths.Repeat(part.Transform.Euler.Z, 360) : DrawedRampController.NoPiece;
        }
        if (any)
            ShowTapAnim();
        if (rampController == null)
            rampController = Search.First<DrawedRampController>();
        rampController.OrNone()?.InitRamp(_angles);
    }
}
