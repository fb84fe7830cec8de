namespace GameContent;

/// <summary>Lifts a driver over the bonnet once he is free, or he would go on sitting in the car that threw him.</summary>
internal sealed class Ejection : Component
{
    /// <summary>Metres a second that a vehicle loses at once when it hits something.</summary>
    private const float Blow = 8;

    /// <summary>The share of them that its rider flies on with.</summary>
    private const float Kept = 0.4f;

    /// <summary>The share of his speed that he loses in a second, about: he is to lie where his vehicle does.</summary>
    private const float Air = 0.9f;

    /// <summary>He tumbles: radians a second.</summary>
    private static readonly Vector3 Tumble = new(-5, 1.5f, 2);

    /// <summary>Metres a second by which each limb flies away from him, for each metre that it is off already: nobody sits in the air.</summary>
    private const float Spread = 14;

    public Vector3 push;

    /// <summary>Metres by which he is above his seat at once: out of a closed vehicle, through its roof.</summary>
    public float lift;

    /// <summary>Nothing but his hands holds him: he goes on when the vehicle is stopped.</summary>
    public bool isAstride;

    private Body[] _bodies = [];
    private RagdollSimpleController? _rider;
    private float _speed;

    protected override void OnFirstFrame()
    {
        _bodies = [.. AllBelow<Body>()];
        _rider = isAstride ? Get<RagdollSimpleController>() : null;
    }

    protected override void PhysicsStep()
    {
        if (_rider.OrNone() is { physicEnabled: false, myVehicleRigid: { } vehicle } rider)
            FeelBlow(rider, vehicle.Velocity.Z);
        if (_bodies.Length == 0 || _bodies[0].Kinematic)
            return;
        var middle = _bodies[0].Position;
        // The ground that stops the vehicle's fall would have him under it.
        foreach (var body in _bodies)
        {
            var off = body.Position - middle;
            body.Position += Vector3.UnitY * lift;
            body.Velocity = body.Velocity with { Y = Math.Max(0, body.Velocity.Y) } + push;
            if (!isAstride)
                body.Velocity += Vector3.Cross(Tumble, off) + off * Spread;
            if (isAstride)
                body.Drag = Air;
        }
        // Off the vehicle, whose targets would count him as a hit of its own.
        Transform.SetParent(null);
        Enabled = false;
    }

    private void FeelBlow(RagdollSimpleController rider, float speed)
    {
        var lost = _speed - speed;
        _speed = speed;
        if (lost < Blow)
            return;
        rider.HandleTriggerEnter();
        // On the ramp he keeps his seat.
        if (rider.physicEnabled)
            push.Z += lost * Kept;
    }
}
