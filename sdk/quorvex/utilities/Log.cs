/*
 * Sends each message to EngineLog.Info, whichever severity the called method names. The Format
 * methods go through Write first, and the others pass their text on unchanged, so text with
 * literal braces belongs in those.
 */
using System.Globalization;

namespace Zentrik.HyperCasual.Utils;

/// <summary>Writes plain lines to the console, without a severity.</summary>
public static class Log
{
    public static void Info(string message) => EngineLog.Info(message);

    public static void Warning(string message) => EngineLog.Info(message);

    public static void Error(string message) => EngineLog.Info(message);

    public static void InfoFormat(string format, params ReadOnlySpan<object?> arguments) => Write(format, arguments);

    public static void WarningFormat(string format, params ReadOnlySpan<object?> arguments) => Write(format, arguments);

    public static void ErrorFormat(string format, params ReadOnlySpan<object?> arguments) => Write(format, arguments);

    /// <summary>
    /// The invariant culture keeps numbers independent of the device's language: 0.5 is written as
    /// "0.5", not "0,5".
    /// </summary>
    private static void Write(string format, ReadOnlySpan<object?> arguments) =>
        EngineLog.Info(string.Format(CultureInfo.InvariantCulture, format, arguments));
}
