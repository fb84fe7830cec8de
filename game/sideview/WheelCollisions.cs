/*
 * Counts the contacts of a wheel, so that it touches from the first contact until the last one
 * ends. Contacts that begin or last are passed on to the side-view car, if there was one when this
 * component was created. After the collisions are disabled, contacts change nothing here.
 */
namespace Game;

/// <summary>On the body of a wheel: knows whether it touches anything, and tells the side-view car.</summary>
public sealed class WheelCollisions : Component
{
    private bool useCarController;
    private long touchedCount;

    public bool IsTouching { get; private set; }

    public bool IsActive { get; private set; } = true;

    protected override void OnCreated() => useCarController = CarController.Instance is not null;

    protected override void ContactBegan2D(Contact2D contact)
    {
        if (!IsActive)
            return;
        IsTouching = true;
        touchedCount++;
        if (useCarController)
            CarController.Instance?.OnWheelCollisionEnter2D(contact);
    }

    protected override void ContactStays2D(Contact2D contact)
    {
        if (!IsActive)
            return;
        IsTouching = true;
        if (useCarController)
            CarController.Instance?.OnWheelCollisionStay2D(contact);
    }

    protected override void ContactEnded2D(Contact2D contact)
    {
        if (!IsActive)
            return;
        // With two contacts, the first end lowers the count from 2 to 1 and the wheel still
        // touches.
        if (--touchedCount > 0)
            return;
        // An end without a counted beginning would leave -1, and the next contact would then count
        // as 0.
        touchedCount = 0;
        IsTouching = false;
    }

    /// <summary>For good.</summary>
    public void DisableCollisions()
    {
        IsTouching = IsActive = false;
        touchedCount = 0;
    }
}
