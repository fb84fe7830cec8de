/*
 * Tests the missions with their waiting time, the offer of bonus levels, and the coins collected
 * in them. Each test starts a FlowRun with just the managers and pages it needs and then drives
 * these through their static instances. The mission test is one long sequence in which each round
 * relies on the state left by the round before. Amounts are checked on the result pages and, for
 * missions, also in the wallet.
 */
using Game.Tests.Flow;

namespace Game.Tests.Modes;

public class MissionTests
{
    [Fact]
    public void Each_mission_pays_once_and_after_the_last_one_the_player_has_to_wait()
    {
        using var run = new FlowRun(main: static s =>
        {
            s.Object("Wallets").Add<CoinsManager>();
            var upgrades = s.Object("Upgrades").Add<CarParameterManager>();
            upgrades.priceCurve = Curve.Constant(250);
            var missions = s.Object("Missions").Add<LiveOpsManager>();
            missions.missionsParameters = [new() { rewardValue = 500 }, new() { rewardValue = 800 }];
            s.Object("Timer").Add<LiveOpsTimer>();
            var canvas = Ui.Canvas("Canvas");
            missions.missionTxt = Ui.Element<UiText>(canvas, "Mission", Place.Sized(100, 50));
            missions.missionLevelTitleTxt = Ui.Element<UiText>(canvas, "Level", Place.Sized(100, 50));
            var page = canvas.Add<LiveOpsResultScreenController>();
            page.nextRewardTxt = Ui.Element<UiText>(canvas, "Next", Place.Sized(100, 50));
            page.getButtonTxt = [Ui.Element<UiText>(canvas, "Get", Place.Sized(100, 50))];
        }).Start();
        Assert.True(LiveOpsTimer.Instance!.LiveOpsUnlocked);
        LiveOpsManager.Instance!.EnableLiveOps();
        // A next reward of 0 marks the last mission, after which all missions must count as done.
        foreach (var (title, reward, next) in new[] { ("TARGET 1/2", 500, 800), ("TARGET 2/2", 800, 0) })
        {
            var missions = LiveOpsManager.Instance;
            Assert.Equal((title, "LEVEL: 1"), (missions.missionTxt!.Text, missions.missionLevelTitleTxt!.Text));
            FlowRun.Game.EnableGameplayState();
            // A mission counts as failed from its start until success is reported.
            Assert.True(LiveOpsManager.IsLiveOpsFail);
            missions.LiveOpsSuccess();
            // The second report must change nothing: the reward owed below is still that of one
            // success.
            missions.LiveOpsSuccess();
            Assert.Equal(Board.liveOps_resultPage, FlowRun.Boards.CurrentBoard);
            Assert.Equal(next == 0, missions.allMissionsDone);

            var page = LiveOpsResultScreenController.Instance!;
            var factor = CarParameterManager.Instance!.GetCurrentCoinMultiplier();
            var sum = reward + (int)MathF.Round(factor * reward);
            // A player who closes the game now gets the reward at the next start.
            Assert.Equal($"Coins:{sum};", Preferences.Get("owedPrizes", ""));
            // The totals aren't there at once, because the page fills them in a little later.
            Assert.True(run.Run.StepUntil(() => page.totalGetReward > 0, 3));
            Assert.Equal((sum, 6 * sum), (page.totalGetReward, page.totalVideoReward));
            if (next > 0)
                Assert.Equal(AmountText.Of(next + (int)MathF.Round(factor * next)), page.nextRewardTxt!.Text);
            var before = CoinsManager.Instance!.CoinsValue;
            // Both ways of collecting are used, but just the sixfold video reward may arrive.
            // Paying the normal one as well would make it seven times the sum.
            page.AddVideoReward();
            page.ButtonGet();
            Assert.Equal(before + 6 * (uint)sum, CoinsManager.Instance.CoinsValue);
            run.Run.Step(5);
            run.WaitUntilInited();
        }
        Assert.False(GameManager.liveOps);
        var timer = LiveOpsTimer.Instance;
        // After the last mission the index returns to 0 and the next variant begins.
        Assert.Equal((0, 1), (LiveOpsManager.Instance.missionIndex, LiveOpsManager.Instance.variantIndex));
        Assert.False(timer.LiveOpsUnlocked);
        Assert.InRange(timer.TimeToUnlock, 290, 300);
        // Moving the start back by 298 s leaves about 2 s of the 300 s wait, so the test needn't
        // step through all of it.
        timer.TimeStart -= 298;
        timer.StartTimer();
        Assert.True(run.Run.StepUntil(() => !timer.IsCountingDown, 5));
        Assert.True(timer.LiveOpsUnlocked);

        // A lost mission is repeated.
        var lost = LiveOpsResultScreenController.Instance!;
        lost.ShowResultPage();
        Assert.Equal("500", lost.nextRewardTxt!.Text);
    }

    /// <summary>
    /// The first value is the attempt with the first offer, and the interval is added from there:
    /// 4, 14, 24. An interval of 0 leaves the first offer alone, and a first value of 0 switches
    /// offers off.
    /// </summary>
    [Theory]
    [InlineData(4, 10, "4 14 24")]
    [InlineData(4, 0, "4")]
    [InlineData(0, 10, "")]
    public void Bonus_level_is_offered_at_intervals(int first, int interval, string expected)
    {
        using var run = new FlowRun(main: s =>
        {
            var popup = Ui.Canvas("Canvas").Add<BonusLevelPopup>();
            popup.FIRST_ATTEMPT = first;
            popup.INTERVAL = interval;
        }).Start();
        QvPluginsBinding.isInReview = false;
        var offered = Enumerable.Range(1, 30).Where(static attempt =>
        {
            FlowRun.Game.AttemptsCounter = attempt;
            return BonusLevelPopup.Instance!.CanShowPopup;
        });
        // Where is lazy, so the attempts are set and checked here, one after the other as Join
        // reads them.
        Assert.Equal(expected, string.Join(' ', offered));
    }

    [Fact]
    public void Bonus_coins_pay_increasingly_and_the_caterpillar_multiplies_them()
    {
        using var run = new FlowRun(main: static s =>
        {
            s.Object("Wallets").Add<CoinsManager>();
            s.Object("Upgrades").Add<CarParameterManager>();
            Ui.Canvas("Canvas").Add<BonusLevelResultPage>();
            for (var i = 0; i < 4; i++)
            {
                var coin = s.Object("Coin " + i);
                coin.Transform.Position = new Vector3(10 * i, 0, 0);
                coin.Add<SphereCollider>().IsTrigger = true;
                coin.Add<BonusLevelCoin>();
            }
        }).Start();
        var visitor = new SceneObject("Visitor");
        visitor.Add<SphereCollider>();
        visitor.Add<Body>().Kinematic = true;
        // The second visit to place 0 must pay nothing, because its coin is already collected. The
        // coin at 30 is never visited.
        foreach (var place in new[] { 0, 10, 0, 20 })
        {
            visitor.Transform.Position = new Vector3(place, 0, 0);
            run.Run.Step(5);
        }
        // Three coins pay 100, 200 and 300, as the multiplier grows by one with each.
        Assert.Equal((3, 600), (BonusLevelCoin.coinsMultiplier, BonusLevelCoin.totalCoinsReward));
        BonusCaterpillarController.SetMultiplier(3);
        CarParameterManager.Instance!.currentParameters.coinsMultiplier = 1.2f;
        var page = BonusLevelResultPage.Instance!;
        // The multiplier has to be set before the page is shown. It is put back to 0 before the
        // check, so the page must have its total by then.
        page.ShowResultPage();
        BonusCaterpillarController.SetMultiplier(0);
        // The coins give 600 * 3 = 1800. The bonus adds 40 percent of that, 720, which makes 2520,
        // and the video pays six times as much.
        Assert.Equal((1800, 720, 2520, 15120), (page.totalReward, page.totalBonus, page.totalGetReward, page.totalVideoReward));
        // A collected coin fades within a second.
        run.Run.Step(65);
        Assert.Equal([3], Search.All<BonusLevelCoin>().Select(static coin => (int)MathF.Round(coin.Transform.Position.X / 10)));
    }
}
