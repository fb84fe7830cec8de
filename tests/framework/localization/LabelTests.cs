/*
 * Checks that UI labels and world text shrink or wrap to fit their box, that labels look up and
 * format translations, and that they follow the active language. Make builds a label of font size
 * 40 in a given box; the tests then change its size, text or parameters and read back FontSize and
 * Text. Each test has its own framework run with English active and French available, configured
 * by LocalizationServiceTests.
 */
using Palvane;
using Palvane.Localization;

namespace Framework.Tests.Localization;

public sealed class LabelTests : IDisposable
{
    private readonly FrameworkRun _run = new(LocalizationServiceTests.Configuration("English", "English,French"));

    public void Dispose() => _run.Dispose();

    [Theory]
    [InlineData(0.555f, 22)]
    [InlineData(0.545f, 21)]
    [InlineData(3, 40)]
    public void Label_shrinks_its_text_to_fit(float share, int size)
    {
        var label = Make("A long line", 10000, 1000);
        ((RectTransform)label.Transform).SetSize(label.PreferredWidth * share, 1000);
        // The fitted size is rounded down: 0.555 of 40 is 22.2 and gives 22, while 0.545 is 21.8
        // and gives 21. Three times the width would allow 120, but 40 is the limit.
        Assert.Equal(size, label.FontSize);
        label.SetStyle(new TextStyle { Font = label.Font, Size = 40 });
        Assert.Equal(size, label.FontSize);
        label.FitToTransform = false;
        label.SetTextDirectly("A long line!");
        Assert.Equal(40, label.FontSize);
    }

    /// <summary>The label's width is given in letters and its height in lines.</summary>
    [Theory]
    [InlineData("aaaa aaaa aaaa aaaa", 10, 2, 0, "aaaa aaaa|aaaa aaaa")]
    [InlineData("aaaa aaaa aaaa aaaa", 10, 9, 0, "aaaa aaaa|aaaa aaaa")]
    [InlineData("aaaa aaaa aaaa aaaa", 5, 4, 0, "aaaa|aaaa|aaaa|aaaa")]
    [InlineData("aaaa aaaa aaaa aaaa", 5, 4, 2, "aaaa aaaa|aaaa aaaa")]
    [InlineData("aaaa aaaa aaaa aaaa", 15, 1, 0, "aaaa aaaa aaaa aaaa")]
    [InlineData("aaaa aaaa|aaaa", 5, 4, 0, "aaaa|aaaa|aaaa")]
    [InlineData("aaaa，aaaa、aaaa", 6, 4, 0, "aaaa，|aaaa、|aaaa")]
    [InlineData("aaaa，aaaa", 30, 1, 0, "aaaa，aaaa")]
    [InlineData("<b>aaaa</b> aaaa", 10, 4, 0, "<b>aaaa</b> aaaa")]
    [InlineData("אאאא אאאא", 5, 4, 0, "אאאא\u200F|אאאא\u200F")]
    public void Label_wraps_where_the_text_can_be_largest(string text, float letters, float lines, int maxLines, string shown)
    {
        var label = Make("a", 10000, 1000);
        label.RichText = true;
        label.MaxWrapLines = maxLines;
        // Measures one letter and one line at size 40 while the box is still too large to cause
        // shrinking, so it must come before SetSize.
        var one = new Vector2(label.Font!.Advance(text.Contains('א') ? 'א' : 'a', 40), label.PreferredHeight);
        ((RectTransform)label.Transform).SetSize(one.X * letters, one.Y * lines + 1);
        label.Wrapping = WrapMode.Allowed;
        // Line breaks are chosen for the largest font: 19 characters in a box of 15 letters by 1
        // line stay whole, since two lines in that height would need a size near 20. A maximum of
        // 0 lines means no limit. A break can also follow a full-width comma without a space, and
        // tags take no width.
        label.Text = text.Replace('|', '\n');
        Assert.Equal(shown, label.Text.Replace('\n', '|'));
    }

    [Fact]
    public void Label_keeps_its_parameters_and_survives_wrong_ones()
    {
        var label = Make("", 1000, 1000);
        label.SetText("hello", "A", "B");
        Assert.Equal("Hello A and B", label.Text);
        label.SetParameter(1, "C");
        Assert.Equal("Hello A and C", label.Text);
        label.Parameters = ["only"];
        // One value for two placeholders shows the bare pattern and logs an error instead of
        // throwing.
        Assert.Equal("Hello {0} and {1}", label.Text);
        Assert.StartsWith("Incorrect parameters count (1) in label using translated string key \"hello\".", _run.Errors.Last());
        label.SetTextDirectly("{2}!", ["x", "y", "z"]);
        Assert.Equal("z!", label.Text);
        Assert.Throws<ArgumentException>(() => label.SetParameter(-1, ""));
        // An index past the end grows the list, here from 3 entries to 6, with empty strings
        // between.
        label.SetParameter(5, "f");
        Assert.Equal(["x", "y", "z", "", "", "f"], label.Parameters);
    }

    [Fact]
    public void Label_follows_the_language_once_it_is_active()
    {
        var label = Make("", 1000, 1000);
        label.SetText("short");
        label.Object.SetActive(false);
        Core.Localization!.SetActiveLanguage("French");
        // An inactive label keeps its old text and picks up the change on activation.
        Assert.Equal("one two", label.Text);
        label.Object.SetActive(true);
        // The translation is stored in reading order and shown with its letters reversed, followed
        // by U+200F.
        Assert.Equal("םייתש תחא\u200F", label.Text);

        // A text that is set through the base type is shown as it is and not looked up as a translation key.
        UiText plain = label;
        plain.Text = "short";
        Assert.Equal("short", plain.Text);
        Assert.True(label.UseNonLocalizedTextInput);
    }

    [Fact]
    public void Label_in_a_column_gets_its_final_size_at_once()
    {
        var canvas = SceneObject.Element("canvas");
        canvas.Add<Canvas>();
        var column = SceneObject.Element("column", canvas).Add<LayoutGroup>();
        column.Direction = Axis.Vertical;
        column.ChildWidth = column.ChildHeight = ChildSize.Preferred;
        // The box starts too small for the text. The column must enlarge it without leaving the
        // font shrunk to the first size.
        var label = Make("Two\nlines", 10, 10, column.Object);

        _run.Step();

        Assert.Equal(40, label.FontSize);
        var size = ((RectTransform)label.Transform).Size;
        Assert.Equal(new Vector2(label.PreferredWidth, label.PreferredHeight), size);
        // A second step must change nothing, or layout and fitting would keep driving each other.
        _run.Step();
        Assert.Equal(size, ((RectTransform)label.Transform).Size);
    }

    [Theory]
    [InlineData("12 480", false)]
    [InlineData("short", true)]
    public void Writing_the_same_text_again_costs_nothing(string text, bool isKey)
    {
        var label = Make("", 300, 100);
        // The first write does the real work, so the measured one meets unchanged text.
        Write();
        Assert.Equal(0, Allocations.Of(Write));

        void Write()
        {
            if (isKey)
                label.SetText(text);
            else
                label.Text = text;
        }
    }

    [Fact]
    public void Text_in_the_world_fits_its_box()
    {
        var target = new SceneObject("sign");
        var mesh = target.Add<TextMesh>();
        mesh.Font = Font.BuiltIn("Arial.ttf");
        mesh.CharacterSize = 0.5f;
        mesh.FontSize = 40;
        var sign = target.Add<LocalizedTextMesh>();
        sign.MaxWidth = 4;
        sign.MaxHeight = 100;
        sign.SetTextDirectly("A long line");

        Assert.Equal("A long line", mesh.Text);
        Assert.Equal(4, mesh.Bounds.Size.X, 0.1f);
        sign.MaxWidth = 1000;
        // The starting 0.5 comes back, so fitting has to remember it and not go on from the
        // shrunken size.
        Assert.Equal(0.5f, mesh.CharacterSize);
    }

    private static Label Make(string text, float width, float height, SceneObject? parent = null)
    {
        var target = SceneObject.Element("label", parent);
        // Inactive while it is built, so that activation finds font, size and text in place.
        target.SetActive(false);
        var label = target.Add<Label>();
        label.Font = Font.BuiltIn("Arial.ttf");
        label.DefaultFontSize = 40;
        ((RectTransform)label.Transform).SetSize(width, height);
        label.SetTextDirectly(text);
        target.SetActive(true);
        return label;
    }
}
