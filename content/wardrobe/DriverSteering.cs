namespace GameContent;

/// <summary>Lets the finger steer a thrown driver sideways and back, and lets him collect coins that he passes closely.</summary>
internal sealed class DriverSteering : Component
{
    /// <summary>How far to each side the finger can steer him, in metres.</summary>
    public float reach = 9;

    /// <summary>Finger movement that steers the driver to the end of that reach, in pixels.</summary>
    private const float PixelsToReach = 300;

    // Limits of the sideways movement: speed in metres per second, how fast the driver approaches the finger's
    // position, per second, and acceleration in m/s².
    private const float MaxSpeed = 11;
    private const float SteeringRate = 2.2f;
    private const float MaxAcceleration = 30;

    /// <summary>Coins within this distance are collected, in metres: the span of the driver's outstretched arms.</summary>
    private const float CollectDistance = 2.8f;

    private CoinsTriggerAdd[] _coins = [];
    private Body[] _limbs = [];

    protected override void PhysicsStep()
    {
        if (RagdollController.Ins is not { isAloft: true, ragdollMainRigid: { } hips } driver)
            return;
        if (_limbs.Length == 0)
            FindLimbsAndCoins(driver);
        var wantedX = Maths.Clamp(driver.currentMouseDelta / PixelsToReach, -1, 1) * reach;
        var wanted = Maths.Clamp((wantedX - hips.Position.X) * SteeringRate, -MaxSpeed, MaxSpeed);
        var change = Maths.Clamp(wanted - hips.Velocity.X, -MaxAcceleration * Time.Delta, MaxAcceleration * Time.Delta);
        foreach (var limb in _limbs)
            limb.Velocity += new Vector3(change, 0, 0);
        CollectCoins(hips.Position);
    }

    private void FindLimbsAndCoins(RagdollController driver)
    {
        _limbs = [.. driver.ragdollObject!.AllBelow<Body>()];
        if (Search.First<FlightStops>() is { } flight)
            _coins = [.. flight.AllBelow<CoinsTriggerAdd>()];
    }

    private void CollectCoins(Vector3 at)
    {
        foreach (var coin in _coins)
            if (coin.Enabled && Vector3.DistanceSquared(coin.Transform.Position, at) < CollectDistance * CollectDistance)
                coin.Collect(coin.Transform.Position);
    }
}
