namespace GameContent;

/// <summary>Shows no blows where a vehicle leaves the ramp: it only scrapes the end of that, and sparks tell so.</summary>
internal sealed class HitBursts : Component
{
    /// <summary>Seconds after the leap.</summary>
    private const float Scraping = 0.35f;

    public RearWheelDrive vehicle = null!;
    public ParticleSystem[] parts = [];

    private float _time;

    protected override void FrameStep()
    {
        if (!vehicle.afterJump)
            return;
        _time += Time.Delta;
        Enabled = _time < Scraping;
        foreach (var part in parts)
            part.Emission = !Enabled;
    }
}
