namespace Stage;

internal enum VertexNumber
{
    Float,

    /// <summary>Bytes that shaders read as numbers from 0 to 1.</summary>
    UnsignedByteShare,

    /// <summary>Signed bytes that shaders read as numbers from -1 to 1.</summary>
    SignedByteShare,

    /// <summary>Bytes that shaders read as whole numbers.</summary>
    Byte,
}
