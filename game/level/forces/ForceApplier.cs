namespace Game;

/// <summary>Pushes a body. Called by events that are set up in the scene.</summary>
public sealed class ForceApplier : Component
{
    /// <summary>The body to push. If none is set, the object's own body.</summary>
    public Body? targetRigidbody;

    public void ApplyForwardForce(float forceMagnitude) => Apply(Transform.Forward * forceMagnitude);

    public void ApplyRightForce(float forceMagnitude) => Apply(Transform.Right * forceMagnitude);

    private void Apply(Vector3 change)
    {
        if (targetRigidbody == null)
            targetRigidbody = Get<Body>();
        targetRigidbody.OrNone()?.AddForce(change, ForceMode.VelocityChange);
    }
}
