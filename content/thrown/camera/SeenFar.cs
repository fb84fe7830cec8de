namespace GameContent;

/// <summary>What points at a target from afar is no longer needed by who comes near.</summary>
internal sealed class SeenFar : Component
{
    /// <summary>Metres of the way.</summary>
    private const float Reach = 36;

    private Renderer _look = null!;

    protected override void OnCreated() => _look = Get<Renderer>()!;

    protected override void LateStep() =>
        _look.Enabled =
            RagdollController.Ins is not { physicRagdollEnabled: true, ragdollMainRigid: { } body }
            || Transform.Position.Z - body.Position.Z > Reach;
}
