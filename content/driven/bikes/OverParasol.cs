namespace GameContent;

/// <summary>Who floats under a parasol is seen from above it and a little from the side: the fields and the customers are below, and the target stands beside it.</summary>
internal sealed class OverParasol : OwnView
{
    private static readonly Shot OnWay = new(new(1.65f, 2.1f, -4.3f), new(-0.65f, -1.1f, 7.1f), 68, 2);

    /// <summary>As long as he sits on his scooter, which is longer than he is wide.</summary>
    private static readonly Shot OnScooter = new(new(1, 1.7f, -4.4f), new(-1, -1.1f, 7.1f), 68, 4);

    /// <summary>Of the way from the one to the other, each second.</summary>
    private const float Rate = 1.6f;

    private float _off;

    protected override Shot Seen => Onrush.Of(OnScooter.Toward(OnWay, _off), rig.target);

    protected override bool IsNow => GameManager.inGameplay && NewCarCounterManager.Instance?.CarScript is { afterJump: true } && RagdollController.Ins is { physicRagdollEnabled: false };

    /// <summary>The leap is seen from ahead of the bike otherwise, and the eye would lose him on its way over.</summary>
    protected override bool IsCut => true;

    protected override bool LeavesCloseups => true;

    protected override void FrameStep() => _off = Maths.MoveTowards(_off, RagdollController.Ins is { IsSteered: true } ? 1 : 0, Rate * Time.Delta);
}
