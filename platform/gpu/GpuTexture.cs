namespace Stage;

internal sealed class GpuTexture : IDisposable
{
    public void Dispose()
    {
    }
}
