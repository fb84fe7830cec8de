using static Game.TrainGameManager;

namespace GameContent;

/// <summary>Shows on an order which railcar could carry its cargo: who does not know that circles for ever.</summary>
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
