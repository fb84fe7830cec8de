namespace GameContent;

/// <summary>The card that shows a prize that the player has won, with a button to take it.</summary>
internal static class Prize
{
    public static SceneObject Card(SceneObject parent, string name, string key, out Button take, float height = 800)
    {
        var card = Ui.Box(parent, name, Place.Middle(0, 60, 820, height), ScreenLook.Card with { Fill = ScreenLook.Ink }).Object;
        take = ScreenLook.Button(card, "Take", Place.Bottom(0, 56, 560, 180), key, ScreenLook.Green, 80);
        return card;
    }

    /// <summary>Lets the card grow out of nothing, and shrink back.</summary>
    public static AnimatedObject Grow(SceneObject card)
    {
        var grow = card.Add<AnimatedObject>();
        grow.useIndependentTime = true;
        grow.animDuration = 0.4f;
        grow.useScale = true;
        grow.scaleCurve = Curve.Flat((0, 0), (0.27f, 1.08f), (0.4f, 1));
        return grow;
    }
}
