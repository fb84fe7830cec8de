namespace GameContent;

/// <summary>Shows how much speed a vehicle has lost in an obstacle across its course.</summary>
internal sealed class SpeedLossNotice : Component
{
    /// <summary>The vehicle's speed is first measured this far before the obstacle, in metres.</summary>
    private const float Before = 4;

    /// <summary>The vehicle's speed is measured again this far behind the obstacle, in metres.</summary>
    private const float Behind = 4;

    /// <summary>Losses smaller than this, in metres per second, aren't shown.</summary>
    private const float SmallestLoss = 1.5f;

    private float _speedBefore;

    protected override void PhysicsStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { Rigid: var body })
            return;
        var distance = Transform.Position.Z - body.Position.Z;
        var speed = body.Velocity.Length();
        if (distance > Before)
            _speedBefore = speed;
        if (distance > -Behind)
            return;
        Enabled = false;
        if (_speedBefore - speed > SmallestLoss)
            Search.First<SpeedGain>()?.Show(speed - _speedBefore);
    }
}
