namespace GameContent;

/// <summary>Ends the run behind the flag pole as soon as the car has stopped, even while the finger is down.</summary>
internal sealed class EndAtRest : Component
{
    /// <summary>A car slower than this has stopped, in metres per second.</summary>
    private const float MaxRestSpeed = 1.25f;

    /// <summary>Time for which the car has to be that slow, in seconds.</summary>
    private const float RestTime = 0.4f;

    private float _restedTime;

    protected override void FrameStep()
    {
        _restedTime = FinishTrigger.IsDone && CarController.Velocity.Length() < MaxRestSpeed ? _restedTime + Time.Delta : 0;
        if (_restedTime > RestTime)
            CarController.Instance?.GameOver(false);
    }
}
