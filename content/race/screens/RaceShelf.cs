namespace GameContent;

/// <summary>
/// Arranges the vehicle tiles of the selection screen: one row for each kind of ground, with rarer vehicles farther right.
/// </summary>
internal sealed class RaceShelf : Component
{
    private const int Columns = 3;

    public Vector2 tile;

    private bool _isMoved;

    /// <summary>Places the tiles when the selection screen is shown. They don't exist earlier.</summary>
    protected override void OnEnabled()
    {
        var rows = (Transform.ChildCount + Columns - 1) / Columns;
        for (var i = 0; i < Transform.ChildCount; i++)
            ((RectTransform)Transform.Child(i)).AnchoredPosition = new Vector2((i / rows - 1) * tile.X, -(i % rows + 0.5f) * tile.Y);
        var shelf = (RectTransform)Transform;
        shelf.SetSize(Axis.Vertical, rows * tile.Y);
    }

    /// <summary>Until the player scrolls, keeps the list at positions in which no row is cut off.</summary>
    protected override void LateStep()
    {
        _isMoved = BoardManager.Instance?.CurrentBoardIs(Board.carSelect) == true && (_isMoved || PlayerInput.PointerDown);
        var shelf = (RectTransform)Transform;
        if (!_isMoved)
            shelf.AnchoredPosition = shelf.AnchoredPosition with { Y = MathF.Round(shelf.AnchoredPosition.Y / tile.Y) * tile.Y };
    }
}
