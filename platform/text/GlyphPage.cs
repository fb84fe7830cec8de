namespace Stage;

/// <summary>One page of drawn letters, a byte of coverage for each pixel. Rows begin at the lower edge.</summary>
internal sealed class GlyphPage
{
    public const int Size = 2048;

    public readonly byte[] Pixels = new byte[Size * Size];

    /// <summary>Raised with every change, so that the copy on the graphics card is renewed.</summary>
    public int Version;

    /// <summary>The rows written since the last upload.</summary>
    public int ChangedFrom = Size;

    public int ChangedTo;

    public void MarkChanged(int fromRow, int toRow)
    {
        ChangedFrom = Math.Min(ChangedFrom, fromRow);
        ChangedTo = Math.Max(ChangedTo, toRow);
        Version++;
    }
}
