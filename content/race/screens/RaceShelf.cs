namespace GameContent;

/// <summary>Sets the tiles into columns: one row for each kind of ground, rarer vehicles further right.</summary>
internal sealed class RaceShelf : Component
{
    private const int Columns = 3;

    public Vector2 tile;

    /// <summary>The tiles are there before the board shows for the first time.</summary>
    protected override void OnEnabled()
    {
        var rows = (Transform.ChildCount + Columns - 1) / Columns;
        for (var i = 0; i < Transform.ChildCount; i++)
            ((RectTransform)Transform.Child(i)).AnchoredPosition = new Vector2((i / rows - 1) * tile.X, -(i % rows) * tile.Y);
        var shelf = (RectTransform)Transform;
        shelf.SetSize(Axis.Vertical, rows * tile.Y);
    }
}
