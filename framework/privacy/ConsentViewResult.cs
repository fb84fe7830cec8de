namespace Palvane.Privacy;

/// <summary>How an ask ended.</summary>
/// <param name="Error">None or empty means success.</param>
/// <param name="ConsentErrors">Only when some of several views failed.</param>
public readonly record struct ConsentViewResult(
    IReadOnlyList<Consent>? Consents,
    string? Error = null,
    IReadOnlyDictionary<ConsentType, string>? ConsentErrors = null)
{
    public ConsentViewResult(string error)
        : this(null, error)
    {
    }

    public bool IsSuccessful => string.IsNullOrEmpty(Error);
}
