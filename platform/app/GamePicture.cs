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
            Open(Screen.Width, Screen.Height, hidden: false);
        else if (options.Pictures)
            Open(options.PictureWidth, options.PictureWidth * Screen.Height / Screen.Width, hidden: true);
        else
            _window = null;
    }

    /// <summary>
    /// Opens the window, or a hidden one for images that are only saved. The next run reuses a hidden window that has the right size.
    /// </summary>
    private static void Open(int width, int height, bool hidden)
    {
        _window = GameWindow.Current;
        if (_window is { IsHidden: true } && hidden && _window.Width == width && _window.Height == height)
            return;
        Close();
        _window = GameWindow.Open(DeviceFacts.ProductName, width, height, hidden);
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

    /// <summary>Closes the window at the end of a <see cref="GameRun"/>. A hidden window is kept for the next one.</summary>
    public static void Reset()
    {
        if (_window is { IsHidden: false })
            Close();
        _window = null;
        _shownAt = null;
    }

    private static void Close()
    {
        _window?.Dispose();
        _window = null;
    }
}
