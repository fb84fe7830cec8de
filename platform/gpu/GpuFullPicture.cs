using Silk.NET.OpenGL;

namespace Stage;

/// <summary>Draws over the whole image with one large triangle. Its corners are calculated by the shader.</summary>
internal static class GpuFullPicture
{
    private static uint _vertices;
    private static int _life;

    public static void Draw()
    {
        if (_life != Gpu.Life)
        {
            _life = Gpu.Life;
            _vertices = Gpu.Gl.GenVertexArray();
        }
        Gpu.UseVertices(_vertices);
        Gpu.Gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        Gpu.DrawCalls++;
    }
}
