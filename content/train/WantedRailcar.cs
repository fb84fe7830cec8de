using static Game.TrainGameManager;

namespace GameContent;

/// <summary>
/// Shows on an order which railcar can carry its cargo. Otherwise players would drive in circles without knowing what is
/// missing.
/// </summary>
internal sealed class WantedRailcar : Component
{
    public Image? picture;

    protected override void OnFirstFrame()
    {
        var place = Transform.SiblingIndex;
        if (picture == null || TrainLevelManager.Instance is not { } level || place >= level.trainStopTriggers.Length)
            return;
        picture.Sprite = Railcars.Picture(level.trainStopTriggers[place].railcarTypeToInteraction);
    }
}
