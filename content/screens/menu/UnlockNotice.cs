namespace GameContent;

/// <summary>Comes out at the top of the play menu, where it hides nothing of the course, when a vehicle or a character was unlocked.</summary>
internal sealed class UnlockNotice : Component
{
    public UnlockCarNotification notice = null!;

    public static void Build(SceneObject canvas, string text)
    {
        var notice = Ui.Group(canvas, "UnlockNotice", Place.Fill()).Add<UnlockCarNotification>();
        var panel = Ui.Button(notice.Object, "Panel", Place.Top(28, 47, 302, 108), ScreenLook.Key(ScreenLook.Green));
        panel.OnClick.Bind(notice, static n => n.NotificationClicked());
        notice.notificationAnim = ScreenLook.Appear(panel.Object);
        notice.notificationAnim.disableObjectOnHide = true;
        notice.notificationImage = Sheet.Picture(panel.Object, "Vehicle", Place.Left(12, 5, 84, 84), null);
        notice.Object.Add<UnlockNotice>().notice = notice;
        ScreenLook.Text(panel.Object, "Text", Place.Fill(new Padding(102, 16, 12, 24)), text, 28, outline: 4);
    }

    /// <summary>A run has its own texts there.</summary>
    protected override void FrameStep()
    {
        if (GameManager.inGameplay && notice.notificationAnim!.show)
            notice.HideNotification();
    }
}
