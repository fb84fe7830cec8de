namespace Platform.Tests.Interface;

public sealed class DocumentTests : Screens
{
    [Fact]
    public void Column_divides_the_free_space_and_receives_taps_before_the_canvases()
    {
        Button("Behind", Place.Middle(0, 0, 1080, 1920));
        DeviceFacts.Dpi = 192;
        var document = new SceneObject("Icons").Add<LayoutDocument>();
        var icons = new[]
        {
            new DocumentElement("icon") { Width = 100, Height = 60 },
            new DocumentElement("icon") { Grow = 1, Margin = new Padding(10) },
        };
        var area = new DocumentElement { TakesPointer = false, Grow = 1, Margin = new Padding(0, 0, 40, 0) };
        document.Root.Add(area.Add(icons[0]).Add(icons[1]));
        icons[1].Clicked += () => Seen.Add("icon");
        Run.Step();
        Assert.Equal(icons, document.Root.Query("icon"));
        Assert.Equal(new Rect(0, 40, 100, 60), icons[0].Area);
        Assert.Equal(new Rect(10, 110, 520, 840), icons[1].Area);
        Tap(540, 960);
        Tap(800, 1920 - 150);
        document.Root.Visible = false;
        Tap(540, 960);
        Assert.Equal("icon Behind.pressed Behind.pressed", Take());
    }
}
