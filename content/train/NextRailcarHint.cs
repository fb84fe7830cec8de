using Palvane.Localization;
using Utils.Localizations;
using static Game.TrainGameManager;

namespace GameContent;

/// <summary>
/// Tells the player which railcar the train still needs to serve all stations, and what this railcar costs. When the player can afford it,
/// the shop button glows.
/// </summary>
internal sealed class NextRailcarHint : Component
{
    /// <summary>
    /// While the train is only a locomotive, an unaffordable railcar isn't mentioned for this many seconds. The tutorial gives
    /// the player the money for it during this time.
    /// </summary>
    private const float SilentTime = 7;

    /// <summary>How long the message about the next railcar is shown, in seconds.</summary>
    private const float MessageTime = 7;

    public SceneObject line = null!;
    public Image picture = null!;

    /// <summary>The picture on the button that sells railcars.</summary>
    public Image card = null!;

    public Label text = null!;
    public SceneObject glow = null!;

    private (RailcarType Type, int Price, bool IsPaid) _shown;
    private float _waited, _shownTime;

    protected override void FrameStep()
    {
        _waited += Time.Delta;
        if (TrainUpgradesManager.Instance is not { } upgrades || TrainCoinsManager.Instance is not { } wallet)
            return;
        var price = upgrades.GetUpgradePrice(TrainUpgradesManager.AddWagon);
        var isPaid = wallet.CanAfford(price);
        var type = Wanted(isPaid);
        _shownTime += Time.Delta;
        line.SetActive(type != RailcarType.notAssigned && (_shown != (type, price, isPaid) || _shownTime < MessageTime));
        glow.SetActive(isPaid && type != RailcarType.notAssigned);
        if (type == RailcarType.notAssigned)
            return;
        if (_shown == (type, price, isPaid))
            return;
        _shown = (type, price, isPaid);
        _shownTime = 0;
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
            || (train.railcars.Count < 2 && _waited < SilentTime && !isPaid)
        )
            return RailcarType.notAssigned;
        // Suggest the flatcar while the tutorial asks for it, even if other railcars carry the same cargo.
        if (TrainGameTutorial.Instance is { tutorialBoard.Active: true, currentStep: (int)TrainGameTutorial.TutorialStep.buy_a_flatcar })
            return RailcarType.flatcar;
        foreach (var station in level.trainStopTriggers)
            if (station.railcarsDelivered < station.railcarsCapacity && train.GetRailcarWithCargoCount(station.cargoTypeToInteraction) == 0)
                return station.railcarTypeToInteraction;
        return RailcarType.notAssigned;
    }
}
