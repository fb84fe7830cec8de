using Game;
using GameContent;
using Palvane.Engine;

namespace Bench;

/// <summary>
/// Plays the game by its own buttons as somebody would who has never read about it: holds the finger down through a
/// run, takes the reward, buys what the coins pay for and goes on.
/// </summary>
internal sealed class ScriptedPlayer : IDisposable
{
    private const double MostSeconds = 180;

    private static readonly string[] Cards = ["ENGINE", "BOOST", "COINS"];

    private readonly GameRun _run;
    private string _board = "";
    private PlayedRun _played = new();

    public ScriptedPlayer(ulong seed = 1, bool draws = false)
    {
        _run = new GameRun(new RunOptions
        {
            Seed = seed,
            Pictures = draws,
            PictureWidth = 720,
            Content = Product.Content(),
            Hooks = Product.Hooks(),
            Events = See,
        });
        _run.Load("Main");
    }

    public int Exceptions => _run.Exceptions;

    /// <summary>Called when the menu has been looked at for a second.</summary>
    public Action? MenuStands { get; set; }

    /// <summary>Called after every frame.</summary>
    public Action? Frame { get; set; }

    /// <summary>Told of every event, by its line.</summary>
    public Action<string>? Event { get; set; }

    /// <summary>Holds and lets go, and moves to and fro, in place of a steady finger.</summary>
    public ChanceSource? Whims { get; init; }

    /// <summary>From one play menu to the next.</summary>
    public PlayedRun Play()
    {
        _played = new PlayedRun();
        Await("playMenu");
        Rest(1);
        MenuStands?.Invoke();
        CloseOffers();
        Buy();
        _played.Level = LevelSelectController.CurrentLevelIndex + 1;
        _played.Vehicle = NewCarCounterManager.Instance?.SelectedCarSettings?.name ?? "";
        (_played.Engine, _played.Boost, _played.Income) = Levels();
        var start = Time.RealNow;
        while (_board == "playMenu")
        {
            Insist(start);
            _run.Pointer.Down(540, 900);
            Rest(0.5);
            if (_board == "playMenu")
                _run.Pointer.Up();
            Rest(0.1);
        }
        _run.Pointer.Down(540, 900);
        while (_board != "resultPage")
        {
            Insist(start);
            Fidget();
            Rest(0.1);
        }
        _run.Pointer.Up();
        _played.Seconds = Time.RealNow - start;
        Rest(5);
        for (start = Time.RealNow; _board is "resultPage" or "rateMe";)
        {
            Insist(start);
            if (_run.TryPress("resultPage/Get") || _run.TryPress("resultPage/NextLevel") || _run.TryPress("LoopNotice/Card/Take") || _run.TryPress("rateMe/Card/Later"))
                Rest(0.1);
            _run.Pointer.Up();
            Rest(0.5);
        }
        return _played;
    }

    private void Fidget()
    {
        if (Whims is not { } whims)
            return;
        if (whims.Range(0, 12) == 0)
            _run.Pointer.Up();
        else if (whims.Range(0, 3) == 0)
            _run.Pointer.Down(whims.Range(100, 980), 900);
    }

    /// <summary>Goes to a level with a vehicle, whether they are unlocked or not.</summary>
    public void Choose(int level, int vehicle)
    {
        Await("playMenu");
        if (LevelSelectController.CurrentLevelIndex != level)
        {
            LevelSelectController.Instance!.UnlockLevel(level);
            LevelSelectController.Instance.SetCurrentLevel(level);
            _board = "";
            GameManager.Instance!.RestartLevel();
            Await("playMenu");
        }
        NewCarCounterManager.Instance!.ChangeCar(vehicle, false);
    }

    private static (int Engine, int Boost, int Income) Levels() => CarParameterManager.Instance is { } upgrades
        ? (upgrades.engineUpgradeIndex, upgrades.tiresUpgradeIndex, upgrades.offlineEarningUpgradeIndex)
        : default;

    /// <summary>The cheapest first, as long as the wallet allows it.</summary>
    private void Buy()
    {
        for (var tries = 0; tries < 60 && _board == "playMenu"; tries++)
        {
            var upgrades = CarParameterManager.Instance!;
            int[] prices = [upgrades.GetEngineUpgradePrice(), upgrades.GetBoostUpgradePrice(), upgrades.GetCoinsUpgradePrice()];
            var cheapest = Array.IndexOf(prices, prices.Min());
            if (prices[cheapest] > CoinsManager.Instance!.CoinsValue)
                return;
            if (GameTutorial.IsThirdTutorialEnabled)
                cheapest = tries % 2;
            var before = Levels();
            if (_run.TryPress("playMenu/Upgrades/" + Cards[cheapest]))
                Rest(0.1);
            _run.Pointer.Up();
            Rest(0.4);
            if (Levels() != before)
                _played.Bought++;
        }
    }

    /// <summary>The certificate of a round, after it the question for a rating, and the wheel of fortune come by themselves.</summary>
    private void CloseOffers()
    {
        while (_run.TryPress("LoopNotice/Card/Take") || _run.TryPress("rateMe/Card/Later") || _run.TryPress("FortuneWheel/Panel/Close"))
        {
            Rest(0.1);
            _run.Pointer.Up();
            Rest(1);
        }
    }

    private void Await(string board)
    {
        for (var start = Time.RealNow; _board != board; Step())
            Insist(start);
    }

    private void Insist(double since)
    {
        if (Time.RealNow > since + MostSeconds)
            throw new TimeoutException($"The game has shown \"{_board}\" for {MostSeconds} s; the run: {_played}.");
    }

    private void Rest(double seconds)
    {
        for (var end = Time.RealNow + seconds; !Time.Reached(Time.RealNow, end);)
            Step();
    }

    private void Step()
    {
        _run.Step();
        Frame?.Invoke();
    }

    private void See(string line)
    {
        var words = line.Split(' ');
        string Value(string key) => Array.Find(words, word => word.StartsWith(key + "=", StringComparison.Ordinal))?[(key.Length + 1)..] ?? "";
        Event?.Invoke(line);
        switch (words[2])
        {
            case "board.shown":
                _board = Value("board");
                break;
            case "vehicle.jumped":
                _played.JumpSpeed = Value("speed");
                break;
            case "vehicle.landed":
                _played.Landed = Value("distance");
                break;
            case "hit":
                _played.Hits++;
                break;
            case "run.ended":
                (_played.Distance, _played.Reason, _played.Won) = (Value("distance"), Value("reason"), Value("won") == "true");
                break;
            case "reward.paid":
                _played.Reward = Value("coins");
                break;
        }
    }

    public void Dispose()
    {
        _run.Dispose();
        // What the services remember belongs to the process.
        FrameworkStart.Reset();
    }
}
