using System.Globalization;

namespace Stage;

/// <summary>
/// A list of timed actions for a windowless run, one a line, seconds of real time first:
/// <c>1.5 down 540 700</c>, <c>2 move 600 700</c>, <c>2.1 up</c>, <c>3 press PlayMenu/Play</c>, <c>4 key Escape</c>,
/// <c>3 press Page/Get|Page/Next</c> for whichever is there, <c>5 pause 5</c>, <c>6 clock 21600</c>, <c>7 picture NAME</c>, <c>8 end</c>, and
/// <c>wait board.shown board=resultPage 60</c>, from which on the times count anew.
/// </summary>
public sealed class RunScript
{
    private sealed record Line(int Number, double? At, string[] Words);

    private readonly GameRun _run;
    private readonly Queue<Line> _lines = new();
    private readonly Action<string> _picture;
    private double _base;
    private double _waitingSince = -1;
    private bool _seen;
    private double? _releaseAt;

    public RunScript(GameRun run, string text, Action<string> picture)
    {
        _run = run;
        _picture = picture;
        var number = 0;
        foreach (var raw in text.Split('\n'))
        {
            number++;
            var words = raw.Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0)
                continue;
            if (words[0] == "wait")
                _lines.Enqueue(new Line(number, null, words[1..]));
            else if (double.TryParse(words[0], NumberStyles.Float, CultureInfo.InvariantCulture, out var at) && words.Length > 1)
                _lines.Enqueue(new Line(number, at, words[1..]));
            else
                throw new FormatException($"Line {number} of the script is neither a time with an action nor a wait.");
        }
    }

    public bool Done => _lines.Count == 0 && _releaseAt is null;

    /// <summary>Why the script failed, none while it goes well.</summary>
    public string? Failure { get; private set; }

    /// <summary>To be shown every event line of the run.</summary>
    public void See(string line)
    {
        if (_waitingSince >= 0 && _lines.TryPeek(out var waiting) && Matches(line, waiting.Words))
            _seen = true;
    }

    // "412 6.867 name key=value ...": the name, then every wanted pair.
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

    /// <summary>Before each turn of the loop.</summary>
    public void Advance()
    {
        if (_releaseAt is { } release && Time.Reached(Time.RealNow, release))
        {
            _run.Pointer.Up();
            _releaseAt = null;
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
        var most = line.Words.Length > 1 && double.TryParse(line.Words[^1], NumberStyles.Float, CultureInfo.InvariantCulture, out var seconds)
            ? seconds
            : 60;
        if (Time.Reached(Time.RealNow, _waitingSince + most))
            Failure = $"line {line.Number}: \"{string.Join(' ', line.Words)}\" was not seen in time";
        return false;
    }

    private void Act(Line line)
    {
        var words = line.Words;
        EventLines.Write("script", ("action", string.Join(' ', words)));
        switch (words[0])
        {
            case "down":
                _run.Pointer.Down(Number(words, 1), Number(words, 2));
                break;
            case "move":
                _run.Pointer.Move(Number(words, 1), Number(words, 2));
                break;
            case "up":
                _run.Pointer.Up();
                break;
            case "press":
                if (!Array.Exists(words[1].Split('|'), _run.TryPress))
                    Failure = $"line {line.Number}: there is no element \"{words[1]}\" to press";
                _releaseAt = Time.RealNow + 0.1;
                break;
            case "key":
                _run.PressKey(words[1]);
                break;
            case "pause":
                _run.Pause(Number(words, 1));
                break;
            case "clock":
                Clock.Shift(TimeSpan.FromSeconds(Number(words, 1)));
                break;
            case "picture":
                _picture(words[1]);
                break;
            case "end":
                _lines.Clear();
                break;
            default:
                Failure = $"line {line.Number}: unknown action \"{words[0]}\"";
                break;
        }
    }

    private static float Number(string[] words, int index) =>
        index < words.Length && float.TryParse(words[index], NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : 0;
}
