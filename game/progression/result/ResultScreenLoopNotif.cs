/*
 * Shows a message when the player wins the last level of a round, either on the result screen or,
 * with showOnStart, when the game is started afterwards. A win reaches OnBoardAnimationsEvent,
 * which shows the message or, for the start variant, resets ClosedKey. Hide sets ClosedKey to 1,
 * so a closed message stays away at later starts until another win.
 */
namespace Game;

/// <summary>Tells the player that all levels are completed and start again.</summary>
public sealed class ResultScreenLoopNotif : Component
{
    private const string ClosedKey = "RSLN_WSOLS";

    /// <summary>Whether the message is shown at the start of the game instead of on the result screen.</summary>
    public bool showOnStart;

    public SceneObject? inputBlock;
    public GuiImageAnim?[] guiImage = [];
    public GuiRectAnim?[] guiAnims = [];

    private static ResultScreenLoopNotif? _shown;

    private bool isShowed;

    public static bool IsShowed => _shown != null;

    protected override void OnCreated()
    {
        guiImage.HideImmediately();
        guiAnims.HideImmediately();
        ResultScreenManager.OnResultPageShowEvent += OnBoardAnimationsEvent;
        Transform.LocalPosition = Vector3.Zero;
    }

    protected override void OnDestroyed() => ResultScreenManager.OnResultPageShowEvent -= OnBoardAnimationsEvent;

    protected override IEnumerator FirstFrameRoutine()
    {
        while (StartLogoController.IsShowed)
            yield return null;
        if (showOnStart && EndsLoop(levelsBefore: 1) && Preferences.Get(ClosedKey, 0) != 1)
            Show();
    }

    public void OnBoardAnimationsEvent(bool finish)
    {
        if (!finish)
            return;
        if (showOnStart)
            Preferences.Set(ClosedKey, 0);
        else if (EndsLoop(levelsBefore: 0))
            Show();
    }

    /// <summary>
    /// With 10 levels, TotalLevelID 10 ends a round on the result screen (10 % 10 = 0), and 11 does
    /// so at the start ((11 - 1) % 10 = 0). The minimum of 2 keeps out ID 1, which would also give
    /// 0 at the start.
    /// </summary>
    private static bool EndsLoop(int levelsBefore) =>
        LevelSelectController.Instance is { TotalLevelID: >= 2, levelParameters.Length: > 0 } levels
        && (levels.TotalLevelID - levelsBefore) % levels.levelParameters.Length == 0;

    public void Show()
    {
        // The highest loop count that still shows the message is 0 on the result screen and 1 at
        // the start; LongLoopNotice raises these to 2 and 3.
        var max = (showOnStart ? 1 : 0) + (ResultEditions.LongLoopNotice.HasCurrent ? 2 : 0);
        if (isShowed || LevelSelectController.Instance is not { } levels || levels.TotalLoopCount > max)
            return;
        isShowed = true;
        _shown = this;
        inputBlock.OrNone()?.SetActive(true);
        guiImage.Show();
        guiAnims.Show();
    }

    public void Hide()
    {
        if (!isShowed)
            return;
        isShowed = false;
        _shown = null;
        Preferences.Set(ClosedKey, 1);
        inputBlock.OrNone()?.SetActive(false);
        guiImage.Hide();
        guiAnims.Hide();
    }
}
