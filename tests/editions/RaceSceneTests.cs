using Game;
using GameContent;
using Palvane;
using Palvane.Engine;
using UI.CarSelect;

namespace Editions.Tests;

public sealed class RaceSceneTests : IDisposable
{
    private readonly GameRun _run;

    // The opponent's leftmost position on the screen while it was close behind, 0 to 1.
    private float _leftmost = 1;

    public RaceSceneTests()
    {
        _run = FreshRun.Start(new RunOptions { Content = [.. Product.Content("Kembrit"), Publish], Hooks = Product.Hooks() });
        Preferences.Set("cpl", 3);
        Preferences.Set("coinsValueString", "6000");
        _run.Load("Main");
        WaitForMenu();
    }

    private static CarTypeController Race => CarTypeController.Instance!;

    public void Dispose()
    {
        _run.Dispose();
    }

    private void WaitForMenu()
    {
        Assert.True(_run.StepUntil(static () => GameManager.Instance is { IsInited: true }, 10));
        _run.Step(120);
    }

    private void Press(string path)
    {
        Assert.True(_run.TryPress(path), path);
        _run.Step(6);
        _run.Pointer.Up();
        _run.Step(3);
    }

    private static void DrawCanyon()
    {
        while (!ChunkTypeController.Instance!.Chunks[1].Name.StartsWith("Canyon", StringComparison.Ordinal))
            Race.CreateLevel(useLegendary: true);
    }

    /// <summary>Wins by switching vehicles just before each new kind of ground, and waits for the result screen.</summary>
    /// <returns>The number of switches.</returns>
    private int Win()
    {
        var switches = WinRace();
        Assert.True(_run.StepUntil(static () => MatchRaceResultScreen.Instance!.getButtonAnim is { show: true, IsAnimating: false }, 30));
        return switches;
    }

    private int WinRace()
    {
        Press("playMenu/Start");
        var track = ChunkTypeController.Instance!;
        var switches = 0;
        while (Race.IsGame)
        {
            if (
                track.NextChunk is { } next
                && Race.CurrentCar!.WorldPosition.X > next.StartPosition.X - 2
                && Race.CurrentCarType != next.BestCarType
            )
            {
                Press("Picker/Vehicles/" + next.BestCarType);
                switches++;
            }
            if (Race.CurrentCar!.WorldPosition.X - Race.OpponentCurrentCar!.WorldPosition.X < 4)
                _leftmost = Math.Min(
                    _leftmost,
                    CameraFollow.Instance!.mainCamera!.WorldToViewport(Race.OpponentCurrentCar.WorldPosition).X
                );
            _run.Step();
        }
        Assert.True(Race.ItsVictory);
        return switches;
    }

    private void Watch(string button)
    {
        Press(button);
        _run.Step(200);
    }

    [Fact]
    public void Race_with_perfect_switches_is_won_and_pays_once()
    {
        var switches = Win();
        Assert.Equal((ChunkTypeController.Instance!.Chunks.Count - 1, switches + 1), (switches, Race.CurrentPerfects));
        Assert.InRange(_leftmost, 0.02f, 0.5f);

        var coins = Search.First<CoinsPerfect>()!;
        var earned = coins.coinsPerPerfect.Skip(1).Take(switches).Sum() + 500 + 3 * 150;
        Assert.Equal((4, 0.25f), (Race.CurrentLevel, Race.CurrentProgress_0_1));
        Press("resultPage/Get");
        WaitForMenu();
        Assert.Equal(6000 + earned * (switches + 1), (int)CoinsManager.Instance!.CoinsValue);
        Assert.Equal(Board.playMenu, BoardManager.Instance!.CurrentBoard);
        Assert.Empty(_run.Failures);
    }

    [Fact]
    public void Staying_in_one_vehicle_loses_the_race()
    {
        Press("playMenu/Start");
        Assert.True(_run.StepUntil(static () => !Race.IsGame, 120));
        Assert.False(Race.ItsVictory);
    }

    [Fact]
    public void Canyon_walls_do_not_hide_the_vehicle_on_the_result_screen()
    {
        DrawCanyon();
        Press("playMenu/Start");
        Assert.True(
            _run.StepUntil(static () => ChunkTypeController.Instance!.Chunks[1].EndPosition.X - Race.CurrentCar!.WorldPosition.X < 5, 60)
        );
        Race.GameEnd(false);
        _run.Step(240);
        var cameraPosition = CameraFollow.Instance!.mainCamera!.Transform.Position;
        var sight = Race.CurrentCar!.WorldPosition + Vector3.UnitY - cameraPosition;
        Assert.DoesNotContain(
            Search.All<MeshRenderer>(),
            thing => thing.Name == "Ground" && Sightline.Crosses(thing, cameraPosition, sight)
        );
    }

    [Fact]
    public void Opponent_is_drawn_where_it_really_is_and_stops_soon_after_losing()
    {
        DrawCanyon();
        Press("playMenu/Start");
        Race.OpponentCurrentCar!.LocalPosition = Race.OpponentCurrentCar.LocalPosition with
        {
            X = ChunkTypeController.Instance!.Chunks[1].StartPosition.X + 5,
        };
        // The opponent is now down in the canyon or flies above it.
        Assert.True(_run.StepUntil(static () => Math.Abs(Race.OpponentCurrentCar!.WorldPosition.Y) > 1.5f, 2));
        var opponent = Race.OpponentCurrentCar!;
        Assert.InRange(Vector3.Distance(opponent.WorldPosition, opponent.rotateTrans!.Position), 0, 1);
        Race.GameEnd(true);
        var before = opponent.WorldPosition.X;
        _run.Step(60);
        Assert.InRange(opponent.WorldPosition.X - before, 0, 7);
    }

    // Compares two players: one watches the track and switches vehicles within a second; the other switches every 2.5 s.
    [Fact]
    public void Watching_the_track_wins_more_races_than_switching_at_intervals()
    {
        const int Races = 24;
        const double SwitchInterval = 2.5;
        var looking = 0;
        var blind = 0;
        for (var i = 0; i < 2 * Races; i++)
        {
            Preferences.Set("cpl", 1);
            _run.Load("Main");
            WaitForMenu();
            Press("playMenu/Start");
            var looks = i % 2 == 0;
            var wrong = 0f;
            var next = Time.Now + SwitchInterval * (1 + i / 2 % 8 / 8.0) / 2;
            while (Race.IsGame)
            {
                var wanted = ChunkTypeController.Instance!.CurrentChunk!.BestCarType;
                wrong = Race.CurrentCarType == wanted ? 0 : wrong + Time.Delta;
                if (looks && wrong > 1)
                    Race.ChangeCar(wanted, false);
                if (!looks && Time.Now > next)
                {
                    next += SwitchInterval;
                    Race.ChangeCar(Race.AvailableCarTypes.First(static type => type != Race.CurrentCarType), false);
                }
                _run.Step();
            }
            looking += looks && Race.ItsVictory ? 1 : 0;
            blind += !looks && Race.ItsVictory ? 1 : 0;
        }
        Assert.InRange(looking, Races - 2, Races);
        Assert.InRange(blind, 0, Races / 2);
    }

    [Fact]
    public void No_texts_overlap_before_the_race()
    {
        var reader = new ScreenReader();
        for (var i = 0; i < 10; i++)
        {
            reader.Look();
            _run.Step(ScreenReader.CheckInterval);
        }
        Assert.Equal(3, Race.AvailableCars.Length);
        Assert.Empty(reader.Faults);
    }

    [Fact]
    public void Hints_above_the_outer_vehicles_stay_on_the_screen()
    {
        Core.Localization!.SetActiveLanguage("German");
        Press("playMenu/Start");
        _run.Step(60);
        foreach (var hint in Search.All<SuitableHint>())
        {
            hint.Enabled = false;
            hint.hand.SetActive(true);
        }
        var reader = new ScreenReader();
        for (var i = 0; i < 4; i++)
        {
            _run.Step(ScreenReader.CheckInterval);
            reader.Look();
        }
        Assert.DoesNotContain(reader.Faults, static fault => fault.Contains("leaves the screen", StringComparison.Ordinal));
    }

    [Fact]
    public void Title_returns_once_the_vehicles_of_a_new_track_are_drawn()
    {
        var title = Search.Named("Picker")!.AllBelow<UiText>().First(static text => text.Object.Name == "Title");
        Assert.Equal(1, title.Color.A);
        Press("Picker/OtherTrack/Coins");
        _run.Step(20);
        Assert.Equal(0, title.Color.A);
        Assert.True(_run.StepUntil(() => title.Color.A == 1, 3));
        Assert.Equal(Race.AvailableCarSprites, Search.All<CarTypeButton>().Select(static button => button.ButtonSprite));
    }

    [Fact]
    public void Each_vehicle_keeps_its_button_position_in_every_race()
    {
        var sides = new Dictionary<CarTypeEnum, float>();
        foreach (var won in (ReadOnlySpan<int>)[0, 1, 3])
        {
            Preferences.Set("cpl", won);
            _run.Load("Main");
            WaitForMenu();
            for (var i = 0; i < 40; i++)
            {
                foreach (var button in Search.All<CarTypeButton>())
                {
                    var side = button.Transform.Position.X;
                    sides.TryAdd(button.carTypeEnum, side);
                    Assert.Equal(sides[button.carTypeEnum], side);
                }
                Race.CreateLevel(useLegendary: false);
            }
        }
        Assert.InRange(sides.Count, 4, 30);
        Assert.Equal(3, sides.Values.Distinct().Count());
    }

    [Fact]
    public void Videos_speed_up_the_next_vehicle_and_multiply_the_coins_once()
    {
        Win();
        Watch("resultPage/Sooner");
        Assert.Equal(0.5f, Race.CurrentProgress_0_1);
        Watch("resultPage/Multiply");
        var coins = CoinsManager.Instance!.CoinsValue;
        Assert.Equal(
            MatchRaceResultScreen.Instance!.coinsVideoRewardTxt!.Text,
            (coins - 6000).ToString("N0", System.Globalization.CultureInfo.CurrentCulture)
        );
        Press("resultPage/Continue");
        WaitForMenu();
        Assert.Equal(coins, CoinsManager.Instance.CoinsValue);
    }

    // The player pays with a ticket before the result screen has shown all its buttons. This stops its opening animation, but the missing
    // buttons must still appear.
    [Fact]
    public void Continue_button_appears_after_paying_with_tickets_at_once()
    {
        CoinsManager.Instance!.AddTickets(2, true, false);
        WinRace();
        var page = MatchRaceResultScreen.Instance!;
        Assert.True(_run.StepUntil(() => page.videoButtonAnim is { show: true, IsAnimating: false }, 30));
        Press("resultPage/Sooner");
        _run.Step(60);
        Assert.Equal((true, false), (page.getButtonAnim!.show, page.videoButtonAnim!.show));
        Press("resultPage/Multiply");
        _run.Step(120);
        Assert.Equal((false, 0u), (page.getButtonAnim.show, CoinsManager.Instance.TicketsValue));
        Press("resultPage/Continue");
        WaitForMenu();
    }

    [Fact]
    public void Each_race_has_a_new_track()
    {
        var tracks = new HashSet<string>();
        for (var i = 0; i < 4; i++)
        {
            _run.Load("Main");
            WaitForMenu();
            tracks.Add(string.Join(' ', ChunkTypeController.Instance!.Chunks.Select(static piece => piece.Name + piece.BestCarType)));
        }
        Assert.InRange(tracks.Count, 3, 4);
    }

    [Fact]
    public void Win_counts_even_if_the_game_is_closed_right_after_the_finish()
    {
        WinRace();
        Assert.True(_run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), 5));
        _run.Load("Main");
        WaitForMenu();
        Assert.Equal(4, Race.CurrentLevel);
    }

    [Fact]
    public void Scenery_fills_longer_track_pieces_without_being_stretched()
    {
        var lengths = new HashSet<int>();
        for (var i = 0; i < 6; i++)
        {
            foreach (var piece in ChunkTypeController.Instance!.Chunks)
            {
                lengths.Add(Maths.Round(piece.EndPosition.X - piece.StartPosition.X));
                foreach (
                    var thing in piece
                        .AllBelow<MeshRenderer>(inactive: true)
                        .Where(static thing => thing.Name is "Scenery" or "Fans" or "Extra")
                )
                {
                    Assert.Equal(thing.Transform.Scale.Z, thing.Transform.Scale.X, 0.001f);
                    if (thing.Name != "Extra")
                        Assert.InRange(piece.EndPosition.X - thing.Bounds.Max.X, -1, 9);
                }
            }
            Race.CreateLevel(useLegendary: true);
        }
        Assert.Equal([36, 54], lengths.Order());
    }

    [Fact]
    public void Guard_rails_and_boards_span_the_whole_track_piece()
    {
        var seen = new HashSet<(string, int)>();
        for (var i = 0; i < 40 && seen.Count < 4; i++)
        {
            foreach (
                var piece in ChunkTypeController.Instance!.Chunks.Where(static piece =>
                    piece.Name.StartsWith("Highway", StringComparison.Ordinal)
                    || piece.Name.StartsWith("Speedway", StringComparison.Ordinal)
                )
            )
            {
                var length = piece.EndPosition.X - piece.StartPosition.X;
                seen.Add((piece.Name, Maths.Round(length)));
                var scenery = piece.AllBelow<MeshRenderer>(inactive: true).First(static thing => thing.Name == "Scenery").Mesh!;
                var along = scenery
                    .Vertices.Where(static at => at is { Y: > 0.65f and < 1.35f, Z: > 7 and < 8.55f })
                    .Select(static at => at.X)
                    .ToArray();
                Assert.Equal(0, along.Min(), 0.1f);
                Assert.Equal(length, along.Max(), 0.1f);
            }
            Race.CreateLevel(useLegendary: true);
        }
        Assert.Equal(4, seen.Count);
    }

    /// <summary>Gives the game a page in the app store. Without such a page the game never asks for a rating.</summary>
    private static void Publish(ContentRegistry content) =>
        content.Text(
            "Android/AndroidConfiguration",
            static () => "<plist><dict><key>appId</key><string>com.race</string></dict></plist>"u8.ToArray()
        );

    [Fact]
    public void Rating_question_comes_after_every_fifth_won_race()
    {
        Assert.Equal([false, true, false], new[] { 3, 4, 5 }.Select(won =>
        {
            Preferences.Set("cpl", won);
            _run.Load("Main");
            WaitForMenu();
            QvPluginsBinding.isInReview = false;
            RateMeController.Instance!.TryForceRateMeOnNextAttempt();
            var isAsked = RateMeController.Instance.CanShowRateMe;
            RateMeController.forceShowRateMe = false;
            return isAsked;
        }));
    }

    [Fact]
    public void Buying_a_vehicle_costs_its_price_in_coins()
    {
        var offer = Race.CarParams.First(static one => !Race.IsCarUnlocked(one.carType));
        CoinsManager.Instance!.AddCoins(offer.coinsPrice, true, false);
        BoardManager.Instance!.ShowBoard(Board.carSelect);
        _run.Step(30);
        Search.All<CarSelectButton>().Find(tile => tile.carTypeEnum == offer.carType)!.BuyCarByCoins();
        Assert.Equal((true, 6000), (Race.IsCarUnlocked(offer.carType), (int)CoinsManager.Instance.CoinsValue));
    }

    [Fact]
    public void Each_new_track_costs_more_until_the_coins_run_out()
    {
        var left = new List<uint>();
        for (var i = 0; i < 5; i++)
        {
            // The second press of a double click costs nothing.
            Press("Picker/OtherTrack/Coins");
            Press("Picker/OtherTrack/Coins");
            left.Add(CoinsManager.Instance!.coinsValueFast);
            Assert.True(_run.StepUntil(static () => !ChunkPicker.Instance!.IsDrawing, 3));
        }
        Assert.Equal([5000, 3875, 2375, 250, 250], left);
        Assert.Equal(3, Race.AvailableCars.Length);
        Press("playMenu/Start");
        _run.Step(30);
        var shown = Search.All<CarTypeButton>().Select(static button => button.ButtonSprite);
        Assert.Equal(Race.AvailableCarSprites, shown.OrderBy(picture => Array.IndexOf(Race.AvailableCarSprites, picture)));
    }
}
