namespace Stage;

/// <summary>Pushes the 2D body of its object in every step.</summary>
public sealed class ConstantForce2D : Component
{
    internal static readonly List<ConstantForce2D> Working = [];

    /// <summary>World axes.</summary>
    public Vector2 Force;

    /// <summary>Axes of the body.</summary>
    public Vector2 RelativeForce;

    public float Torque;

    private (Vector2, Vector2, float) _pushed;

    internal override void Entered() => Working.Add(this);

    internal override void Left()
    {
        Working.Remove(this);
        // Bodies that leaned against the force move now, and feel it again when it comes back.
        _pushed = default;
        Owner.Get<Body2D>()?.Solid?.Wake();
    }

    internal void Push()
    {
        if (Owner.Get<Body2D>() is not { Solid: { } solid } body)
            return;
        // A force that stays as it was lets a resting body sleep.
        var push = (Force, RelativeForce, Torque);
        if (push == _pushed && !solid.IsAwake)
            return;
        _pushed = push;
        body.AddForce(Force);
        body.AddForce(RelativeForce, relative: true);
        body.AddTorque(Torque);
    }
}
