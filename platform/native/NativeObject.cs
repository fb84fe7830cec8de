using System.Globalization;

namespace Stage;

/// <summary>
/// A stand-in for an object or class that is not part of the game, for example another company's service. It handles calls by method name
/// and writes each call to the <see cref="EventLines"/>.
/// </summary>
public abstract class NativeObject
{
    /// <summary>
    /// Name of this object in the lines that <see cref="EventLines"/> writes for its calls. If the name is null, no lines are written.
    /// </summary>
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

    /// <summary>Reads a field. Unlike calls, this isn't written to the <see cref="EventLines"/>.</summary>
    public virtual object? Get(string field) => null;

    protected abstract object? Answer(string method, object?[] arguments);

    /// <summary>Calls a function in a later frame, for services that don't answer immediately.</summary>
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
