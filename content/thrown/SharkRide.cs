namespace GameContent;

/// <summary>A shark that surfaces below a character who has fallen into the water, and carries him on its back.</summary>
internal sealed class SharkRide : Component
{
    /// <summary>Height of the character who sits on the shark, in metres above the water.</summary>
    private const float SeatHeight = 0.62f;

    /// <summary>How much higher than usual the shark swims while it carries a character, in metres.</summary>
    private const float SwimHeight = 0.32f;

    /// <summary>How far below its swimming height the shark starts, in metres.</summary>
    private const float Depth = 1.6f;

    /// <summary>Time that the shark takes to surface, in seconds.</summary>
    private const float RiseTime = 0.3f;

    /// <summary>
    /// Angle between the shark's direction and the camera's line of sight, in degrees. The shark is seen partly from the side, so its teeth
    /// are visible. Its fin appears behind the character.
    /// </summary>
    private const float SideAngle = 68;

    /// <summary>
    /// Position of the shark's middle relative to its rider, in metres along the shark. Negative, because its middle is behind him.
    /// </summary>
    private const float SeatOffset = -0.7f;

    /// <summary>Angle of the shark's nose, in degrees. The shark lifts its head out of the water.</summary>
    private const float NoseAngle = -14;

    /// <summary>Angle by which the shark rolls to each side, in degrees.</summary>
    private const float RollAngle = 5;

    /// <summary>Time in which the shark rolls to the left and to the right once, in seconds.</summary>
    private const float RollPeriod = 1.1f;

    private SoreLoser? _rider;
    private Vector3 _place;
    private float _time;

    /// <param name="place">Where the character lies in the water.</param>
    /// <returns>Where the character sits on the shark.</returns>
    public Vector3 Carry(SoreLoser rider, Vector3 place)
    {
        (_rider, _place) = (rider, place with { Y = 0 });
        return place with { Y = SeatHeight };
    }

    protected override void LateStep()
    {
        if (_rider.OrNone() is not { } rider)
            return;
        _time += Time.RealDelta;
        var angle = rider.ToCamera is { } toCamera ? MathF.Atan2(toCamera.X, toCamera.Z) * Maths.ToDegrees : 180;
        Transform.SetPose(
            _place
                + Vector3.Transform(new Vector3(0, 0, SeatOffset), Maths.FromEuler(0, angle + SideAngle, 0))
                + (SwimHeight - Depth * (1 - Maths.Soften(Maths.Clamp01(_time / RiseTime)))) * Vector3.UnitY,
            Maths.FromEuler(NoseAngle, angle + SideAngle, RollAngle * MathF.Sin(_time / RollPeriod * MathF.Tau))
        );
    }
}
