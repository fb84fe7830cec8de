namespace Game;

/// <summary>Hides its child objects until the player comes near, then fades them in.</summary>
public sealed class ShowChildsAtDistance : Component
{
    /// <summary>Whether the distance to the character counts, instead of the distance to the vehicle.</summary>
    public bool useRagdoll;

    /// <summary>Distance along the course at which the children appear, in metres.</summary>
    public float showAtDistanceZ;

    /// <summary>How much the children fade in or out per second.</summary>
    public float showSpeed;

    public Transform? targetTrans;

    private Renderer[] _rends = [];
    private Material? _myMat;
    private Color _c0;
    private Color _c1;
    private float _factor;
    private bool _show;

    protected override void OnFirstFrame()
    {
        _rends = [.. AllBelow<Renderer>(inactive: true)];
        if (_rends.Length == 0 || _rends[0].Material is not { } own)
        {
            Enabled = false;
            return;
        }
        _myMat = own;
        for (var i = 1; i < _rends.Length; i++)
            _rends[i].SharedMaterial = own;
        _c1 = own.Color;
        _c0 = _c1 with { A = 0 };
        own.Color = _c0;
        Switch(false);
    }

    private void Switch(bool on)
    {
        foreach (var renderer in _rends)
            renderer.OrNone()?.Enabled = on;
    }

    protected override void FrameStep()
    {
        if (_show)
        {
            FadeIn();
            return;
        }
        if (targetTrans == null)
            targetTrans = FindTarget();
        if (targetTrans == null || Math.Abs(Transform.Position.Z - targetTrans.Position.Z) >= showAtDistanceZ)
            return;
        _show = true;
        Switch(true);
    }

    private Transform? FindTarget()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            return null;
        return useRagdoll ? vehicle.ragdollController.OrNone()?.ragdollMainRigid.OrNone()?.Transform : vehicle.Transform;
    }

    private void FadeIn()
    {
        _factor += Time.Delta * showSpeed;
        _myMat.OrNone()?.Color = Color.Lerp(_c0, _c1, _factor);
        if (_factor > 1)
            Enabled = false;
    }
}
