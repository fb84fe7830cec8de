namespace GameContent;

/// <summary>
/// Once round its own length, while a vehicle flies on with its nose ahead. It is only seen so, as is all that the wind does to it, and
/// counts as any other roll.
/// </summary>
internal sealed class BarrelRoll : Component
{
    private const float Duration = 0.82f;

    /// <summary>Above 1 it is thrown over, and takes its time to come to rest.</summary>
    private const float Haste = 1.3f;

    private RearWheelDrive _vehicle = null!;
    private float _time;
    private int _side;

    /// <summary>Degrees, to the left.</summary>
    public float Angle { get; private set; }

    protected override void OnCreated() => _vehicle = Get<RearWheelDrive>()!;

    /// <param name="side">1: over its right wheels.</param>
    public void Begin(int side) => (_side, _time, Enabled) = (side, 0, true);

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
        PointsManager.Instance?.AddRoll(angle - Angle);
        Enabled = part < 1;
        Angle = Enabled ? angle : 0;
    }
}
