namespace GameContent;

/// <summary>Those who fly before a rider are beside him in the picture, below what all of them fly to.</summary>
internal sealed class BehindRider() : RiderView(
    new(new(1.5f, -0.5f, -3.2f), new(0.5f, -0.75f, 0), 76, 5),
    new(new(1.5f, -0.7f, -3f), new(0.5f, -0.75f, 0), 82, 6))
{
    protected override bool HoldsStrike => true;
}
