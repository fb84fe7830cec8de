using System.Globalization;
using Game;

namespace UI.LevelSelect;

/// <summary>
/// Marks the levels that an update has added, until the player has opened the screen for selecting levels. The button that opens this
/// screen is marked too.
/// </summary>
public sealed class LevelSelectPanelBadge : Component
{
    public delegate void InitializeLevelButtonBadgeHandler();
    public delegate void LevelButtonBadgeHandler(int index, bool enableBadge);

    public const string LevelSelectCountPref = "LevelSelectCount";
    public const string LevelSelectBadgePref = "LevelSelectBadge";
    public const string LevelWasInBuildPref = "LevelWasInBuild_{0}";

    private static LevelSelectPanelBadge? instance;

    public List<SceneObject> badgeObjects = [];

    private LevelSelectController.LevelSettings[] levelParams = [];

    /// <summary>Raised when the list of levels is ready, so that the button of each level can show or hide its badge.</summary>
    public static event InitializeLevelButtonBadgeHandler? InitializeLevelButtonBadgeEvent;

    public static event LevelButtonBadgeHandler? LevelButtonBadgeEvent;

    public static LevelSelectPanelBadge? Instance => SceneSingleton.Find(ref instance);

    /// <summary>How many levels the game had at its last start, or 0 before the first start.</summary>
    private static int LevelSelectCount
    {
        get => Preferences.Get(LevelSelectCountPref, 0);
        set => Preferences.Set(LevelSelectCountPref, value);
    }

    private static bool CanShowBadge
    {
        get => Preferences.Get(LevelSelectBadgePref, 0) == 1;
        set => Preferences.Set(LevelSelectBadgePref, value ? 1 : 0);
    }

    protected override void OnCreated()
    {
        instance = this;
        LevelSelectController.InitializedEvent += LevelControllerInitialized;
        if (BoardManager.Instance is { } boards)
            boards.OnBoardHide += BoardHide;
    }

    protected override void OnDestroyed()
    {
        LevelSelectController.InitializedEvent -= LevelControllerInitialized;
        if (BoardManager.Instance is { } boards)
            boards.OnBoardHide -= BoardHide;
    }

    public bool CanShowLevelBadge(int index) =>
        (uint)index < levelParams.Length && Preferences.Get(WasInBuild(index), 0) == 0;

    private void LevelControllerInitialized()
    {
        if (LevelSelectController.Instance is not { } levels)
            return;
        levelParams = levels.LevelParameters;
        var known = LevelSelectCount;
        if (known == 0)
        {
            CanShowBadge = false;
            for (var i = 0; i < levelParams.Length; i++)
                Preferences.Set(WasInBuild(i), 1);
        }
        else if (known < levelParams.Length)
        {
            CanShowBadge = true;
        }
        if (known < levelParams.Length)
            LevelSelectCount = levelParams.Length;
        ShowBadge(CanShowBadge);
        InitializeLevelButtonBadgeEvent?.Invoke();
        for (var i = 0; i <= levelParams.Length; i++)
            LevelButtonBadgeEvent?.Invoke(i, CanShowLevelBadge(i));
    }

    private void BoardHide(Board board)
    {
        if (board != Board.levelSelect)
            return;
        CanShowBadge = false;
        ShowBadge(false);
        for (var i = 0; i < levelParams.Length; i++)
        {
            if (!CanShowLevelBadge(i))
                continue;
            Preferences.Set(WasInBuild(i), 1);
            LevelButtonBadgeEvent?.Invoke(i, false);
        }
    }

    private void ShowBadge(bool shown)
    {
        foreach (var badge in badgeObjects)
            badge.SetActive(shown);
    }

    private string WasInBuild(int index) => string.Format(CultureInfo.InvariantCulture, LevelWasInBuildPref, levelParams[index].prefsID);
}
