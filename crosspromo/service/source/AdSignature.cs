namespace Palvane.CrossPromo.WaterfallSource;

/// <summary>An empty signature, because the stores of this platform need none.</summary>
public sealed class AdSignature : IAdSignature
{
    public string Signature => "";

    public string Nonce => "";

    public long Timestamp => 0;

    public ushort CampaignId => 0;

    public string PromotedAppId => "";

    public string PromotingAppId => "";
}
