namespace Game;

/// <summary>The transitions into and out of slow motion. They run on real time, so that they don't slow themselves down.</summary>
internal static class TimeRamp
{
    public const float MinScale = 0.2f;

    /// <param name="min">Time scale at which the ramp ends.</param>
    /// <param name="rate">Change of the time scale per second of real time.</param>
    /// <param name="isGivenUp">Called after each step. Returning true ends the ramp.</param>
    public static IEnumerator Down(float min, float rate = 60, Func<bool>? isGivenUp = null)
    {
        // After a skip, the vehicle still moves behind the result screen. The screen must not run in slow motion.
        if (GameManager.skipWasUsed)
            yield break;
        var scale = Time.Scale;
        do
        {
            yield return null;
            scale = Maths.Clamp(scale - Time.RealDelta * rate, min, 1);
            Time.Scale = scale;
            if (isGivenUp?.Invoke() == true)
                yield break;
        }
        while (scale > min);
    }

    public static IEnumerator Up(float min = MinScale, float rate = 15)
    {
        var scale = Time.Scale;
        while (true)
        {
            scale = Maths.Clamp(scale + Time.RealDelta * rate, min, 1);
            Time.Scale = scale;
            if (scale >= 1)
                yield break;
            yield return null;
        }
    }
}
