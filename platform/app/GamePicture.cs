namespace Stage;

/// <summary>The picture of a frame: what the cameras see, then the interface. Into the window, or a hidden one for files.</summary>
internal static class GamePicture
{
    private static GameWindow? _window;

    public static void Start(RunOptions options)
    {
        if (options.Window)
            _window = GameWindow.Open(DeviceFacts.ProductName, Screen.Width, Screen.Height, hidden: false);
        else if (options.Pictures)
            _window = GameWindow.Open(DeviceFacts.ProductName, options.PictureWidth, options.PictureWidth * Screen.Height / Screen.Width, hidden: true);
    }

    public static void Draw()
    {
        if (_window is null)
            return;
        Gpu.SetTarget(null);
        Gpu.Clear(new Vector4(0, 0, 0, 1), depth: true);
        InterfaceRenderer.Draw(_window.Phone);
    }

    /// <summary>As it stands in the window, without the bars beside it.</summary>
    public static void Save(string file)
    {
        if (_window is null)
            return;
        var area = _window.Phone;
        var pixels = new uint[area.Width * area.Height];
        Gpu.ReadWindow(area, pixels);
        File.WriteAllBytes(file, PictureFile.EncodePng(pixels, area.Width, area.Height));
    }

    public static void Play()
    {
        if (_window is not null)
            WindowLoop.Run(_window);
    }

    public static void Close()
    {
        _window?.Dispose();
        _window = null;
    }
}
