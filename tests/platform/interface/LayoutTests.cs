namespace Platform.Tests.Interface;

public sealed class LayoutTests : Screens
{
    private static float[] Places(SceneObject group, Axis axis) =>
        [.. group.Transform.Children.Select(c => axis == Axis.Horizontal ? c.LocalPosition.X : c.LocalPosition.Y)];

    [Fact]
    public void Row_divides_its_width_again_when_its_padding_changes()
    {
        var row = Ui.Row(Canvas, "Row", Place.Sized(700, 100));
        row.ChildWidth = ChildSize.Share;
        row.ChildHeight = ChildSize.Share;
        for (var i = 0; i < 7; i++)
            Ui.Group(row.Object, "Place", Place.Sized(10, 10));
        Run.Step();
        Assert.Equal([-300, -200, -100, 0, 100, 200, 300], Places(row.Object, Axis.Horizontal));
        row.Padding = row.Padding with { Left = 35, Right = 35 };
        Run.Step();
        Assert.Equal([-270, -180, -90, 0, 90, 180, 270], Places(row.Object, Axis.Horizontal));
        Assert.Equal(new Vector2(90, 100), row.Transform.Child(0).Object.Rect.Size);
    }

    [Fact]
    public void Column_is_arranged_again_when_children_are_added_hidden_or_moved()
    {
        var column = Ui.Column(Canvas, "Column", Place.Sized(100, 400), spacing: 10);
        var a = Ui.Group(column.Object, "A", Place.Sized(100, 50));
        var b = Ui.Group(column.Object, "B", Place.Sized(100, 50));
        Run.Step();
        Assert.Equal([175, 115], Places(column.Object, Axis.Vertical));
        a.SetActive(false);
        Run.Step();
        Assert.Equal(175, b.Transform.LocalPosition.Y);
        a.SetActive(true);
        a.Transform.SetAsLastSibling();
        Run.Step();
        Assert.Equal([175, 115], Places(column.Object, Axis.Vertical));
        b.Transform.LocalPosition = Vector3.Zero;
        Run.Step();
        Assert.Equal(175, b.Transform.LocalPosition.Y);
    }

    [Fact]
    public void OnCreated_can_measure_a_menu_s_spacing_before_its_layout_group_is_created()
    {
        var measured = 0f;
        Run.Load(s =>
        {
            var canvas = Ui.Canvas("Menu");
            var switcher = Ui.Element<Measurer>(canvas, "Switcher", Place.Sized(10, 10));
            var column = Ui.Column(switcher.Object, "Column", Place.Sized(100, 400), spacing: 20);
            var entries = new[] { Ui.Group(column.Object, "A", Place.Sized(80, 80)), Ui.Group(column.Object, "B", Place.Sized(80, 80)) };
            switcher.Work = () =>
            {
                Stage.Canvas.ForceLayout();
                measured = entries[1].Transform.LocalPosition.Y - entries[0].Transform.LocalPosition.Y;
            };
        });
        Assert.Equal(-100, measured);
    }

    private sealed class Measurer : Component
    {
        public Action? Work;

        protected override void OnCreated() => Work?.Invoke();
    }

    [Fact]
    public void Text_that_changes_when_measured_settles_in_one_pass()
    {
        var column = Ui.Column(Canvas, "Column", Place.Sized(300, 600));
        column.ChildWidth = ChildSize.Share;
        column.ChildHeight = ChildSize.Preferred;
        var text = Ui.Text<Fitted>(
            column.Object,
            "Text",
            Place.Sized(10, 10),
            "",
            new TextStyle { Font = Font.BuiltIn("Arial.ttf"), Size = 40 }
        );
        Run.Step(5);
        Assert.Equal(1, text.Asked);
        Assert.Equal(300, text.Rect.Width);
        Assert.Equal(text.PreferredHeight, text.Rect.Height);
    }

    private sealed class Fitted : UiText
    {
        public int Asked;

        protected override void VerticalLayoutInput()
        {
            Text = $"asked {++Asked} times";
            FontSize = 20 + Asked;
        }

        protected override void RectSizeChanged() => Text += "!";
    }

    [Theory]
    [InlineData(5, 0.25f, 300)]
    [InlineData(5, 1, 0)]
    [InlineData(5, 0, 400)]
    [InlineData(1, float.NaN, 0)]
    [InlineData(5, float.NaN, 0)]
    public void List_can_scroll_right_after_it_was_filled(int entries, float position, float distance)
    {
        var list = Ui.List(Canvas, "List", Place.Sized(300, 100));
        for (var i = 0; i < entries; i++)
            Ui.Group(list.Content!.Object, "Entry", Place.Sized(300, 100));
        list.VerticalPosition = position;
        Run.Step();
        Assert.Equal(distance, list.Content!.AnchoredPosition.Y, 0.01f);
    }

    [Fact]
    public void List_that_becomes_shorter_scrolls_back_within_its_ends()
    {
        var list = Ui.List(Canvas, "List", Place.Sized(300, 100));
        for (var i = 0; i < 5; i++)
            Ui.Group(list.Content!.Object, "Entry", Place.Sized(300, 100));
        list.VerticalPosition = 0;
        for (var i = 0; i < 3; i++)
            list.Content!.Child(i).Object.SetActive(false);
        Run.Step();
        Assert.Equal(100, list.Content!.AnchoredPosition.Y);
    }
}
