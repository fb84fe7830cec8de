using Game.Tests.Flow;

namespace Game.Tests.Progression;

public class FortuneWheelTests
{
    [Theory]
    [InlineData(0, 500, 500, 500)]
    [InlineData(4321, 4300, 8600, 12000)]
    [InlineData(9999, 9900, 19000, 29000)]
    [InlineData(12345, 12000, 24000, 37000)]
    public void Coin_prizes_grow_with_the_upgrade_prices(int price, int one, int two, int three)
    {
        using var run = new FlowRun(main: s => s.Object("Upgrades").Add<Car2DParameters>().priceCurve = Curve.Constant(price)).Start();
        Assert.Equal(
            [one, 5, two, 30, 1, 1, three, 15, 3, 1, 0],
            Enumerable.Range(0, 11).Select(static slot => WheelSlot.ValueOf(slot, 500))
        );
    }

    [Fact]
    public void Paid_spin_stops_at_the_drawn_slot_and_pays_once()
    {
        using var run = WheelRun();
        var wheel = FortuneWheelPopup.Instance!;
        var wallet = CoinsManager.Instance!;
        wallet.AddCoins(600, true, false);
        wheel.Show();
        for (var spin = 1; spin <= 2; spin++)
        {
            var before = (wallet.CoinsValue, wallet.GemsValue, CarParameterManager.Instance!.engineUpgradeIndex);
            wheel.ButtonGoByCoins();
            // Closing the wheel during a spin and opening it again brings the buttons back.
            wheel.ButtonClose();
            wheel.Show();
            wheel.ButtonGoByCoins();
            Assert.Equal(before.CoinsValue - 300, wallet.CoinsValue);
            Assert.True(run.Run.StepUntil(() => wheel.claimRewardTexts[0]!.Text != "", 20));
            var slot = Enumerable.Range(0, 10).Single(i => wheel.claimObjectsParent!.Child(i).Object.ActiveSelf);
            Assert.Contains(slot, wheel.indexToRandom);
            Assert.InRange(Math.Abs(Maths.DeltaAngle(36 * slot, wheel.rotateObject!.LocalEuler.Z)), 0, 5);

            var won = wheel.RewardValue;
            wheel.ButtonClaimReward();
            wheel.ButtonClaimReward();
            var after = (wallet.CoinsValue, wallet.GemsValue, CarParameterManager.Instance.engineUpgradeIndex);
            Assert.Equal(
                won,
                (int)(after.CoinsValue + 300 - before.CoinsValue + after.GemsValue - before.GemsValue)
                    + after.engineUpgradeIndex
                    - before.engineUpgradeIndex
            );
            wheel.claimRewardTexts[0]!.Text = "";
            Assert.Equal(spin, wheel.SpinCounter);
            Assert.InRange(wheel.TimeToUnlock, new[] { 0, 179, 21599 }[spin], new[] { 0, 180, 21600 }[spin]);
        }
    }

    [Fact]
    public void First_free_spin_comes_after_30_seconds()
    {
        using var run = WheelRun();
        var timer = Search.First<FortuneUnlockTimer>()!;
        var forVideo = Ui.Group(timer.Object, "For video", Place.Sized(100, 50));
        FortuneWheelPopup.Instance!.videoEnableContent = [forVideo];
        FortuneWheelPopup.Instance.Show();
        Assert.True(timer.Object.ActiveSelf && forVideo.ActiveSelf);
        Assert.False(FortuneWheelPopup.Instance.PopupWasUnlockedWhenOffline);
        Assert.True(run.Run.StepUntil(() => timer.timerDoneContent!.ActiveSelf, 33));
        Assert.False(timer.timerContent!.ActiveSelf || forVideo.ActiveSelf);
        Assert.True(FortuneWheelPopup.Instance.PopupWasUnlockedWhenOffline);
    }

    [Fact]
    public void Wheel_works_after_a_negative_spin_count_was_stored()
    {
        using var run = WheelRun();
        Preferences.Set(FortuneWheelPopup.SpinCountDataName, -2);
        GameManager.Instance!.RestartLevel();
        run.Run.Step(10);
        Assert.Equal(30, FortuneWheelPopup.Instance!.TimeIntervalForShow);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Queued_fortune_wheel_waits_for_the_play_menu(bool inBonusMode)
    {
        using var run = WheelRun();
        GameManager.PopupType = PopupTypeEnum.FortuneWheel;
        GameManager.liveOps = inBonusMode;
        GameManager.Instance!.RestartLevel();
        run.Run.Step(60);
        GameManager.liveOps = false;
        Assert.Equal(!inBonusMode, FortuneWheelPopup.IsShowed);
        Assert.Equal(inBonusMode ? PopupTypeEnum.FortuneWheel : PopupTypeEnum.None, GameManager.PopupType);
    }

    private static FlowRun WheelRun() => new FlowRun(main: static s =>
    {
        s.Object("Wallets").Add<CoinsManager>();
        s.Object("Upgrades").Add<CarParameterManager>();
        var canvas = Ui.Canvas("Canvas");
        var popup = Ui.Group(canvas, "Wheel popup", Place.Sized(600, 600)).Add<FortuneWheelPopup>();
        popup.rotateObject = AddTen(popup.Object, "Slots");
        popup.claimObjectsParent = AddTen(popup.Object, "Prizes");
        popup.claimRewardTexts = [Ui.Element<UiText>(popup.Object, "Won", Place.Sized(100, 50))];
        var timer = Ui.Group(canvas, "Timer", Place.Sized(100, 50)).Add<FortuneUnlockTimer>();
        timer.timerContent = Ui.Group(timer.Object, "Counting", Place.Sized(100, 50));
        timer.timerDoneContent = Ui.Group(timer.Object, "Done", Place.Sized(100, 50));
    }).Start();

    private static Transform AddTen(SceneObject parent, string name)
    {
        var group = Ui.Group(parent, name, Place.Sized(500, 500));
        for (var i = 0; i < 10; i++)
            Ui.Element<UiText>(group, "Slot", Place.Sized(100, 50));
        return group.Transform;
    }
}
