namespace Game;

/// <summary>Gradually changes the drag of bodies inside this volume to the given values.</summary>
public sealed class TriggerPhysics : Component
{
    private const float Rate = 5;

    /// <summary>Drag that a body reaches after some time inside this volume.</summary>
    public float targetDrag = 1;

    /// <summary>
    /// Angular drag that a body reaches after some time inside this volume. If negative, the angular drag doesn't change.
    /// </summary>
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
