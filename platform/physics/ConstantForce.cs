namespace Stage;

/// <summary>Pushes the body of its object in every physics step.</summary>
public sealed class ConstantForce : Component
{
    /// <summary>Force along the world axes.</summary>
    public Vector3 Force;

    /// <summary>Force along the axes of the body.</summary>
    public Vector3 RelativeForce;

    private Vector3 _pushed;

    internal override void Entered() => ConstantForces.Running.Add(this);

    internal override void Left()
    {
        ConstantForces.Running.Remove(this);
        // Wakes the body, because it may start to move without the force.
        _pushed = Vector3.Zero;
        Owner.Get<Body>()?.Solid?.Wake();
    }

    internal void Push()
    {
        if (Owner.Get<Body>() is not { Kinematic: false, Solid: { } solid } body)
            return;
        var force = Force + (RelativeForce == Vector3.Zero ? Vector3.Zero : Vector3.Transform(RelativeForce, body.TrueRotation));
        if (!float.IsFinite(force.LengthSquared()))
            return;
        // Wakes the body only if the force has changed, so that a resting body can stay asleep.
        if ((force - _pushed).LengthSquared() > 1e-6f * force.LengthSquared())
        {
            _pushed = force;
            solid.Wake();
        }
        solid.Add(force * (Time.Step / body.Mass), Vector3.Zero);
    }
}
