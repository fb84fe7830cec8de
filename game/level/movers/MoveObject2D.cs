namespace Game;

/// <summary>Slides to the same place on the other side.</summary>
public sealed class MoveObject2D : Component
{
    public float speed;

    private Vector3 targetPos;

    protected override void OnFirstFrame() => targetPos = Transform.Position * new Vector3(-1, 1, 1);

    protected override void FrameStep() => Transform.Position = Maths.MoveTowards(Transform.Position, targetPos, speed * Time.Delta);
}
