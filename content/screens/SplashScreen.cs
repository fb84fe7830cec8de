namespace GameContent;

/// <summary>The first screen that players see.</summary>
internal static class SplashScreen
{
    private static readonly Color Sky = Color.Hex("#3FA9E5");
    private static readonly Color Glow = Color.Hex("#8FD3F5");

    private const string Picture = "Splash/Picture";

    /// <summary>Sets the edition's splash picture. Editions without one show a picture of the main game.</summary>
    public static void Register(ContentRegistry c, Func<Sprite> picture) => c.Asset(Picture, picture);

    public static Texture? TakePicture() => ContentStore.Load<Sprite>(Picture)?.Texture;

    /// <summary>Builds a scene that shows only the picture. It is visible while the main scene is being built.</summary>
    public static void Build(SceneBuilder _) => AddShown(Ui.Canvas("Splash"));

    public static void Build(SceneObject canvas)
    {
        var splash = Ui.Group(canvas, "Splash", Place.Fill()).Add<StartLogoController>();
        splash.canvasGroup = AddShown(splash.Object).Add<CanvasGroup>();
    }

    private static SceneObject AddShown(SceneObject parent)
    {
        var shown = Ui.Group(parent, "Shown", Place.Fill());
        Ui.Blocker(shown, "Ground", Sky);
        Ui.Box(shown, "Glow", Place.Middle(0, -200, 1300, 1300), Glow, BoxStyle.Round).Softness = 500;
        AddCloud(shown, -330, 800, 1);
        AddCloud(shown, 390, 660, 0.7f);
        AddCloud(shown, -400, -640, 0.7f);
        AddCloud(shown, 330, -760, 1.1f);
        Ui.Picture(shown, "Flight", Place.Middle(0, -170, 960, 960), ContentStore.Load<Sprite>(Picture));
        AddName(shown);
        return shown;
    }

    /// <summary>
    /// Adds the game's name. It is a plain text, because a localized label needs the framework's services, which start only after the
    /// splash screen.
    /// </summary>
    private static void AddName(SceneObject shown)
    {
        const float Width = 980;
        var name = ScreenLook.Number(shown, "Name", Place.Middle(0, 440, 1000, 220), 190, outline: 16);
        name.Text = DeviceFacts.ProductName.ToUpperInvariant();
        name.FontSize = (int)(name.FontSize * Math.Min(1, Width / name.PreferredWidth));
    }

    private static void AddCloud(SceneObject shown, float x, float y, float size)
    {
        var cloud = Ui.Group(shown, "Cloud", Place.Middle(x, y, 400 * size, 200 * size));
        foreach (
            var (left, up, width, height) in (ReadOnlySpan<(float, float, float, float)>)
                [(0, -50, 400, 90), (-70, -10, 170, 170), (60, 10, 210, 210)]
        )
            Ui.Box(cloud, "Puff", Place.Middle(left * size, up * size, width * size, height * size), Color.White, BoxStyle.Round);
    }
}
