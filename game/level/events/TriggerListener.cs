namespace Game;

/// <summary>Added at run time to the object of a trigger: tells when something solid enters.</summary>
public sealed class TriggerListener : Component
{
    public event Action? TriggerEnteredHandle;

    protected override void TriggerBegan(Collider other)
    {
        if (!other.IsTrigger)
            TriggerEnteredHandle?.Invoke();
    }
}
