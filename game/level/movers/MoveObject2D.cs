namespace Game;

/// <summary>
/// Moves the object to the opposite side of the course, so that its x coordinate in world space changes its sign.
/// </summary>
public sealed class MoveObject2D : Component
{
    public float speed;

    private Vector3 currentPos;
    private Vector3 targetPos;

    protected override void OnFirstFrame()
    {
        currentPos = Transform.Position;
        targetPos = currentPos with { X = -currentPos.X };
    }

    protected override void FrameStep()
    {
        currentPos = Maths.MoveTowards(currentPos, targetPos, speed * Time.Delta);
        Transform.Position = currentPos;
    }
}
