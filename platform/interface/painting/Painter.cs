namespace Stage;

/// <summary>
/// Collects the quads of the user interface for one frame. Points are relative to the pivot of the element that is being drawn.
/// </summary>
internal sealed class Painter
{
    private QuadVertex[] _vertices = new QuadVertex[4096];
    private QuadBatch[] _batches = new QuadBatch[64];
    private int _quads;

    /// <summary>Number of pixels for one unit of the 1080 x 1920 screen.</summary>
    public float PixelsPerUnit { get; private set; } = 1;

    /// <summary>Converts positions in the current element to screen positions.</summary>
    public Matrix3x2 Place = Matrix3x2.Identity;

    /// <summary>Combined alpha of all parent groups.</summary>
    public float Alpha = 1;

    /// <summary>Nothing is drawn outside this rectangle, in screen units.</summary>
    public Rect Clip;

    public int BatchCount { get; private set; }

    public ReadOnlySpan<QuadVertex> Vertices => _vertices.AsSpan(0, _quads * 4);

    public ReadOnlySpan<QuadBatch> Batches => _batches.AsSpan(0, BatchCount);

    public void Begin(float pixelsPerUnit)
    {
        PixelsPerUnit = pixelsPerUnit;
        Array.Clear(_batches, 0, BatchCount);
        BatchCount = 0;
        _quads = 0;
        Place = Matrix3x2.Identity;
        Alpha = 1;
        Clip = new Rect(0, 0, Screen.Width, Screen.Height);
    }

    /// <summary>Draws a rectangle with round corners. The softness is the width of its fading edge, in units.</summary>
    public void Box(Rect rect, Color color, float radius = 0, float softness = 0)
    {
        var brush = BoxBrush(rect, color, radius, softness);
        Quad(brush, Spread(rect, softness));
    }

    /// <summary>Returns a slightly larger rectangle, with room for the smoothed or blurred edge.</summary>
    public Rect Spread(Rect rect, float softness)
    {
        var more = softness / 2 + 1 / PixelsPerUnit;
        return new Rect(rect.X - more, rect.Y - more, rect.Width + 2 * more, rect.Height + 2 * more);
    }

    public Brush BoxBrush(Rect rect, Color color, float radius, float softness)
    {
        var half = rect.Size / 2;
        return new Brush
        {
            Kind = QuadKind.Box,
            Color = Pack(color),
            Scale = Vector2.One,
            Origin = -rect.Center,
            Shape = new Vector4(half, Math.Max(0, Math.Min(radius, Math.Min(half.X, half.Y))), softness),
        };
    }

    /// <summary>Draws a part of a texture, given in texture coordinates.</summary>
    public void Picture(Texture texture, Rect rect, Rect uv, Color color)
    {
        var brush = new Brush { Kind = QuadKind.Picture, Picture = texture, Color = Pack(color) };
        brush.Stretch(rect, uv);
        Quad(brush, rect);
    }

    /// <summary>
    /// Moves a point to the nearest pixel boundary, where letters look sharp. In rotated elements, the point stays unchanged.
    /// </summary>
    public Vector2 Snap(Vector2 point)
    {
        if (Place.M12 != 0 || Place.M21 != 0 || Place.M11 <= 0 || Place.M22 <= 0)
            return point;
        var scale = new Vector2(Place.M11, Place.M22);
        var pixels = Vector2.Round((point * scale + Place.Translation) * PixelsPerUnit);
        return (pixels / PixelsPerUnit - Place.Translation) / scale;
    }

    /// <summary>Draws a letter. The page is a texture with many letters, and the part is the letter's rectangle on it, in pixels.</summary>
    public void Glyph(GlyphPage page, Rect rect, Rect part, Color color)
    {
        const float pixel = 1f / GlyphPage.Size;
        var brush = new Brush { Kind = QuadKind.Glyph, Page = page, Color = Pack(color) };
        brush.Stretch(rect, new Rect(part.X * pixel, part.Y * pixel, part.Width * pixel, part.Height * pixel));
        Quad(brush, rect);
    }

    public void Quad(in Brush brush, Rect rect) =>
        Quad(brush, rect.Min, new Vector2(rect.X, rect.Top), rect.Max, new Vector2(rect.Right, rect.Y));

    /// <summary>Draws a quad from four points in order. Two may be equal to form a triangle.</summary>
    public void Quad(in Brush brush, Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        if (brush.Color >> 24 == 0)
            return;
        var pa = Vector2.Transform(a, Place);
        var pb = Vector2.Transform(b, Place);
        var pc = Vector2.Transform(c, Place);
        var pd = Vector2.Transform(d, Place);
        var min = Vector2.Min(Vector2.Min(pa, pb), Vector2.Min(pc, pd));
        var max = Vector2.Max(Vector2.Max(pa, pb), Vector2.Max(pc, pd));
        if (!(max.X > Clip.X && max.Y > Clip.Y && min.X < Clip.Right && min.Y < Clip.Top))
            return;
        Join(brush);
        if ((_quads + 1) * 4 > _vertices.Length)
            Array.Resize(ref _vertices, _vertices.Length * 2);
        var to = _vertices.AsSpan(_quads++ * 4, 4);
        Write(ref to[0], brush, pa, a);
        Write(ref to[1], brush, pb, b);
        Write(ref to[2], brush, pc, c);
        Write(ref to[3], brush, pd, d);
    }

    /// <summary>Draws a whole texture around a point. The two vectors lead from this point to the right and upper edge.</summary>
    public void Sheet(in Brush brush, Vector2 middle, Vector2 right, Vector2 up)
    {
        if (brush.Color >> 24 == 0)
            return;
        var from = _quads;
        Quad(brush, middle - right - up, middle - right + up, middle + right + up, middle + right - up);
        if (_quads == from)
            return;
        var corners = _vertices.AsSpan(from * 4, 4);
        corners[0].Uv = Vector2.Zero;
        corners[1].Uv = Vector2.UnitY;
        corners[2].Uv = Vector2.One;
        corners[3].Uv = Vector2.UnitX;
    }

    private static void Write(ref QuadVertex vertex, in Brush brush, Vector2 position, Vector2 local)
    {
        vertex.Position = position;
        vertex.Uv = brush.Origin + local * brush.Scale;
        vertex.Color = brush.Color;
        vertex.Kind = brush.Kind;
        vertex.Shape = brush.Shape;
    }

    // Adds the next quad to the current draw call if possible. A draw call can use one texture and one page of letters.
    private void Join(in Brush brush)
    {
        if (BatchCount > 0)
        {
            ref var last = ref _batches[BatchCount - 1];
            if (last.Clip == Clip
                && (brush.Picture is null || last.Picture is null || ReferenceEquals(last.Picture, brush.Picture))
                && (brush.Page is null || last.Page is null || ReferenceEquals(last.Page, brush.Page)))
            {
                last.Picture ??= brush.Picture;
                last.Page ??= brush.Page;
                last.Count++;
                return;
            }
        }
        if (BatchCount == _batches.Length)
            Array.Resize(ref _batches, _batches.Length * 2);
        _batches[BatchCount++] = new QuadBatch { Picture = brush.Picture, Page = brush.Page, Clip = Clip, FirstQuad = _quads, Count = 1 };
    }

    public uint Pack(Color color)
    {
        static uint Byte(float value) => (uint)(Maths.Clamp01(value) * 255 + 0.5f);
        return Byte(color.R) | Byte(color.G) << 8 | Byte(color.B) << 16 | Byte(color.A * Alpha) << 24;
    }
}
