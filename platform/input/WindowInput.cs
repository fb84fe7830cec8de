/*
 * Turns each WindowEvent into InputEvents with the game's own finger and key numbers and queues
 * them through PlayerInput.Take. Take picks the branch by kind; while a scene loads,
 * TakeWithoutPresses filters the events first. Mouse buttons become fixed finger numbers, and
 * touches get theirs from a table that lasts between events. Minimising and close requests only
 * set flags here for other code to read.
 */
namespace Stage;

/// <summary>Converts window events to game input.</summary>
internal static class WindowInput
{
    /// <summary>
    /// Set in the codes of keys without a character. The rest is the position: 62 gives F1 + (62 -
    /// 58), which is F5.
    /// </summary>
    private const long NoCharacter = 1L << 30;

    /// <summary>
    /// Each slot holds a device's finger number plus 1, or 0 if free. The slot's index plus 1 is
    /// the game's finger number, 1 to 10.
    /// </summary>
    private static readonly long[] FingersDown = new long[10];
    private static Vector2 _mouse;

    /// <summary>
    /// Once set, this stays true until Reset.
    /// </summary>
    public static bool CloseAsked { get; private set; }

    public static bool IsMinimised { get; private set; }

    public static void Reset()
    {
        Array.Clear(FingersDown);
        CloseAsked = IsMinimised = false;
    }

    public static void Take(WindowEvent happened)
    {
        switch (happened.Kind)
        {
            case WindowEventKind.MouseMoved:
                _mouse = happened.Position;
                Send(InputKind.Move, Finger.Mouse, _mouse);
                // Mirrors through the centre: (200, 500) becomes (880, 1420). PlayerInput ignores
                // this move unless the second button is down.
                Send(InputKind.Move, Finger.Mirrored, Screen.Size - _mouse);
                break;
            case WindowEventKind.MouseDown or WindowEventKind.MouseUp:
                TakeButton(happened);
                break;
            case WindowEventKind.Wheel:
                // No finger has this number, so the event never has to wait behind a delayed
                // change of a finger.
                Send(InputKind.Wheel, int.MinValue, happened.Position);
                break;
            case WindowEventKind.FingerDown or WindowEventKind.FingerMoved or WindowEventKind.FingerUp:
                TakeFinger(happened);
                break;
            case WindowEventKind.KeyDown:
                Send(InputKind.KeyDown, (int)KeyOf(happened.Code), default);
                break;
            case WindowEventKind.KeyUp:
                Send(InputKind.KeyUp, (int)KeyOf(happened.Code), default);
                break;
            case WindowEventKind.ButtonDown:
                Send(InputKind.KeyDown, GamepadKey(happened.Code), default);
                break;
            case WindowEventKind.ButtonUp:
                Send(InputKind.KeyUp, GamepadKey(happened.Code), default);
                break;
            case WindowEventKind.StickMoved:
                // PlayerInput reads only X from StickX and only Y from StickY, so each event
                // changes one axis.
                Send(happened.Code == 0 ? InputKind.StickX : InputKind.StickY, int.MinValue, happened.Position);
                break;
            case WindowEventKind.FocusLost:
                PlayerInput.ReleaseAll();
                Notices.SetFocus(false);
                break;
            case WindowEventKind.FocusGained:
                Notices.SetFocus(true);
                break;
            case WindowEventKind.Minimised:
                IsMinimised = true;
                break;
            case WindowEventKind.Restored:
                IsMinimised = false;
                break;
            case WindowEventKind.CloseAsked:
                CloseAsked = true;
                break;
        }
    }

    /// <summary>
    /// Handles an event that happened while a scene was loading. Presses are ignored, because they were meant for the previous screen.
    /// </summary>
    public static void TakeWithoutPresses(WindowEvent happened)
    {
        // Releases still pass, so that nothing held since before loading stays down. A release
        // whose press was ignored has no effect.
        var isPress = happened.Kind
            is WindowEventKind.MouseDown
                or WindowEventKind.FingerDown
                or WindowEventKind.KeyDown
                or WindowEventKind.ButtonDown;
        if (!isPress)
            Take(happened);
    }

    private static void Send(InputKind kind, int id, Vector2 value) => PlayerInput.Take(new InputEvent(kind, id, value));

    private static void TakeButton(WindowEvent happened)
    {
        var kind = happened.Kind == WindowEventKind.MouseDown ? InputKind.Down : InputKind.Up;
        switch (happened.Code)
        {
            case 0:
                Send(kind, Finger.Mouse, happened.Position);
                break;
            case 1:
                Send(kind, Finger.Mirrored, Screen.Size - happened.Position);
                break;
            default:
                // These buttons share one finger number, so a second one pressed meanwhile adds
                // nothing, and the first release ends the press.
                Send(kind, Finger.Other, happened.Position);
                break;
        }
    }

    // Devices use arbitrary finger numbers, but the game counts fingers from 1.
    private static void TakeFinger(WindowEvent happened)
    {
        // Adding 1 keeps a device's finger 0 distinct from a free slot.
        var mark = happened.Code + 1;
        var slot = Array.IndexOf(FingersDown, mark);
        if (slot < 0 && happened.Kind == WindowEventKind.FingerDown)
        {
            // Takes the lowest free slot. With ten fingers down there is none, and the new finger
            // is ignored until it is pressed again.
            slot = Array.IndexOf(FingersDown, 0);
            if (slot >= 0)
                FingersDown[slot] = mark;
        }
        if (slot < 0)
            return;
        // The slot is free for the next finger, but the local index still gives this release its
        // number.
        if (happened.Kind == WindowEventKind.FingerUp)
            FingersDown[slot] = 0;
        var kind = happened.Kind switch
        {
            WindowEventKind.FingerDown => InputKind.Down,
            WindowEventKind.FingerMoved => InputKind.Move,
            _ => InputKind.Up,
        };
        Send(kind, slot + 1, happened.Position);
    }

    // Converts the key codes of the window library. Keys without a character have the number of their position on the keyboard, with an
    // additional bit.
    private static KeyCode KeyOf(long code) => code switch
    {
        < 128 => (KeyCode)code,
        NoCharacter + 79 => KeyCode.Right,
        NoCharacter + 80 => KeyCode.Left,
        NoCharacter + 81 => KeyCode.Down,
        NoCharacter + 82 => KeyCode.Up,
        NoCharacter + 224 => KeyCode.LeftControl,
        NoCharacter + 225 => KeyCode.LeftShift,
        NoCharacter + 228 => KeyCode.RightControl,
        NoCharacter + 229 => KeyCode.RightShift,
        >= NoCharacter + 58 and <= NoCharacter + 69 => KeyCode.F1 + (int)(code - NoCharacter - 58),
        // All other keys are still reported, for code that waits for any key.
        _ => KeyCode.Other,
    };

    /// <summary>
    /// Gives 400 to 431, which stays below PlayerInput's KeyLimit. Buttons above 31 all count as
    /// 431.
    /// </summary>
    private static int GamepadKey(long button) => (int)KeyCode.Gamepad + (int)Math.Clamp(button, 0, 31);
}
