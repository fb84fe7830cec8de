namespace Game;

/// <summary>Added to a trigger's object at run time. Reports when something solid enters.</summary>
public sealed class TriggerListener : Component
{
    public event Action? TriggerEnteredHandle;

    protected override void TriggerBegan(Collider other)
    {
        if (!other.IsTrigger)
            TriggerEnteredHandle?.Invoke();
    }
}
