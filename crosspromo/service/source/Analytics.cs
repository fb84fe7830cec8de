namespace Palvane.CrossPromo.WaterfallSource;

/// <summary>Tracking addresses for one promoted app.</summary>
public sealed class Analytics
{
    public List<Call>? onClick;
    public List<Call>? onImpression;

    public sealed class Call
    {
        public string? uri;
    }
}
