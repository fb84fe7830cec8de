namespace GameContent;

/// <summary>In the air the finger leads the driver aside, to the coins that hang there, and back to the middle.</summary>
internal sealed class DriverHand : Component
{
    /// <summary>Metres to each side.</summary>
    public float reach = 9;

    /// <summary>Pixels that the finger moves for them.</summary>
    private const float Way = 300;

    // Metres a second, and how soon he has them.
    private const float Fastest = 11;
    private const float Haste = 2.2f;
    private const float Push = 30;

    /// <summary>Of his outstretched arms.</summary>
    private const float Span = 2.8f;

    private CoinsTriggerAdd[] _coins = [];
    private Body[] _limbs = [];

    protected override void PhysicsStep()
    {
        if (RagdollController.Ins is not { isAloft: true, ragdollMainRigid: { } hips } driver)
            return;
        if (_limbs.Length == 0)
            TakeOff(driver);
        var aside = Maths.Clamp(driver.currentMouseDelta / Way, -1, 1) * reach;
        var wanted = Maths.Clamp((aside - hips.Position.X) * Haste, -Fastest, Fastest);
        var change = Maths.Clamp(wanted - hips.Velocity.X, -Push * Time.Delta, Push * Time.Delta);
        foreach (var limb in _limbs)
            limb.Velocity += new Vector3(change, 0, 0);
        Take(hips.Position);
    }

    private void TakeOff(RagdollController driver)
    {
        _limbs = [.. driver.ragdollObject!.AllBelow<Body>()];
        if (Search.First<FlightWay>() is { } way)
            _coins = [.. way.AllBelow<CoinsTriggerAdd>()];
    }

    private void Take(Vector3 at)
    {
        foreach (var coin in _coins)
            if (coin.Enabled && Vector3.DistanceSquared(coin.Transform.Position, at) < Span * Span)
                coin.Collect(coin.Transform.Position);
    }
}
