namespace Stage;

internal enum VertexNumber
{
    Float,

    /// <summary>Bytes read as 0 to 1.</summary>
    UnsignedByteShare,

    /// <summary>Signed bytes read as -1 to 1.</summary>
    SignedByteShare,

    /// <summary>Bytes read as whole numbers.</summary>
    Byte,
}

/// <summary>One value of a vertex: its place in the shader, its numbers and where it begins.</summary>
internal readonly record struct VertexPart(uint Place, int Count, VertexNumber Number, int Offset);
