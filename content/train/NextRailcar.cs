using Palvane.Localization;
using Utils.Localizations;
using static Game.TrainGameManager;

namespace GameContent;

/// <summary>Says what an order still waits for and what it costs; once the purse has it, the shop shines.</summary>
internal sealed class NextRailcar : Component
{
    /// <summary>
    /// Seconds with the locomotive alone in which nothing is said about a railcar that cannot be paid yet: the driver gives the
    /// money for it.
    /// </summary>
    private const float Patience = 7;

    /// <summary>Seconds in which one reads it: then the train matters more.</summary>
    private const float Reading = 7;

    public SceneObject line = null!;
    public Image picture = null!;

    /// <summary>On the card that sells railcars.</summary>
    public Image card = null!;

    public Label text = null!;
    public SceneObject glow = null!;

    private (RailcarType Type, int Price, bool IsPaid) _shown;
    private float _waited, _told;

    protected override void FrameStep()
    {
        _waited += Time.Delta;
        if (TrainUpgradesManager.Instance is not { } upgrades || TrainCoinsManager.Instance is not { } wallet)
            return;
        var price = upgrades.GetUpgradePrice(TrainUpgradesManager.AddWagon);
        var isPaid = wallet.CanAfford(price);
        var type = Wanted(isPaid);
        _told += Time.Delta;
        line.SetActive(type != RailcarType.notAssigned && (_shown != (type, price, isPaid) || _told < Reading));
        glow.SetActive(isPaid && type != RailcarType.notAssigned);
        if (type == RailcarType.notAssigned)
            return;
        if (_shown == (type, price, isPaid))
            return;
        _shown = (type, price, isPaid);
        _told = 0;
        picture.Sprite = card.Sprite = Railcars.Picture(type);
        text.Text = isPaid
            ? LocalizeString.GetLocalizeOrReplaceKey("buy_wagon")
            : LocalizeString.GetStringFormat("new_wagon", "NEW WAGON: {0}", $"{wallet.displayPrefix}{price}");
    }

    private RailcarType Wanted(bool isPaid)
    {
        if (
            TrainLevelManager.Instance is not { } level
            || Instance?.mainTrain.OrNone() is not { } train
            || (train.railcars.Count < 2 && _waited < Patience && !isPaid)
        )
            return RailcarType.notAssigned;
        // The driver asks for this one, even where another carries the same.
        if (TrainGameTutorial.Instance is { tutorialBoard.Active: true, currentStep: (int)TrainGameTutorial.TutorialStep.buy_a_flatcar })
            return RailcarType.flatcar;
        foreach (var station in level.trainStopTriggers)
            if (station.railcarsDelivered < station.railcarsCapacity && train.GetRailcarWithCargoCount(station.cargoTypeToInteraction) == 0)
                return station.railcarTypeToInteraction;
        return RailcarType.notAssigned;
    }
}
