namespace Game;

/// <summary>The player's wallets: coins, gems and tickets, with the counters and labels that show them.</summary>
public sealed partial class CoinsManager : Component
{
    private const uint MarketingGift = 10_000_000;
    private const uint MarketingEnough = 999_999;
    private const int AttemptsUntilStore = 3;
    private const float PopSpeed = 6;

    private static readonly Vector3 s0 = Vector3.One;
    private static readonly Vector3 s1 = new(1.25f);

    private static CoinsManager? instance;
    private static bool allowToOpenCoinsStore = true;
    private static bool allowToOpenGemsStore = true;
    private static bool allowToOpenTicketsStore = true;

    public UiText?[] coinsTxts = [];
    public UiText?[] gemsTxts = [];
    public UiText?[] ticketsTxts = [];

    /// <summary>The panels around the texts that show the coins, in the same order as the texts.</summary>
    public GuiRectAnim?[] coinsTxtsAnims = [];
    public GuiRectAnim?[] gemsTxtsAnims = [];
    public GuiRectAnim?[] ticketsTxtsAnims = [];

    public AnimatedObject? dontEnoughCoinsAnim;
    public AnimatedObject? dontEnoughGemsAnim;
    public AnimatedObject? dontEnoughTicketsAnim;

    public HitPointAnim? spendCoinsAnim;
    public HitPointAnim? spendGemsAnim;
    public HitPointAnim? spendTicketsAnim;

    /// <summary>Label that other code can use to show how many coins the player has just received.</summary>
    public HitPointAnim? addCoinsAnim;
    public HitPointAnim? addGemsAnim;
    public HitPointAnim? addTicketsAnim;

    private readonly Wallet _coins = new("COINS", "coinsValueString", static (old, now) => CoinsChangedEvent?.Invoke(old, now))
    {
        OldKey = "coinsValue",
        IsSplitByMode = true,
    };

    private readonly Wallet _gems = new("GEMS", "gemsValueString", static (old, now) => GemsChangedEvent?.Invoke(old, now));
    private readonly Wallet _tickets = new("TICKETS", "ticketsValueString", static (old, now) => TicketsChangedEvent?.Invoke(old, now));
    private bool awaked;

    /// <summary>Raised after every change of the player's coins, with the old and the new amount.</summary>
    public static event CoinsChangedDelegate? CoinsChangedEvent;
    public static event CoinsChangedDelegate? GemsChangedEvent;
    public static event CoinsChangedDelegate? TicketsChangedEvent;

    /// <summary>The manager of the current scene. Can be used even before its OnCreated has run.</summary>
    public static CoinsManager? Instance
    {
        get
        {
            var found = SceneSingleton.Find(ref instance);
            found?.SetUp();
            return found;
        }
    }

    /// <summary>The saved amount of coins. The current amount may be newer.</summary>
    public uint CoinsValue { get => _coins.Stored; set => _coins.Stored = value; }

    public uint GemsValue { get => _gems.Stored; set => _gems.Stored = value; }

    public uint TicketsValue { get => _tickets.Stored; set => _tickets.Stored = value; }

    public uint coinsValueFast => _coins.Live;

    public uint gemsValueFast => _gems.Live;

    public uint ticketsValueFast => _tickets.Live;

    /// <summary>
    /// Whether the store may open when the player presses a button for something that he can't afford. Always false during the player's
    /// first attempts and while the app store reviews the game.
    /// </summary>
    public bool AllowToOpenCoinsStore { get => MayOpenStore && allowToOpenCoinsStore; set => allowToOpenCoinsStore = value; }

    public bool AllowToOpenGemsStore { get => MayOpenStore && allowToOpenGemsStore; set => allowToOpenGemsStore = value; }

    public bool AllowToOpenTicketsStore { get => MayOpenStore && allowToOpenTicketsStore; set => allowToOpenTicketsStore = value; }

    private static bool MayOpenStore =>
        !QvPluginsBinding.isInReview && GameManager.Instance is { AttemptsCounter: >= AttemptsUntilStore };

    private static bool IsMarketingBuild => DebugController.GetDebugValue(DebugValueType.MARKETING_BUILD);

    protected override void OnCreated() => SetUp();

    protected override void OnFirstFrame() => OwedPrizes.Give();

    private void SetUp()
    {
        if (awaked)
            return;
        awaked = true;
        _coins.Texts = coinsTxts;
        _coins.Panels = coinsTxtsAnims;
        _gems.Texts = gemsTxts;
        _gems.Panels = gemsTxtsAnims;
        _tickets.Texts = ticketsTxts;
        _tickets.Panels = ticketsTxtsAnims;
        SetUpAirCoins();
        Fill(_coins);
        Fill(_gems);
        Fill(_tickets);
        if (IsMarketingBuild && _coins.Stored <= MarketingEnough)
            AddCoins(MarketingGift, true, true);
    }

    private void Fill(Wallet wallet)
    {
        if (wallet.IsFilled)
            return;
        wallet.IsFilled = true;
        Add(wallet, wallet.Stored, true, true);
    }

    public void ReadCoinValue() => _coins.Read();

    public void ReadGemsValue() => _gems.Read();

    public void ReadTicketsValue() => _tickets.Read();

    /// <param name="forceSave">Whether to save the new amount at once. Otherwise it is saved later, with the next payment at the
    /// latest.</param>
    /// <param name="withAnim">Whether to animate the counter on the screen.</param>
    public void AddCoins(uint val, bool forceSave, bool withAnim) => Add(_coins, val, forceSave, withAnim);

    public void AddCoins(int val, bool forceSave, bool withAnim) => Add(_coins, val, forceSave, withAnim);

    public void AddGems(uint val, bool forceSave, bool withAnim) => Add(_gems, val, forceSave, withAnim);

    public void AddGems(int val, bool forceSave, bool withAnim) => Add(_gems, val, forceSave, withAnim);

    public void AddTickets(uint val, bool forceSave, bool withAnim) => Add(_tickets, val, forceSave, withAnim);

    public void AddTickets(int val, bool forceSave, bool withAnim) => Add(_tickets, val, forceSave, withAnim);

    public void SpendCoins(uint val) => Spend(_coins, val, spendCoinsAnim);

    public void SpendCoins(int val) => Spend(_coins, val, spendCoinsAnim);

    public void SpendGems(uint val) => Spend(_gems, val, spendGemsAnim);

    public void SpendGems(int val) => Spend(_gems, val, spendGemsAnim);

    public void SpendTickets(uint val) => Spend(_tickets, val, spendTicketsAnim);

    public void SpendTickets(int val) => Spend(_tickets, val, spendTicketsAnim);

    private void Add(Wallet wallet, int amount, bool forceSave, bool withAnim)
    {
        if (amount >= 0)
            Add(wallet, (uint)amount, forceSave, withAnim);
    }

    private void Add(Wallet wallet, uint amount, bool forceSave, bool withAnim)
    {
        wallet.Add(amount);
        if (withAnim && wallet.LastShownText() is { } text)
        {
            StopRoutine(wallet.Pop);
            wallet.Pop = StartRoutine(PopText(text));
        }
        if (forceSave)
            wallet.Save();
        wallet.RaiseChanged();
    }

    private static void Spend(Wallet wallet, int amount, HitPointAnim? label)
    {
        if (amount >= 0)
            Spend(wallet, (uint)amount, label);
    }

    private static void Spend(Wallet wallet, uint amount, HitPointAnim? label)
    {
        wallet.Take(amount);
        var position = wallet.CounterPosition();
        wallet.Save();
        label.OrNone()?.Show(position, FormattableString.Invariant($"-{amount}"), true, true);
        wallet.RaiseChanged();
    }

    private static IEnumerator PopText(UiText text)
    {
        for (var factor = 0f; factor < 1; factor += PopSpeed * Time.Delta)
        {
            text.Transform.LocalScale = Maths.Lerp(s1, s0, factor);
            yield return null;
            if (text == null)
                yield break;
        }
        text.Transform.LocalScale = s0;
    }

    /// <param name="openShopStore">
    /// Whether to open the store if the player can't pay. If it opens, <see cref="AllowToOpenCoinsStore"/> becomes false.
    /// </param>
    public bool HasCoins(int val, bool showAnimIfFalse, bool openShopStore) =>
        Has(_coins, val)
        || Refuse(dontEnoughCoinsAnim, showAnimIfFalse, openShopStore, CoinsStoreTypeEnum.Coins, ref allowToOpenCoinsStore);

    public bool HasGems(int val, bool showAnimIfFalse, bool openShopStore) =>
        Has(_gems, val) || Refuse(dontEnoughGemsAnim, showAnimIfFalse, openShopStore, CoinsStoreTypeEnum.Gems, ref allowToOpenGemsStore);

    public bool HasTickets(int val, bool showAnimIfFalse, bool openShopStore) =>
        Has(_tickets, val)
        || Refuse(dontEnoughTicketsAnim, showAnimIfFalse, openShopStore, CoinsStoreTypeEnum.Tickets, ref allowToOpenTicketsStore);

    private static bool Has(Wallet wallet, int amount) => wallet.Live >= (long)amount;

    private static bool Refuse(AnimatedObject? anim, bool showAnim, bool openStore, CoinsStoreTypeEnum group, ref bool allowed)
    {
        if (showAnim)
            anim.OrNone()?.Enable();
        if (openStore && CoinsStorePanel.Instance is { } store)
        {
            store.ShowStore(showAnim, group);
            allowed = false;
        }
        return false;
    }

    public void PlayDontEnoughCoinsAnim() => dontEnoughCoinsAnim.OrNone()?.Enable();

    public void PlayDontEnoughGemsAnim() => dontEnoughGemsAnim.OrNone()?.Enable();

    public void PlayDontEnoughTicketsAnim() => dontEnoughTicketsAnim.OrNone()?.Enable();

    public void Save(bool coins, bool gems, bool tickets)
    {
        if (coins)
            _coins.Save();
        if (gems)
            _gems.Save();
        if (tickets)
            _tickets.Save();
    }

    /// <summary>Reads the wallets again, because the game mode has changed and each mode has its own coins.</summary>
    public void RefreshCounter(bool withGems, bool withTickets)
    {
        _coins.Forget();
        if (withGems)
            _gems.Forget();
        if (withTickets)
            _tickets.Forget();
        awaked = false;
        SetUp();
    }

    public void DoubleCoins() => Double(_coins);

    public void DoubleGems() => Double(_gems);

    public void DoubleTickets() => Double(_tickets);

    private void Double(Wallet wallet)
    {
        if (IsMarketingBuild)
            Add(wallet, wallet.Live, true, true);
    }
}
