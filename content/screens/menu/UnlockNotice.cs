namespace GameContent;

/// <summary>Slides in below the settings of the play menu when a vehicle or character was unlocked: the target is seen beside it.</summary>
internal sealed class UnlockNotice : Component
{
    public UnlockCarNotification notice = null!;

    public static void Build(SceneObject canvas, string text)
    {
        var notice = Ui.Group(canvas, "UnlockNotice", Place.Fill()).Add<UnlockCarNotification>();
        var panel = Ui.Button(notice.Object, "Panel", Place.TopRight(45, MenuWays.Top + MenuWays.Size + 30, 400, 150), ScreenLook.Key(ScreenLook.Green));
        panel.OnClick.Bind(notice, static n => n.NotificationClicked());
        notice.notificationAnim = ScreenLook.Slide(panel.Object, GuiRectAnim.AnimDirection.right);
        notice.notificationAnim.disableObjectOnHide = true;
        notice.notificationImage = Sheet.Picture(panel.Object, "Vehicle", Place.Left(10, 6, 120, 120), null);
        notice.Object.Add<UnlockNotice>().notice = notice;
        ScreenLook.Text(panel.Object, "Text", Place.Fill(new Padding(134, 18, 14, 24)), text, 40, outline: 6);
    }

    /// <summary>A run has its own texts there.</summary>
    protected override void FrameStep()
    {
        if (GameManager.inGameplay && notice.notificationAnim!.show)
            notice.HideNotification();
    }
}
