namespace GameContent;

/// <summary>Ends the run behind the flag pole as soon as the car stands, even while the finger is down.</summary>
internal sealed class EndAtRest : Component
{
    /// <summary>Metres per second.</summary>
    private const float MaxRestSpeed = 1.25f;

    /// <summary>Seconds.</summary>
    private const float RestTime = 0.4f;

    private float _restedTime;

    protected override void FrameStep()
    {
        _restedTime = FinishTrigger.IsDone && CarController.Velocity.Length() < MaxRestSpeed ? _restedTime + Time.Delta : 0;
        if (_restedTime > RestTime)
            CarController.Instance?.GameOver(false);
    }
}
