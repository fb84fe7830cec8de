namespace Stage;

/// <summary>Pushes the body of its object in every step.</summary>
public sealed class ConstantForce : Component
{
    /// <summary>World axes.</summary>
    public Vector3 Force;

    /// <summary>Axes of the body.</summary>
    public Vector3 RelativeForce;
}
