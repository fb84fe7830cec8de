namespace Game;

/// <summary>Positions the buttons of a list that slide in one after another.</summary>
internal static class TilePlacing
{
    /// <summary>
    /// Moves the tile to the list's origin. The list's layout moves it to its final place later. The tile's first child is the part that
    /// slides in, at the given speed.
    /// </summary>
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
