namespace GameContent;

/// <summary>Dust and bits of the ramp's material that fly up behind the wheels while a vehicle rolls down the ramp.</summary>
internal sealed class WheelSpray : Component
{
    /// <summary>
    /// Fraction of the vehicle's speed that the particles keep. The fraction is large, so that the particles stay near the vehicle and
    /// don't fly into the camera.
    /// </summary>
    private const float CarriedShare = 0.93f;

    private static readonly Vector3 RearWheels = new(0, 0.15f, -1.5f);

    /// <summary>Direction of the spray: backward and up.</summary>
    private static readonly Quaternion Away = Maths.FromEuler(-42, 180, 0);

    public ParticleSystem[] parts = [];

    protected override void LateStep()
    {
        var driver =
            Quality.DrawsShadows && GameManager.inGameplay && NewCarCounterManager.Instance?.CarScript is { afterJump: false } script
                ? script
                : null;
        foreach (var part in parts)
            part.Emission = driver != null;
        if (driver == null)
            return;
        var body = driver.Rigid;
        foreach (var part in parts)
            part.Carried = body.Velocity * CarriedShare;
        // Start the spray where players see the wheels. A drifting vehicle is drawn at an angle to its physics body.
        var turned = body.Rotation * Maths.FromEuler(driver.Get<DriftPose>()?.Angles ?? default);
        Transform.Position = body.Position + Vector3.Transform(RearWheels, turned);
        Transform.Rotation = turned * Away;
    }
}
