namespace GameContent;

/// <summary>Lifts its object, faster and faster, like balloons that were let go.</summary>
internal sealed class Rising : Component
{
    private const float Acceleration = 3;
    private const float TopSpeed = 12;

    private float _speed;

    protected override void FrameStep()
    {
        _speed = Math.Min(_speed + Acceleration * Time.Delta, TopSpeed);
        Transform.Move(new Vector3(0, _speed * Time.Delta, 0), own: false);
    }
}
