namespace Game;

/// <summary>A prop that splashes when the vehicle enters it, and can trigger a short slow motion.</summary>
public sealed class HitParticle : Component
{
    public SceneObject? hitParticle;
    public SceneObject? waterParticle;
    public bool once = true;
    public bool activateSlowMotion;

    /// <summary>Length of the slow motion, in real seconds.</summary>
    public float slowMotionDuration = 1;

    /// <summary>Time scale during the slow motion. 1 is normal speed.</summary>
    public float slowMotionTS = 0.1f;
    public string triggerLayer = "Car";

    private bool hit;
    private bool slowMotionActivated;
    private Routine? _slowMotion;

    protected override void TriggerBegan(Collider other)
    {
        if (once && hit || other.Object.Layer != Layers.Index(triggerLayer))
            return;
        hit = true;
        var from = other.Transform.Position;
        var at = Get<Collider>()?.NearestPointOfBounds(from) ?? from;
        if (hitParticle != null)
            Copy(hitParticle, at with { Z = Transform.Position.Z }, hitParticle.Transform.Rotation);
        if (waterParticle != null)
            Copy(waterParticle, at with { Y = Transform.Position.Y }, Quaternion.Identity);
        if (!activateSlowMotion)
            return;
        StopRoutine(_slowMotion);
        _slowMotion = StartRoutine(HoldTime());
    }

    private IEnumerator HoldTime()
    {
        Time.Scale = slowMotionTS;
        slowMotionActivated = true;
        yield return Wait.Seconds(slowMotionDuration * slowMotionTS);
        slowMotionActivated = false;
        Time.Scale = 1;
    }

    /// <summary>Sets the time scale again in each physics step, so that nothing else changes it during this slow motion.</summary>
    protected override void PhysicsStep()
    {
        if (slowMotionActivated)
            Time.Scale = slowMotionTS;
    }
}
