namespace GameContent;

/// <summary>Lifts a driver over the bonnet once he is free, or he would go on sitting in the car that threw him.</summary>
internal sealed class Ejection : Component
{
    public Vector3 push;

    private Body[] _bodies = [];

    protected override void OnFirstFrame() => _bodies = [.. AllBelow<Body>()];

    protected override void PhysicsStep()
    {
        if (_bodies.Length == 0 || _bodies[0].Kinematic)
            return;
        // The ground that stops the vehicle's fall would have him under it.
        foreach (var body in _bodies)
            body.Velocity = body.Velocity with { Y = Math.Max(0, body.Velocity.Y) } + push;
        // Off the vehicle, whose targets would count him as a hit of its own.
        Transform.SetParent(null);
        Enabled = false;
    }
}
