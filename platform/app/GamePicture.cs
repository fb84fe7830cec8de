using System.Diagnostics;

namespace Stage;

/// <summary>
/// The image of a frame: what the cameras see, with the interface on top. It is drawn into the window, or into a hidden one if it is only
/// saved to files.
/// </summary>
internal static class GamePicture
{
    private static GameWindow? _window;
    private static long? _shownAt;
    private static bool _isNew;

    /// <summary>Whether this run draws images, into a visible or a hidden window.</summary>
    public static bool IsWanted => _window is not null;

    public static void Start(RunOptions options)
    {
        if (options.Window)
            _window = GameWindow.Open(DeviceFacts.ProductName, Screen.Width, Screen.Height, hidden: false);
        else if (options.Pictures)
            _window = GameWindow.Open(
                DeviceFacts.ProductName,
                options.PictureWidth,
                options.PictureWidth * Screen.Height / Screen.Width,
                hidden: true
            );
    }

    public static void Draw()
    {
        _isNew = true;
        if (_window is not { IsMinimised: false })
            return;
        try
        {
            GlyphAtlas.BeginPicture();
            SceneRenderer.Draw(_window);
            InterfaceRenderer.Draw(_window.Phone);
            SceneRenderer.FillSides(_window);
        }
        catch (Exception error)
        {
            // The game continues even if drawing fails.
            EngineLog.Failure(null, error);
        }
    }

    /// <summary>
    /// Returns the finished image with the interface on it. If the window is hidden, the image is drawn now. Null if this run draws no
    /// images.
    /// </summary>
    public static Texture? Capture()
    {
        if (_window is null)
            return null;
        if (_window.IsHidden)
            Draw();
        var picture = new Texture(_window.Phone.Width, _window.Phone.Height, TextureFormats.Rgb24, mips: false);
        picture.ReadWindow(_window.Phone);
        return picture;
    }

    /// <summary>Writes the game's image to a PNG file, without the areas that fill a wide window on both sides of the image.</summary>
    public static void Save(string file)
    {
        if (Capture() is { } picture)
            File.WriteAllBytes(file, picture.EncodePng());
    }

    /// <summary>Draws and shows an image immediately, before the first frame of the game, for example the splash screen.</summary>
    public static void ShowAtOnce()
    {
        Draw();
        Present();
        _shownAt = Stopwatch.GetTimestamp();
    }

    /// <summary>Shows the new image in the window. If nothing new was drawn, the previous image stays.</summary>
    public static void Present()
    {
        if (_isNew)
            _window?.Present();
        _isNew = false;
    }

    public static void Play()
    {
        if (_window is not null)
            WindowLoop.Run(_window, _shownAt);
    }

    /// <summary>
    /// Closes the window at the end of a <see cref="GameRun"/>, even a hidden one. Otherwise, a later run that draws no images would try to
    /// draw, perhaps on another thread, where the window can't be used.
    /// </summary>
    public static void Reset()
    {
        _window?.Dispose();
        _window = null;
        _shownAt = null;
    }
}
