namespace GameContent;

/// <summary>Lets a driver in the air collect coins that he passes closely.</summary>
internal sealed class ArmSpan : Component
{
    /// <summary>Coins within this distance are collected, in metres: the span of the driver's outstretched arms.</summary>
    private const float CollectDistance = 2.8f;

    private CoinsTriggerAdd[] _coins = [];

    protected override void PhysicsStep()
    {
        if (RagdollController.Ins is not { isAloft: true, ragdollMainRigid.Position: var at })
            return;
        if (_coins.Length == 0 && Search.First<FlightStops>() is { } flight)
            _coins = [.. flight.AllBelow<CoinsTriggerAdd>()];
        foreach (var coin in _coins)
            if (coin.Enabled && Vector3.DistanceSquared(coin.Transform.Position, at) < CollectDistance * CollectDistance)
                coin.Collect(coin.Transform.Position);
    }
}
