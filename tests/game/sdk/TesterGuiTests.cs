using Game.Tests.Ads;
using Zentrik.HyperCasual;

namespace Game.Tests.Sdk;

public class TesterGuiTests
{
    private const string Usual = "UR;DL;UL;DR;UL";

    // A drag across the screen: 1 to 4 are its corners in reading order, 0 is the middle, and | lifts the finger.
    [Theory]
    [InlineData(Usual, "23141", true)]
    [InlineData(Usual, "423141", true)]
    [InlineData(Usual, "2300141", true)]
    [InlineData(Usual, "23|141", false)]
    [InlineData(Usual, "2314123141", false)]
    [InlineData(Usual, "2314", false)]
    [InlineData("ul;dl", "13", true)]
    [InlineData("ul;xx", "1313", false)]
    [InlineData("", "1234", false)]
    public void Dragging_through_the_corners_opens_the_tester_buttons(string sequence, string drag, bool shown)
    {
        using var run = FreshRun.Start();
        var panel = new SceneObject("Panel").Add<TesterGUI>();
        panel.Sequence = sequence;
        run.Step();
        foreach (var stroke in drag.Split('|'))
        {
            foreach (var place in stroke)
            {
                var (x, y) = place switch
                {
                    '1' => (150, 1850),
                    '2' => (1000, 1850),
                    '3' => (150, 100),
                    '4' => (1000, 100),
                    _ => (150, 1450),
                };
                run.Pointer.Down(x, y);
                run.Pointer.Move(x, y);
                run.Step(2);
            }
            run.Pointer.Up();
            run.Step(2);
        }
        Assert.Equal(shown, !panel.Hidden);
    }

    [Theory]
    [InlineData("TRUE", true)]
    [InlineData("true", false)]
    public void Tester_buttons_exist_only_if_enabled_remotely(string value, bool exists)
    {
        using var ads = new AdsRun("TESTER_GUI_ON = " + value);
        ads.StepSeconds(1);
        Assert.Equal(exists, Search.First<TesterGUI>() is not null);
    }
}
