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
