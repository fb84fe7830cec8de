using Game.Tests.Flow;

namespace Game.Tests.Progression;

public sealed class UpgradeTests
{
    private static CarParameterManager Upgrades => CarParameterManager.Instance!;

    private static FlowRun Open(
        int coins = 0,
        string? remoteValues = null,
        Action<CarParameterManager>? build = null,
        MultiProjectTypeEnum edition = MultiProjectTypeEnum.Morvalt)
    {
        var run = new FlowRun(edition, remoteValues: remoteValues, main: s =>
        {
            s.Object("Economy").Add<EconomyReporter>();
            s.Object("Wallets").Add<CoinsManager>();
            var upgrades = s.Object("Upgrades").Add<CarParameterManager>();
            upgrades.priceCurve = Curve.Lines((0, 100), (10, 200), (100, 2000));
            upgrades.minParameters = new() { torque = 100, frictionSlip = 1, coinsMultiplier = 1 };
            upgrades.maxParameters = new() { torque = 200, frictionSlip = 2, coinsMultiplier = 2 };
            upgrades.max200Parameters = new() { torque = 400, frictionSlip = 4, coinsMultiplier = 4 };
            upgrades.engineUpgradeButton = AddButton(s, "Engine");
            upgrades.tiresUpgradeButton = AddButton(s, "Tires");
            upgrades.offlineEarningsUpgradeButton = AddButton(s, "Earnings");
            build?.Invoke(upgrades);
        });
        Preferences.Set("coinsValueString", coins.ToString(System.Globalization.CultureInfo.InvariantCulture));
        Preferences.Set("attemptsCounter", 5);
        return run.Start();
    }

    private static UpgradeButton AddButton(SceneBuilder s, string name)
    {
        var made = s.Object(name);
        made.Add<Button>();
        return made.Add<UpgradeButton>();
    }

    private static UpgradeButton[] Buttons =>
        [Upgrades.engineUpgradeButton!, Upgrades.tiresUpgradeButton!, Upgrades.offlineEarningsUpgradeButton!];

    [Theory]
    [InlineData(4.5f, 0, 100, 0, 10)]
    [InlineData(12.5f, 0, 100, 0, 12)]
    [InlineData(13.5f, 0, 100, 0, 14)]
    [InlineData(100, 0, 150, 25, 175)]
    [InlineData(100, 50, 100, 0, 200)]
    [InlineData(100, 250, 100, 0, 300)]
    [InlineData(3e9f, 0, 100, 0, int.MaxValue)]
    public void Upgrade_prices_follow_their_curve(float curve, int linear, int multiplier, int toAdd, int price)
    {
        var remote = $"""
            GAME_PRICE_CURVE_LINEAR_FACTOR_PERCENTAGES = {linear}
            GAME_PRICE_CURVE_MULTIPLIER_FACTOR_PERCENTAGES = {multiplier}
            GAME_PRICE_CURVE_VALUE_TO_ADD = {toAdd}
            """;
        using var run = Open(remoteValues: remote, build: upgrades =>
        {
            upgrades.priceCurve = Curve.Constant(curve);
            upgrades.priceCurveLinear = Curve.Constant(300);
        });
        run.Run.Step(3);

        Assert.Equal(price, Upgrades.GetPrice(7));
    }

    [Theory]
    [InlineData(0, 100)]
    [InlineData(50, 150)]
    [InlineData(100, 200)]
    [InlineData(150, 300)]
    [InlineData(199, 398)]
    public void Upgrades_interpolate_between_the_configured_values(int level, float torque)
    {
        using var run = Open();
        Upgrades.ChangeEngineVal(level);
        Upgrades.ChangeTiresVal(level);
        Upgrades.ChangeOfflineEarningVal(level);

        var now = Upgrades.currentParameters;
        Assert.Equal(torque, now.torque, 3);
        Assert.Equal(torque / 100, now.frictionSlip, 3);
        Assert.Equal(torque / 100, Upgrades.GetCurrentCoinMultiplier(), 3);
        Upgrades.ChangeEngineVal(5000);
        Assert.Equal(CarParameterManager.MaxUpgradesLevels, Upgrades.engineUpgradeIndex);
        Upgrades.ChangeEngineVal(-5000);
        Assert.Equal((0, 199), (Upgrades.engineUpgradeIndex, Upgrades.maxUnlockedEngineUpgradeIndex));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Upgrade_that_is_won_counts_even_if_the_player_has_lowered_it(bool isFromVideo)
    {
        using var run = Open();
        Upgrades.ChangeEngineVal(60);
        Upgrades.ChangeEngineVal(up: false);
        Upgrades.ChangeEngineVal(up: false);
        if (isFromVideo)
            Upgrades.AddVideoEngineReward();
        else
            Upgrades.ChangeEngineVal(1);
        Assert.Equal((59, 61), (Upgrades.engineUpgradeIndex, Upgrades.maxUnlockedEngineUpgradeIndex));
    }

    /// <summary>
    /// A purchase takes several steps and raises an event after each step. When the event is raised, the step must be complete.
    /// </summary>
    [Fact]
    public void Purchase_takes_its_steps_in_order()
    {
        using var run = Open(coins: 250);
        var seen = new List<string>();
        void Look(string step) => seen.Add(
            $"{step}: stored {Preferences.Get("coinsValueString", "")}, level {Preferences.Get("engineUpgradeIndex", 0)}, " +
            $"torque {Upgrades.currentParameters.torque:0}, button {Buttons[0].myLevelIndex}");
        void Paid(uint before, uint after) => Look("paid");
        void Upgraded(int level) => Look("upgraded");
        VibrationController.vibrationEnabled = true;
        // Vibrations have a minimum interval, and an earlier test in this process may have vibrated just now.
        Assert.True(run.Run.StepUntil(() =>
        {
            Vibration.PlayLightVibe(false);
            return run.Events("vibration").Length > 0;
        }, 600));
        run.Run.Step(15);
        CoinsManager.CoinsChangedEvent += Paid;
        CarParameterManager.EngineUpgradeEvent += Upgraded;
        run.Lines.Clear();

        Buttons[0].ButtonAction();

        CoinsManager.CoinsChangedEvent -= Paid;
        CarParameterManager.EngineUpgradeEvent -= Upgraded;
        Assert.Equal(["paid: stored 150, level 0, torque 100, button 0", "upgraded: stored 150, level 1, torque 101, button 1"], seen);
        Assert.Equal([
                "wallet coins=150 gems=0 tickets=0", "vibration strength=medium", "upgrade.changed what=engine level=1",
                "upgrade.bought kind=engine level=1 price=100",
            ], run.Events());
        Assert.Equal(110, Buttons[0].price);
    }

    [Fact]
    public void Exactly_one_button_offers_a_video_without_coins_and_keeps_it()
    {
        using var run = Open(remoteValues: "_GAME_VERSION_ON_STORE = 99.0");
        run.Run.Step(3);
        Upgrades.UpdateBoard(-1);
        var offering = Assert.Single(Buttons, static button => button.state == UpgradeButton.State.forVideo);
        Assert.All(Buttons, button => Assert.Equal(button == offering, button.Get<Button>()!.Interactable));

        // With enough coins, every upgrade can be bought for coins instead of a video.
        CoinsManager.Instance!.AddCoins(5000, true, false);
        Assert.All(Buttons, static button => Assert.Equal(UpgradeButton.State.forCoins, button.state));
    }

    [Fact]
    public void Taps_on_a_button_that_just_became_a_video_offer_start_no_video()
    {
        using var run = Open(coins: 100, remoteValues: "_GAME_VERSION_ON_STORE = 99.0\n_GAME_FORCE_UPGRADE_FOR_VIDEO = true");
        run.Run.Step(3);
        Upgrades.UpdateBoard(-1);
        for (var tap = 0; tap < 4; tap++)
        {
            Buttons[tap % 2].ButtonAction();
            run.Run.Step(20);
        }
        Assert.Equal(UpgradeButton.State.forVideo, Buttons[0].state);
        Assert.Equal(Board.playMenu, FlowRun.Boards.CurrentBoard);

        // Taps on a button that still has to wait must not make the wait longer.
        Buttons[0].ButtonAction();
        run.Run.Step(3);
        Assert.NotEqual(Board.playMenu, FlowRun.Boards.CurrentBoard);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(5000, true)]
    public void Offline_earnings_can_be_spent_at_once(int earned, bool canPay)
    {
        using var run = Open(coins: 0);
        CoinsManager.Instance!.AllowToOpenCoinsStore = false;
        Upgrades.UpdateBoard(-1);
        FlowRun.Boards.ShowBoard(Board.offlineEarnings);
        CoinsManager.Instance.AddCoins(earned, true, true);
        FlowRun.Boards.ShowBoard(Board.playMenu);
        Assert.All(Buttons, button => Assert.Equal(canPay, button.Get<Button>()!.Interactable));
    }

    [Fact]
    public void Full_row_of_lights_pays_a_bonus_and_starts_a_new_row()
    {
        using var run = Open(coins: 100000, build: AddLights);
        int Lit() => Buttons[0].chunksParent!.Children.Count(static light => light.Object.ActiveSelf);
        Upgrades.ChangeEngineVal(3);
        Assert.Equal(4, Lit());
        var coins = CoinsManager.Instance!.coinsValueFast;

        Upgrades.ChangeEngineVal(2);
        Assert.Equal(coins + 500, CoinsManager.Instance.coinsValueFast);
        Assert.False(Buttons[0].Get<Button>()!.Interactable);

        // Hide and show the button during its animation.
        run.Run.Step(10);
        Buttons[0].Object.SetActive(false);
        Buttons[0].Object.SetActive(true);
        Upgrades.UpdateBoard(-1);
        Assert.Equal((1, true), (Lit(), Buttons[0].Get<Button>()!.Interactable));
    }

    // Buttons are hidden at the start of the scene, when owed prizes are given, and on new levels of some editions.
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void Upgrade_that_is_won_pays_the_bonus_of_a_full_row(bool isLowered, bool isHidden)
    {
        using var run = Open(build: AddLights);
        Upgrades.ChangeEngineVal(4);
        if (isLowered)
            Upgrades.ChangeEngineVal(up: false);
        Buttons[0].Object.SetActive(!isHidden);
        Upgrades.ChangeEngineVal(1);
        Assert.Equal(500u, CoinsManager.Instance!.coinsValueFast);
    }

    private static void AddLights(CarParameterManager upgrades)
    {
        var button = upgrades.engineUpgradeButton!;
        var lights = new SceneObject("Lights", button.Object);
        for (var i = 0; i < 5; i++)
            _ = new SceneObject("Light", lights);
        button.chunksParent = lights.Transform;
    }
}
