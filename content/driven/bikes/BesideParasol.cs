namespace GameContent;

/// <summary>
/// The camera's place beside a rider who floats under a parasol and throws parcels to customers. The parasol is in front of the sky, the
/// customers are below, and the target is beside the rider until he swings toward it, feet first.
/// </summary>
internal sealed class BesideParasol() : RiderView(
    new(new(-0.16f, 0.1f), 4.9f, new(0.56f, 0.04f), 74, 5),
    new(new(-0.4f, -0.1f), 4.6f, new(0.5f, -0.04f), 78, 5),
    new(new(-0.34f, -0.3f), 4.6f, new(0.16f, -0.12f), 92, 5));
