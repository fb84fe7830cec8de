namespace GameContent;

/// <summary>Comes up in the sky beside the settings of the play menu when a vehicle or character was unlocked: it hides nothing of the level.</summary>
internal sealed class UnlockNotice : Component
{
    public UnlockCarNotification notice = null!;

    public static void Build(SceneObject canvas, string text)
    {
        var notice = Ui.Group(canvas, "UnlockNotice", Place.Fill()).Add<UnlockCarNotification>();
        var panel = Ui.Button(notice.Object, "Panel", Place.TopRight(45 + MenuWays.Size + 12, MenuWays.Top, 270, 160), ScreenLook.Key(ScreenLook.Green));
        panel.OnClick.Bind(notice, static n => n.NotificationClicked());
        notice.notificationAnim = ScreenLook.Appear(panel.Object);
        notice.notificationAnim.disableObjectOnHide = true;
        notice.notificationImage = Sheet.Picture(panel.Object, "Vehicle", Place.Top(0, -22, 104, 104), null);
        notice.Object.Add<UnlockNotice>().notice = notice;
        ScreenLook.Text(panel.Object, "Text", Place.Fill(new Padding(14, 14, 70, 20)), text, 34, outline: 6);
    }

    /// <summary>A run has its own texts there.</summary>
    protected override void FrameStep()
    {
        if (GameManager.inGameplay && notice.notificationAnim!.show)
            notice.HideNotification();
    }
}
