using System.Runtime.CompilerServices;
using Game;
using GameContent;
using Palvane.Engine;

namespace Bench;

/// <summary>
/// Plays the game by its own buttons as somebody would who has never read about it: plays a run, takes the reward, buys
/// what the coins pay for and goes on.
/// </summary>
internal sealed class ScriptedPlayer : IDisposable
{
    private const double MostSeconds = 180;

    /// <summary>Pixels: where the finger begins, and how far it goes for a metre to the side and in a step.</summary>
    private const float Middle = 540;
    private const float PixelsForMetre = 31;
    private const float QuickestMove = 130;

    /// <summary>Where the finger lets go of a sling.</summary>
    private const float Drawn = 300;

    private const float BehindRamp = 20;

    /// <summary>Seconds for which who has won looks at his result.</summary>
    private const double LongLook = 3;

    private const float TapPause = 0.8f;

    /// <summary>Metres.</summary>
    private const float BeforeEdge = 2;

    /// <summary>Seconds that a vehicle on a road takes to go where the finger leads it.</summary>
    private const float Reaction = 0.4f;

    /// <summary>How far from the middle whoever can aim before a kick does so.</summary>
    private const float Corner = 230;

    private static readonly string[] Cards = ["ENGINE", "BOOST", "COINS"];

    private readonly GameRun _run;
    private readonly ChanceSource _whims;
    private readonly SteeringEye _eye = new();
    private string _board = "";
    private float _finger;
    private float _height;
    private bool _isDown;
    private double _jumped;
    private double _tapped;
    private double _over;
    private float _corner;
    private PlayedRun _played = new();

    /// <param name="before">Called when the save is open and nothing has read it.</param>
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
        before?.Invoke();
        _run.Load("Main");
    }

    public int Exceptions => _run.Exceptions;

    public int LevelCount => LevelSelectController.Instance!.levelParameters.Length;

    /// <summary>Called when the menu has been looked at for a second.</summary>
    public Action? MenuStands { get; set; }

    /// <summary>Called before every frame.</summary>
    public Action? FrameBegins { get; set; }

    /// <summary>Called after every frame.</summary>
    public Action? Frame { get; set; }

    /// <summary>Told of every event, by its line.</summary>
    public Action<string>? Event { get; set; }

    public PlayStyle Style { get; init; }

    /// <summary>Metres from the middle to fly for, whatever the style would do.</summary>
    public Func<RearWheelDrive, float>? Line { get; set; }

    /// <summary>The level that follows the result, as if the run had been won; none: the game decides.</summary>
    public int? Next { get; set; }

    /// <summary>Spends what it earns.</summary>
    public bool Buys { get; set; } = true;

    /// <summary>From one play menu to the next.</summary>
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
        var started = Time.RealNow;
        (_jumped, _over) = (0, 0);
        _corner = _whims.Range(0, 2) == 0 ? -Corner : Corner;
        Press(Middle);
        if (RigidMoveOnInput.CanMove)
            _eye.Open();
        while (_board != "resultPage")
        {
            Insist(start);
            Rest(0.1);
            MoveFinger();
        }
        _run.Pointer.Up();
        _eye.Close();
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

    private void Press(float x)
    {
        (_finger, _height, _isDown) = (x, 900, true);
        _run.Pointer.Down(x, 900);
    }

    private void MoveFinger()
    {
        var vehicle = NewCarCounterManager.Instance?.CarScript;
        if (_jumped == 0 && vehicle is { afterJump: true })
        {
            _jumped = Time.RealNow;
            _eye.Open();
        }
        if (Line is { } line)
            Move(Middle + (vehicle is { afterJump: true, afterFirstHit: false } ? line(vehicle) * PixelsForMetre : 0));
        else if (Style == PlayStyle.Clumsy)
            Fidget();
        else if (Style == PlayStyle.Steers)
            Steer(vehicle);
    }

    private void Steer(RearWheelDrive? vehicle)
    {
        if (vehicle is { afterJump: false } && RampSlingshotController.Instance is { } sling)
            Draw(sling);
        else if (RacePath.Ins is not null && vehicle is { afterJump: false } && vehicle.Get<RigidMoveOnInput>() is { } mover)
            Move(Middle + _eye.Aim(vehicle) * (mover.viewportPercentToMaxPos / mover.moveRangeMinMax * Screen.Width));
        else if (RacePath.Ins is not null && vehicle is { braking: true })
        {
            // On a road the finger leads to the side by its own way, not by where it is.
            var soon = vehicle.rigid.Position.X + vehicle.rigid.Velocity.X * Reaction;
            Move(_finger + (_eye.Aim(vehicle) - soon) * PixelsForMetre);
        }
        else if (vehicle?.Get<Dribble>() is { Enabled: true })
            Move(Middle + _eye.Aim(vehicle) * (Dribble.Finger / Dribble.Aside * Screen.Width));
        else if (Search.First<FireHose>() is { } hose && vehicle is { afterFirstHit: false })
            Aim(hose, vehicle.Rigid.Position.Z);
        else if (Search.First<Diving>() is not null && vehicle is { afterJump: true, afterFirstHit: false })
            Dive(vehicle.Rigid);
        else if (Swerve.IsNow)
            Move(Middle + Swerve.Ins!.FingerTo(_eye.Aim(vehicle!)) * Screen.Width);
        else if (CameraController.Instance is not null)
            Move(Middle + _corner);
        else if (Search.First<SkippingStone>() is { } stone)
            TapWhen(stone.IsNow, new Vector3(Middle, 900, 0));
        else if (Search.First<Slam>() is { } slam)
            TapWhen(slam.IsHigh, new Vector3(Middle, 900, 0));
        else if (Search.First<Charge>() is not null)
            TapPowder();
        else if (RagdollController.Ins is { isAloft: true } flier && flier.Get<Jets>() is not null)
            Hover(flier);
        else if (vehicle is { afterJump: true } && (!vehicle.afterFirstHit || RagdollController.Ins is { IsSteered: true } or { isAloft: true }))
        {
            Move(Middle + _eye.Aim(vehicle) * PixelsForMetre);
            if (RagdollController.Ins is { isRunningStage: true } runner)
            {
                if (!_isDown || runner.position.Z > -BeforeEdge)
                    Tap();
            }
            else if (RagdollController.Ins?.Get<Trick>() is Flap or DroneHunt)
            {
                Tap();
            }
            else if (Search.First<DuneRhythm>() is { } dunes)
            {
                Hold(dunes.IsToHold);
            }
            else if (Search.First<RoofRun>() is { } roofs)
            {
                Hold(!roofs.IsAtEdge);
            }
            else
            {
                Dive();
            }
        }
    }

    private void TapWhen(bool isNow, Vector3 at)
    {
        if (_isDown)
        {
            _isDown = false;
            _run.Pointer.Up();
        }
        else if (isNow)
        {
            (_isDown, _tapped) = (true, Time.Now);
            _run.Pointer.Down(at.X, at.Y);
        }
    }

    private void TapPowder()
    {
        var next = Search.All<Charge>().FirstOrDefault(static one => one.IsToTap);
        TapWhen(next != null && Time.Now > _tapped + TapPause / 2, next != null && Camera.Main is { } eye ? eye.WorldToScreen(next.Middle) : default);
    }

    /// <summary>A hero falls while the finger is up.</summary>
    private void Dive()
    {
        // The first lessons stop the time until somebody holds.
        Hold(!_eye.IsToDive || Time.Scale <= 0.2f);
    }

    /// <summary>At what burns next.</summary>
    private void Aim(FireHose hose, float from)
    {
        if (hose.fires.Where(fire => fire.Enabled && fire.Fire.Z > from + BehindRamp).MinBy(static fire => fire.Fire.Z) is not { } next || Camera.Main is not { } eye)
            return;
        var at = eye.WorldToScreen(next.Fire);
        (_finger, _height) = (Math.Clamp(at.X, _finger - QuickestMove, _finger + QuickestMove), Math.Clamp(at.Y, _height - QuickestMove, _height + QuickestMove));
        _run.Pointer.Move(_finger, _height);
    }

    /// <summary>A boat goes to the height of what comes next.</summary>
    private void Dive(Body boat)
    {
        var next = Search.All<CoinsTriggerAdd>().Where(gain => gain.Transform.Position.Z > boat.Position.Z + boat.Velocity.Z * Reaction).MinBy(static gain => gain.Transform.Position.Z);
        if (next == null)
            return;
        var left = next.Transform.Position.Y - boat.Position.Y - boat.Velocity.Y * Reaction;
        _height = Math.Clamp(_height + Math.Clamp(left / Diving.Scale, -QuickestMove, QuickestMove), 100, 1800);
        _run.Pointer.Move(_finger, _height);
    }

    /// <summary>An astronaut rises to what hangs higher ahead of him.</summary>
    private void Hover(RagdollController flier)
    {
        var next = Search.All<AirBottle>().Where(bottle => bottle.Transform.Position.Z > flier.position.Z).MinBy(static bottle => bottle.Transform.Position.Z);
        Hold(next == null || next.Transform.Position.Y > flier.position.Y + flier.velocity.Y * Reaction || Time.Scale <= 0.2f);
    }

    /// <summary>Back, lets go, and holds again for the drive.</summary>
    private void Draw(RampSlingshotController sling)
    {
        Hold(!sling.SlingshotEnabled || _height > Drawn);
        if (!sling.SlingshotEnabled || !_isDown)
            return;
        _height -= QuickestMove;
        _run.Pointer.Move(_finger, _height);
    }

    private void Hold(bool isHeld)
    {
        if (isHeld == _isDown)
            return;
        _isDown = isHeld;
        if (_isDown)
            _run.Pointer.Down(_finger, 900);
        else
            _run.Pointer.Up();
    }

    /// <summary>Again and again, at what flies nearest ahead of a hero who hunts.</summary>
    private void Tap()
    {
        if (_isDown)
        {
            if (Time.Now < _tapped + TapPause || Time.Scale <= 0.2f)
                return;
            (_isDown, _tapped) = (false, Time.Now);
            _run.Pointer.Up();
            return;
        }
        // A lesson waits for a finger, and what flies there may be outside of the picture.
        if (Time.Scale <= 0.2f)
        {
            Press(Middle);
            return;
        }
        _isDown = true;
        var prey = Search.All<Drone>().Where(static drone => drone.Transform.Position.Z > RagdollController.Ins!.position.Z + 8).MinBy(static drone => drone.Transform.Position.Z);
        var at = prey != null && Camera.Main is { } eye ? eye.WorldToScreen(prey.Transform.Position) : new Vector3(_finger, 900, 0);
        _finger = at.X;
        _run.Pointer.Down(at.X, at.Y);
    }

    private void Move(float x)
    {
        _finger = Math.Clamp(x, _finger - QuickestMove, _finger + QuickestMove);
        _run.Pointer.Move(_finger, 900);
    }

    private void Fidget()
    {
        if (!_isDown)
        {
            Press(_whims.Range(200, 880));
        }
        else if (_whims.Range(0, 25) == 0)
        {
            _isDown = false;
            _run.Pointer.Up();
        }
        else if (_whims.Range(0, 4) == 0)
        {
            Move(_finger + _whims.Range(-QuickestMove, QuickestMove));
        }
    }

    /// <summary>Goes to a level with a vehicle, whether they are unlocked or not.</summary>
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

    /// <summary>On its own: whoever waits for the load must not hold what it replaces.</summary>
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
        CarParameterManager.Instance is { } upgrades ? (upgrades.engineUpgradeIndex, upgrades.tiresUpgradeIndex, upgrades.offlineEarningUpgradeIndex)
        : Car2DParameters.Instance is { } sideView ? (sideView.engineUpgradeIndex, sideView.boostUpgradeIndex, sideView.offlineEarningUpgradeIndex)
        : default;

    /// <summary>In the order of the cards; none where nothing is for sale.</summary>
    private static int[] Prices() =>
        CarParameterManager.Instance is { } upgrades ? [upgrades.GetEngineUpgradePrice(), upgrades.GetBoostUpgradePrice(), upgrades.GetCoinsUpgradePrice()]
        : Car2DParameters.Instance is { } sideView ? [sideView.GetEngineUpgradePrice(), sideView.GetBoostUpgradePrice(), sideView.GetCoinsUpgradePrice()]
        : [];

    /// <summary>The cheapest first, as long as the wallet allows it.</summary>
    private void Buy()
    {
        for (var tries = 0; tries < 60 && _board == "playMenu"; tries++)
        {
            var prices = Prices();
            if (prices.Length == 0 || prices.Min() > CoinsManager.Instance!.CoinsValue)
                return;
            var cheapest = Array.IndexOf(prices, prices.Min());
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

    /// <summary>The certificate of a round, after it the question for a rating, the wheel of fortune and the offers of a bonus level and of the clinic come by themselves.</summary>
    private void CloseOffers()
    {
        while (_run.TryPress("LoopNotice/Card/Take") || _run.TryPress("rateMe/Card/Later") || _run.TryPress("FortuneWheel/Panel/Close") || _run.TryPress("BonusOffer/Card/Close") || _run.TryPress("ClinicOffer/Card/Close"))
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
        FrameBegins?.Invoke();
        _run.Step();
        if (_played.TakeOff == 0 && NewCarCounterManager.Instance?.CarScript is { afterJump: true } vehicle && vehicle.Rigid.Position.Z > BehindRamp)
            _played.TakeOff = vehicle.Rigid.Velocity.Length();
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
            case "vehicle.stopped":
                _over = Time.RealNow;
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
