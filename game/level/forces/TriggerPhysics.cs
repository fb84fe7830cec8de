namespace Game;

/// <summary>Gradually changes the drag of the bodies inside to its own values.</summary>
public sealed class TriggerPhysics : Component
{
    private const float Rate = 5;

    /// <summary>Drag of a body that has been inside for a while.</summary>
    public float targetDrag = 1;

    /// <summary>Angular drag of a body that has been inside for a while. When negative, the angular drag does not change.</summary>
    public float angularTargetDrag = -1;

    protected override void TriggerStays(Collider other)
    {
        if (other.Body is not { } body)
            return;
        body.Drag = Maths.Lerp(body.Drag, targetDrag, Rate * Time.Step);
        if (angularTargetDrag >= 0)
            body.AngularDrag = Maths.Lerp(body.AngularDrag, angularTargetDrag, Rate * Time.Step);
    }
}
