using System.Globalization;

namespace Stage;

/// <summary>
/// An object or class outside the game, for example another company's service. The replacement here handles calls by method name, and
/// each call writes one event line.
/// </summary>
public abstract class NativeObject
{
    /// <summary>Name for the event lines. Without a name, none are written.</summary>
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

    /// <summary>Reads a field. This writes no event line.</summary>
    public virtual object? Get(string field) => null;

    protected abstract object? Answer(string method, object?[] arguments);

    /// <summary>Calls a listener in a later frame, never during the current call.</summary>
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
