using Silk.NET.OpenGL;

namespace Stage;

/// <summary>
/// Tells the graphics card how the vertices of meshes are stored. All meshes share one such description, because some drivers would compile
/// every shader twice if each mesh had its own.
/// </summary>
internal static class MeshLayout
{
    private const uint PlaceAttribute = 6;
    private const uint PlaceRows = 4;
    private const uint PlaceSize = PlaceRows * 16;

    /// <summary>Four joint numbers and four weights for each vertex, one byte each.</summary>
    private static readonly VertexPart[] JointParts =
    [
        new(4, 4, VertexNumber.Byte, 0),
        new(5, 4, VertexNumber.UnsignedByteShare, 4),
    ];

    private static uint _handle;
    private static int _life;
    private static GpuBuffer? _vertices;
    private static bool _hasJoints;

    /// <summary>Selects the buffers of a mesh for drawing or writing.</summary>
    public static void Bind(GpuBuffer vertices, GpuBuffer indices, GpuBuffer? joints)
    {
        if (_life != Gpu.Life)
            Begin();
        Gpu.UseVertices(_handle);
        if (ReferenceEquals(_vertices, vertices) && _hasJoints == joints is not null)
            return;
        _vertices = vertices;
        vertices.Bind();
        GpuVertices.Point(MeshVertex.Size, MeshVertex.Parts);
        if (_hasJoints != joints is not null)
        {
            _hasJoints = !_hasJoints;
            GpuVertices.Enable(JointParts, _hasJoints);
        }
        if (joints is not null)
        {
            joints.Bind();
            GpuVertices.Point(sizeof(ulong), JointParts);
        }
        indices.Bind();
    }

    private static void Begin()
    {
        _life = Gpu.Life;
        _vertices = null;
        _hasJoints = false;
        _handle = Gpu.Gl.GenVertexArray();
        Gpu.UseVertices(_handle);
        GpuVertices.Enable(MeshVertex.Parts);
        for (uint row = 0; row < PlaceRows; row++)
        {
            Gpu.Gl.EnableVertexAttribArray(PlaceAttribute + row);
            Gpu.Gl.VertexAttribDivisor(PlaceAttribute + row, 1);
        }
    }

    /// <summary>Sets which entry of the selected buffer holds the position of the first object to draw.</summary>
    public static unsafe void PointToPlaces(int first)
    {
        // Makes the graphics card read the buffer from the first object on. In this version of OpenGL, a draw call can't skip the entries
        // before it.
        for (uint row = 0; row < PlaceRows; row++)
            Gpu.Gl.VertexAttribPointer(
                PlaceAttribute + row,
                4,
                VertexAttribPointerType.Float,
                false,
                PlaceSize,
                (void*)(first * PlaceSize + row * 16)
            );
    }
}
