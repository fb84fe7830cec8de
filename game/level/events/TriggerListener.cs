namespace Game;

/// <summary>Added to a trigger's object at run time. Reports when another collider enters, unless that one is a trigger too.</summary>
public sealed class TriggerListener : Component
{
    public event Action? TriggerEnteredHandle;

    protected override void TriggerBegan(Collider other)
    {
        if (!other.IsTrigger)
            TriggerEnteredHandle?.Invoke();
    }
}
