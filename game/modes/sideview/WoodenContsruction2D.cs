using System.Globalization;

namespace Game;

/// <summary>A beam or plank that is fixed until something hits it fast enough.</summary>
public sealed class WoodenContsruction2D : Component
{
    public bool debug;

    // Minimum speed at which a car or another piece of wood sets this one free.
    public float carVelocityTrigger;
    public float woodVelocityTrigger;

    private Body2D? myRigid;

    protected override void OnFirstFrame() => myRigid = Get<Body2D>();

    protected override void ContactBegan2D(Contact2D contact)
    {
        if (debug)
            EngineLog.Error($"collider = {contact.OtherCollider.Name}, otherCollider = {contact.OwnCollider.Name}");
        if (contact.OtherCollider.Above<CarSlingshotController>() is { } car)
        {
            var speed = car.carRigid.Velocity.Length();
            if (debug)
                EngineLog.Error("csc.carRigid.velocity.magnitude = " + speed.ToString(CultureInfo.InvariantCulture));
            if (speed > carVelocityTrigger)
                EnableRigid();
        }
        else if (
            contact.OtherCollider.Get<WoodenContsruction2D>()?.myRigid is { Kinematic: false } wood
            && wood.Velocity.Length() > woodVelocityTrigger
        )
        {
            EnableRigid();
        }
    }

    public void EnableRigid()
    {
        myRigid.OrNone()?.Kinematic = false;
    }
}
