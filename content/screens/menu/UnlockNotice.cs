namespace GameContent;

/// <summary>
/// Tells players at the top of the play menu that a vehicle or a character was unlocked. The notice doesn't cover the target.
/// </summary>
internal sealed class UnlockNotice : Component
{
    /// <summary>
    /// How much lower the notice is if the needle of a power meter swings at the top, in pixels, so that the needle can be read.
    /// </summary>
    private const float DialOffset = 340;

    public UnlockCarNotification notice = null!;

    /// <param name="isBelowCoins">
    /// Whether to show the notice below the coins, for menus without buttons there. Otherwise it is below the banner of the hard mode.
    /// </param>
    public static void Build(SceneObject canvas, string text, bool isBelowCoins)
    {
        const float belowBand = MenuButton.Top + ExtremeSwitch.BandHeight + 10;
        var notice = Ui.Group(canvas, "UnlockNotice", Place.Fill()).Add<UnlockCarNotification>();
        var panel = Ui.Button(
            notice.Object,
            "Panel",
            isBelowCoins ? Place.TopLeft(MenuButton.SideMargin, MenuButton.Top, 318, 120) : Place.Top(156, belowBand, 318, 120),
            MenuButton.Plate
        );
        panel.OnClick.Bind(notice, static n => n.NotificationClicked());
        notice.notificationAnim = ScreenLook.Appear(panel.Object);
        notice.notificationAnim.disableObjectOnHide = true;
        notice.notificationImage = Sheet.Picture(panel.Object, "Vehicle", Place.Left(8, 0, 78, 78), null);
        notice.Object.Add<UnlockNotice>().notice = notice;
        ScreenLook.Text(panel.Object, "Text", Place.Fill(new Padding(88, 10, 8, 8)), text, 46);
    }

    protected override void OnFirstFrame()
    {
        if (Search.First<ShrinkingDial>() is not null)
            Transform.LocalPosition = new Vector3(0, -DialOffset, 0);
    }

    /// <summary>
    /// Hides the notice outside the play menu: runs show other texts in this place, other screens cover half of it, and the lucky wheel has
    /// its title there.
    /// </summary>
    protected override void FrameStep()
    {
        var isInMenu = BoardManager.Instance?.CurrentBoardIs(Board.playMenu) == true && !FortuneWheelPopup.IsShowed;
        if (!isInMenu && notice.notificationAnim!.show)
            notice.HideNotification();
    }
}
