using System.Runtime.InteropServices;

namespace Stage;

/// <summary>A corner of a mesh as the card keeps it.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
internal struct MeshVertex
{
    public const int Size = 28;

    public Vector3 Position;

    /// <summary>Three signed bytes.</summary>
    public uint Normal;

    /// <summary>sRGB with alpha.</summary>
    public uint Color;

    public Vector2 Coordinates;

    public static uint PackNormal(Vector3 normal)
    {
        static uint Part(float value) => (byte)(sbyte)MathF.Round(Maths.Clamp(value, -1, 1) * 127);
        return Part(normal.X) | Part(normal.Y) << 8 | Part(normal.Z) << 16;
    }
}
