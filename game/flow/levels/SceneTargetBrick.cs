namespace Game;

/// <summary>A loose piece of a target that falls when anything touches it.</summary>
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
        if (_coll != null)
            _coll.IsTrigger = false;
        if (_rigid != null)
            _rigid.Kinematic = false;
    }
}
