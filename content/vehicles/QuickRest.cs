namespace GameContent;

/// <summary>A vehicle that has missed stops once it is slow: the result waits until it stands still.</summary>
internal sealed class QuickRest : Component
{
    /// <summary>Metres a second.</summary>
    private const float Slow = 4;

    /// <summary>Metres a second up or down: faster, it still falls.</summary>
    private const float Falls = 1.2f;

    /// <summary>Height of the upward way: lower, it still turns over onto its wheels.</summary>
    private const float Upright = 0.8f;

    /// <summary>The share of the speed that is lost in a second, about.</summary>
    private const float Drag = 6;

    protected override void PhysicsStep()
    {
        if (GameManager.win || NewCarCounterManager.Instance?.CarScript is not { braking: true, Rigid: { Kinematic: false } body } vehicle)
            return;
        var speed = body.Velocity;
        if (speed.Length() > Slow || Math.Abs(speed.Y) > Falls || vehicle.Transform.Up.Y < Upright)
            return;
        var left = MathF.Exp(-Drag * Time.Delta);
        body.Velocity = speed * left;
        body.Spin *= left;
    }
}
