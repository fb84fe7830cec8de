namespace Game;

/// <summary>A painted shadow that fades as the vehicle rises.</summary>
public sealed class CarShadow : Component
{
    /// <summary>Height in metres at which the shadow has disappeared.</summary>
    public float distanceToDisableShadow = 1.5f;

    private bool _isInited;
    private CarType? _carType;
    private SpriteRenderer? _sprite;
    private Color _defaultColor;
    private float _defaultY;

    protected override void OnCreated()
    {
        _sprite = Get<SpriteRenderer>();
        if (_sprite == null)
        {
            Enabled = false;
            return;
        }
        _carType = Above<CarType>();
        if (_carType != null)
            _carType.OnActivatedEvent.Add(Init);
        else
            Init();
    }

    protected override void OnDestroyed() => StopListening();

    private void StopListening()
    {
        _carType.OrNone()?.OnActivatedEvent.Remove(Init);
    }

    public void Init()
    {
        StopListening();
        if (_isInited || _sprite == null)
            return;
        _isInited = true;
        _defaultColor = _sprite.Color;
        _defaultY = Transform.Position.Y;
    }

    protected override void FrameStep()
    {
        if (!_isInited || _sprite == null)
            return;
        var factor = Math.Abs(Transform.Position.Y - _defaultY) / distanceToDisableShadow;
        _sprite.Color = _defaultColor with { A = 1 - Maths.Clamp01(factor) };
    }
}
