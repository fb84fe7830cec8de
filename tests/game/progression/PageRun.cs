using Game.Tests.Flow;

namespace Game.Tests.Progression;

/// <summary>A game with a complete result screen, a wallet and upgrades.</summary>
internal sealed class PageRun : IDisposable
{
    private readonly FlowRun _run;

    public PageRun(
        MultiProjectTypeEnum edition,
        string? remote = null,
        bool hasNext = false,
        bool hasNext2 = false,
        string? data = null,
        Action<LevelSelectController>? levels = null
    )
    {
        _run = new FlowRun(edition, levels: levels, data: data, remoteValues: remote, main: s =>
        {
            s.Object("Wallets").Add<CoinsManager>();
            s.Object("Upgrades").Add<CarParameterManager>().priceCurve = Curve.Constant(250);
            var canvas = Ui.Canvas("Canvas");
            var page = canvas.Add<ResultScreenManager>();
            page.rewardTxt = Ui.Element<UiText>(canvas, "Reward", Place.Sized(100, 50));
            page.bonusTxt = Ui.Element<UiText>(canvas, "Bonus", Place.Sized(100, 50));
            page.getButtonAnim = Panel(canvas, "Get");
            page.videoButtonAnim = Panel(canvas, "Video");
            page.continueButtonAnim = Panel(canvas, "Continue");
            page.videoAdRewardAnim = Panel(canvas, "Earned");
            page.multiplierContentAnim = Panel(canvas, "Needle");
            page.nextLevelAnim = hasNext ? Panel(canvas, "Next") : null;
            page.nextLevel2Anim = hasNext2 ? Panel(canvas, "Next2") : null;
            page.multiplierIndicator = AddNeedle(canvas);
        });
        Preferences.Set("attemptsCounter", 1);
        _run.Start();
        QvPluginsBinding.Instance!.firstRVForFree = true;
        if (remote is not null)
            Assert.True(_run.Run.StepUntil(static () => QvPluginsBinding.IsReady, 5));
    }

    public GameRun Run => _run.Run;

    public string[] Warnings => _run.Events("log.warning");

    public static ResultScreenManager Page => ResultScreenManager.Instance!;

    public static CoinsManager Wallet => CoinsManager.Instance!;

    public static float NeedleAngle => Maths.DeltaAngle(0, Page.multiplierIndicator!.indicatorRotateTrans!.LocalEuler.Z);

    /// <summary>Names of the visible buttons and panels.</summary>
    public static string Shown =>
        string.Join(' ', Page.AllBelow<GuiRectAnim>(inactive: true).Where(static p => p.show).Select(static p => p.Name));

    public static void ShowPage(float upgrades = 0.5f)
    {
        CarParameterManager.Instance!.currentParameters.coinsMultiplier = upgrades;
        FlowRun.Boards.ShowBoard(Board.resultPage);
    }

    private static GuiRectAnim Panel(SceneObject canvas, string name)
    {
        var panel = Ui.Group(canvas, name, Place.Sized(100, 50)).Add<GuiRectAnim>();
        panel.hideImmediatelyAtAwake = true;
        return panel;
    }

    private static MultiplierIndicator AddNeedle(SceneObject canvas)
    {
        var needle = Ui.Element<MultiplierIndicator>(canvas, "Dial", Place.Sized(100, 50));
        needle.indicatorRotateTrans = Ui.Group(needle.Object, "Hand", Place.Sized(10, 50)).Transform;
        needle.useSimpleRotationToPowerIndexConversion = true;
        needle.powerMultiplierIndexCurve = Curve.Flat((-72, 4), (-36, 3), (0, 2), (36, 1), (72, 0));
        return needle;
    }

    public void Dispose() => _run.Dispose();
}
