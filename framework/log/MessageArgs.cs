using System.Globalization;

namespace Palvane.FilteredLogger;

/// <summary>
/// A log message's format and arguments, kept on the caller's stack. The text is put together only if an output accepts the message.
/// </summary>
public readonly ref struct MessageArgs(string format, ReadOnlySpan<object?> parameters)
{
    private readonly ReadOnlySpan<object?> _parameters = parameters;

    public override string ToString()
    {
        if (_parameters.IsEmpty)
            return format;
        try
        {
            return string.Format(CultureInfo.InvariantCulture, format, _parameters);
        }
        catch (FormatException)
        {
            // If a placeholder is wrong, the message is written without the values of its placeholders.
            return format;
        }
    }
}
