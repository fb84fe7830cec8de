namespace Game;

/// <summary>Turns with another object and keeps its height.</summary>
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
