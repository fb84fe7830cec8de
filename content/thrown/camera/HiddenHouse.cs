namespace GameContent;

/// <summary>A house that is hidden while the thrown character lies behind it, lower than its roof.</summary>
internal sealed class HiddenHouse : Component
{
    private Renderer[] _parts = [];
    private bool _isHidden;

    /// <summary>Height of the roof above the ground, in metres.</summary>
    public float roofHeight;

    /// <summary>Distance from the middle of the house to the wall behind which characters fall down, in metres.</summary>
    public float halfDepth;

    protected override void OnFirstFrame() => _parts = [.. AllBelow<Renderer>()];

    protected override void LateStep()
    {
        var hides = RagdollController.Ins is { physicRagdollEnabled: true, ragdollMainRigid: { } body }
            && body.Position.Y < roofHeight && body.Position.Z > Transform.Position.Z + halfDepth;
        if (hides == _isHidden)
            return;
        _isHidden = hides;
        foreach (var part in _parts)
            part.OrNone()?.Enabled = !hides;
    }
}
