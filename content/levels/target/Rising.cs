namespace GameContent;

/// <summary>Makes the object with this component rise faster and faster, like a released balloon.</summary>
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
