/*
 * Starts the slow motion when a collider belonging to a vehicle enters, and ends it when one
 * leaves or the finish event arrives. Once that event has set _finishedLevel, later entries have
 * no effect.
 */
namespace Game;

/// <summary>Slows time while the vehicle is in this volume, until it hits the level's <see cref="FinishTarget"/>.</summary>
public sealed class FinishSlowMotionTrigger : TimeScaleVolume
{
    private bool _finishedLevel;

    protected override bool IsWon => _finishedLevel;

    protected override void OnFirstFrame()
    {
        slowMoEnabled = false;
        _finishedLevel = false;
        FinishTarget.OnFinishTriggerEvent += OnFinishTrigger;
    }

    /// <summary>
    /// The event is static and would otherwise keep calling this component after its destruction.
    /// </summary>
    protected override void OnDestroyed() => FinishTarget.OnFinishTriggerEvent -= OnFinishTrigger;

    protected override void TriggerBegan(Collider other)
    {
        if (!slowMoEnabled && !_finishedLevel && other.Above<RearWheelDrive>() is not null)
            SlowDown();
    }

    protected override void TriggerEnded(Collider other)
    {
        if (slowMoEnabled && other.Above<RearWheelDrive>() is not null)
            SpeedUp();
    }

    private void OnFinishTrigger()
    {
        _finishedLevel = true;
        if (slowMoEnabled)
            SpeedUp();
    }
}
