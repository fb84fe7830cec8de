namespace Game;

/// <summary>A light of the level that fades in when the vehicle passes.</summary>
public sealed class ForwardLightScript : Component
{
    /// <summary>How fast the light fades in, in units of intensity per second.</summary>
    public float speed = 0.1f;

    /// <summary>Brightness of the light after it has faded in.</summary>
    public float targetLightIntensity = 0.8f;

    private Light? _light;
    private float _lightFactor;

    protected override void OnFirstFrame()
    {
        _light = Get<Light>();
        if (_light != null)
        {
            _light.Intensity = 0;
            _light.Enabled = false;
        }
        Enabled = false;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (_light == null || _light.Enabled || !QualityManager.HqEnabledStatic || other.Above<RearWheelDrive>() is null)
            return;
        _light.Enabled = true;
        Enabled = true;
    }

    protected override void FrameStep()
    {
        _lightFactor = Maths.MoveTowards(_lightFactor, targetLightIntensity, speed * Time.Delta);
        _light.OrNone()?.Intensity = _lightFactor;
        if (_lightFactor >= targetLightIntensity)
            Enabled = false;
    }
}
