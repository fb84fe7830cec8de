namespace GameContent;

/// <summary>Stiff wings that are folded during the run-up, so that they don't hide the course, and spread at the jump.</summary>
internal sealed class FoldedWings : Component
{
    /// <summary>Width of the folded wings, as a fraction of their full span.</summary>
    private const float FoldedWidth = 0.62f;

    /// <summary>How fast the wings fold and spread, in complete movements per second.</summary>
    private const float FoldRate = 6;

    private float _fold;

    protected override void LateStep()
    {
        _fold = Maths.MoveTowards(
            _fold,
            !GameManager.win && RagdollController.Ins is { isRunningStage: true, ragdollEnabled: true } ? 1 : 0,
            FoldRate * Time.Delta
        );
        Transform.LocalScale = new Vector3(Maths.Lerp(1, FoldedWidth, Maths.Soften(_fold)), 1, 1);
    }
}
