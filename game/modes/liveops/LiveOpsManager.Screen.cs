/*
 * Fills the mission texts and turns groups of panels on or off for the bonus mode. InitMissions
 * calls ShowMission once per scene load, after it has chosen currentParameters, because the boost
 * text is read from them. ShowMission also starts listening for boards, and OnDestroyed in the
 * other half of the class stops that. From then on HandleBoardShow hides and restores the panels
 * as boards change.
 */
using System.Globalization;
using Utils.Localizations;

namespace Game;

// The panels and the camera that show the missions to the player.
public sealed partial class LiveOpsManager
{
    public UiText? missionLevelTitleTxt;
    public UiText? boostTxt;
    public UiText? missionTxt;
    public UiText? pointsTxt;

    /// <summary>Screens on which the panels of the missions are hidden.</summary>
    public List<Board> hideGuiOnBoards = [];

    public GuiRectAnim?[] normalModeGui = [];
    public GuiRectAnim?[] shotGui = [];
    public GuiRectAnim?[] pointsGui = [];
    public GuiRectAnim?[] skipGui = [];
    public SceneObject? outOfAmmoObject;

    /// <summary>Moves the side-view camera over the scene.</summary>
    public Scrollbar? cameraScrollbar;

    /// <summary>
    /// True while a board from hideGuiOnBoards has the panels hidden, so that the next board
    /// outside the list knows there is something to restore.
    /// </summary>
    private bool isGuiHidden;

    private void ShowMission()
    {
        var boost = currentParameters.boostUpgrade.ToString(CultureInfo.InvariantCulture);
        UiTexts.SetText(boostTxt, LocalizeString.GetLocalize("boost", "BOOST") + ": " + boost);
        UpdateMissionsTxt();
        UiTexts.SetText(missionLevelTitleTxt, LocalizeString.GetStringFormat("level_id", "LEVEL: {0}", Text(variantIndex + 1)));
        outOfAmmoObject.OrNone()?.SetActive(false);
        if (hideGuiOnBoards.Count > 0 && BoardManager.Instance is { } boards)
            boards.OnBoardShow += HandleBoardShow;
    }

    public void UpdateMissionsTxt()
    {
        if (missionTxt == null)
            return;
        // Indices count from 0 and the texts from 1: missionIndex 2 of 5 missions gives "TARGET
        // 3/5". The slingshot type counts the launcher's cars instead, and shows a fixed text when
        // there is no launcher.
        missionTxt.Text = liveOpsType == LiveOpsEnumType.DrawMode
            ? LocalizeString.GetStringFormat("target_counter", "TARGET {0}/{1}", Text(missionIndex + 1), Text(missionsCount))
            : SlingshotController.Instance is { } launcher
                ? Text(launcher.currentCarIndex + 1) + "/" + Text(launcher.carsCount)
                : "3/3";
    }

    private static string Text(int value) => value.ToString(CultureInfo.InvariantCulture);

    private void HandleBoardShow(Board board)
    {
        // A board outside the list changes nothing unless an earlier one hid the panels. Otherwise
        // any board would turn on panels that were off for another reason.
        var hide = hideGuiOnBoards.Contains(board);
        if (!hide && !isGuiHidden)
            return;
        isGuiHidden = hide;
        SetNormalModeGui(!hide);
        SetShotGui(!hide);
        SetPointsGui(!hide);
    }

    public void SetNormalModeGui(bool enabled) => normalModeGui.Turn(enabled);

    public void SetShotGui(bool enabled) => shotGui.Turn(enabled);

    public void SetPointsGui(bool enabled) => pointsGui.Turn(enabled);

    public void SetSkipGui(bool enabled) => skipGui.Turn(enabled);
}
