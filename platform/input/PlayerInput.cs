using System.Runtime.InteropServices;

namespace Stage;

/// <summary>The player's input. Its values don't change during a frame. Screen points are measured from the lower left.</summary>
public static class PlayerInput
{
    private const int KeyLimit = 512;

    private static readonly List<InputEvent> Arrived = [];
    private static readonly List<Finger> FingerList = [];
    private static readonly bool[] Held = new bool[KeyLimit];
    private static readonly int[] DownFrame = new int[KeyLimit];
    private static readonly int[] UpFrame = new int[KeyLimit];
    private static int _snapshot = 1;
    private static int _heldKeys;
    private static int _primary = int.MinValue;
    private static Vector2 _stick;

    /// <summary>Whether the left mouse button or the first finger went down in this frame.</summary>
    public static bool PointerDown { get; private set; }

    /// <summary>Whether the left mouse button or the first finger is down.</summary>
    public static bool PointerHeld { get; private set; }

    public static bool PointerUp { get; private set; }

    public static Vector2 PointerPosition { get; private set; }

    /// <summary>How far the mouse or finger has moved since the last frame, in screen units.</summary>
    public static Vector2 PointerMovement { get; private set; }

    /// <summary>Rotation of the mouse wheel in this frame. Up is positive.</summary>
    public static float Wheel { get; private set; }

    /// <summary>Whether any key, mouse button, finger or gamepad button went down in this frame.</summary>
    public static bool AnyDown { get; private set; }

    public static bool AnyHeld { get; private set; }

    public static int TouchCount
    {
        get
        {
            var count = 0;
            foreach (var finger in FingerList)
                if (finger.IsTouch)
                    count++;
            return count;
        }
    }

    public static Touch Touch(int index)
    {
        foreach (var finger in FingerList)
            if (finger.IsTouch && index-- == 0)
                return new Touch(finger.Id, finger.Position, finger.Position - finger.Before, finger.Phase);
        throw new ArgumentOutOfRangeException(nameof(index));
    }

    public static bool KeyDown(KeyCode key) => IsKey(key) && DownFrame[(int)key] == _snapshot;

    public static bool KeyHeld(KeyCode key) => IsKey(key) && Held[(int)key];

    public static bool KeyUp(KeyCode key) => IsKey(key) && UpFrame[(int)key] == _snapshot;

    /// <summary>Value of the "Horizontal" or "Vertical" axis, -1 to 1, from the arrow keys or the left stick.</summary>
    public static float Axis(string name) => name switch
    {
        "Horizontal" => Stronger(Keys(KeyCode.Left, KeyCode.Right), _stick.X),
        "Vertical" => Stronger(Keys(KeyCode.Down, KeyCode.Up), _stick.Y),
        _ => 0,
    };

    private static bool IsKey(KeyCode key) => key > KeyCode.None && (int)key < KeyLimit;

    private static float Keys(KeyCode less, KeyCode more) => (KeyHeld(more) ? 1 : 0) - (KeyHeld(less) ? 1 : 0);

    private static float Stronger(float a, float b) => Math.Abs(a) >= Math.Abs(b) ? a : b;

    internal static ReadOnlySpan<Finger> Fingers => CollectionsMarshal.AsSpan(FingerList);

    /// <summary>Adds an input event for the next frame, unless it belongs to an open page that covers the game.</summary>
    internal static void Take(InputEvent change)
    {
        if (!Pages.Take(change))
            Arrived.Add(change);
    }

    /// <summary>Releases everything that is held, because the window has lost the focus or a page has opened.</summary>
    internal static void ReleaseAll() => Take(new InputEvent(InputKind.ReleaseAll, 0, default));

    internal static void BeginFrame()
    {
        _snapshot++;
        PointerDown = PointerUp = false;
        Wheel = 0;
        AnyDown = false;
        var before = PointerPosition;
        FingerList.RemoveAll(static finger => finger.Phase == TouchPhase.Ended);
        foreach (ref var finger in CollectionsMarshal.AsSpan(FingerList))
        {
            finger.Before = finger.Position;
            finger.Phase = TouchPhase.Stationary;
        }

        // If the same finger or key changes twice, the second change waits for the next frame. Otherwise, a quick tap would be missed.
        var kept = 0;
        for (var i = 0; i < Arrived.Count; i++)
            if (IsBlocked(Arrived[i], kept) || !Apply(Arrived[i]))
                Arrived[kept++] = Arrived[i];
        Arrived.RemoveRange(kept, Arrived.Count - kept);

        PointerHeld = IndexOf(_primary) is >= 0 and var at && FingerList[at].Phase != TouchPhase.Ended;
        PointerMovement = PointerDown ? Vector2.Zero : PointerPosition - before;
        AnyHeld = _heldKeys > 0;
        foreach (var finger in FingerList)
            AnyHeld |= finger.Phase != TouchPhase.Ended;
    }

    private static bool IsBlocked(InputEvent change, int waiting)
    {
        for (var i = 0; i < waiting; i++)
            if (
                Arrived[i].Kind == InputKind.ReleaseAll
                || change.Kind == InputKind.ReleaseAll
                || Arrived[i].Id == change.Id && IsKeyEvent(Arrived[i]) == IsKeyEvent(change)
            )
                return true;
        return false;
    }

    private static bool IsKeyEvent(InputEvent change) => change.Kind is InputKind.KeyDown or InputKind.KeyUp;

    /// <summary>Carries out an input event. Returns false if it must wait for the next frame.</summary>
    private static bool Apply(InputEvent change) => change.Kind switch
    {
        InputKind.Down => Press(change.Id, change.Value),
        InputKind.Move => Move(change.Id, change.Value),
        InputKind.Up => Release(change.Id),
        InputKind.KeyDown => SetKey(change.Id, true),
        InputKind.KeyUp => SetKey(change.Id, false),
        InputKind.ReleaseAll => ReleaseHeld(),
        _ => Measure(change),
    };

    private static bool Measure(InputEvent change)
    {
        switch (change.Kind)
        {
            case InputKind.Wheel:
                Wheel += change.Value.Y;
                break;
            case InputKind.StickX:
                _stick.X = change.Value.X;
                break;
            case InputKind.StickY:
                _stick.Y = change.Value.Y;
                break;
        }
        return true;
    }

    private static int IndexOf(int id)
    {
        for (var i = 0; i < FingerList.Count; i++)
            if (FingerList[i].Id == id)
                return i;
        return -1;
    }

    private static bool Press(int id, Vector2 position)
    {
        // Presses on the bars beside the image don't count.
        if (!new Rect(0, 0, Screen.Width, Screen.Height).Contains(position))
            return true;
        if (IndexOf(id) is >= 0 and var at)
            return FingerList[at].Phase != TouchPhase.Ended;
        var primary = IndexOf(_primary);
        if (id >= 0 && primary >= 0 && FingerList[primary].Phase == TouchPhase.Ended)
            return false;
        FingerList.Add(new Finger { Id = id, Position = position, Before = position, Phase = TouchPhase.Began });
        AnyDown = true;
        if (id >= 0 && primary < 0)
        {
            _primary = id;
            PointerDown = true;
            PointerPosition = position;
        }
        return true;
    }

    private static bool Move(int id, Vector2 position)
    {
        if (id == _primary || id == Finger.Mouse && IndexOf(_primary) < 0)
            PointerPosition = position;
        var at = IndexOf(id);
        if (at < 0)
            return true;
        ref var finger = ref CollectionsMarshal.AsSpan(FingerList)[at];
        if (finger.Phase == TouchPhase.Stationary && finger.Position != position)
            finger.Phase = TouchPhase.Moved;
        finger.Position = position;
        return true;
    }

    private static bool Release(int id)
    {
        var at = IndexOf(id);
        if (at < 0)
            return true;
        ref var finger = ref CollectionsMarshal.AsSpan(FingerList)[at];
        if (finger.Phase == TouchPhase.Began)
            return false;
        finger.Phase = TouchPhase.Ended;
        if (id == _primary)
            PointerUp = true;
        return true;
    }

    private static bool SetKey(int key, bool down)
    {
        if (!IsKey((KeyCode)key) || Held[key] == down)
            return true;
        if ((down ? UpFrame : DownFrame)[key] == _snapshot)
            return false;
        Held[key] = down;
        _heldKeys += down ? 1 : -1;
        (down ? DownFrame : UpFrame)[key] = _snapshot;
        AnyDown |= down;
        return true;
    }

    private static bool ReleaseHeld()
    {
        for (var i = 0; i < FingerList.Count; i++)
            if (FingerList[i].Phase == TouchPhase.Began)
                return false;
        for (var key = 0; key < KeyLimit; key++)
            if (Held[key] && DownFrame[key] == _snapshot)
                return false;
        foreach (ref var finger in CollectionsMarshal.AsSpan(FingerList))
        {
            finger.TakenAway = finger.Phase != TouchPhase.Ended;
            Release(finger.Id);
        }
        for (var key = 0; key < KeyLimit; key++)
            SetKey(key, false);
        _stick = Vector2.Zero;
        return true;
    }

    /// <summary>Whether there is a gamepad that can shake.</summary>
    public static bool CanRumble => GameWindow.Current is { CanRumble: true };

    /// <summary>Makes all gamepads vibrate. Does nothing if there are none.</summary>
    /// <param name="strength">Strength of the vibration, 0 to 1.</param>
    public static void Rumble(float strength, double seconds) => GameWindow.Current?.Rumble(strength, seconds);

    internal static void Reset()
    {
        Arrived.Clear();
        FingerList.Clear();
        Array.Clear(Held);
        Array.Clear(DownFrame);
        Array.Clear(UpFrame);
        _snapshot = 1;
        _heldKeys = 0;
        _primary = int.MinValue;
        _stick = default;
        PointerDown = PointerHeld = PointerUp = AnyDown = AnyHeld = false;
        PointerPosition = PointerMovement = default;
        Wheel = 0;
    }
}
