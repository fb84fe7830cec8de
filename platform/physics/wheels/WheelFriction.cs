namespace Stage;

/// <summary>Grip of a wheel depending on slip: constant up to the extremum slip, then falling smoothly to the asymptote value.</summary>
public record struct WheelFriction(float ExtremumSlip, float ExtremumValue, float AsymptoteSlip, float AsymptoteValue)
{
    /// <summary>
    /// The grip falls while the slip rises from the extremum slip to the asymptote slip. This is the minimum width of that range. It is
    /// needed for curves whose asymptote slip is not larger than their extremum slip.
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
