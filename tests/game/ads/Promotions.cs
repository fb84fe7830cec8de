using Palvane.CrossPromo;

namespace Game.Tests.Ads;

/// <summary>Replaces the service that promotes the publisher's other games. It has as many promotions as the test sets.</summary>
public sealed class Promotions : CrossPromoService
{
    public int Left { get; set; }

    /// <summary>Shown promotions, the newest last.</summary>
    public List<Promotion> Shown { get; } = [];

    public override IAd? GetAd(AdUnit adUnit) => Left-- > 0 ? new Promotion(this) : null;

    public sealed class Promotion(Promotions owner) : Rewarded(new AdData(), default)
    {
        public override void Show()
        {
            owner.Shown.Add(this);
            RaiseShown();
        }

        public void Finish(bool earned)
        {
            GrantReward = earned;
            RaiseHidden();
        }

        public void Fail() => RaiseShowFailed();

        public override void Hide() => Finish(false);
    }
}
