namespace GameContent;

/// <summary>
/// Controls the title of the railcar shop, which tells the player which railcars to choose. The title is hidden while the tutorial
/// shows a message.
/// </summary>
internal sealed class WantedTitle : Component
{
    public SceneObject title = null!;

    private bool _isAnyWanted;

    protected override void OnEnabled() => _isAnyWanted = WantedMark.IsAnyWanted();

    protected override void FrameStep() =>
        title.SetActive(_isAnyWanted && TrainGameTutorial.Instance is not { tutorialBoard.Active: true });
}
