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

    internal override void Entered() => Working.Add(this);

    internal override void Left() => Working.Remove(this);

    internal void Push()
    {
        if (Owner.Get<Body2D>() is not { } body)
            return;
        body.AddForce(Force);
        body.AddForce(RelativeForce, relative: true);
        body.AddTorque(Torque);
    }
}
