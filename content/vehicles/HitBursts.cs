namespace GameContent;

/// <summary>
/// Hides the effects of hits while a vehicle leaves the ramp. The vehicle only scrapes over the ramp's end there, and sparks already show
/// that.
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
