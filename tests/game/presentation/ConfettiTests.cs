/*
 * Tests the confetti rain: how many pieces fall at a time, that it ends by itself and that it can
 * be shown again, even after it was hidden. Falling counts the images below the rain area, so it
 * gives the number of pieces that exist at that moment.
 */
namespace Game.Tests.Presentation;

public sealed class ConfettiTests : IDisposable
{
    private readonly GameRun _run = FreshRun.Start();
    private readonly Window_Confetti _rain;

    public ConfettiTests()
    {
        var canvas = SceneObject.Element("Canvas");
        canvas.Add<Canvas>();
        var piece = SceneObject.Element("Piece", canvas);
        piece.Add<Image>();
        // The template is inactive and lies beside the rain area, so it is not counted. The area
        // stays off until its fields are set, because the component needs them when it starts.
        piece.SetActive(false);
        var area = SceneObject.Element("Rain", canvas);
        ((RectTransform)area.Transform).SizeDelta = new Vector2(1000, 1800);
        area.SetActive(false);
        _rain = area.Add<Window_Confetti>();
        _rain.pfConfetti = piece;
        _rain.colorArray = [Color.Red, Color.Blue];
        area.SetActive(true);
    }

    public void Dispose() => _run.Dispose();

    private int Falling => _rain.AllBelow<Image>().Count;

    [Fact]
    public void Confetti_rains_densely_first_then_thinly_and_then_ends()
    {
        _rain.Show(1);
        _run.Step(30);
        var dense = Falling;
        Assert.InRange(dense, 50, 90);
        _rain.Show(100);
        _run.Step(60 * 8);
        Assert.Equal((0, false), (Falling, _rain.Enabled));

        _rain.Show(1);
        _run.Step(30);
        Assert.InRange(Falling, 14, 16);
        Time.Scale = 0;
        // With scaled time stopped, pieces neither appear nor vanish.
        _run.Step(300);
        Assert.InRange(Falling, 14, 16);
    }

    [Fact]
    public void Hidden_confetti_ends_and_can_be_started_again()
    {
        _rain.Show(1);
        _run.Step(30);
        _rain.Object.SetActive(false);
        _rain.Show(1);
        _rain.Object.SetActive(true);
        _run.Step(60 * 8);
        Assert.Equal((0, false), (Falling, _rain.Enabled));
        _rain.Show(1);
        _run.Step(30);
        Assert.NotEqual(0, Falling);
    }
}
