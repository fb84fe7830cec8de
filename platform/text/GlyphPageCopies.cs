/*
 * Keeps one texture per glyph page and, when the page's version differs from the one last sent,
 * writes the changed range of rows to it.
 */
using System.Runtime.CompilerServices;

namespace Stage;

/// <summary>The pages of letters in the memory of the graphics card. Only rows that changed are sent again.</summary>
internal static class GlyphPageCopies
{
    /// <summary>
    /// Holds its keys weakly, so an entry doesn't keep a dropped page alive.
    /// </summary>
    private static readonly ConditionalWeakTable<GlyphPage, Copy> Copies = [];

    private sealed class Copy
    {
        public GpuTexture? Texture;
        public int Version = -1;
    }

    public static GpuTexture Of(GlyphPage page)
    {
        var copy = Copies.GetOrCreateValue(page);
        if (copy.Texture is not { IsAlive: true })
        {
            copy.Texture = new GpuTexture(GlyphPage.Size, GlyphPage.Size, TextureKind.Mask);
            page.MarkChanged(0, GlyphPage.Size);
        }
        if (copy.Version != page.Version)
        {
            var from = page.ChangedFrom;
            var rows = page.ChangedTo - from;
            copy.Texture.Write<byte>(0, from, GlyphPage.Size, rows, page.Pixels.AsSpan(from * GlyphPage.Size, rows * GlyphPage.Size));
            copy.Version = page.Version;
            // An empty range, start above end, so that the next minimum and maximum take over the
            // new rows exactly.
            page.ChangedFrom = GlyphPage.Size;
            page.ChangedTo = 0;
        }
        return copy.Texture;
    }
}
