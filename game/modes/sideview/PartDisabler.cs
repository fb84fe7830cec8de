namespace Game;

/// <summary>
/// A piece of scenery that blocks the car only until the car touches it. It can then fade out and make other objects fade out too.
/// </summary>
public sealed class PartDisabler : Component
{
    /// <summary>Whether the car's touch triggers this object directly. Otherwise only other objects trigger it.</summary>
    public bool autoTrigger = true;

    public bool disableCollisionWithCar = true;
    public bool disappearPart;

    /// <summary>Seconds from the touch until the object fades out.</summary>
    public float disappearPartDelay = 2.5f;

    /// <summary>Objects that are triggered together with this one.</summary>
    public PartDisabler?[] relatedObjects = [];

    private SpriteRenderer? sprite;
    private Collider2D? coll2D;
    private bool wasTriggered;

    protected override void OnFirstFrame()
    {
        sprite = Get<SpriteRenderer>();
        coll2D = Get<Collider2D>();
        if (coll2D == null)
            wasTriggered = true;
    }

    protected override void ContactBegan2D(Contact2D contact)
    {
        if (autoTrigger && (SideViewLayers.IsOfCar(contact.Other) || contact.Other.Get<PartDisabler>() is { wasTriggered: true }))
            DoTrigger();
    }

    protected override void TriggerBegan2D(Collider2D other)
    {
        if (autoTrigger && SideViewLayers.IsOfCar(other.Object))
            DoTrigger();
    }

    public void DoTrigger()
    {
        if (wasTriggered)
            return;
        wasTriggered = true;
        if (disableCollisionWithCar)
            Object.Layer = SideViewLayers.IgnoresCar;
        if (disappearPart)
            StartRoutine(FadeAway());
        foreach (var related in relatedObjects)
            related.OrNone()?.DoTrigger();
    }

    private IEnumerator FadeAway()
    {
        if (sprite == null)
        {
            Object.SetActive(false);
            yield break;
        }
        yield return Wait.RealSeconds(disappearPartDelay);
        if (coll2D != null)
        {
            if (coll2D.Body is { } body)
                body.Kinematic = true;
            coll2D.Enabled = false;
        }
        yield return FadeOut.Run(sprite);
    }
}
