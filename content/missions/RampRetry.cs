namespace GameContent;

/// <summary>
/// Restarts the run if the vehicle doesn't get off the drawn ramp. A ramp that bends backward can stop the vehicle or throw it back over
/// the start, and nothing else ends a run before the jump.
/// </summary>
internal sealed class RampRetry : Component
{
    /// <summary>
    /// The run restarts when the player has driven for this many seconds without getting farther. A vehicle that flies straight up from a
    /// steep ramp can need 5 seconds before it flies on toward the target.
    /// </summary>
    private const float MaxTime = 6;

    private float _farthest = float.MinValue;
    private float _time;

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay || NewCarCounterManager.Instance?.CarScript is not { afterJump: false })
            return;
        var distance = RearWheelDrive.WorldPos.Z;
        if (distance > _farthest)
        {
            _farthest = distance;
            _time = 0;
        }
        else if (PlayerInput.PointerHeld)
        {
            _time += Time.Delta;
        }
        if (_time > MaxTime)
            GameManager.Instance!.ResetGameplay();
    }
}
