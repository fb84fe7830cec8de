namespace GameContent;

/// <summary>The wheels of a vehicle splay out under a load as soon as it stands on them, and it goes down between them. That of a winner only bounces. It is only seen so.</summary>
internal sealed class GivingWheels(RearWheelDrive vehicle)
{
    /// <summary>The share of a wheel's radius by which the vehicle is lower when they have given way.</summary>
    private const float Deep = 0.6f;

    /// <summary>Degrees.</summary>
    private const float Splay = 30;

    // Of the way that they can give: how much they stay down, and how far each jolt drives them. How soon that is, and is over.
    private const float Down = 0.75f;
    private const float Jolt = 0.6f;
    private const float Giving = 18;
    private const float Springing = 6.5f;
    private const float Swinging = 20;

    private float _stood;

    public bool Stand => _stood > 0;

    /// <summary>For this picture.</summary>
    /// <param name="since">Seconds since the last jolt.</param>
    /// <returns>Metres by which the vehicle is lower.</returns>
    public float Give(float since)
    {
        var (seen, radius) = (vehicle.inputRotationTrans.OrNone() ?? vehicle.Transform, 0f);
        foreach (var wheel in vehicle.wheels)
            if (wheel != null && (Stand || wheel.GetHit(out _)))
                radius = Math.Max(radius, wheel.Radius);
        if (radius == 0)
            return 0;
        _stood += Time.Delta;
        since = Math.Min(since, _stood);
        var (down, splay) = GameManager.win ? (0, 0) : (Down, Splay);
        var part = down * (1 - MathF.Exp(-Giving * _stood)) + Jolt * MathF.Exp(-Springing * since) * MathF.Sin(Swinging * since);
        var deep = radius * Deep * part;
        foreach (var wheel in vehicle.wheels)
            // The second child is what is seen of a wheel.
            if (wheel.OrNone() is { Transform: { ChildCount: > 1 } place } && place.Child(1) is var look)
                look.ShowAt(look.LocalPosition + deep * Vector3.UnitY, Maths.FromEuler(0, 0, Math.Sign(place.LocalPosition.X) * splay * part) * look.LocalRotation);
        seen.ShowAt(seen.LocalPosition - deep * (ReferenceEquals(seen, vehicle.Transform) ? seen.Up : Vector3.UnitY), seen.LocalRotation);
        return deep;
    }
}
