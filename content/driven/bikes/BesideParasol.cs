namespace GameContent;

/// <summary>
/// Follows a rider under a parasol from his own height and a little from the side. The parasol is in front of the sky, the customers are
/// below, and the target is beside him until he swings toward it, feet first.
/// </summary>
internal sealed class BesideParasol() : RiderView(
    new(new(-0.16f, 0.1f), 4.9f, new(0.56f, 0.04f), 74, 5),
    new(new(-0.4f, -0.1f), 4.6f, new(0.5f, -0.04f), 78, 5),
    new(new(-0.34f, -0.3f), 2.9f, new(0.16f, -0.12f), 92, 5));
