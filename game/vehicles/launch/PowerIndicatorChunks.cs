namespace Game;

/// <summary>
/// A segment of the power meter's dial. The segment lights up when the needle crosses it, and grows if the needle is on the segment at
/// the launch.
/// </summary>
public sealed class PowerIndicatorChunks : Component
{
    // Range of needle angles on this segment, in degrees.
    public float angleRangeMin;
    public float angleRangeMax;
    public float sfxVolume = 1;
    public float sfxPitch = 1;
    public bool changeAlpha = true;

    /// <summary>The segment grows while the needle is on it, instead of lighting up.</summary>
    public bool scaleUp;

    private PowerIndicator? _powerIndicator;
    private Image? _image;
    private Color _currentColor;
    private Vector3 _s0;
    private Vector3 _s1;
    private float _alphaFactor;
    private bool _allowStartAnim = true;
    private bool _waitForGameplayEnds = true;
    private bool _scaleAnim;

    public bool PowerInRange =>
        _powerIndicator != null && _powerIndicator.currentAngle > angleRangeMin && _powerIndicator.currentAngle < angleRangeMax;

    protected override void OnFirstFrame()
    {
        _powerIndicator = Above<PowerIndicator>();
        _image = Get<Image>();
        if (_image != null)
        {
            _currentColor = _image.Color;
            if (changeAlpha)
                _currentColor.A = _alphaFactor;
            _image.Color = _currentColor;
        }
        _s0 = Transform.LocalScale;
        _s1 = _s0 * (scaleUp ? 1.5f : 4);
    }

    protected override void FrameStep()
    {
        if (_image == null)
            return;
        var delta = Time.Delta;
        var hit = PowerInRange;
        if (_allowStartAnim && hit)
            LightUp();
        _allowStartAnim = !hit;
        if (_scaleAnim)
        {
            Grow(_s1, delta * 2.5f);
            if (changeAlpha)
                _image.Color = Color.Lerp(_image.Color, _currentColor, delta * 1.75f);
        }
        else if (_alphaFactor > 0 && !scaleUp)
        {
            if (changeAlpha)
                _currentColor.A = _alphaFactor;
            _alphaFactor -= 2 * delta;
            _image.Color = _currentColor;
        }
        if (scaleUp)
            Grow(hit ? _s1 : _s0, delta * 5);
        if (_waitForGameplayEnds && GameManager.inGameplay)
        {
            _waitForGameplayEnds = false;
            _scaleAnim = hit;
            _alphaFactor = 0;
            _currentColor.A = 0;
        }
    }

    private void LightUp()
    {
        _alphaFactor = 1;
        if (BoardManager.Instance is { } boards && boards.CurrentBoardIs(Board.playMenu))
            SfxManager.Instance?.PlaySound(ClipType.eggTimer, sfxVolume, sfxPitch, 0, false);
    }

    private void Grow(Vector3 scale, float share) => Transform.LocalScale = Maths.Lerp(Transform.LocalScale, scale, share);
}
