namespace GameContent;

/// <summary>Who floats under a parasol is seen from above it and a little from the side: the fields and the customers are below, and the target stands beside it.</summary>
internal sealed class OverParasol() : RiderView(
    new(new(1, 1.3f, -4.3f), new(-1, -1.9f, 7.1f), 68, 4),
    new(new(1.4f, 1.45f, -3.75f), new(-1.35f, -1.35f, 7.1f), 68, 2));
