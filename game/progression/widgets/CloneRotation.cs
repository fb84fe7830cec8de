namespace Game;

/// <summary>Copies the rotation and the height of another object.</summary>
public sealed class CloneRotation : Component
{
    public Transform? target;

    protected override void FrameStep()
    {
        if (target == null)
            return;
        Transform.Rotation = target.Rotation;
        Transform.LocalPosition = Transform.LocalPosition with { Y = target.LocalPosition.Y };
    }
}
