namespace GameContent;

/// <summary>Sets the distance that the progress bar of a run represents, as soon as the object with this component appears.</summary>
internal sealed class ProgressBarLength : Component
{
    // Length of a level whose progress bar has a scale of 1, in metres.
    private const float MetresPerScale = 500;

    public float metres;

    protected override void OnCreated() => LevelSelectController.Instance?.CurrentSelectedLevel.progressBarScale = metres / MetresPerScale;
}
