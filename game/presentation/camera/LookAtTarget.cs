namespace Game;

/// <summary>Keeps a camera turned toward a given object. If none is set, toward the object that the main camera follows.</summary>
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
