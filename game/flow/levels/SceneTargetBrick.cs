namespace Game;

/// <summary>A loose piece of a target. It falls when anything touches it.</summary>
public sealed class SceneTargetBrick : Component
{
    private Body? _rigid;
    private Collider? _coll;

    protected override void OnFirstFrame()
    {
        _rigid = Get<Body>();
        _coll = Get<Collider>();
    }

    protected override void TriggerBegan(Collider other)
    {
        _coll.OrNone()?.IsTrigger = false;
        _rigid.OrNone()?.Kinematic = false;
    }
}
