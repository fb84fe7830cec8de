namespace GameContent;

/// <summary>The wheel of fortune, with a free spin from time to time and more spins for videos or gems.</summary>
internal static class FortuneWheelScreen
{
    /// <summary>
    /// Waiting times for free spins, in seconds: before the first one, before the second one, and so on. The first one is short, so that
    /// players get to know the wheel by a free spin and not by a video.
    /// </summary>
    private static readonly int[] FreeSpinWaits = [30, 1800, 21600, 43200, 86400];

    /// <param name="skills">Text keys and pictures of the first two upgrades, whose levels are prizes on the wheel.</param>
    public static void Build(SceneObject canvas, CoinsManager wallets, GameManager game, (string Key, Func<Sprite> Picture)[] skills)
    {
        var pictures = new Sprite?[WheelSlot.All.Length];
        for (var i = 0; i < pictures.Length; i++)
            pictures[i] = PictureOf(WheelSlot.At(i), skills);
        var popup = Ui.Group(canvas, "FortuneWheel", Place.Fill()).Add<FortuneWheelPopup>();
        // The wheel doesn't open by itself until the menu has a button for it.
        popup.canUseTimer = game.AttemptsEndCounter >= MoreMenuButtons.RunsUntilWheel;
        popup._timeIntervalSeconds = FreeSpinWaits;
        // The dimmer is almost opaque, because the menu behind it has buttons in the same places.
        popup.guiImageAnims = [ScreenLook.Dimmer(popup.Object, 0.95f)];
        var panel = Ui.Group(popup.Object, "Panel", Place.Fill());
        popup.guiRectAnims = [ScreenLook.Slide(panel, GuiRectAnim.AnimDirection.up)];
        ScreenLook.Text(panel, "Title", Place.Top(-70, 195, 820, 130), "lucky_wheel", 100, outline: 14).Color = ScreenLook.Sun;
        var close = Sheet.CloseButton(panel, Place.TopRight(45, 205, 116, 116));
        close.OnClick.Bind(popup, static p => p.ButtonClose());
        close.Object.Add<BackButtonHandler>();
        PrizeWheel.Add(panel, popup, pictures);
        AddButtons(popup, wallets);
        // The close button is hidden while the wheel turns, so that players wait for their prize instead of starting a run.
        var leaves = ScreenLook.Slide(close.Object, GuiRectAnim.AnimDirection.right);
        leaves.disableObjectOnHide = true;
        popup.spinButtonAnims = [.. popup.spinButtonAnims, leaves];
        var confetti = ResultScreen.AddConfetti(popup.Object);
        confetti.SPAWN_COUNT_MAX = 90;
        popup.OnRotateEvents.OnStopRotate.Bind(confetti, static c => c.Show(1.5f));
        AddClaim(popup, pictures);
    }

    private static Sprite? PictureOf(WheelSlot slot, (string Key, Func<Sprite> Picture)[] skills) => slot.Prize switch
    {
        PrizeKind.Coins => slot.PriceFactor > 1 ? Icons.Earnings : Icons.Coin,
        PrizeKind.Gems => ToolIcons.Gem,
        PrizeKind.Tickets => ToolIcons.Ticket,
        PrizeKind.EngineLevel => skills[0].Picture(),
        PrizeKind.TiresLevel => skills[1].Picture(),
        PrizeKind.OfflineEarningLevel => Icons.Earnings,
        _ => null,
    };

    private static void AddButtons(FortuneWheelPopup popup, CoinsManager wallets)
    {
        var go = Ui.Button(popup.Object, "Go", Place.Bottom(0, 250, 560, 190), ScreenLook.Key(ScreenLook.Green));
        go.OnClick.Bind(popup, static p => p.ButtonGo());
        popup.videoDisableContent =
        [
            ScreenLook.Text(go.Object, "Free", Place.Fill(new Padding(30, 30, 16, 30)), "free_spin", 80, outline: 9).Object,
        ];
        var paid = Sheet.Look(go.Object, "Video", ScreenLook.Offer);
        Sheet.Film(paid, Place.Left(34, 6, 104, 104));
        ScreenLook.Text(paid, "Text", Place.Fill(new Padding(150, 30, 16, 30)), "spin", 84, outline: 9);

        // Spins can't be bought for coins, because the prizes are worth more coins than a spin would cost.
        var gems = Ui.Button(popup.Object, "Gems", Place.Bottom(0, 80, 360, 130), ScreenLook.Key(ScreenLook.Blue));
        gems.OnClick.Bind(popup, static p => p.ButtonGoByGems());
        popup.gemsSpinCostText = [Sheet.Sum(gems.Object, Place.Fill(new Padding(10, 10, 8, 18)), 60, ToolIcons.Gem)];
        // No spin is sold while one is free. The wheel then opens by itself, and quick taps on the result screen's button would buy one.
        popup.videoEnableContent = [paid, gems.Object];
        popup.spinButtonAnims =
        [
            ScreenLook.Slide(go.Object, GuiRectAnim.AnimDirection.down), ScreenLook.Slide(gems.Object, GuiRectAnim.AnimDirection.down),
        ];
        // The counter of the player's gems covers the level number while the wheel is open.
        var owned = Ui.Box(popup.Object, "Owned", Place.TopRight(45, 55, 300, 92), ScreenLook.Pill with { Fill = ScreenLook.Ink });
        owned.TakesPointer = false;
        wallets.gemsTxts = [.. wallets.gemsTxts, Sheet.Sum(owned.Object, Place.Fill(), 52, ToolIcons.Gem)];
        popup.guiRectAnims = [.. popup.guiRectAnims, ScreenLook.Slide(owned.Object, GuiRectAnim.AnimDirection.up)];
    }

    private static void AddClaim(FortuneWheelPopup popup, Sprite?[] prizes)
    {
        var card = Prize.Card(popup.Object, "Claim", "collect", out var collect);
        collect.OnClick.Bind(popup, static p => p.ButtonClaimReward());
        var grow = Prize.Grow(card);
        // The card with the prize appears only after the player has seen the prize on the wheel.
        grow.animDuration = 1.5f;
        grow.scaleCurve = Curve.Flat((0, 0), (1.1f, 0), (1.37f, 1.08f), (1.5f, 1));
        popup.claimAnims = [grow];
        var pictures = Ui.Group(card, "Prizes", Place.Top(0, 60, 320, 320));
        foreach (var prize in prizes)
            Sheet.Picture(pictures, "Prize", Place.Fill(), prize);
        popup.claimObjectsParent = pictures.Transform;
        var value = ScreenLook.Number(card, "Value", Place.Top(0, 390, 700, 130), 120, outline: 14);
        value.Color = ScreenLook.SunLight;
        popup.claimRewardTexts = [value];
    }
}
