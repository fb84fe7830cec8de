using System.Globalization;

namespace Palvane.FilteredLogger;

/// <summary>A format and its arguments on the caller's stack: formatted only when an output takes the message.</summary>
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
            // A wrong placeholder must not cost the caller more than its values.
            return format;
        }
    }
}
