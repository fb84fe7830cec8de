namespace Game;

/// <summary>Prevents the vehicle from rotating while any part of it is inside this volume.</summary>
public sealed class FreezeRotationTrigger : Component
{
    public bool freezeX;
    public bool freezeY;
    public bool freezeZ;

    /// <summary>Slows the rotation by drag instead of freezing it.</summary>
    public bool useAngularDragInsteadFreeze;

    /// <summary>Angular drag of the vehicle while it is inside this volume.</summary>
    public float angularDrag = 5;

    private float defaultAngularDrag = 0.05f;
    private int freezeDefaultValues;
    private int triggerCount;

    private int FrozenAxes =>
        (freezeX ? Freeze.RotationX : 0) | (freezeY ? Freeze.RotationY : 0) | (freezeZ ? Freeze.RotationZ : 0);

    protected override void OnFirstFrame()
    {
        if (Get<Renderer>() is { } seen)
            seen.Enabled = false;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (other.Above<RearWheelDrive>() is not { } vehicle)
            return;
        if (triggerCount++ > 0)
            return;
        var body = vehicle.rigid;
        defaultAngularDrag = body.AngularDrag;
        freezeDefaultValues = body.Constraints;
        if (useAngularDragInsteadFreeze)
            body.AngularDrag = angularDrag;
        else
            body.Constraints |= FrozenAxes;
    }

    protected override void TriggerEnded(Collider other)
    {
        if (triggerCount == 0 || other.Above<RearWheelDrive>() is not { } vehicle || --triggerCount > 0)
            return;
        if (useAngularDragInsteadFreeze)
            vehicle.rigid.AngularDrag = defaultAngularDrag;
        else
            vehicle.rigid.Constraints = freezeDefaultValues;
    }
}
