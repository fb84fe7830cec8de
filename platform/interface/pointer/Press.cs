namespace Stage;

/// <summary>What one finger presses, from the moment it goes down until it is lifted.</summary>
internal sealed class Press
{
    public int Finger;
    public Vector2 Start;

    /// <summary>The object that was told of the press, and must also be told of the release.</summary>
    public SceneObject? Holder;

    /// <summary>The object that is clicked if the finger is lifted over it.</summary>
    public SceneObject? ClickTarget;

    /// <summary>
    /// Converts screen positions to positions in the pressed element. It uses the element's size from the start of the press, because a
    /// button may shrink while it is pressed.
    /// </summary>
    public Matrix3x2 FromScreen;
    public Rect Area;

    /// <summary>The pressed element of a <see cref="LayoutDocument"/>. Such documents lie in front of all canvases.</summary>
    public DocumentElement? DocumentElement;

    public Control? Dragged;
    public ScrollView? List;
    public bool Scrolls;
    public float ScrollFrom;

    /// <summary>The 2D or 3D collider under the press.</summary>
    public Component? Collider;

    /// <summary>
    /// Whether an interface element covered the collider. If so, the collider's <see cref="PointerEvents"/> are not raised.
    /// </summary>
    public bool ColliderCovered;

    public bool IsClickArea(Vector2 point) => Area.Contains(Vector2.Transform(point, FromScreen));
}
