namespace GameContent;

/// <summary>
/// Once round its own length, while a vehicle flies on with its nose ahead. It is only seen so, as is all that the wind does to it, and
/// counts as any other roll.
/// </summary>
internal sealed class BarrelRoll : Component
{
    private const float Duration = 0.7f;

    /// <summary>Above 1 it is thrown over, and takes its time to come to rest.</summary>
    private const float Haste = 1.5f;

    /// <summary>Degrees from which on he is sure to come round: its name is read while he does.</summary>
    private const float Sure = 90;

    private RearWheelDrive _vehicle = null!;
    private float _time;
    private int _side;
    private bool _isTold;

    /// <summary>Degrees, to the left.</summary>
    public float Angle { get; private set; }

    /// <summary>He was rolled over in this flight.</summary>
    public bool HasBegun { get; private set; }

    protected override void OnCreated() => _vehicle = Get<RearWheelDrive>()!;

    /// <param name="side">1: over its right wheels.</param>
    public void Begin(int side) => (_side, _time, _isTold, HasBegun, Enabled) = (side, 0, false, true, true);

    protected override void FrameStep()
    {
        if (_vehicle.afterFirstHit || _vehicle.isOnWaterHit)
        {
            Enabled = false;
            return;
        }
        _time += Time.Delta;
        var part = 1 - MathF.Pow(1 - Math.Min(_time / Duration, 1), Haste);
        var angle = -_side * 360 * Maths.Soften(part);
        if (!_isTold && Math.Abs(angle) > Sure)
        {
            _isTold = true;
            PointsManager.Instance?.AddRoll(-_side * 360);
        }
        Enabled = part < 1;
        Angle = Enabled ? angle : 0;
    }
}
