namespace GameContent;

/// <summary>Goes up, faster and faster.</summary>
internal sealed class Rising : Component
{
    private const float Lift = 3;
    private const float MostSpeed = 12;

    private float _speed;

    protected override void FrameStep()
    {
        _speed = Math.Min(_speed + Lift * Time.Delta, MostSpeed);
        Transform.Move(new Vector3(0, _speed * Time.Delta, 0), own: false);
    }
}
