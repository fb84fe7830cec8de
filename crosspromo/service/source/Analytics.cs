namespace Palvane.CrossPromo.WaterfallSource;

/// <summary>The addresses that count what the player does with one promoted app.</summary>
public sealed class Analytics
{
    public List<Call>? onClick;
    public List<Call>? onImpression;

    public sealed class Call
    {
        public string? uri;
    }
}
