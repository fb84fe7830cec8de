namespace GameContent;

/// <summary>Says in the shop which railcars can be chosen, unless the tutorial has the word.</summary>
internal sealed class WantedTitle : Component
{
    public SceneObject title = null!;

    private bool _isAnyWanted;

    protected override void OnEnabled() => _isAnyWanted = WantedMark.IsAnyWanted();

    protected override void FrameStep() =>
        title.SetActive(_isAnyWanted && TrainGameTutorial.Instance is not { tutorialBoard.Active: true });
}
