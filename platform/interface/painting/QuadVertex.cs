using System.Runtime.InteropServices;

namespace Stage;

/// <summary>A corner of a quad as the graphics card reads it: 40 bytes.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
internal struct QuadVertex
{
    /// <summary>Position in screen units.</summary>
    public Vector2 Position;

    /// <summary>
    /// Texture coordinates of this corner. A box has no texture: for a box, this is the corner's position relative to the centre.
    /// </summary>
    public Vector2 Uv;

    /// <summary>Colour with red in the lowest byte.</summary>
    public uint Color;

    public QuadKind Kind;

    /// <summary>Shape of a box: half its width, half its height, its corner radius and the width of its blurred edge.</summary>
    public Vector4 Shape;
}
