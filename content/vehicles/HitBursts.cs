namespace GameContent;

/// <summary>
/// Hides the effects of hits while a vehicle leaves the ramp. It doesn't crash there, but only scrapes over the ramp's end, which
/// sparks already show.
/// </summary>
internal sealed class HitBursts : Component
{
    /// <summary>How long the effects of hits stay hidden after take-off, in seconds.</summary>
    private const float ScrapingTime = 0.35f;

    public RearWheelDrive vehicle = null!;
    public ParticleSystem[] parts = [];

    private float _time;

    protected override void FrameStep()
    {
        if (!vehicle.afterJump)
            return;
        _time += Time.Delta;
        Enabled = _time < ScrapingTime;
        foreach (var part in parts)
            part.Emission = !Enabled;
    }
}
