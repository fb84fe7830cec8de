namespace GameContent;

/// <summary>The upgrade cards at the bottom of the play menu.</summary>
internal static class UpgradeCards
{
    /// <summary>
    /// Height of a card in pixels. The cards are low, so that the road ahead can be seen above them.
    /// </summary>
    public const float Height = 274;

    public const float Width = 314;
    public const float Gap = 24;

    /// <summary>Place of the picture on the left. The progress of the upgrade is beside it.</summary>
    private static readonly Place PicturePlace = Place.TopLeft(26, 66, 108, 108);

    private const float ProgressLeft = 146;

    /// <summary>
    /// Number of lights on a card. Each upgrade switches on one light. When all lights are on, the player gets a bonus. Editions with cheap
    /// upgrades have more lights, so that the upgrades for one bonus cost more than the bonus.
    /// </summary>
    private static int Lights => Levels.ProductEdition.HasCurrent ? 10 : 5;

    /// <summary>Colour behind the picture of an upgrade for each tier of the upgrade, starting with the first.</summary>
    private static readonly Color[] TierColors =
        [Color.Hex("1D5FB0"), Color.Hex("2E9B4F"), Color.Hex("8A4FD0"), Color.Hex("E0701C"), Color.Hex("D02C3C")];

    /// <param name="first">Text key and picture of the first skill.</param>
    /// <param name="second">Text key and picture of the second skill.</param>
    /// <returns>The panels that slide in and out.</returns>
    public static GuiRectAnim[] Build(
        SceneObject screen,
        CarParameterManager upgrades,
        float bottom,
        (string Key, Func<Sprite> Picture) first,
        (string Key, Func<Sprite> Picture) second
    )
    {
        (var cards, upgrades.levelUpAnim) = Build(screen, bottom, (first.Key, first.Picture()), (second.Key, second.Picture()));
        upgrades.engineUpgradeButton = cards[0];
        upgrades.tiresUpgradeButton = cards[1];
        upgrades.offlineEarningsUpgradeButton = cards[2];
        // Where each level has its own upgrades, the steps would raise them for free.
        if (!upgrades.useUpgradesPerLevel && !CarParameterManager.SellsOnEveryLevel)
        {
            UpgradeSteps.AddTo(
                cards[0],
                PriceOf(cards[0]),
                upgrades,
                static u => u.ChangeEngineVal(false),
                static u => u.ChangeEngineVal(true)
            );
            UpgradeSteps.AddTo(
                cards[1],
                PriceOf(cards[1]),
                upgrades,
                static u => u.ChangeTiresVal(false),
                static u => u.ChangeTiresVal(true)
            );
        }
        return Panels(cards);
    }

    /// <param name="hasBoost">Whether there is a boost. Thrown cars have none.</param>
    public static GuiRectAnim[] Build(SceneObject screen, Car2DParameters upgrades, float bottom, bool hasBoost)
    {
        (var cards, upgrades.levelUpAnim) = Build(screen, bottom, ("engine", Icons.Engine), hasBoost ? ("boost", Icons.Boost) : null);
        upgrades.engineUpgradeButton = cards[0];
        upgrades.boostUpgradeButton = hasBoost ? cards[1] : null;
        upgrades.earningsUpgradeButton = cards[^1];
        return Panels(cards);
    }

    private static SceneObject PriceOf(UpgradeButton card) => card.forCoins!.Parent!.Parent!;

    private static GuiRectAnim[] Panels(UpgradeButton[] cards)
    {
        var panels = Array.ConvertAll(cards, static card => card.Get<GuiRectAnim>()!);
        panels[0].relatedRectAnims = [AddMargin(cards[0].Object.Parent!)];
        return panels;
    }

    /// <summary>
    /// Adds an invisible area around the cards that catches presses. Without it, a press just beside a card would start a run.
    /// </summary>
    private static GuiRectAnim AddMargin(SceneObject row)
    {
        const float below = 60;
        const float above = 12;
        const float wide = 2400;
        var margin = Ui.Box(row, "Margin", Place.Bottom(0, -below, wide, below + Height + above), Color.Clear);
        margin.Transform.SiblingIndex = 0;
        return ScreenLook.Slide(margin.Object, GuiRectAnim.AnimDirection.down);
    }

    private static (UpgradeButton[] Cards, HitPointAnim LevelUp) Build(
        SceneObject screen, float bottom, (string Key, Sprite Picture) engine, (string Key, Sprite Picture)? boost)
    {
        var row = Ui.Group(screen, "Upgrades", Place.Bottom(0, bottom, 3 * Width + 2 * Gap, Height));
        row.Add<TapsFromBefore>();
        // The cards are centred, whether there are two or three of them.
        var side = boost is null ? 0.5f : 1;
        var cards = new List<UpgradeButton> { AddCard(row, -side, UpgradeButton.UpgradeButtonTypeEnum.ENGINE, engine.Key, engine.Picture) };
        if (boost is { } second)
            cards.Add(AddCard(row, 0, UpgradeButton.UpgradeButtonTypeEnum.BOOST, second.Key, second.Picture));
        cards.Add(AddCard(row, side, UpgradeButton.UpgradeButtonTypeEnum.COINS, "income", Icons.Earnings));
        var missing = AddNote(row, "", Color.White, 35);
        var bought = AddNote(row, "upgraded", ScreenLook.Sun, 42);
        foreach (var card in cards)
            AddMissing(card, missing, bought);
        return ([.. cards], bought);
    }

    /// <param name="place">Position in the row, counted in cards from the middle.</param>
    private static UpgradeButton AddCard(SceneObject row, float place, UpgradeButton.UpgradeButtonTypeEnum type, string key, Sprite picture)
    {
        var x = place * (Width + Gap);
        var button = Ui.Button(
            row,
            type.ToString(),
            Place.Bottom(x, 0, Width, Height),
            ScreenLook.Key(ScreenLook.Blue) with
            {
                Shine = Color.Clear,
                Shadow = Color.Black.WithAlpha(0.4f),
                ShadowDrop = 8,
                ShadowSoftness = 34,
            }
        );
        var card = button.Object;
        var upgrade = card.Add<UpgradeButton>();
        button.OnClick.Bind(upgrade, static u => u.ButtonAction());
        // The upgrade decides whether the card can be pressed. Keep the sliding animation from changing that.
        ScreenLook.Slide(card, GuiRectAnim.AnimDirection.down).dontChangeButton = true;
        upgrade.buttonType = type;
        upgrade.button = button;
        upgrade.notificationPos = new Vector2(x, Height - 75);

        card.Add<MissingCoins>().heading = ScreenLook.Text(card, "Name", Place.Top(0, 16, Width - 40, 46), key, 42, outline: 5).Object;
        AddPicture(card, upgrade, picture);
        upgrade.levelValueTxt = ScreenLook.Text(
            card,
            "Level",
            Place.TopLeft(ProgressLeft, 82, Width - ProgressLeft - 20, 42),
            "upgrade_level",
            36,
            outline: 4
        );
        upgrade.chunksParent = AddLights(card);
        var price = AddPrice(card, upgrade);
        upgrade.changeColorItems = [Changer(card, ScreenLook.Blue, ScreenLook.Track), Changer(price, ScreenLook.Sun, Color.Hex("B9BFCC"))];
        upgrade.dontEnoughCoinsAnim = TopBar.Shake(price);
        upgrade.upgradeAnim = Press(card);
        upgrade.buttonLevelUpParticle = AddBurst(card);
        return upgrade;
    }

    private static void AddPicture(SceneObject card, UpgradeButton upgrade, Sprite picture)
    {
        var tiers = Ui.Group(card, "Tiers", PicturePlace);
        foreach (var color in TierColors)
            Ui.Box(tiers, "Tier", Place.Fill(-2), color, BoxStyle.Round).TakesPointer = false;
        upgrade.iconsParent = tiers.Transform;
        var shown = Ui.Picture(card, "Picture", PicturePlace, picture);
        shown.TakesPointer = false;
        var wobble = shown.Object.Add<RotateButton>();
        wobble.angleZ = Curve.Lines((0, 0), (0.08f, 7), (0.2f, -6), (0.32f, 4), (0.42f, -2), (0.5f, 0), (1.6f, 0));
        wobble.curveDuration = 1.6f;
        upgrade.rotateButton = wobble;
        // Makes the picture pulse while the upgrade can be bought.
        card.Add<UpgradeButtonAnim>().shaftScale = shown.Object.Add<ScaleButton>();
    }

    private static Transform AddLights(SceneObject card)
    {
        const float width = 146;
        var spacing = width / Lights;
        var row = Place.TopLeft(ProgressLeft, 134, width, 16);
        var slots = Ui.Group(card, "Slots", row);
        var lights = Ui.Group(card, "Lights", row);
        for (var i = 0; i < Lights; i++)
        {
            var place = Place.Left(i * spacing + 0.065f * spacing, 0, 0.87f * spacing, 16);
            Ui.Box(slots, "Slot", place, ScreenLook.Ink.WithAlpha(0.55f), BoxStyle.Round).TakesPointer = false;
            Ui.Box(lights, "Light", place, ScreenLook.Sun, BoxStyle.Round).TakesPointer = false;
        }
        return lights.Transform;
    }

    private static SceneObject AddPrice(SceneObject card, UpgradeButton upgrade)
    {
        var pill = Ui.Box(
            Ui.Group(card, "Price", Place.Bottom(0, 26, Width - 44, 68)),
            "Pill",
            Place.Fill(),
            ScreenLook.Sun,
            BoxStyle.Round
        );
        pill.TakesPointer = false;
        var coins = Ui.Group(pill.Object, "ForCoins", Place.Fill());
        Ui.Picture(coins, "Coin", Place.Left(5, 0, 58, 58), Icons.Coin).TakesPointer = false;
        upgrade.coinValueTxt = ScreenLook.Number(coins, "Value", Place.Fill(new Padding(68, 16, 0, 0)), 44, outline: 5);
        upgrade.forCoins = coins;
        var video = Ui.Group(pill.Object, "ForVideo", Place.Fill());
        Sheet.Film(video, Place.Left(18, 0, 56, 56));
        ScreenLook.Text(video, "Free", Place.Fill(new Padding(78, 16, 6, 6)), "free", 44, outline: 5);
        upgrade.forVideoAd = video;
        var maxLevel = Ui.Group(pill.Object, "Most", Place.Fill());
        ScreenLook.Text(maxLevel, "Max", Place.Fill(new Padding(16, 16, 6, 6)), "max_level", 44, outline: 5);
        upgrade.maxLevelContent = maxLevel;
        return pill.Object;
    }

    private static UIColorChanger Changer(SceneObject target, Color live, Color grey)
    {
        var changer = target.Add<UIColorChanger>();
        changer.newColors = [live, grey];
        return changer;
    }

    private static AnimatedObject Press(SceneObject card)
    {
        var press = card.Add<AnimatedObject>();
        press.useIndependentTime = true;
        press.animDuration = 0.25f;
        press.useScale = true;
        press.scaleCurve = Curve.Lines((0, 1), (0.06f, 0.92f), (0.16f, 1.04f), (0.25f, 1));
        return press;
    }

    /// <summary>Stars that fly out of the card when its row of lights is full.</summary>
    private static ButtonLevelUpParticle AddBurst(SceneObject card)
    {
        const int count = 14;
        var burst = Ui.Group(card, "Burst", Place.Fill()).Add<ButtonLevelUpParticle>();
        var flash = Ui.Box(burst.Object, "Flash", Place.Fill(), Color.White.WithAlpha(0.85f), 44);
        flash.TakesPointer = false;
        burst.whitePlane = flash;
        burst.useRotation = true;
        burst.particles = new Transform[count];
        burst.particleLocalTargetPos = new Vector3[count];
        burst.particleLocalTargetRot = new Vector3[count];
        for (var i = 0; i < count; i++)
        {
            var piece = Ui.Box(burst.Object, "Piece", Place.Sized(34, 34), i % 2 == 0 ? ScreenLook.Sun : Color.White, 8);
            piece.TakesPointer = false;
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / count);
            burst.particles[i] = piece.Transform;
            burst.particleLocalTargetPos[i] = new Vector3(cos * 250, sin * 290, 0) * (i % 3 == 0 ? 0.8f : 1);
            burst.particleLocalTargetRot[i] = new Vector3(0, 0, i % 2 == 0 ? 170 : -170);
        }
        return burst;
    }

    private static void AddMissing(UpgradeButton card, HitPointAnim note, HitPointAnim bought)
    {
        var missing = card.Get<MissingCoins>()!;
        missing.upgrade = card;
        missing.note = note;
        missing.bought = bought;
        // Compare the coins with the price before the click, which buys the upgrade and raises its price.
        card.Object.Add<PointerEvents>().OnDown.Bind(missing, static m => m.ShowMissing());
    }

    /// <summary>
    /// A note that temporarily replaces the name of a card, because there is no space above the cards.
    /// </summary>
    private static HitPointAnim AddNote(SceneObject row, string key, Color color, int size)
    {
        var text = ScreenLook.Text(row, "Note", Place.Bottom(0, 0, Width - 20, 56), key, size, outline: 5);
        text.Color = color;
        var label = text.Object.Add<HitPointAnim>();
        label.txt = text;
        label.speed = 1.3f;
        label.translateSpeed = 0.2f;
        text.Object.Add<ShrinkingLabel>().text = text;
        text.Object.Add<EndsWithMenu>();
        text.Object.SetActive(false);
        return label;
    }
}
