namespace Game;

/// <summary>Notifies listeners when something enters this volume, and again after a delay.</summary>
public sealed class TriggerEvent : Component
{
    public SceneEvent TriggerEnteredEvent = new();
    public SceneEvent TriggerEnteredEventWithDelay = new();

    /// <summary>Delay before the second event, in seconds of real time.</summary>
    public float eventDelay = 1;

    /// <summary>Bit mask of the layers whose objects raise the events.</summary>
    public int layerMask;

    private bool triggered;

    protected override void TriggerBegan(Collider other)
    {
        if (!triggered && (layerMask & 1 << other.Object.Layer) != 0)
            DoTrigger();
    }

    public void DoTrigger()
    {
        triggered = true;
        TriggerEnteredEvent.Raise();
        StopAllRoutines();
        StartRoutine(RaiseLater());
    }

    private IEnumerator RaiseLater()
    {
        yield return Wait.RealSeconds(eventDelay);
        TriggerEnteredEventWithDelay.Raise();
    }
}
