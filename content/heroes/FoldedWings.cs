namespace GameContent;

/// <summary>Stiff wings that a runner draws in, so that they are in nobody's way, and spreads as he leaps.</summary>
internal sealed class FoldedWings : Component
{
    /// <summary>Of their span, and of the way there and back each second.</summary>
    private const float Folded = 0.62f, Rate = 6;

    private float _part;

    protected override void LateStep()
    {
        _part = Maths.MoveTowards(
            _part,
            !GameManager.win && RagdollController.Ins is { isRunningStage: true, ragdollEnabled: true } ? 1 : 0,
            Rate * Time.Delta
        );
        Transform.LocalScale = new Vector3(Maths.Lerp(1, Folded, Maths.Soften(_part)), 1, 1);
    }
}
