namespace GameContent;

/// <summary>Who floats under a parasol is seen from above it and a little from the side: the fields and the customers are below, and the target stands beside it.</summary>
internal sealed class OverParasol() : RiderView(
    new(new(1.5f, -0.3f, -3.5f), new(0.3f, -0.5f, 0), 78, 5),
    new(new(1.4f, 0.05f, -3.5f), new(0.5f, 0, 0), 80, 5));
