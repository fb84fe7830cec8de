/*
 * Checks which tutorial is active after a given number of ended runs, and how it delays, pauses or
 * starts the run. Run builds a main scene with coins, upgrades and the tutorial, writes the stored
 * progress and only then starts the flow. The tests then act through FlowRun.Game, the scripted
 * pointer and Buy, step the game, and read the static state of GameTutorial, GameManager, Time and
 * Sound. As that state is static, a test holds its own FlowRun and disposes it at the end.
 */
namespace Game.Tests.Flow;

public class TutorialTests
{
    /// <summary>
    /// The price curve rises from 40 at level 0 to 440 at level 10, so the first purchase of an
    /// upgrade costs exactly this much.
    /// </summary>
    private const int Price = 40;

    /// <param name="engine">The engine's upgrade level.</param>
    /// <param name="boost">The boost's upgrade level.</param>
    private static FlowRun Run(int endedRuns, int coins = 0, int engine = 0, int boost = 0)
    {
        // The order matters: the progress is stored after the FlowRun is constructed and before
        // Start, so that the managers find it when the scene comes up.
        var run = new FlowRun(main: static s =>
        {
            s.Object("Wallets").Add<CoinsManager>();
            s.Object("Upgrades").Add<CarParameterManager>().priceCurve = Curve.Line(0, Price, 10, Price * 11);
            s.Object("Tutorial").Add<GameTutorial>();
        });
        Preferences.Set("attemptsEndCounter", endedRuns);
        // Unlike the counters, the balance is stored as text, so it is formatted independently of
        // the machine's culture.
        Preferences.Set("coinsValueString", coins.ToString(System.Globalization.CultureInfo.InvariantCulture));
        Preferences.Set("engineUpgradeIndex", engine);
        // The boost level is stored under the tires key and is the one that ChangeTiresVal raises.
        Preferences.Set("tiresUpgradeIndex", boost);
        return run.Start();
    }

    /// <summary>
    /// Pays first and upgrades second. The check before paying makes the test fail if the tutorial
    /// has not topped up the balance in time.
    /// </summary>
    private static void Buy(Action<CarParameterManager> upgrade, int price)
    {
        Assert.True(CoinsManager.Instance!.HasCoins(price, false, false));
        CoinsManager.Instance.SpendCoins(price);
        upgrade(CarParameterManager.Instance!);
    }

    [Theory]
    [InlineData(0, 0, 0, "hand")]
    [InlineData(1, 0, 0, "hand second")]
    [InlineData(2, 0, 0, "third")]
    [InlineData(2, 1, 0, "third")]
    [InlineData(2, 1, 1, "")]
    [InlineData(3, 0, 0, "")]
    public void Number_of_ended_runs_selects_the_tutorial(int ended, int engine, int boost, string expected)
    {
        // After two ended runs, the third tutorial stays on until both levels are above 0. With
        // only the engine upgraded (2, 1, 0) it is still on.
        using var run = Run(ended, engine: engine, boost: boost);
        var on = new[]
        {
            ("hand", GameTutorial.IsHandTutorialEnabled),
            ("second", GameTutorial.IsSecondTutorialEnabled),
            ("third", GameTutorial.IsThirdTutorialEnabled),
        };
        // The names are joined in the order of the array, so two active tutorials give "hand
        // second" and none gives an empty text.
        Assert.Equal(expected, string.Join(' ', on.Where(static flag => flag.Item2).Select(static flag => flag.Item1)));
        Assert.Equal(expected.Length > 0, GameTutorial.IsAnyTutorialEnabled);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void Hand_tutorial_alone_runs_in_the_first_two_runs(int ended, bool helps)
    {
        // The scene has no GameTutorial, so IsTutorialOnScene must stay false even while the hand
        // tutorial helps.
        using var run = new FlowRun(main: static s => s.Object("Tutorial").Add<HoldTutorial>());
        Preferences.Set("attemptsEndCounter", ended);
        run.Start();
        Assert.Equal(
            (helps, helps, false),
            (HandTutorial.IsHandTutorialEnabled, HandTutorial.IsAnyTutorialEnabled, GameTutorial.IsTutorialOnScene)
        );
        FlowRun.Game.StartGameplay();
        run.Run.Step(3);
        // Nobody presses the pointer here, so an active tutorial stops time at once, while an
        // inactive one leaves it at 1.
        Assert.Equal(helps ? 0 : 1, Time.Scale);
    }

    [Fact]
    public void Game_and_sound_pause_while_the_player_does_not_hold()
    {
        using var run = Run(0);
        // The press comes before the start, because a run that starts without it would be paused
        // immediately.
        run.Run.Pointer.Down(500, 900);
        run.Run.Step();
        FlowRun.Game.StartGameplay();
        Time.Scale = 1.2f;
        run.Run.Step(2);
        Assert.Equal(1.2f, Time.Scale);
        run.Run.Pointer.Up();
        // Sixty steps are one second, which gives the sound time to fade. That is why the volume
        // is checked as a range.
        run.Run.Step(60);
        Assert.Equal(0, Time.Scale);
        Assert.InRange(Sound.ListenerVolume, 0, 0.02f);
        // Changes the speed of game time, as the end of a slow motion does.
        Time.Scale = 1.1f;
        // A speed set during the pause must not end it, but must be remembered: the run later
        // continues at 1.1, not at the earlier 1.2.
        run.Run.Step(2);
        Assert.Equal(0, Time.Scale);
        run.Run.Pointer.Down(500, 900);
        run.Run.Step(60);
        Assert.Equal(1.1f, Time.Scale);
        Assert.InRange(Sound.ListenerVolume, 0.98f, 1);
        // Once the run is won, lifting the finger must no longer pause it, or the end of the run
        // would freeze.
        GameManager.win = true;
        run.Run.Pointer.Up();
        run.Run.Step(2);
        Assert.Equal((false, 1.1f, 1f), (GameTutorial.IsHandTutorialEnabled, Time.Scale, Sound.ListenerVolume));
    }

    [Fact]
    public void Sound_returns_after_leaving_a_paused_run()
    {
        using var run = Run(0);
        FlowRun.Game.StartGameplay();
        run.Run.Step(60);
        Assert.InRange(Sound.ListenerVolume, 0, 0.02f);
        FlowRun.Game.RestartLevel();
        run.Run.Step(2);
        // The listener volume outlives the attempt, so without this reset the next attempt would
        // begin silent.
        Assert.Equal(1, Sound.ListenerVolume);
    }

    [Fact]
    public void Spending_coins_on_earnings_does_not_block_the_tutorial()
    {
        // Of the 45 coins, earnings take 40. The remaining 5 pay for neither upgrade, so the
        // tutorial has to fill up the balance for the next two purchases.
        using var run = Run(2, Price + 5);
        Buy(static upgrades => upgrades.ChangeOfflineEarningVal(true), Price);
        Buy(static upgrades => upgrades.ChangeTiresVal(true), Price);
        Buy(static upgrades => upgrades.ChangeEngineVal(true), Price);
        Assert.True(GameManager.inGameplay);
    }

    // The player has enough coins for none of the two upgrades, for one of them, or for both.
    [Theory]
    [InlineData(0, 2 * Price, 0)]
    [InlineData(Price + 5, Price + 5, Price - 5)]
    [InlineData(3 * Price, 3 * Price, 0)]
    public void Third_run_starts_by_itself_after_two_upgrades(int coins, int atStart, int given)
    {
        using var run = Run(2, coins);
        // The balance is raised only if it doesn't cover one upgrade: 0 becomes 80, while 45 and
        // 120 stay.
        Assert.Equal((uint)atStart, CoinsManager.Instance!.CoinsValue);
        FlowRun.Game.StartGameplay();
        // The start is refused as long as the two upgrades are missing.
        Assert.False(GameManager.inGameplay);
        Buy(static upgrades => upgrades.ChangeEngineVal(true), Price);
        // With 45 coins, the first purchase leaves 5, and a gift of 35 brings them to the 40 that
        // the second one costs.
        Assert.Equal((uint)(atStart - Price + given), CoinsManager.Instance.CoinsValue);
        Assert.False(GameManager.inGameplay);
        Buy(static upgrades => upgrades.ChangeTiresVal(true), Price);
        Assert.True(GameManager.inGameplay);
        Assert.True(GameTutorial.IsHandTutorialEnabled);
    }
}
