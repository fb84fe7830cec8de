/*
 * Checks the two-part tutorial: a hint before the first run, then pointers from one upgrade card
 * to the next. Run builds the scene and presets both attempt counters, which decide the part that
 * shows. Tests then buy upgrades or start a run, and read the outcome through Pointed and Lesson.
 * Cards, upgrade buttons and tutorial panels are matched by position, so their order must stay the
 * same.
 */
namespace Game.Tests.Flow;

public sealed class SimpleTutorialTests
{
    private const int Price = 40;

    private static readonly string[] Cards = ["engine", "boost", "income"];

    /// <summary>
    /// Searched for on each use, because restarting the level replaces the scene and the component
    /// with it.
    /// </summary>
    private static SimpleTutorial Lesson => Search.First<SimpleTutorial>()!;

    /// <summary>
    /// Lists the names of all cards whose panel is showing, in card order. No panel gives an empty
    /// text, and two at once would give "engine boost", which fails a comparison with either name.
    /// </summary>
    private static string Pointed =>
        string.Join(
            ' ',
            Cards.Where(
                static (_, i) =>
                    new[] { Lesson.secondAttemptTutorialRect1, Lesson.secondAttemptTutorialRect2, Lesson.secondAttemptTutorialRect3 }[i][
                        0
                    ].show
            )
        );

    private static FlowRun Run(int runs)
    {
        var run = new FlowRun(main: static s =>
        {
            s.Object("Wallets").Add<CoinsManager>();
            var upgrades = s.Object("Upgrades").Add<CarParameterManager>();
            // A constant curve makes each upgrade cost 40 at whatever level, so the coin check can
            // use one number.
            upgrades.priceCurve = Curve.Constant(Price);
            var canvas = Ui.Canvas("Canvas");
            upgrades.engineUpgradeButton = AddCard(canvas);
            upgrades.tiresUpgradeButton = AddCard(canvas);
            upgrades.offlineEarningsUpgradeButton = AddCard(canvas);
            var lesson = s.Object("Lesson").Add<SimpleTutorial>();
            lesson.firstAttemptTutorial = [AddPanel(canvas)];
            lesson.secondAttemptTutorialRect1 = [AddPanel(canvas)];
            lesson.secondAttemptTutorialRect2 = [AddPanel(canvas)];
            lesson.secondAttemptTutorialRect3 = [AddPanel(canvas)];
        });
        // The counters must be stored before Start, since the tutorial picks its part as the scene
        // comes up.
        Preferences.Set("attemptsCounter", runs);
        Preferences.Set("attemptsEndCounter", runs);
        return run.Start();
    }

    private static UpgradeButton AddCard(SceneObject canvas)
    {
        var card = Ui.Group(canvas, "Card", Place.Sized(100, 50));
        card.Add<Button>();
        return card.Add<UpgradeButton>();
    }

    private static GuiRectAnim AddPanel(SceneObject canvas)
    {
        var panel = Ui.Group(canvas, "Panel", Place.Sized(100, 50)).Add<GuiRectAnim>();
        // Panels begin hidden, so one that shows must have been shown by the tutorial.
        panel.hideImmediatelyAtAwake = true;
        return panel;
    }

    /// <summary>The recommended upgrades are free, even if the first run paid nothing.</summary>
    [Theory]
    [InlineData("", "engine")]
    [InlineData("engine", "boost")]
    [InlineData("engine boost", "income")]
    [InlineData("engine boost income", "")]
    [InlineData("boost engine", "income")]
    [InlineData("income engine", "")]
    public void Tutorial_points_from_one_upgrade_to_the_next_and_never_back(string bought, string next)
    {
        using var run = Run(1);
        var upgrades = CarParameterManager.Instance!;
        UpgradeButton[] buttons = [upgrades.engineUpgradeButton!, upgrades.tiresUpgradeButton!, upgrades.offlineEarningsUpgradeButton!];
        // Buying out of order moves the pointer past the bought card. After "income engine"
        // nothing is left, although boost was not bought, because income is the last step.
        foreach (var card in bought.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            buttons[Array.IndexOf(Cards, card)].ButtonAction();
        Assert.Equal(next, Pointed);
        // The wallet covers the price as long as a card is recommended, and no longer once the
        // tutorial is over.
        Assert.Equal(next.Length > 0, CoinsManager.Instance!.coinsValueFast >= Price);
        Assert.Equal(next.Length > 0, Lesson.AllowTutorial2);
    }

    [Fact]
    public void Starting_a_run_ends_the_tutorial_for_good()
    {
        using var run = Run(0);
        Assert.Equal((true, ""), (Lesson.firstAttemptTutorial[0].show, Pointed));
        FlowRun.Game.StartGameplay();
        Assert.Equal((true, false, false), (GameManager.inGameplay, Lesson.firstAttemptTutorial[0].show, Lesson.AllowTutorial1));
        // The first run is started but not finished here, so the finished count is set by hand to
        // bring up the second part after the reload.
        Preferences.Set("attemptsEndCounter", 1);
        FlowRun.Game.RestartLevel();
        run.WaitUntilInited();
        run.Run.Step(3);
        Assert.Equal((false, "engine"), (Lesson.firstAttemptTutorial[0].show, Pointed));
        FlowRun.Game.StartGameplay();
        Assert.Equal((true, "", false), (GameManager.inGameplay, Pointed, Lesson.AllowTutorial2));
    }
}
