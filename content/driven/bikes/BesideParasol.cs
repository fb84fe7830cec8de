namespace GameContent;

/// <summary>Who floats under a parasol is seen from his own height and a little from the side: it stands before the sky, the customers are below, and the target is beside him.</summary>
internal sealed class BesideParasol() : RiderView(
    new(new(1.5f, -0.3f, -3.5f), new(0.3f, -0.4f, 0), 78, 5),
    new(new(1.4f, 0.05f, -3.6f), new(0.5f, 0.35f, 0), 80, 5))
{
    /// <summary>The gong fills the picture then, and he comes to it in the middle.</summary>
    protected override Shot AtTarget { get; } = new(new(0.6f, -0.4f, -3.3f), new(0.15f, 0.5f, 0), 92, 5);
}
