namespace Game;

/// <summary>A marker on the ground where something will land. It grows when it appears.</summary>
public sealed class Marker : Component
{
    private const float FlatWidth = 1000;

    /// <summary>How much the marker grows per second of real time.</summary>
    public float speed = 2;

    private Vector3? scale1;

    protected override void OnCreated() => Object.SetActive(false);

    public void Show(Vector3 landingPos, bool ramp)
    {
        // Stop the growing animation of an earlier call, which may still be running.
        StopAllRoutines();
        var full = scale1 ?? Transform.LocalScale;
        if (!ramp)
        {
            full.X = FlatWidth;
            speed *= 0.1f;
        }
        scale1 = full;
        // The marker is as wide as the slope, so place it in the middle (x = 0).
        Transform.Position = landingPos with { X = 0 };
        Object.SetActive(true);
        StartRoutine(Grow(full));
    }

    private IEnumerator Grow(Vector3 full)
    {
        for (var factor = 0f; factor < 1;)
        {
            factor += Time.RealDelta * speed;
            Transform.LocalScale = full with { X = full.X * Maths.Clamp01(factor) };
            yield return null;
        }
    }
}
