using System.Globalization;

namespace Stage;

/// <summary>Timed actions that replace those of a player. Each line contains a time, in seconds of real time, and an action.</summary>
/// <remarks>
/// <c>1.5 down 540 700</c>, <c>2 move 600 700</c> and <c>2.1 up</c> press, move and lift a simulated finger.
/// <c>3 press PlayMenu/Play</c> presses a button; <c>3 press Page/Get|Page/Next</c> presses the first of these that exists.
/// <c>4 key Escape</c> presses a key.
/// <c>5 pause 5</c> leaves the game for five seconds.
/// <c>6 clock 21600</c> moves the clock forward by six hours.
/// <c>7 picture NAME</c> saves an image. <c>7 film 0.5</c> saves one every half second, until <c>film 0</c>.
/// <c>8 end</c> ends the script.
/// <c>wait board.shown board=resultPage 60</c> waits up to 60 seconds for an event. The times of later lines count from that event.
/// The first line can contain options for the program: <c>play --level 2</c>.
/// </remarks>
public sealed class RunScript
{
    /// <summary>About thirty years in seconds. Larger numbers are mistakes and would overflow the clocks.</summary>
    private const double MaxNumber = 1e9;

    private sealed record Line(int Number, double? At, string[] Words);

    // Number of arguments of each action. -1 means that the rest of the line is one text.
    private static readonly Dictionary<string, int> Actions = new()
    {
        ["down"] = 2,
        ["move"] = 2,
        ["up"] = 0,
        ["press"] = -1,
        ["key"] = -1,
        ["pause"] = 1,
        ["clock"] = 1,
        ["picture"] = -1,
        ["film"] = 1,
        ["end"] = 0,
    };

    private readonly GameRun _run;
    private readonly Queue<Line> _lines = new();
    private readonly Action<string> _picture;
    private double _base;
    private double _waitingSince = -1;
    private bool _seen;
    private double? _releaseAt;
    private double _filmEach;
    private double _nextFilmPicture;
    private int _filmPictures;

    public RunScript(GameRun run, string text, Action<string> picture)
    {
        _run = run;
        _picture = picture;
        var number = 0;
        var start = StartOf(text);
        foreach (var raw in text.Split('\n'))
        {
            number++;
            var words = raw.Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || number == 1 && start.Length > 0)
                continue;
            if (words is ["wait", _, ..])
                _lines.Enqueue(new Line(number, null, words[1..]));
            else if (IsNumber(words[0]) && IsAction(words[1..]))
                _lines.Enqueue(new Line(number, Number(words[0]), words[1..]));
            else
                throw new FormatException($"line {number}: \"{string.Join(' ', words)}\" is neither a time with an action nor a wait");
        }
    }

    /// <summary>The options in the script's first line.</summary>
    public static string[] StartOf(string text) =>
        text.Split('\n')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries) is ["play", .. var options] ? options : [];

    private static bool IsAction(string[] words) =>
        words.Length > 0 && Actions.TryGetValue(words[0], out var numbers) &&
        (numbers < 0 ? words.Length > 1 : words.Length == 1 + numbers && words[1..].All(IsNumber));

    private static bool IsNumber(string word) =>
        double.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && Math.Abs(number) <= MaxNumber;

    private static double Number(string word) => double.Parse(word, NumberStyles.Float, CultureInfo.InvariantCulture);

    public bool Done => _lines.Count == 0 && _releaseAt is null;

    public string? Failure { get; private set; }

    /// <summary>Tells the script about an event in the game. Must be called for every event, because the script can wait for one.</summary>
    public void See(string line)
    {
        // The event may occur before the script reaches the line that waits for it, so the script remembers it.
        if (!_seen && _lines.FirstOrDefault(static line => line.At is null) is { } next && Matches(line, next.Words))
            _seen = true;
    }

    // Compares an event line such as "412 6.867 name key=value ..." with the wanted event: the name must be equal, and every wanted pair
    // must be present.
    private static bool Matches(string line, string[] wanted)
    {
        var words = line.Split(' ');
        if (words.Length < 3 || words[2] != wanted[0])
            return false;
        for (var i = 1; i < wanted.Length; i++)
            if (wanted[i].Contains('=') && !words.Contains(wanted[i]))
                return false;
        return true;
    }

    /// <summary>Carries out the actions that are due. Called before each frame.</summary>
    public void Advance()
    {
        if (_releaseAt is { } release && Time.Reached(Time.RealNow, release))
        {
            _run.Pointer.Up();
            _releaseAt = null;
        }
        if (_filmEach > 0 && Time.Reached(Time.RealNow, _nextFilmPicture))
        {
            _picture(string.Create(CultureInfo.InvariantCulture, $"film-{++_filmPictures:000}"));
            _nextFilmPicture = Time.RealNow + _filmEach;
        }
        while (Failure is null && _lines.TryPeek(out var line))
        {
            if (line.At is null ? !PassWait(line) : !Time.Reached(Time.RealNow - _base, line.At.Value))
                return;
            _lines.Dequeue();
            if (line.At is not null)
                Act(line);
        }
    }

    private bool PassWait(Line line)
    {
        if (_waitingSince < 0)
            _waitingSince = Time.RealNow;
        if (_seen)
        {
            _seen = false;
            _waitingSince = -1;
            _base = Time.RealNow;
            return true;
        }
        var max = IsNumber(line.Words[^1]) ? Number(line.Words[^1]) : 60;
        if (Time.Reached(Time.RealNow, _waitingSince + max))
            Failure = $"line {line.Number}: \"{string.Join(' ', line.Words)}\" was not seen in time";
        return false;
    }

    private void Act(Line line)
    {
        var words = line.Words;
        var text = string.Join(' ', words[1..]);
        EventLines.Write("script", ("action", string.Join(' ', words)));
        switch (words[0])
        {
            case "down":
                _run.Pointer.Down((float)Number(words[1]), (float)Number(words[2]));
                break;
            case "move":
                _run.Pointer.Move((float)Number(words[1]), (float)Number(words[2]));
                break;
            case "up":
                _run.Pointer.Up();
                break;
            case "press":
                if (!Array.Exists(text.Split('|'), _run.TryPress))
                    Failure = $"line {line.Number}: there is no element \"{text}\" to press";
                _releaseAt = Time.RealNow + 0.1;
                break;
            case "key":
                if (!_run.TryPressKey(text))
                    Failure = $"line {line.Number}: there is no key \"{text}\"";
                break;
            case "pause":
                _run.Pause(Number(words[1]));
                break;
            case "clock":
                Clock.Shift(TimeSpan.FromSeconds(Number(words[1])));
                break;
            case "picture":
                _picture(text);
                break;
            case "film":
                _filmEach = Number(words[1]);
                _nextFilmPicture = Time.RealNow;
                break;
            case "end":
                _lines.Clear();
                break;
        }
    }
}
