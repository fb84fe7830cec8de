namespace Stage;

internal sealed class GpuTarget : IDisposable
{
    public bool Read(int x, int y, int width, int height, uint[] pixels) => false;

    public void Dispose()
    {
    }
}
