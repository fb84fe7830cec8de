namespace GameContent;

/// <summary>Hides an object when the camera comes close, so that it doesn't fill the frame.</summary>
internal sealed class HiddenNearCamera : Component
{
    /// <summary>
    /// The object is hidden when the camera is nearer than this to its edges, in metres, once the character lies still.
    /// </summary>
    private const float DistanceAtRest = 9;

    /// <summary>Minimum forward speed of a flying character, in metres per second.</summary>
    private const float MinFlightSpeed = 6;

    /// <summary>During the flight, the object is hidden when the camera is nearer than this, in metres.</summary>
    public float distanceInFlight = 6;

    private Renderer _renderer = null!;

    protected override void OnCreated() => _renderer = Get<Renderer>()!;

    protected override void LateStep()
    {
        if (Camera.Main is not { } camera || !GameManager.wasInGameplay)
            return;
        var bounds = _renderer.Bounds;
        var gap = Vector3.Max(Vector3.Abs(camera.Transform.Position - bounds.Center) - bounds.Extents, Vector3.Zero);
        _renderer.Enabled =
            gap.Length() > (Stuntman.Thrown is { ragdollMainRigid.Velocity.Z: > MinFlightSpeed } ? distanceInFlight : DistanceAtRest);
    }
}
