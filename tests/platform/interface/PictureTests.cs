/*
 * Draws elements into small pictures and compares the colours at chosen points with a string of
 * letters. Colors runs two frames, captures the picture and turns each point into a letter, so a
 * test can change an element and call it again to see the effect. Points use the screen's 1080 x
 * 1920 units, with y growing upwards.
 */
namespace Platform.Tests.Interface;

/// <summary>Checks the pixels of drawn elements, in frames of 180 x 320 pixels.</summary>
public sealed class PictureTests : IDisposable
{
    private readonly GameRun _run = new(new RunOptions { Pictures = true, PictureWidth = 180 });
    private readonly SceneObject _canvas = Ui.Canvas("Canvas");

    public void Dispose() => _run.Dispose();

    /// <summary>Returns one letter for the colour at each of the screen points.</summary>
    private string Colors(params ReadOnlySpan<(float X, float Y)> points)
    {
        _run.Step(2);
        var picture = GamePicture.Capture()!;
        var result = "";
        foreach (var (x, y) in points)
        {
            // Six screen units make one pixel, as 1080 / 180 = 6.
            var color = picture.GetPixel((int)(x / 6), (int)(y / 6));
            // A channel counts as on above one half, so slightly blended pixels still get a clear
            // letter. Black and the mixtures not listed become a dot.
            result += (color.R > 0.5f, color.G > 0.5f, color.B > 0.5f) switch
            {
                (true, false, false) => 'r',
                (false, true, false) => 'g',
                (false, false, true) => 'b',
                (true, true, true) => 'w',
                (true, true, false) => 'y',
                _ => '.',
            };
        }
        return result;
    }

    [Fact]
    public void Later_siblings_and_higher_canvases_are_drawn_on_top()
    {
        var high = Ui.Canvas("High", order: 1);
        Ui.Box(high, "C", Place.Middle(0, 0, 100, 100), Color.Blue);
        Ui.Box(_canvas, "A", Place.Middle(0, 0, 500, 500), Color.Red);
        Ui.Box(_canvas, "B", Place.Middle(0, 0, 300, 300), Color.Green);
        // The boxes reach 50, 150 and 250 units from the middle at 540, so the points at distances
        // 0, 120 and 220 each see a different box on top. The blue one was added first and wins by
        // its canvas order.
        Assert.Equal("bgr", Colors((540, 960), (660, 960), (760, 960)));
    }

    [Fact]
    public void Radial_fills_sweep_either_way_from_their_start()
    {
        Ui.Box(_canvas, "Back", Place.Fill(), Color.Black);
        var fill = Ui.Box(_canvas, "Fill", Place.Middle(0, 0, 400, 400), Color.Green);
        fill.Mode = ImageMode.Filled;
        fill.FillStyle = FillStyle.Round;
        fill.FillFrom = Side.Top;
        fill.FillAmount = 0.3f;
        (float, float)[] around = [(600, 1100), (690, 930), (480, 1100), (390, 930)];
        Assert.Equal("gg..", Colors(around));
        fill.FillClockwise = false;
        Assert.Equal("..gg", Colors(around));
        fill.FillStyle = FillStyle.Horizontal;
        fill.FillFrom = Side.Left;
        // The horizontal fill covers 0.3 * 400 = 120 units from the left edge at 340, up to 460.
        // Of the four points only the one at 390 lies in it.
        Assert.Equal("...g", Colors(around));
    }

    [Fact]
    public void Sliced_images_keep_their_border_and_lists_clip_their_content()
    {
        Ui.Box(_canvas, "Back", Place.Fill(), Color.Black);
        var texture = new Texture(60, 60);
        texture.Fill(Color.Red);
        for (var y = 20; y < 40; y++)
            for (var x = 20; x < 40; x++)
                texture.SetPixel(x, y, Color.Blue);
        texture.Apply();
        var sliced = Ui.Picture(_canvas, "Sliced", Place.Middle(0, 0, 600, 300), new Sprite(texture, border: new Vector4(20)));
        sliced.Mode = ImageMode.Sliced;
        // The picture spans 240 to 840. Sliced, its red border stays 20 units wide, so 280 is
        // already blue. Plain, the texture is stretched to thirds of 200 units, and blue spans 440
        // to 640.
        Assert.Equal("rbbr", Colors((250, 960), (280, 960), (800, 960), (830, 960)));
        sliced.Mode = ImageMode.Plain;
        Assert.Equal("rrbr", Colors((250, 960), (280, 960), (540, 960), (800, 960)));

        var list = Ui.List(_canvas, "List", Place.Middle(0, 600, 400, 100));
        Ui.Box(list.Content!.Object, "Entry", Place.Sized(400, 400), Color.Green);
        // The list spans 1510 to 1610 in height, so the first and last points lie just outside it,
        // where the entry of 400 units would show if it were not clipped.
        Assert.Equal(".g.", Colors((540, 1630), (540, 1560), (540, 1490)));
    }

    [Fact]
    public void Outline_surrounds_the_letters()
    {
        Ui.Box(_canvas, "Back", Place.Fill(), Color.Blue);
        var style = new TextStyle
        {
            Font = Font.BuiltIn("Arial.ttf"),
            Size = 600,
            Color = Color.White,
            Outline = 40,
            OutlineColor = Color.Red,
        };
        Ui.Text(_canvas, "Text", Place.Fill(), "I", style);
        // Samples 60 neighbouring pixels across the letter. An outline of 40 units is about 7
        // pixels wide, which the pattern allows as 4 to 9.
        var row = Colors([.. Enumerable.Range(0, 60).Select(i => (360f + i * 6, 960f))]);
        Assert.Matches("^b+r{4,9}w{10,30}r{4,9}b+$", row);
    }
}
