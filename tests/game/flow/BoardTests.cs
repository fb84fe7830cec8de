/*
 * Checks how boards, the game's screens, replace or cover one another, what is reported on a
 * change, and when video buttons and badges react. A FlowRun or AdsRun starts the game on
 * playMenu, and the tests switch boards through the static FlowRun.Boards. They then read the
 * events, the log lines or the board's IsShowed.
 */
using Game.Tests.Ads;

namespace Game.Tests.Flow;

public class BoardTests
{
    [Fact]
    public void Board_change_reports_hide_then_show_and_continues_with_the_queued_board()
    {
        using var run = new FlowRun().Start();
        var told = new List<string>();
        FlowRun.Boards.OnBoardHide += board => told.Add("hide " + board);
        FlowRun.Boards.OnBoardShow += board =>
        {
            told.Add("show " + board);
            // Queues the next board from inside the show event. The change in progress must finish
            // first, so waitForPM is hidden, and settings shown, after its own show has been
            // reported.
            if (board == Board.waitForPM)
                FlowRun.Boards.ShowAsNextBoard(Board.settings);
        };
        FlowRun.Boards.ShowBoard(Board.waitForPM);
        Assert.Equal(["hide playMenu", "show waitForPM", "hide waitForPM", "show settings"], told);
        Assert.Equal(Board.settings, FlowRun.Boards.CurrentBoard);
    }

    [Fact]
    public void Overlay_keeps_the_board_below_it()
    {
        using var run = new FlowRun().Start();
        // Lets coinsStore open above playMenu. When settings opens without this flag, the overlay
        // must disappear.
        FlowRun.Boards.GetBoard(Board.coinsStore)!.dontHideOther = true;
        FlowRun.Boards.ShowBoard(Board.coinsStore);
        Assert.True(IsShown(Board.playMenu) && IsShown(Board.coinsStore));
        FlowRun.Boards.ShowBoard(Board.settings);
        Assert.False(IsShown(Board.coinsStore));
    }

    [Fact]
    public void Boards_of_a_run_are_reported_but_not_shown_without_the_HUD()
    {
        using var run = new FlowRun().Start();
        DebugController.SetDebugValue(DebugValueType.HUD_ENABLED, false);
        try
        {
            FlowRun.Game.StartGameplay();
            FlowRun.Game.EndGameplay();
        }
        finally
        {
            // The debug value outlives the run, so it is put back even if the run throws.
            DebugController.SetDebugValue(DebugValueType.HUD_ENABLED, true);
        }
        Assert.Equal(
            ["board.shown board=playMenu", "board.shown board=gamePlay", "board.shown board=resultPage"],
            run.Events("board.shown"));
        Assert.False(IsShown(Board.gamePlay) || IsShown(Board.resultPage));
    }

    [Fact]
    public void Video_buttons_check_four_times_a_second_whether_a_video_is_ready()
    {
        var asked = 0;
        using var ads = new AdsRun();
        ads.Mediation.IsVideoReady = placement =>
        {
            asked++;
            return placement == "try_car";
        };
        var board = FlowRun.Boards.GetBoard(Board.carSelect)!;
        board.cacheBonusTypes = [BonusType.try_car, BonusType.unlock_car];
        var cached = 0;
        board.AllVideoOnBoardAreCached += () => cached++;
        // With time stopped, the checks must still go on, so they can't depend on game time.
        Time.Scale = 0;
        FlowRun.Boards.ShowBoard(Board.carSelect);
        // Drops the questions asked while the board opened. The next second then has 4 checks of 2
        // placements, which makes 8, and no event, because unlock_car isn't ready.
        asked = 0;
        ads.Step(60);
        Assert.Equal((8, 0), (asked, cached));
        ads.Mediation.IsVideoReady = static _ => true;
        ads.Step(60);
        // Four checks find both videos ready, but the event is raised once, not at each check.
        Assert.Equal(1, cached);
    }

    // A button or label can be configured to appear after three or more runs, or only after exactly three.
    [Theory]
    [InlineData(2, 3, false, true)]
    [InlineData(3, 3, false, false)]
    [InlineData(4, 3, false, false)]
    [InlineData(3, 3, true, false)]
    [InlineData(4, 3, true, true)]
    [InlineData(0, -1, false, false)]
    public void Board_element_appears_after_the_configured_number_of_runs(int ended, int from, bool only, bool hidden)
    {
        CommonBoardElement element = null!;
        using var run = new FlowRun(main: s =>
        {
            element = s.Object("Badge").Add<CommonBoardElement>();
            element.showFromGameAttempts = from;
            element.showOnlyOnThisAttempts = only;
        });
        // Stored before Start, so that the number of ended runs is known when the board first
        // appears. A limit of -1 hides nothing, even with no runs.
        Preferences.Set("attemptsEndCounter", ended);
        run.Start();
        Assert.Equal(hidden, element.ShoudHideAnimForAttempts());
    }

    private static bool IsShown(Board board) => FlowRun.Boards.GetBoard(board)!.IsShowed;
}
