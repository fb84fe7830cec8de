namespace Palvane.Privacy;

/// <summary>The result of asking the player for consent.</summary>
/// <param name="Error">Null or empty if there was no error.</param>
/// <param name="ConsentErrors">The errors by type of consent, if only some of the consent screens failed.</param>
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
