namespace GameContent;

/// <summary>Tells how much speed somebody has left in what stands across his way.</summary>
internal sealed class Toll : Component
{
    // Metres
    private const float Before = 4;
    private const float Behind = 4;

    /// <summary>Metres a second that are worth telling.</summary>
    private const float Least = 1.5f;

    private float _came;

    protected override void PhysicsStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { Rigid: var body })
            return;
        var way = Transform.Position.Z - body.Position.Z;
        var speed = body.Velocity.Length();
        if (way > Before)
            _came = speed;
        if (way > -Behind)
            return;
        Enabled = false;
        if (_came - speed > Least)
            Search.First<SpeedGain>()?.Show(speed - _came);
    }
}
