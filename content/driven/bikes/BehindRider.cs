namespace GameContent;

/// <summary>From low beside him a rider is seen before the sky; those who fly before him are below, and what all of them fly to is beside him.</summary>
internal sealed class BehindRider() : RiderView(
    new(new(1.5f, -0.5f, -3.2f), new(0.5f, -0.75f, 0), 76, 5),
    new(new(1.7f, -0.7f, -3.6f), new(0.6f, -0.8f, 0), 82, 6))
{
    protected override bool HoldsStrike => true;
}
