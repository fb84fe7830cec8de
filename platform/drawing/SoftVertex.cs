using System.Runtime.InteropServices;

namespace Stage;

/// <summary>A corner of a sprite, particle or line, in world space.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
internal struct SoftVertex
{
    public const int Size = 24;

    public static readonly VertexPart[] Parts =
    [
        new(0, 3, VertexNumber.Float, 0),
        new(1, 2, VertexNumber.Float, 12),
        new(2, 4, VertexNumber.UnsignedByteShare, 20),
    ];

    public Vector3 Position;
    public Vector2 Coordinates;
    public uint Color;
}
