namespace GameContent;

/// <summary>Lets the drops on the camera lens run off, so that the player sees clearly again.</summary>
internal sealed class LensDrops : Component
{
    /// <summary>Time until the drops begin to fade, in seconds of real time.</summary>
    private const float WetTime = 0.2f;

    /// <summary>Time in which the drops fade, in seconds of real time.</summary>
    private const float FadeTime = 0.25f;

    /// <summary>The picture of drops on the lens. Anything that wets the lens enables it.</summary>
    public SpriteRenderer drops = null!;

    private float _time;

    protected override void FrameStep()
    {
        if (!drops.Enabled)
            return;
        _time += Time.RealDelta;
        drops.Color = Color.White.WithAlpha(Maths.Clamp01(1 + (WetTime - _time) / FadeTime));
        if (_time < WetTime + FadeTime)
            return;
        drops.Enabled = false;
        _time = 0;
    }
}
