namespace GameContent;

/// <summary>When the wheel has stopped, makes the winning field flash and its prize pulse three times.</summary>
internal sealed class WonField : Component
{
    /// <summary>Duration of one pulse, in seconds.</summary>
    private const float PulseTime = 0.36f;

    private const int Pulses = 3;

    private Image _field = null!;
    private Transform _prize = null!;
    private Color _color;
    private float _time;

    protected override void OnEnabled()
    {
        var slot = Transform.Child(PrizeWheel.OnTop(Transform));
        _field = slot.Child(0).Get<Image>()!;
        _prize = slot.Child(1);
        _time = 0;
        _color = _field.Color;
    }

    protected override void FrameStep()
    {
        _time += Time.Delta;
        Enabled = _time < Pulses * PulseTime;
        var light = Enabled ? 1 - _time % PulseTime / PulseTime : 0;
        _field.Color = Color.Lerp(_color, Color.White, 0.8f * light);
        _prize.LocalScale = new Vector3(1 + 0.4f * light);
    }
}
