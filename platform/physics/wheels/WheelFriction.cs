namespace Stage;

/// <summary>Grip of a wheel depending on slip: constant up to the extremum slip, then falling smoothly to the asymptote value.</summary>
public record struct WheelFriction(float ExtremumSlip, float ExtremumValue, float AsymptoteSlip, float AsymptoteValue)
{
    /// <summary>Smallest slip over which the grip falls, for curves whose extremum lies beyond the asymptote.</summary>
    private const float LeastFall = 0.3f;

    /// <summary>Maximum grip at the given slip, as a fraction of the load.</summary>
    internal readonly float Limit(float slip)
    {
        slip = Math.Abs(slip);
        if (slip <= ExtremumSlip)
            return ExtremumValue;
        var way = Maths.Clamp01((slip - ExtremumSlip) / Math.Max(AsymptoteSlip - ExtremumSlip, LeastFall));
        return ExtremumValue + (AsymptoteValue - ExtremumValue) * way * way * (3 - 2 * way);
    }
}
