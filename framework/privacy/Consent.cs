namespace Palvane.Privacy;

/// <summary>The player's decision about one use of personal data.</summary>
/// <param name="Type">A single type, not a combination.</param>
/// <param name="ServiceIdentifier">The data-processing service that the decision is about. Null for the advertising identifier.</param>
public readonly record struct Consent(ConsentType Type, string? ServiceIdentifier, ConsentStatus Status)
{
    public Consent(ConsentType type, ConsentStatus status)
        : this(type, null, status)
    {
    }
}
