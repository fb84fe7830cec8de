namespace GameContent;

/// <summary>A shark that comes up below who has fallen into the water, and carries him on its back.</summary>
internal sealed class SharkRide : Component
{
    // Metres above the water that he sits there, and that the shark is higher than one that swims; and below that where it comes from.
    private const float Back = 0.62f;
    private const float High = 0.32f;
    private const float Deep = 1.6f;

    /// <summary>Seconds until it is up.</summary>
    private const float Rises = 0.3f;

    /// <summary>Degrees from the way to the eye: its teeth are seen, and its fin behind him.</summary>
    private const float Broadside = 68;

    /// <summary>Metres by which he sits before its middle.</summary>
    private const float Ahead = -0.7f;

    /// <summary>Degrees: its head is out of the water.</summary>
    private const float Nose = -14;

    // Degrees by which it rolls, and seconds there and back.
    private const float Rolls = 5;
    private const float Beat = 1.1f;

    private SoreLoser? _rider;
    private Vector3 _at;
    private float _since;

    /// <param name="place">Of who lies in the water.</param>
    /// <returns>Where he sits.</returns>
    public Vector3 Carry(SoreLoser rider, Vector3 place)
    {
        (_rider, _at) = (rider, place with { Y = 0 });
        return place with { Y = Back };
    }

    protected override void LateStep()
    {
        if (_rider.OrNone() is not { } rider)
            return;
        _since += Time.RealDelta;
        var way = rider.ToEye is { } eye ? MathF.Atan2(eye.X, eye.Z) * Maths.ToDegrees : 180;
        Transform.SetPose(
            _at
                + Vector3.Transform(new Vector3(0, 0, Ahead), Maths.FromEuler(0, way + Broadside, 0))
                + (High - Deep * (1 - Maths.Soften(Maths.Clamp01(_since / Rises)))) * Vector3.UnitY,
            Maths.FromEuler(Nose, way + Broadside, Rolls * MathF.Sin(_since / Beat * MathF.Tau))
        );
    }
}
