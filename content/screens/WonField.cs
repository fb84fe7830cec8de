namespace GameContent;

/// <summary>On a wheel that has stopped, lets the field at the top flash and its prize beat, three times.</summary>
internal sealed class WonField : Component
{
    // Seconds
    private const float Beat = 0.36f;
    private const int Beats = 3;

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
        Enabled = _time < Beats * Beat;
        var light = Enabled ? 1 - _time % Beat / Beat : 0;
        _field.Color = Color.Lerp(_color, Color.White, 0.8f * light);
        _prize.LocalScale = new Vector3(1 + 0.4f * light);
    }
}
