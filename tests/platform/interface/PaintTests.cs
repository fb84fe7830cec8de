/*
 * Checks what the interface hands to the painter, without drawing a picture. The tests build
 * elements on the canvas, let CanvasView.Paint fill a Painter and then read its batches and
 * vertices. An element drawn as one rectangle adds four vertices, so the vertex count tells how
 * many rectangles were painted.
 */
namespace Platform.Tests.Interface;

public sealed class PaintTests : Screens
{
    [Fact]
    public void Hundreds_of_elements_need_few_draw_calls_and_no_allocations()
    {
        var sprite = new Sprite(new Texture(8, 8));
        for (var i = 0; i < 300; i++)
            Ui.Picture(Canvas, "Confetti", Place.Middle(i, i, 20, 20), sprite);
        for (var i = 0; i < 30; i++)
            Ui.Box(Canvas, "Panel", Place.Middle(0, i * 10, 200, 20), Color.White, 10);
        var style = new TextStyle { Font = Font.BuiltIn("Arial.ttf"), Size = 40, Outline = 5 };
        for (var i = 0; i < 10; i++)
            Ui.Text(Canvas, "Text", Place.Middle(0, i * 50, 400, 50), "1234", style);
        Ui.Canvas("Another");
        var list = Ui.List(Canvas, "List", Place.Sized(200, 200));
        Ui.Group(list.Content!.Object, "Entry", Place.Sized(200, 500));
        var painter = new Painter();
        void Frame()
        {
            Run.Step();
            painter.Begin(1);
            CanvasView.Paint(painter);
        }
        // The first frames may fill caches and grow buffers, so allocations are measured after 100
        // of them.
        for (var i = 0; i < 100; i++)
            Frame();
        Assert.Equal(0, Allocations.Of(Frame));
        Assert.Equal(1, painter.BatchCount);
        // 300 pictures and 30 boxes give 330 rectangles. Each of the 10 texts has 4 letters, and a
        // letter takes two rectangles because of its outline.
        Assert.Equal(330 + 10 * 8, painter.Vertices.Length / 4);
    }

    [Fact]
    public void Groups_multiply_their_alphas_unless_one_ignores_its_parents()
    {
        Canvas.Add<CanvasGroup>().Alpha = 0.5f;
        var group = Ui.Group(Canvas, "Group", Place.Sized(10, 10)).Add<CanvasGroup>();
        group.Alpha = 0.5f;
        Ui.Box(group.Object, "Box", Place.Sized(10, 10), Color.White);
        // 0.5 * 0.5 * 255 is 63.75, rounded to 64. Without the parent's share it is 127.5, rounded
        // to 128.
        Assert.Equal(64u, PaintedAlpha());
        group.IgnoreParentGroups = true;
        Assert.Equal(128u, PaintedAlpha());

        static uint PaintedAlpha()
        {
            var painter = new Painter();
            painter.Begin(1);
            CanvasView.Paint(painter);
            // The alpha is the highest byte of the packed colour.
            return painter.Vertices[0].Color >> 24;
        }
    }
}
