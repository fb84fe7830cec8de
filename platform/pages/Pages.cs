namespace Stage;

/// <summary>The open pages. The newest full-screen page covers all others.</summary>
internal static class Pages
{
    private static readonly List<Page> Shown = [];
    private static readonly HashSet<int> Claimed = [];
    private static readonly Queue<Action> Answers = new();
    private static Page? _pressedPage;
    private static PageItem? _pressed;
    private static int _finger;
    private static Vector2 _point;

    /// <summary>The full-screen page that the player sees, or null.</summary>
    private static Page? Top
    {
        get
        {
            for (var i = Shown.Count - 1; i >= 0; i--)
                if (!Shown[i].IsStrip)
                    return Shown[i];
            return null;
        }
    }

    /// <summary>
    /// Whether an open page stands for another app, such as a browser. The game then behaves as if the player had switched to that app.
    /// </summary>
    public static bool LeaveGame
    {
        get
        {
            foreach (var page in Shown)
                if (page.LeavesGame)
                    return true;
            return false;
        }
    }

    public static void Open(Page page)
    {
        if (page.IsOpen)
            return;
        page.IsOpen = true;
        page.OpenedAt = Time.RealNow;
        Shown.Add(page);
        EventLines.Write("page.opened", ("name", page.Name));
        if (!page.IsStrip)
            PlayerInput.ReleaseAll();
    }

    public static void Close(Page page)
    {
        if (!page.IsOpen)
            return;
        page.IsOpen = false;
        Shown.Remove(page);
        if (ReferenceEquals(_pressedPage, page))
            _pressedPage = null;
        foreach (var item in page.Items)
            item.EndFilm();
        EventLines.Write("page.closed", ("name", page.Name));
    }

    /// <summary>Gives an input event to the open pages. Returns true if it belongs to a page; the game does not get it then.</summary>
    public static bool Take(InputEvent change)
    {
        switch (change.Kind)
        {
            case InputKind.Down:
                if (PageAt(change.Value) is not { } page)
                    return false;
                Claimed.Add(change.Id);
                if (_pressedPage is null)
                {
                    _pressedPage = page;
                    _finger = change.Id;
                    _point = change.Value;
                    _pressed = page.ButtonAt(change.Value);
                }
                return true;
            case InputKind.Move:
                if (change.Id == _finger)
                    _point = change.Value;
                return Claimed.Contains(change.Id) || Top is not null;
            case InputKind.Up:
                if (!Claimed.Remove(change.Id))
                    return false;
                if (change.Id == _finger)
                    Release();
                return true;
            case InputKind.KeyUp or InputKind.ReleaseAll:
                return false;
            case InputKind.KeyDown when change.Id == (int)KeyCode.Escape && Top is { OnlyExit: { } button } top:
                Press(top, button);
                return true;
            default:
                return Top is not null;
        }
    }

    private static Page? PageAt(Vector2 point)
    {
        if (Top is { } top)
            return top;
        for (var i = Shown.Count - 1; i >= 0; i--)
            if (point.Y < Shown[i].Height)
                return Shown[i];
        return null;
    }

    private static void Release()
    {
        var page = _pressedPage;
        _pressedPage = null;
        if (page is not null && _pressed is { } button && ReferenceEquals(page.ButtonAt(_point), button))
            Press(page, button);
    }

    private static void Press(Page page, PageItem button)
    {
        EventLines.Write("page.pressed", ("name", page.Name), ("button", button.ButtonName));
        if (!button.KeepsOpen)
            Close(page);
        if (button.Answer is not { } answer)
            return;
        if (button.KeepsOpen)
            Answers.Enqueue(answer);
        else
            GameLoop.MainThread.Post(static state => ((Action)state!)(), answer);
    }

    /// <summary>Runs the actions of buttons that were pressed, even while the game is paused.</summary>
    public static void RunAnswers()
    {
        for (var count = Answers.Count; count > 0; count--)
        {
            try
            {
                Answers.Dequeue()();
            }
            catch (Exception error)
            {
                EngineLog.Failure(null, error);
            }
        }
    }

    /// <summary>Returns the middle of the button with this name, or null if it can't be pressed now.</summary>
    public static Vector2? Find(string button)
    {
        var top = Top;
        for (var i = Shown.Count - 1; i >= 0; i--)
        {
            var page = Shown[i];
            if (top is not null && !ReferenceEquals(page, top))
                continue;
            foreach (var item in page.Items)
                if (item.ButtonName == button && page.IsShown(item))
                    return item.Area.Center;
        }
        return null;
    }

    public static bool HasFullPage => Top is not null;

    /// <summary>Draws all open pages. Strips are drawn first, so that full-screen pages cover them.</summary>
    public static void Paint(Painter painter)
    {
        foreach (var page in Shown)
            if (page.IsStrip)
                Paint(painter, page);
        if (Top is { } top)
            Paint(painter, top);
    }

    private static void Paint(Painter painter, Page page)
    {
        painter.Box(new Rect(0, 0, Screen.Width, page.Height), page.Background);
        foreach (var item in page.Items)
        {
            if (!page.IsShown(item))
                continue;
            if (item.Box is { } style)
                BoxPainter.Draw(painter, item.Area, style);
            item.ShowFilm(page.Age);
            if (item.Picture is { } picture && picture != null)
                painter.Picture(picture, item.Area, new Rect(0, 0, 1, 1), Color.White);
            if (item.Text.Length > 0)
                PlainText.Draw(painter, item.Area, item.Text, item.TextSize, item.TextColor, item.Alignment);
        }
    }

    public static void Reset()
    {
        foreach (var page in Shown)
            page.IsOpen = false;
        Shown.Clear();
        Claimed.Clear();
        Answers.Clear();
        _pressedPage = null;
        _pressed = null;
    }
}
