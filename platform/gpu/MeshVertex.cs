using System.Runtime.InteropServices;

namespace Stage;

/// <summary>A mesh vertex as stored on the graphics card.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
internal struct MeshVertex
{
    public const int Size = 28;

    public static readonly VertexPart[] Parts =
    [
        new(0, 3, VertexNumber.Float, 0),
        new(1, 3, VertexNumber.SignedByteShare, 12),
        new(2, 4, VertexNumber.UnsignedByteShare, 16),
        new(3, 2, VertexNumber.Float, 20),
    ];

    public Vector3 Position;

    /// <summary>The normal as three signed bytes.</summary>
    public uint Normal;

    /// <summary>The sRGB colour with alpha.</summary>
    public uint Color;

    public Vector2 Coordinates;

    public static uint PackNormal(Vector3 normal)
    {
        static uint Part(float value) => (byte)(sbyte)MathF.Round(Maths.Clamp(value, -1, 1) * 127);
        return Part(normal.X) | Part(normal.Y) << 8 | Part(normal.Z) << 16;
    }
}
