namespace Stage;

/// <summary>Pushes the 2D body of its object in every step.</summary>
public sealed class ConstantForce2D : Component
{
    internal static readonly List<ConstantForce2D> Working = [];

    /// <summary>Force along the world axes.</summary>
    public Vector2 Force;

    /// <summary>Force along the axes of the body.</summary>
    public Vector2 RelativeForce;

    public float Torque;

    private (Vector2, Vector2, float) _pushed;

    internal override void Entered() => Working.Add(this);

    internal override void Left()
    {
        Working.Remove(this);
        // Clears the stored force, so that the force acts again when this component is enabled again. Wakes the body, because it may move
        // without the force.
        _pushed = default;
        Owner.Get<Body2D>()?.Solid?.Wake();
    }

    internal void Push()
    {
        if (Owner.Get<Body2D>() is not { Solid: { } solid } body)
            return;
        // Applies an unchanged force only while the body is awake, so that a resting body can sleep.
        var push = (Force, RelativeForce, Torque);
        if (push == _pushed && !solid.IsAwake)
            return;
        _pushed = push;
        body.AddForce(Force);
        body.AddForce(RelativeForce, relative: true);
        body.AddTorque(Torque);
    }
}
