namespace Palvane.CrossPromo.WaterfallSource;

/// <summary>Tracking addresses that are called when a promoted app is clicked or seen.</summary>
public sealed class Analytics
{
    public List<Call>? onClick;
    public List<Call>? onImpression;

    public sealed class Call
    {
        public string? uri;
    }
}
