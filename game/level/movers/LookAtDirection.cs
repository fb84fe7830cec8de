namespace Game;

/// <summary>Turns its object in the direction in which the object moves.</summary>
public sealed class LookAtDirection : Component
{
    private Vector3 lastPos;
    private Vector3 dir;

    protected override void OnCreated()
    {
        lastPos = Transform.Position;
        dir = Transform.Forward;
    }

    protected override void FrameStep()
    {
        Transform.Rotation = Maths.Lerp(Transform.Rotation, Maths.LookRotation(dir), 2 * Time.SmoothDelta);
        dir = Transform.Position - lastPos;
        lastPos = Transform.Position;
    }
}
