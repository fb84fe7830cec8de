namespace GameContent;

/// <summary>Who floats under a parasol is seen from above it, with the fields and the customers below.</summary>
internal sealed class OverParasol : OwnView
{
    protected override Shot Seen { get; } = new(new(0, 8, -7.5f), new(0, -0.8f, 6), 66);

    protected override bool IsNow => GameManager.inGameplay && RagdollController.Ins is { physicRagdollEnabled: false };
}
