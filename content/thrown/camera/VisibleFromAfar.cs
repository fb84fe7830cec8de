namespace GameContent;

/// <summary>Shows a pointer to a distant target only until the character comes near.</summary>
internal sealed class VisibleFromAfar : Component
{
    /// <summary>The pointer to the target is visible while the target is farther away than this along the course, in metres.</summary>
    private const float MinDistance = 36;

    private Renderer _renderer = null!;

    protected override void OnCreated() => _renderer = Get<Renderer>()!;

    protected override void LateStep() =>
        _renderer.Enabled =
            RagdollController.Ins is not { physicRagdollEnabled: true, ragdollMainRigid: { } body }
            || Transform.Position.Z - body.Position.Z > MinDistance;
}
