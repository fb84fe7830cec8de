namespace GameContent;

/// <summary>Who floats under a parasol is seen from above it and a little from the side: the fields and the customers are below, and the target stands beside it.</summary>
internal sealed class OverParasol : OwnView
{
    private static readonly Shot OnWay = new(new(1.65f, 2.1f, -4.3f), new(-0.65f, -1.1f, 7.1f), 68);

    protected override Shot Seen => Onrush.Of(OnWay, rig.target);

    protected override bool IsNow => GameManager.inGameplay && NewCarCounterManager.Instance?.CarScript is { afterJump: true } && RagdollController.Ins is { physicRagdollEnabled: false };

    /// <summary>The leap is seen from ahead of the bike otherwise, and the eye would lose him on its way over.</summary>
    protected override bool IsCut => true;
}
