namespace GameContent;

/// <summary>As far the bar of a run goes while its thing is there.</summary>
internal sealed class BarLength : Component
{
    // What a scale of 1 stands for.
    private const float Unit = 500;

    public float metres;

    protected override void OnCreated() => LevelSelectController.Instance?.CurrentSelectedLevel.progressBarScale = metres / Unit;
}
