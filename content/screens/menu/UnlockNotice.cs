namespace GameContent;

/// <summary>Slides in between the buttons of the play menu when a vehicle or character was unlocked, above the one that stands there.</summary>
internal static class UnlockNotice
{
    public static void Build(SceneObject canvas, string text)
    {
        var notice = Ui.Group(canvas, "UnlockNotice", Place.Fill()).Add<UnlockCarNotification>();
        var panel = Ui.Button(notice.Object, "Panel", Place.Top(0, 175, 612, 190), ScreenLook.Key(ScreenLook.Green));
        panel.OnClick.Bind(notice, static n => n.NotificationClicked());
        notice.notificationAnim = ScreenLook.Slide(panel.Object, GuiRectAnim.AnimDirection.left);
        notice.notificationAnim.disableObjectOnHide = true;
        notice.notificationImage = Sheet.Picture(panel.Object, "Vehicle", Place.Left(14, 6, 160, 160), null);
        ScreenLook.Text(panel.Object, "Text", Place.Fill(new Padding(180, 26, 18, 30)), text, 50, outline: 7);
    }
}
