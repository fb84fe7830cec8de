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
        foreach (var body in _bodies)
            body.Velocity += push;
        // Off the vehicle, whose targets would count him as a hit of its own.
        Transform.SetParent(null);
        Enabled = false;
    }
}
