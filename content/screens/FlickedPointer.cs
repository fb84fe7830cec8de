namespace GameContent;

/// <summary>The pointer above a wheel with pegs. Each passing peg pushes the pointer to the side, and the pointer swings back.</summary>
internal sealed class FlickedPointer : Component
{
    private const float MaxAngle = 28;

    /// <summary>Speed at which the pointer swings back, in degrees per second.</summary>
    private const float ReturnSpeed = 190;

    public Transform wheel = null!;

    private int _field;
    private float _angle;

    protected override void FrameStep()
    {
        var field = PrizeWheel.OnTop(wheel);
        if (field == _field && _angle <= 0)
            return;
        _angle = field == _field ? Math.Max(0, _angle - ReturnSpeed * Time.Delta) : MaxAngle;
        _field = field;
        Transform.LocalEuler = new Vector3(0, 0, -_angle);
    }
}
