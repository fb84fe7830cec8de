namespace Stage;

/// <summary>Shows the elements below it on the screen. A nested canvas is drawn at its position within the outer one.</summary>
public sealed class Canvas : Component
{
    /// <summary>Canvases with a higher order are drawn on top. If the order is equal, scene order decides.</summary>
    public int Order;

    /// <summary>The camera with which other code converts world points. It isn't used for drawing.</summary>
    public Camera? WorldCamera;

    /// <summary>Lays out all canvases now, also groups whose created step has not run.</summary>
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
