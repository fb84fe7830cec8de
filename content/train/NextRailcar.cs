using static Game.TrainGameManager;

namespace GameContent;

/// <summary>Says what an order still waits for and what it costs; once the purse has it, a hand taps at the shop.</summary>
internal sealed class NextRailcar : Component
{
    public SceneObject line = null!;
    public Image picture = null!;
    public UiText text = null!;
    public SceneObject hand = null!;

    private (RailcarType Type, int Price, bool IsPaid) _shown;

    protected override void FrameStep()
    {
        var type = Wanted();
        line.SetActive(type != RailcarType.notAssigned);
        if (type == RailcarType.notAssigned || TrainUpgradesManager.Instance is not { } upgrades || TrainCoinsManager.Instance is not { } wallet)
        {
            hand.SetActive(false);
            return;
        }
        var price = upgrades.GetUpgradePrice(TrainUpgradesManager.AddWagon);
        var isPaid = wallet.CanAfford(price);
        hand.SetActive(isPaid);
        if (_shown == (type, price, isPaid))
            return;
        _shown = (type, price, isPaid);
        picture.Sprite = Railcars.Picture(type);
        text.Text = isPaid ? "BUY THIS WAGON!" : $"NEW WAGON: {wallet.displayPrefix}{price}";
    }

    /// <summary>Nothing before the first railcar is bought: the driver explains that.</summary>
    private static RailcarType Wanted()
    {
        if (TrainLevelManager.Instance is not { } level || Instance?.mainTrain.OrNone() is not { railcars.Count: > 1 } train)
            return RailcarType.notAssigned;
        foreach (var station in level.trainStopTriggers)
            if (station.railcarsDelivered < station.railcarsCapacity && train.GetRailcarWithCargoCount(station.cargoTypeToInteraction) == 0)
                return station.railcarTypeToInteraction;
        return RailcarType.notAssigned;
    }
}
