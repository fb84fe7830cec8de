namespace GameContent;

/// <summary>
/// Makes a vehicle's wheels give way and spring back when something lands on its roof. This is only drawn and doesn't affect physics.
/// </summary>
internal sealed class SpringyWheels(RearWheelDrive vehicle)
{
    /// <summary>How far the vehicle sinks when something lands on its roof, as a fraction of a wheel's radius.</summary>
    private const float CompressionShare = 0.36f;

    private const float SpringDecay = 6.5f;
    private const float SpringFrequency = 20;

    private float _contactTime;

    public bool HaveContact => _contactTime > 0;

    /// <summary>Lowers the vehicle for this frame.</summary>
    /// <param name="since">Seconds since something last landed on the vehicle's roof.</param>
    /// <returns>Distance by which the vehicle is lowered, in metres.</returns>
    public float Compress(float since)
    {
        var seen = vehicle.inputRotationTrans.OrNone() ?? vehicle.Transform;
        var radius = 0f;
        foreach (var wheel in vehicle.wheels)
            if (wheel != null && (HaveContact || wheel.GetHit(out _)))
                radius = Math.Max(radius, wheel.Radius);
        if (radius == 0)
            return 0;
        _contactTime += Time.Delta;
        since = Math.Min(since, _contactTime);
        var deep = radius * CompressionShare * MathF.Exp(-SpringDecay * since) * MathF.Sin(SpringFrequency * since);
        foreach (var wheel in vehicle.wheels)
            // The second child of a wheel is its visible part.
            if (wheel.OrNone() is { Transform: { ChildCount: > 1 } place } && place.Child(1) is var look)
                look.ShowAt(look.LocalPosition + deep * Vector3.UnitY, look.LocalRotation);
        seen.ShowAt(seen.LocalPosition - deep * (ReferenceEquals(seen, vehicle.Transform) ? seen.Up : Vector3.UnitY), seen.LocalRotation);
        return deep;
    }
}
