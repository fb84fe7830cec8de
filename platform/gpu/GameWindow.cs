using SDL;
using static SDL.SDL3;

namespace Stage;

/// <summary>
/// The game's window and its events. It can be hidden, to draw images that are only saved to files. There is only one at a time.
/// </summary>
internal sealed unsafe class GameWindow : IDisposable
{
    private readonly SDL_Window* _window;
    private readonly SDL_GLContextState* _context;
    private readonly List<WindowEvent> _events = [];
    private bool _shown;
    private readonly List<nint> _gamepads = [];
    private bool _calls;
    private bool _disposed;

    /// <summary>Whether the last event of the left mouse button was a press.</summary>
    private bool _pressed;

    private GameWindow(SDL_Window* window, SDL_GLContextState* context, bool hidden)
    {
        _window = window;
        _context = context;
        IsHidden = hidden;
        Measure();
    }

    public static GameWindow? Current { get; private set; }

    /// <summary>Whether the window is invisible. Images are then only saved to files or used by code.</summary>
    public bool IsHidden { get; }

    public bool IsMinimised { get; private set; }

    /// <summary>Width in pixels.</summary>
    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>Time for which the display shows each image, in milliseconds, or 0 if it is unknown.</summary>
    public double DisplayMilliseconds { get; private set; }

    /// <summary>The area of the game's image in the window.</summary>
    public PixelArea Phone { get; private set; }

    /// <summary>The events that the last call of <see cref="ReadEvents"/> has found.</summary>
    public IReadOnlyList<WindowEvent> Events => _events;

    /// <summary>
    /// Opens the window. Returns null if the machine can't draw a hidden image; the log tells why. If a visible window can't be opened,
    /// the game ends.
    /// </summary>
    public static GameWindow? Open(string title, int width, int height, bool hidden)
    {
        // Sets the name that the task bar shows. Otherwise, it would show the name of the runtime.
        SDL_SetAppMetadata(title, DeviceFacts.Version, DeviceFacts.PackageId);
        SDL_SetHint(SDL_HINT_APP_ID, title);
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
        // Pens are reported as fingers. If they were also reported as a mouse, each press would count twice.
        SDL_SetHint(SDL_HINT_PEN_MOUSE_EVENTS, "0");
        // The press that brings the window to the front also counts in the game. Otherwise, holding it would do nothing.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        // This driver draws without a display. It needs EGL, which Windows lacks, so Windows hides a window of its usual driver.
        if (hidden && !OperatingSystem.IsWindows())
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
            return Fail("there is no display", hidden);
        SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD);
        if (!hidden)
            (width, height) = FitToDisplay(width, height);

        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, (int)SDL_GLContextFlag.SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        // The window needs no depth buffer, because finished images are copied into it.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        var flags =
            SDL_WindowFlags.SDL_WINDOW_OPENGL
            | (
                hidden
                    ? SDL_WindowFlags.SDL_WINDOW_HIDDEN
                    : SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY
            );
        var window = SDL_CreateWindow(title, width, height, flags);
        var context = window is null ? null : SDL_GL_CreateContext(window);
        if (context is null)
        {
            if (window is not null)
                SDL_DestroyWindow(window);
            return Fail("OpenGL 3.3 is missing", hidden);
        }
        SDL_GL_MakeCurrent(window, context);
        SDL_GL_SetSwapInterval(hidden ? 0 : 1);
        Current = new GameWindow(window, context, hidden);
        Gpu.Start(static name => SDL_GL_GetProcAddress(name));
        return Current;
    }

    private static GameWindow? Fail(string what, bool hidden)
    {
        var message = $"Nothing can be drawn, {what}: {SDL_GetError()}";
        if (!hidden)
            throw new StartException(message);
        EngineLog.Error(message);
        return null;
    }

    private static (int Width, int Height) FitToDisplay(int width, int height)
    {
        SDL_Rect area;
        var display = SDL_GetPrimaryDisplay();
        if (!SDL_GetDisplayUsableBounds(display, &area) || area.w <= 0)
            return (width, height);
        // Leaves room for the title bar, which grows with the display's scale. The window is centred, so as much stays free below it.
        var free = 2 * 32 * Math.Max(1, SDL_GetDisplayContentScale(display));
        var scale = Math.Min(1, Math.Min((float)area.w / width, (area.h - free) / height));
        return ((int)(width * scale), (int)(height * scale));
    }

    private void Measure()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(_window, &width, &height);
        Width = Math.Max(1, width);
        Height = Math.Max(1, height);
        Phone = PixelArea.Phone(Width, Height);
        var display = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(_window));
        DisplayMilliseconds = display is not null && display->refresh_rate > 0 ? 1000 / display->refresh_rate : 0;
    }

    public void ReadEvents()
    {
        _events.Clear();
        SDL_Event e;
        while (SDL_PollEvent(&e))
            Read(e);
        FindMissedClick();
    }

    /// <summary>
    /// Compares the left mouse button with that of the operating system. If the player releases it in another window, the window library
    /// misses the release on X11, and then also the next press.
    /// </summary>
    private void FindMissedClick()
    {
        float x, y;
        if ((SDL_GetMouseState(&x, &y) & SDL_MouseButtonFlags.SDL_BUTTON_LMASK) == 0)
            return;
        var pressed = (SDL_GetGlobalMouseState(null, null) & SDL_MouseButtonFlags.SDL_BUTTON_LMASK) != 0;
        // A press in another window doesn't count, even if that window covers this one.
        if (pressed == _pressed || pressed && (SDL_GetKeyboardFocus() != _window || SDL_GetMouseFocus() != _window))
            return;
        _pressed = pressed;
        Add(pressed ? WindowEventKind.MouseDown : WindowEventKind.MouseUp, ToScreen(x, y));
    }

    private void Read(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Add(WindowEventKind.MouseMoved, ToScreen(e.motion.x, e.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                // Converts the number of the mouse button. The library uses 1 for left, 2 for middle and 3 for right, the game 0 for left,
                // 1 for right and 2 for middle.
                if (e.button.button == SDL_BUTTON_LEFT)
                    _pressed = e.button.down;
                var button = e.button.button switch { 1 => 0, 3 => 1, 2 => 2, var other => other - 1 };
                Add(e.button.down ? WindowEventKind.MouseDown : WindowEventKind.MouseUp, ToScreen(e.button.x, e.button.y), button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Add(WindowEventKind.Wheel, new Vector2(e.wheel.x, e.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                Add(WindowEventKind.FingerDown, OfFinger(e.tfinger), (long)e.tfinger.fingerID);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                Add(WindowEventKind.FingerMoved, OfFinger(e.tfinger), (long)e.tfinger.fingerID);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Add(WindowEventKind.FingerUp, OfFinger(e.tfinger), (long)e.tfinger.fingerID);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                if (!e.key.repeat)
                    Add(WindowEventKind.KeyDown, default, (long)e.key.key);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                Add(WindowEventKind.KeyUp, default, (long)e.key.key);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_ADDED:
                if (SDL_OpenGamepad(e.gdevice.which) is var gamepad && gamepad is not null)
                    _gamepads.Add((nint)gamepad);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_REMOVED:
                var gone = SDL_GetGamepadFromID(e.gdevice.which);
                if (_gamepads.Remove((nint)gone))
                    SDL_CloseGamepad(gone);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_DOWN:
            case SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_UP:
                Add(e.gbutton.down ? WindowEventKind.ButtonDown : WindowEventKind.ButtonUp, default, e.gbutton.button);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_AXIS_MOTION:
                // Only the left stick is used. Code 0 is its x axis, 1 its y axis, which devices report as positive downward.
                if (e.gaxis.axis <= 1)
                    Add(
                        WindowEventKind.StickMoved,
                        e.gaxis.axis == 0 ? new Vector2(e.gaxis.value / 32767f, 0) : new Vector2(0, -e.gaxis.value / 32767f),
                        e.gaxis.axis
                    );
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                Measure();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                Add(WindowEventKind.FocusGained);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                Add(WindowEventKind.FocusLost);
                break;
            // On Wayland, the library doesn't learn that the window is minimised, only that it is completely hidden. macOS also reports
            // that when other windows cover this one.
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
            case SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED:
                IsMinimised = true;
                Add(WindowEventKind.Minimised);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED when (SDL_GetWindowFlags(_window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) == 0:
                IsMinimised = false;
                Add(WindowEventKind.Restored);
                break;
            case SDL_EventType.SDL_EVENT_QUIT:
            case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                Add(WindowEventKind.CloseAsked);
                break;
        }
    }

    private void Add(WindowEventKind kind, Vector2 position = default, long code = 0) =>
        _events.Add(new WindowEvent(kind, position, code));

    private Vector2 OfFinger(in SDL_TouchFingerEvent finger)
    {
        int width, height;
        SDL_GetWindowSize(_window, &width, &height);
        return ToScreen(finger.x * width, finger.y * height);
    }

    /// <summary>
    /// Converts a window position, measured from the upper left corner, to a position on the game's screen. The screen is 1080 units wide,
    /// and its positions are measured from the lower left corner.
    /// </summary>
    private Vector2 ToScreen(float x, float y)
    {
        int width, height;
        SDL_GetWindowSize(_window, &width, &height);
        var density = width > 0 ? (float)Width / width : 1;
        return new Vector2(x * density - Phone.X, Height - y * density - Phone.Y) * (1080f / Phone.Width);
    }

    public void SetSleepAllowed(bool allowed)
    {
        if (allowed)
            SDL_EnableScreenSaver();
        else
            SDL_DisableScreenSaver();
    }

    public bool CanRumble => _gamepads.Count > 0;

    /// <summary>Makes all gamepads vibrate.</summary>
    /// <param name="strength">Strength of the vibration, 0 to 1.</param>
    public void Rumble(float strength, double seconds)
    {
        var power = (ushort)(Maths.Clamp01(strength) * ushort.MaxValue);
        foreach (var gamepad in _gamepads)
            SDL_RumbleGamepad((SDL_Gamepad*)gamepad, power, power, (uint)(seconds * 1000));
    }

    /// <summary>Shows the text in the task bar, which blinks until the player returns to the window.</summary>
    public void CallPlayer(string text)
    {
        _calls = true;
        SDL_SetWindowTitle(_window, text);
        SDL_FlashWindow(_window, SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);
    }

    public void TakeBackCall()
    {
        if (_calls)
            SDL_SetWindowTitle(_window, DeviceFacts.ProductName);
        _calls = false;
    }

    public void BringToFront()
    {
        SDL_RestoreWindow(_window);
        SDL_RaiseWindow(_window);
    }

    public void Present()
    {
        if (IsHidden)
            return;
        // Handles window events. Some systems show a new window only after this call.
        SDL_PumpEvents();
        SDL_GL_SwapWindow(_window);
        if (_shown)
            return;
        _shown = true;
        if (DeviceFacts.ProductPicture?.Invoke() is { } picture)
            WindowIcon.Show(_window, picture);
        EventLines.Write("window.shown");
    }

    public void Dispose()
    {
        if (_disposed)
            return;
        _disposed = true;
        Gpu.Stop();
        SDL_GL_DestroyContext(_context);
        SDL_DestroyWindow(_window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        if (ReferenceEquals(Current, this))
            Current = null;
    }
}
