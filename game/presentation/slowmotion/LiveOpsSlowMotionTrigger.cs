/*
 * Starts the slow motion when a vehicle enters, and ends it when the vehicle leaves or the manager
 * reports the win. The win state is read from the manager each time, not stored here.
 */
namespace Game;

/// <summary>Slows time in a bonus level until the level is won.</summary>
public sealed class LiveOpsSlowMotionTrigger : TimeScaleVolume
{
    private LiveOpsManager? _bonus;

    protected override bool IsWon => LiveOpsManager.Instance is { win: true };

    protected override void OnFirstFrame()
    {
        slowMoEnabled = false;
        _bonus = LiveOpsManager.Instance;
        _bonus.OrNone()?.LevelWin += HandleLevelWin;
    }

    protected override void OnDestroyed()
    {
        // Uses the stored manager, so the handler is removed from the same object it was added to.
        _bonus.OrNone()?.LevelWin -= HandleLevelWin;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (!slowMoEnabled && !IsWon && other.Above<RearWheelDrive>() is not null)
            SlowDown();
    }

    protected override void TriggerEnded(Collider other)
    {
        if (slowMoEnabled && !IsWon && other.Above<RearWheelDrive>() is not null)
            SpeedUp();
    }

    private void HandleLevelWin()
    {
        if (slowMoEnabled)
            SpeedUp();
    }
}
