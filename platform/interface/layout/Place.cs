namespace Stage;

/// <summary>
/// The position and size of an element in its parent. Distances from an edge or corner are measured inward. Distances from the centre are
/// positive to the right and up.
/// </summary>
public readonly record struct Place(Vector2 AnchorMin, Vector2 AnchorMax, Vector2 Pivot, Vector2 Position, Vector2 Size)
{
    public static Place TopLeft(float x, float y, float width, float height) => At(0, 1, x, -y, width, height);

    public static Place Top(float x, float y, float width, float height) => At(0.5f, 1, x, -y, width, height);

    public static Place TopRight(float x, float y, float width, float height) => At(1, 1, -x, -y, width, height);

    public static Place Left(float x, float y, float width, float height) => At(0, 0.5f, x, y, width, height);

    public static Place Middle(float x, float y, float width, float height) => At(0.5f, 0.5f, x, y, width, height);

    public static Place Right(float x, float y, float width, float height) => At(1, 0.5f, -x, y, width, height);

    public static Place BottomLeft(float x, float y, float width, float height) => At(0, 0, x, y, width, height);

    public static Place Bottom(float x, float y, float width, float height) => At(0.5f, 0, x, y, width, height);

    public static Place BottomRight(float x, float y, float width, float height) => At(1, 0, -x, y, width, height);

    /// <summary>A rectangle of this size. It lies in the centre of the parent, unless a layout group arranges it.</summary>
    public static Place Sized(float width, float height) => Middle(0, 0, width, height);

    /// <summary>Fills the parent, except for a margin.</summary>
    public static Place Fill(float margin = 0) => Fill(new Padding(margin));

    public static Place Fill(Padding margin) => new(
        Vector2.Zero,
        Vector2.One,
        new Vector2(0.5f),
        new Vector2(margin.Left - margin.Right, margin.Bottom - margin.Top) / 2,
        new Vector2(-margin.Left - margin.Right, -margin.Top - margin.Bottom));

    /// <summary>A strip across the full width, at the upper edge.</summary>
    public static Place TopStrip(float y, float height, float margin = 0) =>
        new(new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 1), new Vector2(0, -y), new Vector2(-2 * margin, height));

    /// <summary>
    /// Returns this rectangle with another pivot, which is the point about which the element rotates and scales. (0.5, 0.5) is the centre.
    /// </summary>
    public Place Around(float x, float y)
    {
        var pivot = new Vector2(x, y);
        return this with { Pivot = pivot, Position = Position + (pivot - Pivot) * Size };
    }

    private static Place At(float anchorX, float anchorY, float x, float y, float width, float height)
    {
        var anchor = new Vector2(anchorX, anchorY);
        return new Place(anchor, anchor, anchor, new Vector2(x, y), new Vector2(width, height));
    }

    public void ApplyTo(RectTransform rect)
    {
        rect.AnchorMin = AnchorMin;
        rect.AnchorMax = AnchorMax;
        rect.Pivot = Pivot;
        rect.SizeDelta = Size;
        rect.AnchoredPosition = Position;
    }
}
