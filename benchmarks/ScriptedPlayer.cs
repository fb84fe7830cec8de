using System.Runtime.CompilerServices;
using Game;
using GameContent;
using Palvane.Engine;

namespace Bench;

/// <summary>
/// Plays the game through its buttons like a new player: plays a run, collects the reward, buys the upgrades it can afford, and
/// goes on.
/// </summary>
internal sealed class ScriptedPlayer : IDisposable
{
    private const double MaxSeconds = 180;

    /// <summary>Distance behind the ramp at which the take-off speed is measured, in metres.</summary>
    private const float BehindRamp = 20;

    /// <summary>
    /// The launch power, from 0 to 1, that a skilled player gets by stopping the moving needle of the power gauge in time.
    /// </summary>
    private const float InGreen = 0.95f;

    /// <summary>How long the player looks at the result of a win, in seconds.</summary>
    private const double LongLook = 3;

    /// <summary>How long the player holds on when a side-view car gets no farther, in seconds. A ride in a lift takes less.</summary>
    private const double Patience = 3.5;

    private static readonly string[] Cards = ["ENGINE", "BOOST", "COINS"];

    private readonly GameRun _run;
    private readonly ChanceSource _whims;
    private readonly Finger _finger;
    private readonly SkilledHand _hand;
    private string _board = "";
    private double _jumped;
    private float _farthest;
    private double _advanced;
    private double _over;
    private PlayedRun _played = new();

    /// <param name="before">Called after the saved game was opened and before anything reads it.</param>
    public ScriptedPlayer(ulong seed = 1, bool draws = false, string? edition = null, Action? before = null)
    {
        _whims = new ChanceSource(seed);
        _run = new GameRun(new RunOptions
        {
            Seed = seed,
            Pictures = draws,
            PictureWidth = 540,
            Content = Product.Content(edition),
            Hooks = Product.Hooks(),
            Events = See,
        });
        _finger = new Finger(_run.Pointer);
        _hand = new SkilledHand(_finger);
        before?.Invoke();
        _run.Load("Main");
    }

    public int Exceptions => _run.Exceptions;

    public int LevelCount => LevelSelectController.Instance!.levelParameters.Length;

    /// <summary>Called when the menu has been open for a second.</summary>
    public Action? MenuStands { get; set; }

    /// <summary>Called before every frame.</summary>
    public Action? FrameBegins { get; set; }

    /// <summary>Called after every frame.</summary>
    public Action? Frame { get; set; }

    /// <summary>Called with each line that the game writes about an event, such as a hit.</summary>
    public Action<string>? Event { get; set; }

    public PlayStyle Style { get; init; }

    /// <summary>
    /// Replaces the player's usual steering. Returns the sideways position to steer to, in metres from the middle of the course.
    /// </summary>
    public Func<RearWheelDrive, float>? Line { get; set; }

    /// <summary>The level to play next, even if this run is lost. Null lets the game decide.</summary>
    public int? Next { get; set; }

    /// <summary>Whether the player spends the coins on upgrades.</summary>
    public bool Buys { get; set; } = true;

    /// <summary>Plays one run, from the menu through the result and back.</summary>
    public PlayedRun Play()
    {
        _played = new PlayedRun();
        Await("playMenu");
        Rest(1);
        MenuStands?.Invoke();
        CloseOffers();
        if (Buys)
            Buy();
        _played.Level = LevelSelectController.CurrentLevelIndex + 1;
        _played.Target = SceneTarget.Ins.OrNone()?.Transform.Position.Z ?? 0;
        _played.Vehicle = NewCarCounterManager.Instance?.SelectedCarSettings?.name ?? "";
        (_played.Engine, _played.Boost, _played.Income) = Levels();
        var start = Time.RealNow;
        while (Style == PlayStyle.Steers && Search.First<PowerIndicator>() is { } meter && PowerOf(meter) < InGreen)
            Step();
        DrawOn();
        while (_board == "playMenu")
        {
            Insist(start);
            _run.Pointer.Down(540, 900);
            Rest(0.1);
            if (Style == PlayStyle.Steers && Search.First<KickAim>() is not null)
                _run.Pointer.Move(Finger.Middle + SkilledHand.Corner, 900);
            Rest(0.5);
            if (_board == "playMenu")
                _run.Pointer.Up();
            Rest(0.1);
        }
        var started = Time.RealNow;
        _jumped = 0;
        _over = 0;
        _finger.Press(Finger.Middle);
        _hand.Begin(toLeft: _whims.Range(0, 2) == 0);
        while (_board != "resultPage")
        {
            Insist(start);
            Rest(0.1);
            MoveFinger();
        }
        _run.Pointer.Up();
        _hand.End();
        _played.Seconds = Time.RealNow - start;
        _played.Ramp = (_jumped > 0 ? _jumped : Time.RealNow) - started;
        if (Next is { } next)
        {
            Rest(LongLook);
            Take(next);
        }
        for (start = Time.RealNow; _board is "resultPage" or "rateMe";)
        {
            Insist(start);
            if (_run.TryPress("resultPage/Get") || _run.TryPress("resultPage/NextLevel"))
            {
                if (_played.Waiting == 0 && _over > 0)
                    _played.Waiting = Time.RealNow - _over;
                Rest(0.1);
            }
            else if (_run.TryPress("LoopNotice/Card/Take") || _run.TryPress("rateMe/Card/Later"))
            {
                Rest(0.1);
            }
            _run.Pointer.Up();
            Rest(0.2);
        }
        return _played;
    }

    private static float PowerOf(PowerIndicator meter)
    {
        meter.CalculatePower();
        return PowerIndicator.power;
    }

    /// <summary>
    /// In editions where the player draws the end of the ramp, draws it as several short lines, each steeper than the one before.
    /// </summary>
    private void DrawOn()
    {
        const float part = 94;
        if (LineCreator.Instance is not { tabletAnim: [{ show: true }, ..] })
            return;
        var x = 300f;
        var y = 420f;
        _run.Pointer.Down(x, y);
        for (var angle = 20; angle <= 45; angle += 5)
        {
            Rest(0.1);
            var (sin, cos) = MathF.SinCos(angle * Maths.ToRadians);
            x = x + part * cos;
            y = y + part * sin;
            _run.Pointer.Move(x, y);
        }
        Rest(0.1);
        _run.Pointer.Up();
        Rest(0.3);
    }

    private void MoveFinger()
    {
        var vehicle = NewCarCounterManager.Instance?.CarScript;
        if (_jumped == 0 && vehicle is { afterJump: true })
        {
            _jumped = Time.RealNow;
            _hand.BeginFlight();
        }
        WatchProgress();
        if (Line is { } line)
            _finger.Move(
                Finger.Middle + (vehicle is { afterJump: true, afterFirstHit: false } ? line(vehicle) * SkilledHand.PixelsForMetre : 0)
            );
        else if (Time.RealNow > _advanced + Patience)
            // Lets go of the screen, which ends the run, because the car can't drive on.
            _finger.Hold(false);
        else if (Style == PlayStyle.Clumsy)
            Fidget();
        else if (Style == PlayStyle.Steers)
            _hand.Steer(vehicle);
    }

    /// <summary>Remembers when a side-view car last got farther than before.</summary>
    private void WatchProgress()
    {
        var car = CarController.Instance;
        var reached = car?.Transform.Position.X ?? 0;
        if (car is { AfterJumpDelay: true } && reached < _farthest + 1)
            return;
        _farthest = reached;
        _advanced = Time.RealNow;
    }

    private void Fidget()
    {
        if (!_finger.IsDown)
            _finger.Press(_whims.Range(200, 880));
        else if (_whims.Range(0, 25) == 0)
            _finger.Lift();
        else if (_whims.Range(0, 4) == 0)
            _finger.Move(_finger.X + _whims.Range(-Finger.QuickestMove, Finger.QuickestMove));
    }

    /// <summary>Opens a level with the given vehicle, even if the level and the vehicle are still locked.</summary>
    public void Choose(int level, int vehicle)
    {
        Await("playMenu");
        if (LevelSelectController.CurrentLevelIndex != level)
        {
            _board = "";
            GoTo(level);
            Await("playMenu");
        }
        NewCarCounterManager.Instance!.ChangeCar(vehicle, false);
    }

    /// <summary>
    /// Loads another level. This is a separate method, so that no local variable keeps the old scene in memory during the load.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void GoTo(int level)
    {
        Take(level);
        GameManager.Instance!.RestartLevel();
    }

    private static void Take(int level)
    {
        LevelSelectController.Instance!.UnlockLevel(level);
        LevelSelectController.Instance.SetCurrentLevel(level);
    }

    private static (int Engine, int Boost, int Income) Levels() =>
        CarParameterManager.Instance is { } upgrades
            ? (upgrades.engineUpgradeIndex, upgrades.tiresUpgradeIndex, upgrades.offlineEarningUpgradeIndex)
        : Car2DParameters.Instance is { } sideView
            ? (sideView.engineUpgradeIndex, sideView.boostUpgradeIndex, sideView.offlineEarningUpgradeIndex)
        : default;

    /// <summary>The upgrades' prices in the order of <see cref="Cards"/>, or an empty list if there is nothing to buy.</summary>
    private static int[] Prices() =>
        CarParameterManager.Instance is { } upgrades
            ? [upgrades.GetEngineUpgradePrice(), upgrades.GetBoostUpgradePrice(), upgrades.GetCoinsUpgradePrice()]
        : Car2DParameters.Instance is { } sideView
            ? [sideView.GetEngineUpgradePrice(), sideView.GetBoostUpgradePrice(), sideView.GetCoinsUpgradePrice()]
        : [];

    /// <summary>Buys upgrades, always the cheapest, until the coins run out.</summary>
    private void Buy()
    {
        for (var tries = 0; tries < 60 && _board == "playMenu"; tries++)
        {
            var prices = Prices();
            if (prices.Length == 0 || prices.Min() > CoinsManager.Instance!.CoinsValue)
                return;
            var cheapest = Array.IndexOf(prices, prices.Min());
            var before = Levels();
            if (_run.TryPress("playMenu/Upgrades/" + Cards[cheapest]))
                Rest(0.1);
            _run.Pointer.Up();
            Rest(0.4);
            if (Levels() != before)
                _played.Bought++;
        }
    }

    /// <summary>
    /// Closes the panels that open by themselves: the certificate for winning all levels, the rating question, the fortune wheel and the
    /// offers of a bonus level and of the clinic.
    /// </summary>
    private void CloseOffers()
    {
        while (
            _run.TryPress("LoopNotice/Card/Take")
            || _run.TryPress("rateMe/Card/Later")
            || _run.TryPress("FortuneWheel/Panel/Close")
            || _run.TryPress("BonusOffer/Card/Close")
            || _run.TryPress("ClinicOffer/Card/Close")
        )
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
        if (Time.RealNow > since + MaxSeconds)
            throw new TimeoutException($"The game has shown \"{_board}\" for {MaxSeconds} s; the run: {_played}.");
    }

    private void Rest(double seconds)
    {
        for (var end = Time.RealNow + seconds; !Time.Reached(Time.RealNow, end);)
            Step();
    }

    private void Step()
    {
        FrameBegins?.Invoke();
        GameRun.Turn(draw: true);
        if (
            _played.TakeOff == 0
            && NewCarCounterManager.Instance?.CarScript is { afterJump: true } vehicle
            && vehicle.Rigid.Position.Z > BehindRamp
        )
            _played.TakeOff = vehicle.Rigid.Velocity.Length();
        Frame?.Invoke();
    }

    private void See(string line)
    {
        var words = line.Split(' ');
        string Value(string key) =>
            Array.Find(words, word => word.StartsWith(key + "=", StringComparison.Ordinal))?[(key.Length + 1)..] ?? "";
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
            case "vehicle.stopped":
                _over = Time.RealNow;
                break;
            case "run.ended":
                _played.Distance = Value("distance");
                _played.Reason = Value("reason");
                _played.Won = Value("won") == "true";
                break;
            case "reward.paid":
                _played.Reward = Value("coins");
                break;
        }
    }

    public void Dispose()
    {
        _run.Dispose();
        // Resets the services. They keep static state, which must not leak into the next run.
        FrameworkStart.Reset();
    }
}
