namespace GameContent;

/// <summary>Who has leapt off his bike is seen from behind on the left of the picture: those before him are beside him, and so is what he flies to.</summary>
internal sealed class BehindRider : OwnView
{
    private static readonly Shot OnWay = new(new(1.15f, 1.45f, -3.7f), new(-0.76f, -2.13f, 5.44f), 68, 3);

    protected override Shot Seen => Onrush.Of(OnWay, rig.target);

    protected override bool HoldsStrike => true;

    protected override bool LeavesCloseups => true;

    protected override bool IsNow => RagdollController.Ins is { IsSteered: true };
}
