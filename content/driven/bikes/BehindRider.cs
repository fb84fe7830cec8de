namespace GameContent;

/// <summary>Those who fly before a rider are beside him in the picture, below what all of them fly to.</summary>
internal sealed class BehindRider() : RiderView(
    new(new(0.75f, 1.15f, -4.1f), new(-1.1f, -2.2f, 5.4f), 68, 4),
    new(new(1.15f, 1.45f, -3.7f), new(-0.76f, -2.13f, 5.44f), 68, 3))
{
    protected override bool HoldsStrike => true;
}
