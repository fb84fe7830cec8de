namespace Game;

/// <summary>The quick ramps around a moment of slow motion. They run on real time, so that they do not slow themselves.</summary>
internal static class TimeRamp
{
    private const float DownRate = 60;
    private const float UpRate = 15;
    private const float FirstScaleUp = 0.2f;

    public static IEnumerator Down(float least)
    {
        var scale = Time.Scale;
        do
        {
            yield return null;
            scale = Maths.Clamp(scale - Time.RealDelta * DownRate, least, 1);
            Time.Scale = scale;
        }
        while (scale > least);
    }

    public static IEnumerator Up()
    {
        var scale = Time.Scale;
        while (true)
        {
            scale = Maths.Clamp(scale + Time.RealDelta * UpRate, FirstScaleUp, 1);
            Time.Scale = scale;
            if (scale >= 1)
                yield break;
            yield return null;
        }
    }
}
