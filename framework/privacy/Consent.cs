namespace Palvane.Privacy;

/// <summary>One decision of the player.</summary>
/// <param name="Type">A single type.</param>
/// <param name="ServiceIdentifier">The data-processing service it is about; none for the advertising identifier.</param>
public readonly record struct Consent(ConsentType Type, string? ServiceIdentifier, ConsentStatus Status)
{
    public Consent(ConsentType type, ConsentStatus status)
        : this(type, null, status)
    {
    }
}
