namespace Palvane.CrossPromo.WaterfallSource;

/// <summary>The empty signature: the stores of this platform ask for none.</summary>
public sealed class AdSignature : IAdSignature
{
    public string Signature => "";

    public string Nonce => "";

    public long Timestamp => 0;

    public ushort CampaignId => 0;

    public string PromotedAppId => "";

    public string PromotingAppId => "";
}
