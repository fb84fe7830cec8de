/*
 * Checks full-screen pages and banners by opening them over a running game and pressing real
 * screen points. Full builds a page with a delayed close button around the middle of the screen,
 * where the tests also put the elements that must stay untouched. Answers, presses and pause
 * messages land in the shared Seen list, and Take reads and empties it between steps.
 */
namespace Platform.Tests.Interface;

public sealed class PageTests : Screens
{
    private static Page Full(Action answer, bool leaves = false) => new Page("reward") { LeavesGame = leaves }
        .Button("close", new Rect(440, 860, 200, 200), new BoxStyle(), "X", 40, Color.Black, answer, after: 2);

    [Fact]
    public void Page_works_over_a_paused_game_and_its_closing_tap_presses_nothing_behind()
    {
        Button("Behind", Place.Sized(300, 300));
        // With the pointer module off and time stopped, the page can rely on neither of them. The
        // module returns while the finger is still down, so a leaking release would show up as
        // "Behind.pressed".
        EventSystem.Current!.Get<PointerModule>()!.Enabled = false;
        Time.Scale = 0;
        Full(() => Seen.Add("answer")).Open();
        Tap(540, 960);
        // The button appears after 2 seconds, which is 120 frames at 60 frames a second, so 125
        // frames are enough. The earlier tap must not be remembered.
        Run.Step(125);
        Assert.Equal("", Take());
        Assert.True(Run.TryPress("close"));
        Run.Step();
        EventSystem.Current.Get<PointerModule>()!.Enabled = true;
        Run.Pointer.Up();
        Assert.Equal("", Take());
        Run.Step(3);
        Assert.Equal("answer", Take());
        Tap(540, 960);
        Assert.Equal("Behind.pressed", Take());
    }

    [Fact]
    public void Page_that_opens_under_the_finger_cancels_its_click()
    {
        Ear("Held", Place.Sized(300, 300));
        Down(540, 960);
        var page = Full(() => { });
        page.Open();
        Run.Step(2);
        Assert.Equal("Held.down Held.up", Take());
        page.Close();
        Up();
        Assert.Equal("", Take());
    }

    [Fact]
    public void Back_key_closes_a_page_once_its_close_button_is_shown()
    {
        var page = Full(() => Seen.Add("answer"));
        page.Open();
        Run.TryPressKey("Escape");
        Run.Step(125);
        Assert.True(page.IsOpen);
        Run.TryPressKey("Escape");
        Run.Step(3);
        Assert.Equal((false, "answer"), (page.IsOpen, Take()));
    }

    [Fact]
    public void Page_that_simulates_leaving_the_game_pauses_it()
    {
        var witness = Ui.Element<Witness>(Canvas, "Witness", Place.Sized(0, 0));
        Full(() => Seen.Add("answer"), leaves: true).Open();
        Assert.Equal("", Take());
        Run.Step(130);
        Assert.Equal("pause", Take());
        // Zero frames proves that the pause began before the witness had its first FrameStep.
        Assert.Equal(0, witness.Frames);
        Run.TryPress("close");
        Run.Pointer.Up();
        Run.Step();
        Assert.Equal("resume answer", Take());
    }

    private sealed class Witness : Component
    {
        public int Frames;

        protected override void FrameStep() => Frames++;

        protected override void OnPause(bool paused) => Seen.Add(paused ? "pause" : "resume");
    }

    [Fact]
    public void Banner_takes_only_presses_that_begin_on_it()
    {
        Button("Behind", Place.Middle(0, 0, 1080, 1920));
        var strip = new Page("banner", 150);
        strip.Open();
        // The banner covers the lowest 150 units, so a tap at 100 hits it and one at 200 passes.
        Tap(500, 100);
        Assert.Equal("", Take());
        Tap(500, 200);
        Assert.Equal("Behind.pressed", Take());
        strip.Close();
        Tap(500, 100);
        Assert.Equal("Behind.pressed", Take());
    }
}
