namespace GameContent;

/// <summary>Lifts a driver out of his vehicle once he is thrown off. Otherwise he would stay sitting in it.</summary>
internal sealed class Ejection : Component
{
    /// <summary>A vehicle that suddenly loses this much speed has hit something, in metres per second.</summary>
    private const float HitSpeedLoss = 8;

    /// <summary>Share of the vehicle's lost speed that a rider on a saddle keeps, from 0 to 1.</summary>
    private const float CarriedShare = 0.4f;

    /// <summary>Drag of a rider in the air. It slows him down, so that he lands near his vehicle.</summary>
    private const float AirDrag = 0.9f;

    /// <summary>How fast the driver tumbles, in radians per second.</summary>
    private static readonly Vector3 TumbleSpin = new(-5, 1.5f, 2);

    /// <summary>
    /// How fast the driver's limbs fly apart, in metres per second for each metre from his hips. Without this, he would keep his sitting
    /// pose in the air.
    /// </summary>
    private const float SpreadSpeed = 14;

    /// <summary>How long players should see the thrown driver before broken pieces fall around the vehicle, in seconds.</summary>
    private const float ShownTime = 0.35f;

    /// <summary>Speed that the driver gets when he is thrown out, in metres per second.</summary>
    public Vector3 push;

    /// <summary>How far the driver is lifted at once, in metres. This takes him through the roof of a closed vehicle.</summary>
    public float lift;

    /// <summary>Whether the driver sits on a saddle. Only his hands hold him, so he flies on when the vehicle is stopped.</summary>
    public bool isAstride;

    private float _flown;
    private Body[] _bodies = [];
    private RagdollSimpleController? _rider;
    private float _speed;

    /// <summary>Whether the driver has just been thrown out. As long as this is true, nothing else should fall down.</summary>
    public bool IsShown => _flown is > 0 and < ShownTime;

    protected override void OnFirstFrame()
    {
        _bodies = [.. AllBelow<Body>()];
        _rider = isAstride ? Get<RagdollSimpleController>() : null;
    }

    protected override void PhysicsStep()
    {
        if (_rider.OrNone() is { physicEnabled: false, myVehicleRigid: { } vehicle } rider)
            FeelHit(rider, vehicle.Velocity.Z);
        if (_bodies.Length == 0 || _bodies[0].Kinematic)
            return;
        if (_flown == 0)
            Begin();
        _flown += Time.Delta;
        Enabled = IsShown;
    }

    private void Begin()
    {
        var middle = _bodies[0].Position;
        var rise = Vector3.UnitY * lift;
        // Stops the driver's fall. Otherwise he would keep falling when the ground stops the vehicle, and end up below it.
        foreach (var body in _bodies)
        {
            // All bodies are interpolated. Otherwise the driver's hips would lag behind in slow motion.
            body.Interpolation = Interpolation.Interpolate;
            var off = body.Position - middle;
            body.Position += rise;
            body.Velocity = body.Velocity with { Y = Math.Max(0, body.Velocity.Y) } + push;
            body.Velocity += Vector3.Cross(TumbleSpin, off);
            if (isAstride)
                body.Drag = AirDrag;
            else
                body.Velocity += off * SpreadSpeed;
        }
        // Detaches the driver from the vehicle. Otherwise, targets that he touches would count as hit by the vehicle.
        Transform.SetParent(null);
    }

    private void FeelHit(RagdollSimpleController rider, float speed)
    {
        var lost = _speed - speed;
        _speed = speed;
        if (lost < HitSpeedLoss)
            return;
        rider.HandleTriggerEnter();
        // On the ramp, hits don't throw the driver out, so he gets no push.
        if (rider.physicEnabled)
            push.Z += lost * CarriedShare;
    }
}
