namespace Game;

/// <summary>Pushes a body when an event of the scene calls it.</summary>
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
