namespace Stage;

/// <summary>
/// Shows interface elements on the screen: all descendants of its object. A canvas inside another canvas is drawn at its position in that
/// canvas.
/// </summary>
public sealed class Canvas : Component
{
    /// <summary>
    /// Canvases with a higher order are drawn on top. If the order is equal, the canvas that comes later in the scene is on top.
    /// </summary>
    public int Order;

    /// <summary>The camera that code uses to convert world positions to positions on this canvas. It isn't used for drawing.</summary>
    public Camera? WorldCamera;

    /// <summary>Updates the positions and sizes of all interface elements immediately.</summary>
    public static void ForceLayout() => Layout.Force();

    internal override void Attached()
    {
        if (Transform is not RectTransform rect)
            throw new InvalidOperationException($"The canvas \"{Name}\" needs an element: make its object with SceneObject.Element.");
        rect.Canvas = this;
        rect.CanvasChanged();
    }

    internal override void Removed()
    {
        if (Transform is RectTransform rect && ReferenceEquals(rect.Canvas, this))
        {
            rect.Canvas = null;
            rect.CanvasChanged();
        }
    }
}
