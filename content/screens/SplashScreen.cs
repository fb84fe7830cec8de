namespace GameContent;

/// <summary>The first thing of all.</summary>
internal static class SplashScreen
{
    public static void Build(SceneObject canvas)
    {
        var splash = Ui.Group(canvas, "Splash", Place.Fill()).Add<StartLogoController>();
        var shown = Ui.Group(splash.Object, "Shown", Place.Fill());
        splash.canvasGroup = shown.Add<CanvasGroup>();
        Ui.Blocker(shown, "Ground", ScreenLook.Sun);
        var ramp = Ui.Box(shown, "Ramp", Place.Middle(0, -190, 760, 60), ScreenLook.Red, 30);
        ramp.Transform.LocalEuler = new Vector3(0, 0, 12);
        ScreenLook.Text(shown, "Name", Place.Middle(0, 60, 1000, 220), "", 190, outline: 16).Text = "MORVALT";
    }
}
