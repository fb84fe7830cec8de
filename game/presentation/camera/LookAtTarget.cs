namespace Game;

/// <summary>Keeps a camera turned to a given object, or to the one that the main camera follows.</summary>
public sealed class LookAtTarget : Component
{
    public Transform? customTarget;

    protected override void LateStep()
    {
        var target = customTarget.OrNone() ?? CameraMove.Instance?.target.OrNone();
        if (target is not null)
            Transform.LookAt(target.Position);
    }
}
