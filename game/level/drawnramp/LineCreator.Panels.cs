/*
 * Switches panels by whole groups, with SetPanels as the common step that skips null entries.
 * HideAllPanels sets the starting state, BoardShown then picks groups by the number of attempts,
 * and BoardHidden hides them together with the play menu. ShowTabletButton swaps the tablet for
 * the menu groups and back. BoardHidden leaves tabletIsShown as it is, so that BoardShown can
 * bring the tablet back when the menu returns.
 */
namespace Game;

// Shows and hides the panels of the drawing tablet. The play menu shows the upgrades after the first attempt and the tablet's buttons after
// the second.
public sealed partial class LineCreator
{
    public GuiRectAnim?[] tabletAnim = [];

    /// <summary>Upgrade panels that are shown instead of the drawing tablet.</summary>
    public GuiRectAnim?[] tabletUpgradeAnim = [];

    /// <summary>Buttons that open and close the drawing tablet.</summary>
    public GuiRectAnim?[] tabletButtonAnim = [];

    public GuiRectAnim?[] tabletButtonTitlesAnim = [];
    public GuiRectAnim?[] tabletTutorialAnim = [];
    public GuiRectAnim?[] tabletTutorialAnim2 = [];

    private bool tabletIsShown;

    private bool HasPanels => tabletAnim.Length > 0;

    private void HideAllPanels()
    {
        foreach (
            var group in (GuiRectAnim?[][])
                [tabletAnim, tabletUpgradeAnim, tabletButtonAnim, tabletButtonTitlesAnim, tabletTutorialAnim, tabletTutorialAnim2]
        )
        {
            foreach (var panel in group)
            {
                if (panel == null)
                    continue;
                // Panels outside tabletAnim must disable their object when hidden, while those in
                // tabletAnim keep their own setting.
                panel.disableObjectOnHide |= group != tabletAnim;
                panel.HideImmediately();
            }
        }
    }

    private void BoardShown(Board board)
    {
        if (board != Board.playMenu || !HasPanels)
            return;
        // With 0 attempts only the titles show, with 1 the upgrades and tabletTutorialAnim2, and
        // with 2 or more the upgrades, buttons and titles.
        var attempts = Attempts;
        SetPanels(tabletAnim, false);
        SetPanels(tabletUpgradeAnim, attempts > 0);
        SetPanels(tabletButtonAnim, attempts > 1);
        SetPanels(tabletButtonTitlesAnim, attempts != 1);
        SetPanels(tabletTutorialAnim, false);
        SetPanels(tabletTutorialAnim2, attempts == 1);
        if (attempts == 1)
        {
            // Unsubscribes first, so that opening the menu twice during the same attempt doesn't
            // leave UpgradeTouched subscribed twice.
            ForgetUpgradeHint();
            UpgradeButton.OnButtonActionEvent += UpgradeTouched;
            UpgradeButton.OnPlayDontEnoughCoinsAnimEvent += UpgradeTouched;
        }
        if (tabletIsShown)
            ShowTabletButton();
    }

    private void BoardHidden(Board board)
    {
        if (board == Board.playMenu)
            SetAll(tablet: false, menu: false);
    }

    private void UpgradeTouched(UpgradeButton.UpgradeButtonTypeEnum type)
    {
        ForgetUpgradeHint();
        SetPanels(tabletTutorialAnim2, false);
        SetPanels(tabletButtonTitlesAnim, true);
    }

    private void ForgetUpgradeHint()
    {
        UpgradeButton.OnButtonActionEvent -= UpgradeTouched;
        UpgradeButton.OnPlayDontEnoughCoinsAnimEvent -= UpgradeTouched;
    }

    public void ShowTabletButton()
    {
        if (!HasPanels)
            return;
        SfxManager.PlayClick();
        // The first button panel decides: if it is shown, the tablet opens and the menu groups
        // hide. Otherwise, also when the group is empty or starts with null, the menu groups come
        // back.
        tabletIsShown = tabletButtonAnim is [{ show: true }, ..];
        SetAll(tabletIsShown, !tabletIsShown);
    }

    /// <summary>
    /// Hides both tutorial groups in either case, and passing false twice hides everything.
    /// </summary>
    private void SetAll(bool tablet, bool menu)
    {
        SetPanels(tabletAnim, tablet);
        SetPanels(tabletUpgradeAnim, menu);
        SetPanels(tabletButtonAnim, menu);
        SetPanels(tabletButtonTitlesAnim, menu);
        SetPanels(tabletTutorialAnim, false);
        SetPanels(tabletTutorialAnim2, false);
    }

    private static void SetPanels(GuiRectAnim?[] group, bool state)
    {
        foreach (var panel in group)
        {
            if (panel == null)
                continue;
            if (state)
                panel.Show();
            else
                panel.Hide();
        }
    }
}
