namespace Game;

/// <summary>Buttons of a list that slide in one after the other.</summary>
internal static class TilePlacing
{
    /// <summary>Leaves the places to the layout, and sets how fast the tile's first child comes in.</summary>
    public static void Place(Component tile, float slideSpeed)
    {
        tile.Transform.LocalPosition = Vector3.Zero;
        if (tile.Transform.ChildCount > 0)
        {
            var face = tile.Transform.Child(0);
            face.LocalPosition = Vector3.Zero;
            if (face.Get<GuiRectAnim>() is { } slide)
                slide.speed = slideSpeed;
        }
        tile.Object.SetActive(true);
    }
}
