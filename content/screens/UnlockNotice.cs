namespace GameContent;

/// <summary>Slides in below the coins when a vehicle was unlocked.</summary>
internal static class UnlockNotice
{
    public static void Build(SceneObject canvas)
    {
        var notice = Ui.Group(canvas, "UnlockNotice", Place.Fill()).Add<UnlockCarNotification>();
        var panel = Ui.Button(notice.Object, "Panel", Place.Top(0, 640, 860, 210), ScreenLook.Key(ScreenLook.Green));
        panel.OnClick.Bind(notice, static n => n.NotificationClicked());
        notice.notificationAnim = ScreenLook.Slide(panel.Object, GuiRectAnim.AnimDirection.left);
        notice.notificationAnim.disableObjectOnHide = true;
        notice.notificationImage = Sheet.Picture(panel.Object, "Vehicle", Place.Left(24, 6, 190, 190), null);
        ScreenLook.Text(panel.Object, "Text", Place.Fill(new Padding(230, 40, 20, 34)), "vehicle_unlocked_jump_short", 62, outline: 7);
    }
}
