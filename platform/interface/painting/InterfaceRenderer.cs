/*
 * Collects the quads of the whole interface in one shared Painter, then sends them to the GPU.
 * Draw calls the painting sources in a fixed order, and Show uploads all vertices once before it
 * draws batch by batch, each with its own textures and clip. Prepare creates the GPU objects on
 * first use.
 */
using System.Runtime.CompilerServices;

namespace Stage;

/// <summary>Draws the user interface on top of the finished image.</summary>
internal static class InterfaceRenderer
{
    private const int PictureUnit = 0;
    private const int LetterUnit = 1;

    private static readonly Painter Painter = new();
    private static GpuProgram? _program;
    private static GpuVertices? _vertices;
    private static int _screenPlace;
    private static int _life = -1;

    /// <summary>Draws the user interface into the part of the window that shows the game.</summary>
    public static void Draw(PixelArea area)
    {
        // Pixels per interface unit: an area 1920 wide with a Screen.Width of 1280 gives 1.5.
        Painter.Begin((float)area.Width / Screen.Width);
        CanvasView.Paint(Painter);
        LayoutDocument.PaintAll(Painter);
        ScreenButtons.Paint(Painter);
        Pages.Paint(Painter);
        Show(Painter, area);
    }

    private static void Show(Painter painter, PixelArea area)
    {
        if (painter.BatchCount == 0)
            return;
        Prepare();
        _program!.Use();
        _program.Set(_screenPlace, Screen.Size);
        _vertices!.Write(painter.Vertices);
        Gpu.SetViewport(area);
        Gpu.SetState(new RenderState(Blending.Premultiplied));
        foreach (ref readonly var batch in painter.Batches)
        {
            // Updates both textures before either is selected, because updating a texture also selects it.
            var letters = batch.Page?.OnCard();
            var picture = batch.Picture is { } texture ? GpuCopies.Of(texture) : null;
            letters?.Bind(LetterUnit);
            picture?.Bind(PictureUnit);
            Gpu.SetClip(ToPixels(batch.Clip, area));
            _vertices.DrawQuads(batch.FirstQuad, batch.Count);
        }
        // Otherwise the last batch's clip would also cut off whatever is drawn next.
        Gpu.SetClip(null);
    }

    private static void Prepare()
    {
        // The program, uniform location and vertices belong to one value of Gpu.Life, so they are
        // replaced together when it changes.
        if (_life == Gpu.Life)
            return;
        _life = Gpu.Life;
        _program = new GpuProgram(InterfaceShader.Vertex, InterfaceShader.Fragment);
        _program.SetSampler("picture", PictureUnit);
        _program.SetSampler("letters", LetterUnit);
        _screenPlace = _program.Find("screen");
        // The last numbers are byte offsets and must match the field layout of QuadVertex: two
        // floats end at 8, two more at 16, four bytes at 20.
        _vertices = new GpuVertices(
            Unsafe.SizeOf<QuadVertex>(),
            new VertexPart(0, 2, VertexNumber.Float, 0),
            new VertexPart(1, 2, VertexNumber.Float, 8),
            new VertexPart(2, 4, VertexNumber.UnsignedByteShare, 16),
            new VertexPart(3, 1, VertexNumber.Byte, 20),
            new VertexPart(4, 4, VertexNumber.Float, 24));
    }

    private static PixelArea ToPixels(Rect clip, PixelArea area)
    {
        // The two scales differ a little, because the area's width and height are whole numbers of pixels.
        var scale = new Vector2(area.Width, area.Height) / Screen.Size;
        // Rounds edges, not sizes, so that adjoining clips meet. At scale 1.5, clips 0 to 3 and 3
        // to 6 become 0 to 4 and 4 to 9.
        var left = (int)MathF.Round(area.X + clip.X * scale.X);
        var bottom = (int)MathF.Round(area.Y + clip.Y * scale.Y);
        var right = (int)MathF.Round(area.X + clip.Right * scale.X);
        var top = (int)MathF.Round(area.Y + clip.Top * scale.Y);
        return new PixelArea(left, bottom, right - left, top - bottom);
    }
}
