using System.Runtime.InteropServices;

namespace Stage;

/// <summary>A corner of a sprite, particle or line, already in the world.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
internal struct SoftVertex
{
    public const int Size = 24;

    public Vector3 Position;
    public Vector2 Coordinates;
    public uint Color;
}
