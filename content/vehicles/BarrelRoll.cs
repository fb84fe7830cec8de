namespace GameContent;

/// <summary>
/// Rolls the visible vehicle once around its long axis while it flies straight on. Physics is not affected, but the roll counts as a trick
/// like a real one.
/// </summary>
internal sealed class BarrelRoll : Component
{
    /// <summary>Duration of a barrel roll, in seconds.</summary>
    private const float Duration = 0.7f;

    /// <summary>
    /// Exponent of the roll's slowdown. With 1 the speed would be constant; above 1 the roll begins fast and ends slowly.
    /// </summary>
    private const float EaseOut = 1.5f;

    /// <summary>The roll is announced from this angle on, in degrees, so that its name can be read during the roll.</summary>
    private const float AnnounceAngle = 90;

    private RearWheelDrive _vehicle = null!;
    private float _time;
    private int _side;
    private bool _isAnnounced;

    /// <summary>Current angle of the roll to the left, in degrees.</summary>
    public float Angle { get; private set; }

    /// <summary>Whether the vehicle has already rolled in this flight.</summary>
    public bool HasBegun { get; private set; }

    protected override void OnCreated() => _vehicle = Get<RearWheelDrive>()!;

    /// <param name="side">1 rolls to the right, -1 to the left.</param>
    public void Begin(int side)
    {
        _side = side;
        _time = 0;
        _isAnnounced = false;
        HasBegun = true;
        Enabled = true;
    }

    protected override void FrameStep()
    {
        if (_vehicle.afterFirstHit || _vehicle.isOnWaterHit)
        {
            Enabled = false;
            return;
        }
        _time += Time.Delta;
        var part = 1 - MathF.Pow(1 - Math.Min(_time / Duration, 1), EaseOut);
        var angle = -_side * 360 * Maths.Soften(part);
        if (!_isAnnounced && Math.Abs(angle) > AnnounceAngle)
        {
            _isAnnounced = true;
            PointsManager.Instance?.AddRoll(-_side * 360);
        }
        Enabled = part < 1;
        Angle = Enabled ? angle : 0;
    }
}
