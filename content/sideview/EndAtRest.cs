namespace GameContent;

/// <summary>
/// Ends the run behind the flag pole as soon as the car has stopped. If the player keeps driving, the run ends after a short time.
/// Otherwise the car would climb the pile of tyres at the end of the road and fall onto its roof.
/// </summary>
internal sealed class EndAtRest : Component
{
    /// <summary>A car slower than this has stopped, in metres per second.</summary>
    private const float MaxRestSpeed = 1.25f;

    /// <summary>The car counts as stopped when it has been slower than <see cref="MaxRestSpeed"/> for this long, in seconds.</summary>
    private const float RestTime = 0.4f;

    /// <summary>Longest time from passing the flag pole to the end of the run, in seconds.</summary>
    private const float MaxDriveTime = 0.8f;

    private float _restedTime;
    private float _driveTime;

    protected override void FrameStep()
    {
        if (!FinishTrigger.IsDone)
            return;
        _driveTime = PlayerInput.AnyHeld ? _driveTime + Time.Delta : 0;
        _restedTime = CarController.Velocity.Length() < MaxRestSpeed ? _restedTime + Time.Delta : 0;
        if (_restedTime > RestTime || _driveTime > MaxDriveTime)
            CarController.Instance?.GameOver(false);
    }
}
