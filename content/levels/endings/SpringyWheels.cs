namespace GameContent;

/// <summary>The wheels of a vehicle give way under each jolt on its roof, and spring back. It is only seen so.</summary>
internal sealed class SpringyWheels(RearWheelDrive vehicle)
{
    /// <summary>The share of a wheel's radius by which the vehicle goes down.</summary>
    private const float Deep = 0.36f;

    private const float Springing = 6.5f;
    private const float Swinging = 20;

    private float _stood;

    public bool Stand => _stood > 0;

    /// <summary>For this picture.</summary>
    /// <param name="since">Seconds since the last jolt.</param>
    /// <returns>Metres by which the vehicle is lower.</returns>
    public float Give(float since)
    {
        var seen = vehicle.inputRotationTrans.OrNone() ?? vehicle.Transform;
        var radius = 0f;
        foreach (var wheel in vehicle.wheels)
            if (wheel != null && (Stand || wheel.GetHit(out _)))
                radius = Math.Max(radius, wheel.Radius);
        if (radius == 0)
            return 0;
        _stood += Time.Delta;
        since = Math.Min(since, _stood);
        var deep = radius * Deep * MathF.Exp(-Springing * since) * MathF.Sin(Swinging * since);
        foreach (var wheel in vehicle.wheels)
            // The second child is what is seen of a wheel.
            if (wheel.OrNone() is { Transform: { ChildCount: > 1 } place } && place.Child(1) is var look)
                look.ShowAt(look.LocalPosition + deep * Vector3.UnitY, look.LocalRotation);
        seen.ShowAt(seen.LocalPosition - deep * (ReferenceEquals(seen, vehicle.Transform) ? seen.Up : Vector3.UnitY), seen.LocalRotation);
        return deep;
    }
}
