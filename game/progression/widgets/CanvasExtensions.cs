namespace Game;

/// <summary>Converts points of the world and of the screen to positions on a canvas.</summary>
public static class CanvasExtensions
{
    /// <param name="camera">The camera to use. If none is given, the canvas's own.</param>
    /// <param name="area">The element to which the position is relative. If none is given, the canvas.</param>
    public static Vector2 WorldToCanvas(this Canvas canvas, Vector3 position, Camera? camera = null, RectTransform? area = null) =>
        (area ?? canvas.Rect).PlaceOf(position, camera ?? canvas.WorldCamera!);

    /// <summary>Converts a point of the world to a position in an interface element that fills the screen.</summary>
    public static Vector2 PlaceOf(this RectTransform area, Vector3 position, Camera camera)
    {
        var view = camera.WorldToViewport(position);
        return area.PlaceOf(new Vector2(view.X, view.Y));
    }

    /// <param name="camera">The camera to use, or null for the canvas's own. If it draws into a texture, the texture's size counts as the
    /// screen's.</param>
    /// <param name="area">The element to which the position is relative. If none is given, the canvas.</param>
    public static Vector2 ScreenToCanvas(this Canvas canvas, Vector2 position, Camera? camera = null, RectTransform? area = null)
    {
        var size = (camera ?? canvas.WorldCamera) is { Target: { } picture } ? new Vector2(picture.Width, picture.Height) : Screen.Size;
        return (area ?? canvas.Rect).PlaceOf(position / size);
    }

    private static Vector2 PlaceOf(this RectTransform area, Vector2 view) => (view - area.Pivot) * area.Size;
}
