namespace GameContent;

/// <summary>Comes out at the top of the play menu, in the sky beside the target, when a vehicle or a character was unlocked.</summary>
internal sealed class UnlockNotice : Component
{
    /// <summary>Pixels by which it comes lower where a needle swings at the top, which is to be read.</summary>
    private const float BelowDial = 500;

    public UnlockCarNotification notice = null!;

    public static void Build(SceneObject canvas, string text)
    {
        var notice = Ui.Group(canvas, "UnlockNotice", Place.Fill()).Add<UnlockCarNotification>();
        var panel = Ui.Button(notice.Object, "Panel", Place.TopLeft(MenuKey.Edge, MenuKey.Top, 355, 112), MenuKey.Plate);
        panel.OnClick.Bind(notice, static n => n.NotificationClicked());
        notice.notificationAnim = ScreenLook.Appear(panel.Object);
        notice.notificationAnim.disableObjectOnHide = true;
        notice.notificationImage = Sheet.Picture(panel.Object, "Vehicle", Place.Left(16, 3, 88, 88), null);
        notice.Object.Add<UnlockNotice>().notice = notice;
        ScreenLook.Text(panel.Object, "Text", Place.Fill(new Padding(108, 18, 14, 22)), text, 36);
    }

    protected override void OnFirstFrame()
    {
        if (Search.First<PowerIndicator>() is not null)
            Transform.LocalPosition = new Vector3(0, -BelowDial, 0);
    }

    /// <summary>A run has its own texts there.</summary>
    protected override void FrameStep()
    {
        if (GameManager.inGameplay && notice.notificationAnim!.show)
            notice.HideNotification();
    }
}
