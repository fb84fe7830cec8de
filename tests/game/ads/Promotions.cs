using Palvane.CrossPromo;

namespace Game.Tests.Ads;

/// <summary>The service for the publisher's other games, with as many promotions as the test allows.</summary>
public sealed class Promotions : CrossPromoService
{
    public int Left { get; set; }

    /// <summary>Shown promotions, the newest last.</summary>
    public List<Promotion> Shown { get; } = [];

    public override IAd? GetAd(AdUnit adUnit) => Left-- > 0 ? new Promotion(this) : null;

    public sealed class Promotion(Promotions owner) : Rewarded
    {
        public override event Action? Shown;

        public override event Action? Hidden;

        public override event Action? ShowFailed;

        public override event Action? Clicked;

        public bool IsDestroyed { get; private set; }

        public override void Show()
        {
            owner.Shown.Add(this);
            Shown?.Invoke();
        }

        public void Finish(bool earned)
        {
            GrantReward = earned;
            Hidden?.Invoke();
        }

        public void Fail() => ShowFailed?.Invoke();

        public override void Click() => Clicked?.Invoke();

        public override void Hide() => Finish(false);

        public override void Destroy() => IsDestroyed = true;

        public override void Impress()
        {
        }
    }
}
