namespace Game;

/// <summary>
/// A solid object that changes the vehicle's velocity when they touch: with a single push, or sideways for as long as the contact lasts.
/// </summary>
public sealed class AffectOnCarVelocity : Component
{
    private const float StopFactor = 4;

    public bool addVelocity;

    /// <summary>Velocity that is added to the vehicle at the first contact, in metres per second along each axis.</summary>
    public Vector3 velocityToAdd;
    public float velocityToAddMultiplier = 1;
    public bool setVelocityX;

    /// <summary>Sideways speed during the contact, in metres per second.</summary>
    public float velocityXToSet;
    public MoveObject? moveObjectToStop;

    private bool velocityAdded;

    protected override void ContactBegan(Contact contact)
    {
        if (velocityAdded || BodyOfVehicle(contact) is not { } body)
            return;
        if (addVelocity)
        {
            body.Velocity += velocityToAdd * velocityToAddMultiplier;
            velocityAdded = true;
            moveObjectToStop.OrNone()?.Stop(StopFactor);
        }
        else if (setVelocityX)
        {
            SetSideSpeed(body);
        }
    }

    protected override void ContactStays(Contact contact)
    {
        if (setVelocityX && BodyOfVehicle(contact) is { } body)
            SetSideSpeed(body);
    }

    private static Body? BodyOfVehicle(Contact contact) => contact.Other.Above<RearWheelDrive>()?.rigid;

    private void SetSideSpeed(Body body) => body.Velocity = body.Velocity with { X = velocityXToSet };
}
