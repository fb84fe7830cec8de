namespace GameContent;

/// <summary>
/// Moves the number that shows what the run pays. Until the first hit the number is small and stays between the coins and the level
/// number, to keep the view ahead clear. After the hit it moves down and grows. In the air, the name of a stunt moves down in the same
/// way.
/// </summary>
internal sealed class PaymentMover : Component
{
    /// <summary>Distance of the number from the left edge of the screen, in pixels.</summary>
    private const float Margin = 42;

    private const float MoveRate = 24;

    /// <summary>
    /// How long the name of a stunt is shown in flight, in seconds of real time. After this time the player needs a clear view ahead
    /// again.
    /// </summary>
    private const float StuntTime = 1.1f;

    private const float MinVisibleScale = 0.01f;

    /// <summary>Largest width of the number that shows the run's pay while it is beside the level number, in pixels.</summary>
    private const float UpperMaxWidth = 310;

    /// <summary>Place of the number that shows the run's pay, after the first hit.</summary>
    public PaymentPlace place = null!;

    /// <summary>Place of the number that shows the run's pay, after a win.</summary>
    public PaymentPlace won = null!;

    /// <summary>Place of the number that shows the run's pay, during the flight. Null leaves the number at the top of the screen.</summary>
    public PaymentPlace? aloft;

    /// <summary>The words above the number, such as the name of a stunt.</summary>
    public UiText? words;

    public UiText? number;

    /// <summary>Returns the width of the displayed text, or 0 if no text is displayed.</summary>
    public Func<float> width = static () => 0;

    private RectTransform _holder = null!;
    private Vector2 _upperPlace;
    private Vector2 _currentPlace;
    private float _growth = 1;
    private Vector2 _scales = Vector2.One;
    private float _halfWidth;
    private bool _hasGauge;
    private bool _isDown;
    private float _shownTime;
    private bool _isRoll;
    private string _name = "";

    public static PaymentMover Build(SceneObject board, string name, PaymentPlace place, PaymentPlace won)
    {
        var holder = Ui.Group(board, name, RunTexts.Crest).Add<PaymentMover>();
        holder.place = place;
        holder.won = won;
        return holder;
    }

    protected override void OnCreated()
    {
        _holder = (RectTransform)Transform;
        _upperPlace = _currentPlace = _holder.AnchoredPosition;
    }

    // Use LateStep, because the widths of the texts are known only then.
    protected override void LateStep()
    {
        var vehicle = NewCarCounterManager.Instance?.CarScript;
        var isDown = vehicle is { afterJump: true } && (vehicle.braking || vehicle.isOnWaterHit || vehicle.hasReseted);
        if (isDown && !_isDown)
            _hasGauge = Search.First<DamageCounter>(inactive: true) is not null;
        _isDown = isDown;
        var wide = width();
        // The name of a new stunt may replace the previous one without a pause. Its time on screen starts at 0 even then.
        var name = words.OrNone()?.Text ?? "";
        var comes = _shownTime == 0;
        _shownTime = wide == 0 ? 0 : name == _name ? _shownTime + Time.RealDelta : Time.RealDelta;
        // `PointsManager` stops reporting a barrel roll a little before its name disappears, so remember the roll until then.
        _isRoll =
            PointsManager.Instance is { currentShownNotificationType: PointsType.barrelRolls } || _isRoll && wide > 0 && name == _name;
        _name = name;
        var flies = aloft != null && !isDown && vehicle is { afterJump: true };
        // The name of a stunt disappears after a short time in flight, when another text appears above it, or when the vehicle falls
        // into water.
        var isOver = flies
            ? _shownTime is 0 or > StuntTime || RunTexts.IsShown(RunText.SpeedGain)
            : aloft != null && vehicle is { isOnWaterHit: true } && _isRoll;
        var low = isDown ? GameManager.win ? won : place : flies ? aloft : null;
        var screen = ((RectTransform)_holder.Parent!).Width;
        var growth = low?.Growth ?? 1;
        if (wide > 0 && low != null && !isOver)
        {
            wide *= low.Scales.X;
            _halfWidth = wide / 2 * growth;
            if (isDown)
                RunTexts.HasRoom(RunText.Payment);
        }
        if (wide > 0)
            growth = Math.Min(growth, (low?.MaxWidth ?? UpperMaxWidth) / wide);
        var right = low?.Right ?? Margin + _halfWidth - screen / 2;
        // Keep the upper edge of the text in place even if the text had to shrink.
        var wanted =
            low == null
                ? _upperPlace
                : new Vector2(right, (low.Growth - growth) * _holder.Height / 2 - low.Down - (isDown && _hasGauge ? low.GaugeOffset : 0));
        var step = Math.Min(MoveRate * Time.RealDelta, 1);
        // A new text appears directly in its place, and a disappearing text stays where it is.
        _currentPlace = comes || _growth < MinVisibleScale ? wanted : isOver ? _currentPlace : Vector2.Lerp(_currentPlace, wanted, step);
        _growth = Maths.Lerp(_growth, isOver ? 0 : growth, step);
        _holder.AnchoredPosition = _currentPlace;
        _holder.LocalScale = new Vector3(_growth);
        _scales = Vector2.Lerp(_scales, low?.Scales ?? Vector2.One, step);
        words.OrNone()?.Transform.LocalScale = new Vector3(_scales.X);
        number.OrNone()?.Transform.LocalScale = new Vector3(_scales.Y);
    }
}
