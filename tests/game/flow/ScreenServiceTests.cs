/*
 * Checks services shared by the game's screens: the back key, pause reports, the question popup,
 * the version check and typed remote values. Each test starts its own run and drives it by frames,
 * keys or direct calls. Several of these services keep static state, so tests reset flags and
 * remove event handlers themselves.
 */
namespace Game.Tests.Flow;

public class ScreenServiceTests
{
    [Fact]
    public void Back_key_presses_the_topmost_button_at_most_every_half_second()
    {
        var pressed = new List<string>();
        using var run = new FlowRun(main: s =>
        {
            // The popup is added last, which makes it the topmost and the first to receive the
            // key.
            foreach (var name in new[] { "Board", "Popup" })
            {
                var button = s.Object(name).Add<Button>();
                button.Object.Add<BackButtonHandler>();
                button.OnClick.Add(() => pressed.Add(name));
            }
        }).Start();
        // Waits first, then presses, then steps two frames so that the key is handled before the
        // caller looks at the list.
        void Press(int framesLater)
        {
            run.Run.Step(framesLater);
            run.Run.TryPressKey("Escape");
            run.Run.Step(2);
        }

        Press(40);
        // This press comes 12 frames after the previous one, less than the 30 that make half a
        // second, so it is dropped.
        Press(10);
        Assert.Equal(["Popup"], pressed);
        BackButtonHandler.IsWaitingScreen = true;
        Press(40);
        Assert.Equal(["Popup"], pressed);
        BackButtonHandler.IsWaitingScreen = false;
        Press(40);
        // Nothing here hides the popup, yet the next accepted press reaches the board: a handler
        // that was pressed gives up its place.
        Assert.Equal(["Popup", "Board"], pressed);
    }

    [Fact]
    public void Pause_and_lost_focus_are_reported_as_one_change()
    {
        var told = new List<bool>();
        using var run = new FlowRun(main: static _ => ApplicationPauseHelper.Create()).Start();
        ApplicationPauseHelper.ApplicationPausedEvent += told.Add;
        run.Run.Pause(5);
        run.Run.Step();
        ApplicationPauseHelper.ApplicationPausedEvent -= told.Add;
        // Pausing also takes the focus away, but listeners must hear a single true and a single
        // false.
        Assert.Equal([true, false], told);
    }

    [Fact]
    public void Failed_video_shows_a_message_with_only_an_OK_button()
    {
        QuestionPopup popup = null!;
        using var run = new FlowRun(main: s =>
        {
            popup = s.Object("Question").Add<QuestionPopup>();
            popup.messageText = s.Object("Message", popup.Object).Add<UiText>();
            popup.buttonOkContent = s.Object("Ok", popup.Object);
            popup.buttonCancelContent = s.Object("Cancel", popup.Object);
        }).Start();
        QvPluginsBinding.Instance!.ShowVideo(BonusType.result_page);
        Assert.True(run.Run.StepUntil(static () => QuestionPopup.IsShowed, 10) && popup.Object.Active);
        Assert.Equal("No video at the moment. Please try again.", popup.messageText!.Text);
        Assert.Equal((true, false), (popup.buttonOkContent!.ActiveSelf, popup.buttonCancelContent!.ActiveSelf));
        // A popup already on screen is not replaced, so the first message stays until it is
        // dismissed.
        popup.ShowPopup("Another", "Ignored", "Ok");
        Assert.Equal("No video at the moment. Please try again.", popup.messageText.Text);
        popup.ClickedOk();
        Assert.False(QuestionPopup.IsShowed);
    }

    /// <summary>
    /// Parts are compared as numbers, so 1.10 is above 1.9. Missing parts count as zero, and a
    /// comma works like a dot. An unreadable store version ranks below any of ours, and without one
    /// the game counts as in review and the plugins are not ready.
    /// </summary>
    [Theory]
    [InlineData("1.10", "1.9", true)]
    [InlineData("1.2", "1.2.0", false)]
    [InlineData("1.5", "1,5", false)]
    [InlineData("2", "2.0", false)]
    [InlineData("2.0", "new", true)]
    [InlineData("0.1", null, true)]
    public void Version_newer_than_the_store_s_counts_as_in_review(string own, string? onStore, bool inReview)
    {
        using var run = new FlowRun(remoteValues: onStore is null ? null : "_GAME_VERSION_ON_STORE = " + onStore);
        DeviceFacts.Version = own;
        run.Start();
        Assert.Equal(inReview, QvPluginsBinding.isInReview);
        Assert.Equal(onStore is not null, QvPluginsBinding.IsReady);
    }

    [Fact]
    public void Remote_values_are_read_by_type()
    {
        // The comma in 1,000.5 separates thousands, and TRUE is accepted in capitals. 12.5 is no
        // whole number, so "bad" yields its fallback of 5.
        using var run = new FlowRun(remoteValues: "i = 12\nf = 1,000.5\nb = TRUE\nbad = 12.5\nlist = ;1;2;;3;").Start();
        Assert.Equal((12, 1000.5f, true, 5), (
            RemoteValue.GetParameter("i", 1),
            RemoteValue.GetParameter("f", 1f),
            RemoteValue.GetParameter("b", false),
            RemoteValue.GetParameter("bad", 5)));
        // One separator at each end is ignored, but the empty entry in the middle is kept. That
        // entry is no number, so the integer version below returns nothing at all instead of 1, 2,
        // 3.
        Assert.Equal(["1", "2", "", "3"], RemoteValue.GetSplitParameters(';', "list", ""));
        Assert.Empty(RemoteValue.GetSplitParametersInt(';', "list", ""));
        Assert.Equal([0, 1, 2], RemoteValue.GetSplitParametersInt(';', "missing", "0;1;2"));
        QvPluginsBinding.IsReady = false;
        // Until the plugins are ready, even a known name gives the fallback.
        Assert.Equal(1, RemoteValue.GetParameter("i", 1));
    }
}
