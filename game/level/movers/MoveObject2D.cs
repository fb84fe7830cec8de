namespace Game;

/// <summary>Slides to the mirrored position on the other side of the course, in world space.</summary>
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
