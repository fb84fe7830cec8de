namespace Stage;

/// <summary>Grip of a wheel depending on slip: constant up to the extremum slip, then falling smoothly to the asymptote value.</summary>
public record struct WheelFriction(float ExtremumSlip, float ExtremumValue, float AsymptoteSlip, float AsymptoteValue)
{
    /// <summary>
    /// Minimum width of the part of the curve in which the grip falls, in units of slip. Used for curves whose asymptote slip lies below
    /// their extremum slip.
    /// </summary>
    private const float MinFall = 0.3f;

    /// <summary>Maximum grip at the given slip, as a fraction of the load.</summary>
    internal readonly float Limit(float slip)
    {
        slip = Math.Abs(slip);
        if (slip <= ExtremumSlip)
            return ExtremumValue;
        var fall = Maths.Clamp01((slip - ExtremumSlip) / Math.Max(AsymptoteSlip - ExtremumSlip, MinFall));
        return ExtremumValue + (AsymptoteValue - ExtremumValue) * fall * fall * (3 - 2 * fall);
    }
}
