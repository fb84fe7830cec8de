namespace GameContent;

/// <summary>Ends a line of air behind a vehicle before it comes to the eye, however fast he flies: near by it would be a white bar.</summary>
internal sealed class ShortLine : Component
{
    /// <summary>Seconds.</summary>
    private const float Longest = 0.15f;

    /// <summary>Metres.</summary>
    private const float Length = 5.5f;

    private TrailRenderer _line = null!;
    private Body _vehicle = null!;

    protected override void OnCreated() => (_line, _vehicle) = (Get<TrailRenderer>()!, Above<Body>()!);

    protected override void FrameStep() => _line.Life = Math.Min(Longest, Length / Math.Max(1, _vehicle.Velocity.Length()));
}
