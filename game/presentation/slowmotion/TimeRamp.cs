namespace Game;

/// <summary>The transitions into and out of slow motion. They run on real time, so that they don't slow themselves down.</summary>
internal static class TimeRamp
{
    public const float LeastScale = 0.2f;

    /// <param name="least">Time scale at which the ramp ends.</param>
    /// <param name="rate">Change of the time scale per second of real time.</param>
    /// <param name="isGivenUp">Called after each step. Returning true ends the ramp.</param>
    public static IEnumerator Down(float least, float rate = 60, Func<bool>? isGivenUp = null)
    {
        var scale = Time.Scale;
        do
        {
            yield return null;
            scale = Maths.Clamp(scale - Time.RealDelta * rate, least, 1);
            Time.Scale = scale;
            if (isGivenUp?.Invoke() == true)
                yield break;
        }
        while (scale > least);
    }

    public static IEnumerator Up(float least = LeastScale, float rate = 15)
    {
        var scale = Time.Scale;
        while (true)
        {
            scale = Maths.Clamp(scale + Time.RealDelta * rate, least, 1);
            Time.Scale = scale;
            if (scale >= 1)
                yield break;
            yield return null;
        }
    }
}
