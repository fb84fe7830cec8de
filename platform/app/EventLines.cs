using System.Globalization;
using System.Text;

namespace Stage;

/// <summary>Writes one line of text for each event of a run, such as a crash. Runs with the same options write the same lines.</summary>
public static class EventLines
{
    private static readonly Lock Gate = new();
    private static readonly StringBuilder Line = new();

    /// <summary>Receives the event lines. If it is null, no lines are written.</summary>
    public static Action<string>? Output { get; set; }

    public static bool On => Output is not null;

    public static void Write(string name, params ReadOnlySpan<(string Key, object? Value)> values)
    {
        var output = Output;
        if (output is null)
            return;
        lock (Gate)
        {
            Line.Clear();
            Line.Append(CultureInfo.InvariantCulture, $"{Time.Frame} {Time.Now:0.000} {name}");
            foreach (var (key, value) in values)
            {
                Line.Append(' ').Append(key).Append('=');
                AppendValue(value);
            }
            output(Line.ToString());
        }
    }

    private static void AppendValue(object? value)
    {
        var text = value switch
        {
            null => "none",
            bool on => on ? "true" : "false",
            float number => number.ToString("0.###", CultureInfo.InvariantCulture),
            double number => number.ToString("0.###", CultureInfo.InvariantCulture),
            IFormattable formattable => formattable.ToString(null, CultureInfo.InvariantCulture),
            _ => value.ToString() ?? "",
        };
        if (text.Length > 0 && text.AsSpan().IndexOfAny(" \"\n\r\t") < 0)
            Line.Append(text);
        else
            Line.Append('"').Append(text.Replace("\"", "'").ReplaceLineEndings(" ")).Append('"');
    }
}
