/*
 * Tests the way of a text from its string to the painted letters: measuring, shaping, line breaks,
 * tags, and the atlas that holds painted glyphs. Some tests call TextShaper directly and look at
 * the glyphs in a ShapedText; others build a UiText with Make and read its preferred size or draw
 * it with a Painter. GlyphAtlas and Font.Fallback are static and outlive a single test. Tests that
 * count pages therefore clear the atlas first, and Dispose empties the fallback list.
 */
using System.Text.RegularExpressions;

namespace Platform.Tests.Text;

public sealed class TextTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test case, so every case gets its own run, which
    /// Dispose ends.
    /// </summary>
    private readonly GameRun _run = new();

    public void Dispose()
    {
        Font.Fallback = [];
        _run.Dispose();
    }

    [Fact]
    public void Measured_letter_widths_add_up_to_the_drawn_width()
    {
        var font = Font.BuiltIn("Arial.ttf")!;
        var shaped = new ShapedText();
        foreach (var text in new[] { "WATER 123", "Größe", "Ελλάδα" })
        {
            TextShaper.Shape(text, font, FontStyle.Normal, false, shaped);
            // The width may differ a little, because kerning and rounding shift the letters.
            Assert.Equal(text.Sum(unit => font.Advance(unit, 100)), shaped.Width * 100, 0.05f * shaped.Width * 100);
        }
        // The right-to-left mark and the combining acute accent take no width of their own. The
        // font must still report the mark as present.
        Assert.Equal(0, font.Advance('\u200F', 100));
        Assert.Equal(0, font.Advance('\u0301', 100));
        Assert.True(font.HasCharacter('\u200F'));
        Assert.False(font.HasCharacter('車'));
        Assert.Null(Font.BuiltIn("Other.ttf"));
    }

    /// <summary>A text that was already reordered, with letter forms chosen, must look the same as one shaped in reading order.</summary>
    [Theory]
    [InlineData("Rubik", "قفز فوق المنحدر")]
    [InlineData("Rubik", "سلام لا إلى")]
    [InlineData("Rubik", "קפוץ מעל הרמפה")]
    [InlineData("NotoSansThai", "กระโดดข้ามหน้าผาที่สูง")]
    [InlineData("NotoSansDevanagari", "रैंप से ऊँची छलांग लगाओ क्षि")]
    [InlineData("NotoSansSC", "冲下坡道，撞向目标")]
    [InlineData("NotoSans", "Đích đến của bạn")]
    public void Reordered_text_looks_the_same_in_every_script(string name, string text)
    {
        var font = name == "NotoSans" ? Font.Default : Font.FromResource(name, typeof(TextTests).Assembly, name + "-ExtraBold.ttf");
        var shaped = new ShapedText();
        TextShaper.Shape(NBidi.LogicalToVisual(text), font, FontStyle.Normal, false, shaped);

        // The expected result comes from shaping the text in reading order with the same face,
        // without NBidi and TextShaper.
        using var plain = new HarfBuzzSharp.Buffer();
        plain.AddUtf16(text);
        font.Face.ShapeReading(plain);
        var glyphs = shaped.Glyphs.ToArray();
        // After shaping, HarfBuzz keeps the glyph's index in Codepoint, no longer the character,
        // so it can be compared with Glyph.
        Assert.Equal(plain.GlyphInfos.Select(glyph => glyph.Codepoint), glyphs.Select(glyph => (uint)glyph.Glyph));
        Assert.Equal(plain.GlyphPositions.Sum(place => font.Face.ToSize(place.XAdvance)), shaped.Width, 0.001f);
        // The same face everywhere shows that no letter was taken from a fallback font, which
        // would make the comparison of indices meaningless.
        Assert.All(glyphs, glyph => Assert.Same(font.Face, glyph.Face));
    }

    [Fact]
    public void Lines_break_at_spaces_only()
    {
        var text = Make("one two three", HorizontalOverflow.Wrap);
        var rect = (RectTransform)text.Transform;
        rect.SetSize(text.PreferredWidth + 1, 500);
        var line = text.PreferredHeight;

        // At 70 percent of the full width one break is enough. The width is read before the
        // rectangle shrinks.
        rect.SetSize(text.PreferredWidth * 0.7f, 500);
        Assert.Equal(2 * line, text.PreferredHeight);
        // No word fits into a width of 1, yet words aren't split, so each of the three gets its
        // own line.
        rect.SetSize(1, 500);
        Assert.Equal(3 * line, text.PreferredHeight);

        // The line break at the end opens a third, empty line, which counts towards the height.
        text.Text = "one\ntwo\n";
        Assert.Equal(3 * line, text.PreferredHeight);
        text.LineSpacing = 2;
        text.FontSize *= 2;
        // Three lines, times 2 for the line spacing, times 2 for the font size, make 12 times the
        // height of one line.
        Assert.Equal(12 * line, text.PreferredHeight, 0.01f);
    }

    [Fact]
    public void Empty_text_takes_no_space()
    {
        var text = Make("abc");
        Assert.True(text.PreferredWidth > 0);
        text.Text = null!;
        Assert.Equal("", text.Text);
        Assert.Equal(0, text.PreferredHeight);
        text.Text = "abc";
        text.Font = null;
        Assert.Equal(0, text.PreferredWidth);
    }

    [Fact]
    public void Tags_colour_the_text_and_are_not_shown()
    {
        var shaped = new ShapedText();
        // Tag names may be in capitals, and the last two colour digits are the opacity:
        // hexadecimal 80 is 128 of 255. The bold tag adds to the italic style given for the whole
        // text. The size tag disappears, but <x=y> is no known form and remains as five visible
        // characters.
        TextShaper.Shape("a<COLOR=#FF000080>b<b>c</b></COLOR><size=3>d<x=y>", Font.BuiltIn("Arial.ttf")!, FontStyle.Italic, true, shaped);

        var red = new Color(1, 0, 0, 128 / 255f);
        Assert.Equal(
            [(FontStyle.Italic, null), (FontStyle.Italic, red), (FontStyle.BoldItalic, red), (FontStyle.Italic, null)],
            shaped.Glyphs[..4].ToArray().Select(glyph => (glyph.Style, glyph.Color)));
        Assert.Equal("abcd<x=y>".Length, shaped.Glyphs.Length);
    }

    [Fact]
    public void Tag_parser_matches_the_pattern_that_labels_use()
    {
        var tags = new Regex("""^((<\/?\w+>)|(<\w+=(\"?#\w+\"?|\d+)>))""");
        var chance = new ChanceSource(3);
        // Few signs, with the angle brackets doubled, make it likely that random strings come
        // close to real tags.
        const string signs = "<</>>=\"#b1_ ";
        for (var i = 0; i < 20000; i++)
        {
            var text = "<" + string.Concat(Enumerable.Range(0, chance.Range(0, 9)).Select(_ => signs[chance.Range(0, signs.Length)]));
            // A failed match has length 0, so LengthAt must return 0 where no tag starts.
            Assert.Equal(tags.Match(text).Length, RichTextTag.LengthAt(text));
        }
    }

    [Fact]
    public void Drawing_the_same_text_again_allocates_nothing()
    {
        var text = Make("248 m");
        text.Object.Add<Outline>();
        var painter = new Painter();
        void Frame()
        {
            painter.Begin(1);
            text.Text = "248 m";
            text.Draw(painter, new Rect(0, 0, 400, 100));
        }
        // The first frames may allocate, because buffers and the atlas still fill up. Only a later
        // frame is measured.
        Frame();
        Frame();
        // Four vertices make a rectangle. The text has four visible letters, and 8 rectangles are
        // two for each, as the outline is drawn too.
        Assert.Equal(8, painter.Vertices.Length / 4);
        Assert.Equal(0, Allocations.Of(Frame));
    }

    [Fact]
    public void Slowly_growing_letters_are_not_painted_again_in_every_frame()
    {
        GlyphAtlas.Clear();
        var text = Make("248 m");
        text.FontSize = 300;
        var painter = new Painter();
        for (var i = 0; i < 300; i++)
        {
            painter.Begin(1);
            // The drawn size moves from 301 to just above 300 and differs a little in each frame.
            // If each size were painted anew, the large letters would soon need more than one
            // page.
            painter.Place = Matrix3x2.CreateScale(1 + MathF.Exp(-i / 50f) / 300);
            text.Draw(painter, new Rect(0, 0, 400, 100));
        }
        Assert.Equal(1, GlyphAtlas.PageCount);
    }

    [Fact]
    public void Full_glyph_pages_are_released_between_frames()
    {
        GlyphAtlas.Clear();
        // 80 squares of 500 by 500 fill five pages, 16 on each.
        for (var i = 0; i < 5 * 16; i++)
            GlyphAtlas.Reserve(500, 500, out _, out _);
        Assert.Equal(5, GlyphAtlas.PageCount);
        GlyphAtlas.BeginPicture();
        Assert.Equal(0, GlyphAtlas.PageCount);

        var text = Make("abc");
        var painter = new Painter();
        painter.Begin(1);
        text.Draw(painter, new Rect(0, 0, 400, 100));
        Assert.Equal(1, GlyphAtlas.PageCount);
        GlyphAtlas.Clear();
        // The text was drawn before the atlas was cleared, so it must notice that its glyphs are
        // gone and paint them again, which brings back one page.
        text.Draw(painter, new Rect(0, 0, 400, 100));
        Assert.Equal(1, GlyphAtlas.PageCount);
    }

    private static UiText Make(string content, HorizontalOverflow overflow = HorizontalOverflow.Overflow)
    {
        var text = SceneObject.Element("text").Add<UiText>();
        text.Font = Font.BuiltIn("Arial.ttf");
        text.HorizontalOverflow = overflow;
        text.Text = content;
        return text;
    }
}
