using System.Globalization;

namespace Stage;

/// <summary>
/// An object or class outside the game, as a service of another company. What stands for it here answers by the names of
/// its methods, and each call leaves one event line.
/// </summary>
public abstract class NativeObject
{
    /// <summary>The name in event lines; without one the calls leave none.</summary>
    protected virtual string? Name => null;

    public object? Call(string method, params object?[] arguments)
    {
        if (EventLines.On && Name is { } name)
            EventLines.Write(
                "outside.call",
                ("object", name),
                ("method", method),
                ("arguments", string.Join(", ", arguments.Select(Format)))
            );
        return Answer(method, arguments);
    }

    /// <summary>Reads a field or a state, which is no event.</summary>
    public virtual object? Get(string field) => null;

    protected abstract object? Answer(string method, object?[] arguments);

    /// <summary>Answers a listener in a later frame, never inside the call.</summary>
    protected static void Later(Action answer) => GameLoop.MainThread.Post(static state => ((Action)state!)(), answer);

    private static string Format(object? argument) => argument switch
    {
        null => "none",
        INativeListener => "listener",
        bool flag => flag ? "true" : "false",
        IFormattable value => value.ToString(null, CultureInfo.InvariantCulture),
        _ => argument.ToString() ?? "",
    };
}
