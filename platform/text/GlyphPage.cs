namespace Stage;

/// <summary>A texture page with drawn letters, with one byte of coverage for each pixel. Rows begin at the lower edge.</summary>
internal sealed class GlyphPage
{
    public const int Size = 2048;

    public readonly byte[] Pixels = new byte[Size * Size];

    private GpuTexture? _copy;

    // The range of rows that must still be copied to the graphics card.
    private int _changedFrom;
    private int _changedTo = Size;

    public void MarkChanged(int fromRow, int toRow)
    {
        _changedFrom = Math.Min(_changedFrom, fromRow);
        _changedTo = Math.Max(_changedTo, toRow);
    }

    /// <summary>Returns the page as a texture on the graphics card, after copying all changes to it.</summary>
    public GpuTexture OnCard()
    {
        if (_copy is not { IsAlive: true })
        {
            _copy = new GpuTexture(Size, Size, TextureKind.Mask);
            MarkChanged(0, Size);
        }
        if (_changedTo > _changedFrom)
        {
            var rows = _changedTo - _changedFrom;
            _copy.Write<byte>(0, _changedFrom, Size, rows, Pixels.AsSpan(_changedFrom * Size, rows * Size));
            _changedFrom = Size;
            _changedTo = 0;
        }
        return _copy;
    }

    public void Release() => _copy?.Dispose();
}
