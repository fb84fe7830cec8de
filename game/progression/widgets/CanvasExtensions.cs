namespace Game;

/// <summary>Where points of the world and of the screen lie on a canvas.</summary>
public static class CanvasExtensions
{
    /// <param name="camera">The canvas's own one when none is given.</param>
    /// <param name="area">The element that the position counts in; the canvas itself when none is given.</param>
    public static Vector2 WorldToCanvas(this Canvas canvas, Vector3 position, Camera? camera = null, RectTransform? area = null) =>
        ToCanvas(canvas, (camera ?? canvas.WorldCamera!).WorldToViewport(position), area);

    public static Vector2 ScreenToCanvas(this Canvas canvas, Vector2 position, RectTransform? area = null) =>
        ToCanvas(canvas, new Vector3(position / Screen.Size, 0), area);

    private static Vector2 ToCanvas(Canvas canvas, Vector3 view, RectTransform? area)
    {
        var rect = area ?? canvas.Rect;
        return (new Vector2(view.X, view.Y) - rect.Pivot) * rect.Size;
    }
}
