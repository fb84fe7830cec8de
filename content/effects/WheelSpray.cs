namespace GameContent;

/// <summary>Dust and bits of what a ramp is made of, behind the wheels of whoever drives down.</summary>
internal sealed class WheelSpray : Component
{
    /// <summary>Of the speed, so that they stay behind the vehicle and do not fly into the lens.</summary>
    private const float Carried = 0.93f;

    private static readonly Vector3 RearWheels = new(0, 0.15f, -1.5f);

    /// <summary>Backward and up.</summary>
    private static readonly Quaternion Away = Maths.FromEuler(-42, 180, 0);

    /// <summary>All that they throw up.</summary>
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
            part.Carried = body.Velocity * Carried;
        // It comes from where they are seen.
        var turned = body.Rotation * Maths.FromEuler(driver.Get<Sliding>()?.Angles ?? default);
        Transform.Position = body.Position + Vector3.Transform(RearWheels, turned);
        Transform.Rotation = turned * Away;
    }
}
