namespace GameContent;

/// <summary>
/// A row of buttons for testers below the settings, with debug flags and free coins. It is shown only if a remote setting enables it.
/// </summary>
internal static class DebugStrip
{
    /// <param name="board">The root object of the settings screen, which is always active, even while the screen is hidden.</param>
    public static void Build(SceneObject board, SceneObject card, Place place)
    {
        var strip = Ui.Box(card, "Debug", place, ScreenLook.Card).Object;
        var debug = board.Add<DebugEnabler>();
        debug.debugPanel = strip;
        debug.debugToggles = [AddFlag(strip, 0, "SHOWCASE"), AddFlag(strip, 1, "HUD"), AddFlag(strip, 2, "TELEPORT")];
        var coins = Ui.Button(strip, "Coins", Place.Right(30, 0, 200, 110), ScreenLook.Key(ScreenLook.Sun) with { Shine = Color.Clear });
        ScreenLook.Number(coins.Object, "Text", Place.Fill(), 38, outline: 5).Text = "+10K";
        coins.OnClick.Bind(debug, static d => d.AddCoins());
    }

    private static Toggle AddFlag(SceneObject strip, int index, string name)
    {
        var left = 30 + index * 236;
        ScreenLook.Number(strip, "Name", Place.TopLeft(left, 14, 220, 44), 32).Text = name;
        return Ui.Toggle(
            strip,
            name,
            Place.BottomLeft(left + 70, 16, 80, 80),
            new BoxStyle { Fill = ScreenLook.Track, Radius = 20 },
            new BoxStyle { Fill = ScreenLook.Green, Radius = 12 });
    }
}
