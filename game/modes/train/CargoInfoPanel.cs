using System.Globalization;

namespace Game;

/// <summary>Shows how much cargo one unloading station has received and still needs.</summary>
public sealed class CargoInfoPanel : Component
{
    public Image? cargoIcon;
    public Image? progressFill;
    public UiText? progressTxt;

    /// <summary>Shows the progress of the order. Hidden while no railcar of the train can carry the cargo.</summary>
    public SceneObject? progressInfo;

    public SceneObject? isCompletedObject;

    public bool isCompleted { get; private set; }

    public void SetValues(TrainStopTrigger stopTrigger)
    {
        if (isCompleted)
            return;
        var delivered = stopTrigger.railcarsDelivered;
        var capacity = stopTrigger.railcarsCapacity;
        var game = TrainGameManager.Instance;
        var canCarry = game?.mainTrain.OrNone()?.GetRailcarWithCargoCount(stopTrigger.cargoTypeToInteraction) > 0;
        if (cargoIcon != null)
        {
            cargoIcon.Sprite = game?.GetCargoSprite((int)stopTrigger.cargoTypeToInteraction);
            cargoIcon.Enabled = canCarry;
        }
        progressTxt.OrNone()?.Text = string.Create(CultureInfo.InvariantCulture, $"{delivered} / {capacity}");
        progressFill.OrNone()?.FillAmount = CompletedIndicator.ShareOf(delivered, capacity);
        progressInfo.OrNone()?.SetActive(canCarry);
        isCompleted = delivered == capacity;
        if (isCompleted)
            isCompletedObject.OrNone()?.SetActive(true);
    }
}
