namespace Stage;

/// <summary>Simple buttons for testers. Components draw them in each frame. Positions are measured from the upper left corner.</summary>
public static class ScreenButtons
{
    private readonly record struct Drawn(Rect Area, string Text);

    private static readonly BoxStyle Look = new()
    {
        Fill = new Color(0.1f, 0.1f, 0.12f, 0.8f),
        Border = Color.White,
        BorderWidth = 2,
        Radius = 10,
    };

    private static readonly List<Drawn> Buttons = [];
    private static int _finger = int.MinValue;
    private static Vector2 _pressed;
    private static Vector2? _clicked;

    /// <summary>Draws a button. Returns true once after each click.</summary>
    public static bool Button(float x, float y, float width, float height, string text)
    {
        var area = new Rect(x, Screen.Height - y - height, width, height);
        Buttons.Add(new Drawn(area, text));
        return _clicked is { } point && area.Contains(point) && area.Contains(_pressed);
    }

    /// <summary>Returns true if the press is on one of these buttons. Nothing behind the button is pressed then.</summary>
    internal static bool TakePress(int finger, Vector2 point)
    {
        foreach (var button in Buttons)
        {
            if (!button.Area.Contains(point))
                continue;
            _finger = finger;
            _pressed = point;
            return true;
        }
        return false;
    }

    internal static void Release(int finger, Vector2 point, bool clicks)
    {
        if (finger != _finger)
            return;
        _clicked = clicks ? point : null;
        _finger = int.MinValue;
    }

    internal static void RunPass()
    {
        Buttons.Clear();
        Scheduler.RunScreenPasses();
        _clicked = null;
    }

    internal static void Paint(Painter painter)
    {
        foreach (var button in Buttons)
        {
            BoxPainter.Draw(painter, button.Area, Look);
            PlainText.Draw(
                painter,
                button.Area,
                button.Text,
                (int)Math.Min(28, button.Area.Height * 0.6f),
                Color.White,
                Alignment.MiddleCenter
            );
        }
    }

    internal static void Reset()
    {
        Buttons.Clear();
        _finger = int.MinValue;
        _clicked = null;
    }
}
