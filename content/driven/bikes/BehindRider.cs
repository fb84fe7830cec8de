namespace GameContent;

/// <summary>
/// Follows a flying rider from behind. The camera is so low that it shows him in front of the sky. On screen, the other riders are below
/// him, and the target is beside him.
/// </summary>
internal sealed class BehindRider() : RiderView(
    new(new(-0.14f, 0.2f), 4.3f, new(0.56f, 0.02f), 74, 5),
    new(new(-0.34f, 0.32f), 5.2f, new(0.56f, 0.02f), 76, 6),
    new(new(-0.26f, -0.2f), 4.4f, new(0.2f, 0.14f), 88, 5))
{
    protected override bool HoldsStrike => true;
}
