namespace Stage;

internal sealed class GpuMesh : IDisposable
{
    public void Dispose()
    {
    }
}
