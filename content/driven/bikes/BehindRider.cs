namespace GameContent;

/// <summary>Who has leapt off his bike is seen from straight behind: those before him are on both sides, and within reach.</summary>
internal sealed class BehindRider : OwnView
{
    private static readonly Shot OnWay = new(new(0, 2.5f, -5.2f), new(0, -2.1f, 8.4f), 68);

    protected override Shot Seen => Onrush.Of(OnWay, rig.target);

    protected override bool IsNow => RagdollController.Ins is { IsSteered: true };
}
