using Game.Tests.Flow;

namespace Game.Tests.Progression;

public sealed class WalletTests
{
    private static CoinsManager Wallets => CoinsManager.Instance!;

    private static FlowRun Open(Action? before = null, Action<CoinsManager>? build = null)
    {
        var run = new FlowRun(main: s =>
        {
            s.Object("Economy").Add<EconomyReporter>();
            var wallets = s.Object("Wallets").Add<CoinsManager>();
            build?.Invoke(wallets);
        });
        before?.Invoke();
        return run.Start();
    }

    [Theory]
    [InlineData(null, null, 0u, null)]
    [InlineData(null, 1200, 1200u, null)]
    [InlineData(null, -5, 4294967291u, "4294967291")]
    [InlineData("75", 1200, 75u, "75")]
    [InlineData("abc", 1200, 0u, "abc")]
    [InlineData("-3", null, 0u, "-3")]
    [InlineData("4294967295", null, 4294967295u, "4294967295")]
    [InlineData("4294967296", null, 0u, "4294967296")]
    public void Stored_coins_are_read_from_new_and_old_saves(string? text, int? old, uint coins, string? textAfter)
    {
        using var run = Open(() =>
        {
            if (text is not null)
                Preferences.Set("coinsValueString", text);
            if (old is { } value)
                Preferences.Set("coinsValue", value);
        });

        Assert.Equal((coins, coins), (Wallets.CoinsValue, Wallets.coinsValueFast));
        Assert.Equal(textAfter, Preferences.Has("coinsValueString") ? Preferences.Get("coinsValueString", "") : null);
        Assert.Equal("0", Preferences.Get("gemsValueString", ""));
        Assert.Equal($"wallet coins={coins} gems=0 tickets=0", run.Events("wallet")[^1]);
    }

    [Fact]
    public void Coins_count_at_once_and_are_stored_when_saved_or_spent()
    {
        using var run = Open();

        Wallets.AddCoins(300, forceSave: false, withAnim: true);
        Assert.Equal((0u, 300u), (Wallets.CoinsValue, Wallets.coinsValueFast));
        Wallets.AddCoins(-50, forceSave: true, withAnim: true);
        Wallets.SpendCoins(-50);
        Wallets.SpendCoins(100);
        Assert.Equal((200u, "200"), (Wallets.CoinsValue, Preferences.Get("coinsValueString", "")));

        Wallets.AddCoins(50, forceSave: false, withAnim: false);
        Wallets.RefreshCounter(withGems: false, withTickets: false);
        Assert.Equal(200u, Wallets.coinsValueFast);
    }

    [Fact]
    public void Wallet_neither_overflows_nor_falls_below_zero()
    {
        using var run = Open(static () =>
        {
            Preferences.Set("coinsValueString", "4294967000");
            Preferences.Set("gemsValueString", "4294967295");
            Preferences.Set("ticketsValueString", "50");
        });

        Wallets.AddCoins(1000, true, false);
        Wallets.AddGems(1, true, false);
        Wallets.SpendTickets(80);
        Assert.Equal((uint.MaxValue, uint.MaxValue, 0u), (Wallets.CoinsValue, Wallets.GemsValue, Wallets.TicketsValue));
        Assert.EndsWith(
            "\"TICKETS VALUE ABOVE MIN! SET 0!\"",
            Assert.Single(run.Events("log.error"), static line => line.Contains("ABOVE"))
        );
        Assert.True(Wallets.HasTickets(-1, false, false));
        Assert.False(Wallets.HasTickets(1, true, true));
    }

    [Fact]
    public void Extreme_mode_has_its_own_coins_but_shares_the_gems()
    {
        using var run = Open(static () => Preferences.Set("coinsValueString", "70"));
        Wallets.AddGems(5, true, false);
        try
        {
            ExtremeModeController.IsExtreme = true;
            Wallets.RefreshCounter(true, true);
            Wallets.AddCoins(9, true, false);
            Assert.Equal((9u, 5u), (Wallets.coinsValueFast, Wallets.gemsValueFast));
        }
        finally
        {
            ExtremeModeController.IsExtreme = false;
        }
        Wallets.RefreshCounter(true, true);
        Assert.Equal((70u, "9"), (Wallets.coinsValueFast, Preferences.Get("coinsValueStringE", "")));
    }
}
