namespace Game;

/// <summary>Keeps the picture of a wheel at the position of its collider.</summary>
public sealed class Wheel2D : Component
{
    public Transform? wheelColliderTrans;
    public Transform? staticSpriteTrans;

    protected override void OnEnabled()
    {
        if (wheelColliderTrans == null || staticSpriteTrans == null)
            Enabled = false;
    }

    protected override void FrameStep() => staticSpriteTrans!.Position = wheelColliderTrans!.Position;
}
