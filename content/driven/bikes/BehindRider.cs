namespace GameContent;

/// <summary>Who has leapt off his bike is seen from behind on the left of the picture: those before him are beside him, and so is what he flies to.</summary>
internal sealed class BehindRider : OwnView
{
    private static readonly Shot OnWay = new(new(1.9f, 2.2f, -4.7f), new(-0.8f, -2.3f, 8.4f), 68);

    protected override Shot Seen => Onrush.Of(OnWay, rig.target);

    protected override bool HoldsStrike => true;

    protected override bool IsNow => RagdollController.Ins is { IsSteered: true };
}
