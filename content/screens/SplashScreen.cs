namespace GameContent;

/// <summary>The first thing of all.</summary>
internal static class SplashScreen
{
    private static readonly Color Sky = Color.Hex("#3FA9E5");
    private static readonly Color Glow = Color.Hex("#8FD3F5");

    /// <param name="picture">The first level, unless the edition has another one.</param>
    public static void Build(SceneObject canvas, Sprite? picture = null)
    {
        var splash = Ui.Group(canvas, "Splash", Place.Fill()).Add<StartLogoController>();
        var shown = Ui.Group(splash.Object, "Shown", Place.Fill());
        splash.canvasGroup = shown.Add<CanvasGroup>();
        Ui.Blocker(shown, "Ground", Sky);
        Ui.Box(shown, "Glow", Place.Middle(0, -200, 1300, 1300), Glow, BoxStyle.Round).Softness = 500;
        AddCloud(shown, -330, 800, 1);
        AddCloud(shown, 390, 660, 0.7f);
        AddCloud(shown, -400, -640, 0.7f);
        AddCloud(shown, 330, -760, 1.1f);
        Ui.Picture(shown, "Flight", Place.Middle(0, -170, 960, 960), picture ?? LevelPictures.Flight);
        ScreenLook.Text(shown, "Name", Place.Middle(0, 440, 1000, 220), "", 190, outline: 16).Text = "MORVALT";
    }

    private static void AddCloud(SceneObject shown, float x, float y, float size)
    {
        var cloud = Ui.Group(shown, "Cloud", Place.Middle(x, y, 400 * size, 200 * size));
        foreach (var (left, up, width, height) in (ReadOnlySpan<(float, float, float, float)>)[(0, -50, 400, 90), (-70, -10, 170, 170), (60, 10, 210, 210)])
            Ui.Box(cloud, "Puff", Place.Middle(left * size, up * size, width * size, height * size), Color.White, BoxStyle.Round);
    }
}
