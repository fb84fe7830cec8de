/*
 * Sends each reported error either to a throw or to WouldThrow and the error log. Initialize reads
 * the setting and follows its later changes through Apply, until Deinitialize ends that. Until
 * Initialize has run, errors are only logged, so code after a call to Throw must expect it to
 * return.
 */
namespace Palvane;

/// <summary>Handles programming and configuration errors. The configuration decides whether they are thrown or only logged.</summary>
public static class Exceptions
{
    private const string ThrowExceptionsPropertyPath = "throwExceptions";

    private static SmartProperty<string?>? _throwExceptionsProperty;
    private static volatile bool _throwExceptions;

    /// <summary>Raised for an error that was only logged instead of thrown.</summary>
    public static event Action<Exception>? WouldThrow;

    public static void Initialize(PropertyTree? diagnosticsConfig)
    {
        _throwExceptionsProperty = diagnosticsConfig?.GetProperty(ThrowExceptionsPropertyPath);
        // Without a configured property, errors are thrown.
        if (_throwExceptionsProperty is null)
            _throwExceptionsProperty = new SmartProperty<string?>("true");
        else
            _throwExceptionsProperty.ValueChanged += Apply;
        // The event reports only later changes, so the current value is applied here.
        Apply(_throwExceptionsProperty.Value);
    }

    public static void Deinitialize()
    {
        _throwExceptionsProperty?.ValueChanged -= Apply;
    }

    public static void Throw(Exception exception)
    {
        if (_throwExceptions)
            throw exception;
        WouldThrow?.Invoke(exception);
        EngineLog.Error("Exception has not been thrown! " + exception.Message);
    }

    internal static void Reset()
    {
        Deinitialize();
        _throwExceptionsProperty = null;
        _throwExceptions = false;
        WouldThrow = null;
    }

    /// <summary>
    /// "True" in any casing turns throwing on; null or other text turns it off.
    /// </summary>
    private static void Apply(string? value) => _throwExceptions = value?.ToLowerInvariant() == "true";
}
