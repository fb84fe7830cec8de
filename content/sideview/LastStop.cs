namespace GameContent;

/// <summary>Behind the flag pole a run ends as soon as the car stands: a finger that stays down drives nowhere any more.</summary>
internal sealed class LastStop : Component
{
    /// <summary>Metres a second.</summary>
    private const float Rest = 1.25f;

    private const float Pause = 0.4f;

    private float _rested;

    protected override void FrameStep()
    {
        _rested = FinishTrigger.IsDone && CarController.Velocity.Length() < Rest ? _rested + Time.Delta : 0;
        if (_rested > Pause)
            CarController.Instance?.GameOver(false);
    }
}
