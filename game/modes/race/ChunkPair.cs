namespace Game;

/// <summary>Two kinds of ground that never appear on the same track.</summary>
public sealed class ChunkPair : IEquatable<ChunkType>
{
    public ChunkType? chunk1;
    public ChunkType? chunk2;

    public ChunkType? GetPair(ChunkType chunk) => chunk == chunk2 ? chunk1 : chunk2;

    public bool Equals(ChunkType? chunk) => chunk != null && (chunk == chunk1 || chunk == chunk2);

    public override bool Equals(object? other) => other is ChunkType chunk ? Equals(chunk) : ReferenceEquals(this, other);

    public override int GetHashCode() => chunk1.OrNone()?.GetHashCode() ?? 0;
}
