namespace Game;

/// <summary>A brick that lets the car through a moment after the car first touched it.</summary>
public sealed class WallBrick2D : Component
{
    private bool wasTriggered;

    protected override void ContactBegan2D(Contact2D contact)
    {
        if (!wasTriggered && SideViewLayers.IsOfCar(contact.Other))
            DoTrigger();
    }

    public void DoTrigger()
    {
        if (wasTriggered)
            return;
        wasTriggered = true;
        CallLater(LetThrough, Chance.Range(1f, 2.5f));
    }

    private void LetThrough() => Object.Layer = SideViewLayers.IgnoresCar;
}
