namespace GameContent;

/// <summary>A house on the way that is out of sight as long as the one who was thrown lies behind it, lower than its roof.</summary>
internal sealed class LowHouse : Component
{
    private Renderer[] _parts = [];
    private bool _isHidden;

    /// <summary>Of its roof, in metres.</summary>
    public float top;

    /// <summary>Metres from its middle to the wall that he falls down at.</summary>
    public float half;

    protected override void OnFirstFrame() => _parts = [.. AllBelow<Renderer>()];

    protected override void LateStep()
    {
        var covers = RagdollController.Ins is { physicRagdollEnabled: true, ragdollMainRigid: { } body }
            && body.Position.Y < top && body.Position.Z > Transform.Position.Z + half;
        if (covers == _isHidden)
            return;
        _isHidden = covers;
        foreach (var part in _parts)
            part.OrNone()?.Enabled = !covers;
    }
}
