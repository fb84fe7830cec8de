namespace GameContent;

/// <summary>Drops run off the lens again: whoever flies on sees where.</summary>
internal sealed class Drying : Component
{
    // Real seconds
    private const float Wet = 0.2f;
    private const float Leaving = 0.25f;

    /// <summary>Shown by whatever wets the lens.</summary>
    public SpriteRenderer drops = null!;

    private float _time;

    protected override void FrameStep()
    {
        if (!drops.Enabled)
            return;
        _time += Time.RealDelta;
        drops.Color = Color.White.WithAlpha(Maths.Clamp01(1 + (Wet - _time) / Leaving));
        if (_time < Wet + Leaving)
            return;
        drops.Enabled = false;
        _time = 0;
    }
}
