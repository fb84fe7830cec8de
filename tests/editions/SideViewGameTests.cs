/*
 * Plays the Farrowen and Istrava editions with a simulated finger and checks the game's state
 * through its static managers. Start stores the wanted level, upgrades, mission and run count, and
 * only then loads the scene, which reads them while it starts. In Farrowen a held finger drives
 * the car over the hills and into the jump. In Istrava, Draw pulls the slingshot and leaves the
 * finger down, and lifting it shoots the car. Tests advance the game with Step or StepUntil, and
 * many finish with End, which also fails on errors collected during the run.
 */
using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public class SideViewGameTests
{
    [Fact]
    public void Jump_over_the_hills_pays_and_the_next_run_can_begin()
    {
        using var run = Start("Farrowen");
        // A long flight may break off the front part.
        Assert.Contains(
            CarController.Instance!.AllBelow<Part2D_CPI>(),
            static part => part.CanDetach && part.Position.X > CarController.Position.X + 1
        );
        // The finger stays down through the approach and is lifted only once afterJumpDelay is
        // set, so the car flies on without input.
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => CarController.Instance is { afterJumpDelay: true }, seconds: 20));
        run.Pointer.Up();
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 60));
        Assert.InRange(ResultScreenManager.Instance!.totalDistance, 30, 140);
        run.Step(360);
        // Either button may be on the page. The second is tried only if the first can't be
        // pressed, so a single press happens, and BeginAnew lifts the finger again.
        Assert.True(run.TryPress("resultPage/Get") || run.TryPress("resultPage/NextLevel"));
        BeginAnew(run);
        Assert.True(CoinsManager.Instance!.CoinsValue > 100);
        End(run);
    }

    /// <summary>
    /// The cases vary level, upgrades, the player's delay in seconds and the finger's horizontal
    /// place, because the hints must work wherever the screen is touched.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0.5, 540)]
    [InlineData(1, 4, 0.5, 540)]
    [InlineData(2, 6, 0.5, 200)]
    [InlineData(0, 5, 0.25, 540)]
    [InlineData(1, 0, 0.25, 900)]
    [InlineData(3, 0, 0.4, 540)]
    public void Following_the_balance_hints_a_little_late_still_lands_on_the_wheels(int level, int upgrades, double delay, float finger)
    {
        using var run = Start("Farrowen", level, upgrades);
        var words = Search.First<BalanceHint>()!;
        run.Pointer.Down(finger, 900);
        Assert.True(run.StepUntil(() => words.panel.Active && words.letGo.Active, seconds: 20));
        Assert.False(CarController.Instance!.afterJumpDelay);
        // Delays the hints by a fixed number of frames, at 60 frames a second. A delay of 0.5 puts
        // 30 entries in the queue, and since each pass adds one and removes one, the finger obeys
        // what was shown 30 frames earlier. The entries are true at first because the finger is
        // already down.
        var told = new Queue<bool>(Enumerable.Repeat(true, (int)(delay * 60)));
        var word = words.letGo;
        var since = Time.Now;
        // The pattern also fails when Instance is null, so the loop ends on landing or when the
        // car is gone.
        while (CarController.Instance is { IsOnGround: false })
        {
            run.Step();
            // The word followed so far has vanished, so it must have been readable for about 1.2
            // seconds before the other one takes over. If neither word is active, letGo is
            // followed, and a gap that lasts into the next pass fails the time check there.
            if (!word.ActiveSelf)
            {
                Assert.True(Time.Now - since > 1.19);
                word = words.hold.ActiveSelf ? words.hold : words.letGo;
                since = Time.Now;
            }
            told.Enqueue(words.hold.ActiveSelf);
            if (told.Dequeue())
                run.Pointer.Down(finger, 900);
            else
                run.Pointer.Up();
        }
        // For an up vector of length 1, a Y above 0.6 means a tilt of less than about 53 degrees,
        // so the car stands on its wheels and not on its side or roof.
        Assert.True(CarController.Instance!.Transform.Up.Y > 0.6f);
    }

    [Fact]
    public void Slingshot_signs_are_translated_and_fit_their_texts()
    {
        using var run = Start("Istrava");
        // Raises the click event directly, because the search includes inactive buttons, which a
        // finger couldn't reach.
        Search.All<LanguageButton>(inactive: true).Find(static button => button.Name == "German")!.button!.OnClick.Raise();
        run.Step(10);
        foreach (var (name, text) in (ReadOnlySpan<(string, string)>)[("Hint", "ZIEH ZURÜCK!"), ("Targets", "TRIFF DIESE AUTOS!")])
        {
            var sign = Search.Named(name)!;
            var word = sign.Below<TextMesh>(inactive: true)!;
            Assert.Equal(text, word.Text);
            // Compares widths in world units. Above 0.95 the word would touch or leave the edge of
            // the sign, and below 0.3 it would be too small for it.
            Assert.InRange(word.Bounds.Size.X / sign.Get<SpriteRenderer>()!.Bounds.Size.X, 0.3f, 0.95f);
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void Car_and_target_stay_in_frame_from_the_start_to_the_landing(int level)
    {
        using var run = Start("Farrowen", level);
        Assert.True(AreSeen());
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => CarController.Instance is { AfterJump: true }, seconds: 20));
        // Just after the jump only the car has to be visible. The camera gets 90 more frames to
        // bring the target into view as well, and from then on both are checked every 10 frames.
        Assert.True(AreSeen(withTarget: false));
        run.Step(90);
        run.Pointer.Up();
        while (CarController.Instance is { IsOnGround: false })
        {
            Assert.True(AreSeen());
            run.Step(10);
        }

        static bool AreSeen(bool withTarget = true) =>
            IsSeen(CarController.Instance!.Transform.Position) && (!withTarget || IsSeen(Search.Named("FinishBoard")!.Transform.Position));

        // Z must be positive because a point behind the camera can still project to coordinates
        // inside the screen.
        static bool IsSeen(Vector3 thing) =>
            Camera.Main!.WorldToScreen(thing) is { Z: > 0 } at && at.X > 0 && at.X < Screen.Width && at.Y > 0 && at.Y < Screen.Height;
    }

    /// <summary>
    /// With 6 earlier runs the hints are words, with 7 they are signs, and with 10 there are none.
    /// </summary>
    [Theory]
    [InlineData(6, true, false)]
    [InlineData(7, false, true)]
    [InlineData(10, false, false)]
    public void Balance_hints_change_from_words_to_signs_and_then_disappear(int runs, bool byWords, bool bySigns)
    {
        using var run = Start("Farrowen", runs: runs);
        var words = Search.First<BalanceHint>()!;
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => GameManager.inGameplay, seconds: 5));
        // Comparing both values as a pair also catches words and signs that appear together. The
        // words are judged by whether their component is enabled, the signs by whether the object
        // can be found.
        Assert.Equal((byWords, bySigns), (words.Enabled, Search.Named("Signs") is not null));
    }

    [Theory]
    [InlineData(20)]
    [InlineData(40)]
    public void Car_that_flies_too_high_still_comes_down_at_the_target(float up)
    {
        using var run = Start("Farrowen");
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => CarController.Instance is { afterJumpDelay: true }, seconds: 20));
        // Replaces the speed that the car gained on the hills, so the flight doesn't depend on how
        // the approach went. The finger stays down for the rest of the test.
        CarController.Velocity = new Vector2(45, up);
        var board = Search.Named("FinishBoard")!.Transform;
        Assert.True(run.StepUntil(static () => FinishTrigger.IsDone, seconds: 8));
        Assert.Equal(3, FinishFlag2D.ReachedStars);
        Assert.InRange(CarController.Position.Y - board.Position.Y, -9, 9);
        // Even the steepest flight must pass less than 17 units above the pole's position, not far
        // over it.
        Assert.True(Search.Named("FlagPole")!.Transform.Position.Y + 17 > CarController.Position.Y);
        End(run);
    }

    [Fact]
    public void Car_that_is_stopped_in_the_air_at_the_pole_falls_onto_the_road()
    {
        using var run = Start("Farrowen");
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => CarController.Instance is { afterJumpDelay: true }, seconds: 20));
        CarController.Velocity = new Vector2(45, 20);
        Assert.True(run.StepUntil(static () => FinishTrigger.IsDone, seconds: 8));
        run.Pointer.Up();
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 30));
        var road = FinishTrigger.FinishWorldPos.Y;
        // The result page opens while the car still hangs more than 5 units above the road. This
        // proves that the fall checked below happens behind the page, so physics must go on after
        // the run is over.
        Assert.True(CarController.Position.Y > road + 5);
        run.Step(300);
        // The 300 frames are five seconds to fall. The lower bound catches a car that drops
        // through the road, the upper one a car that stays in the air.
        Assert.InRange(CarController.Position.Y, road - 1, road + 3);
        End(run);
    }

    [Fact]
    public void Car_cannot_drive_off_the_end_of_the_hills()
    {
        using var run = Start("Farrowen");
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => CarController.Instance is { afterJumpDelay: true }, seconds: 20));
        var finish = FinishTrigger.FinishWorldPos;
        // Puts the car 6 units past the finish and 1 above it, with the finger still down, so that
        // it drives towards the end for the 1200 frames, or 20 seconds, that follow.
        CarController.Position = finish with { X = finish.X + 6, Y = finish.Y + 1 };
        run.Step(1200);
        Assert.InRange(CarController.Position.X, finish.X, finish.X + 40);
        Assert.InRange(CarController.Position.Y, finish.Y - 3, finish.Y + 10);
        Assert.True(GameManager.inGameplay);
        // The run goes on until the player lifts the finger, as the hint says.
        Assert.True(Search.First<LetGoHint>()!.hint.Active);
        run.Pointer.Up();
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 2));
        End(run);
    }

    [Fact]
    public void Each_level_has_its_own_upgrades_at_continuing_prices()
    {
        // Doesn't use Start, which would also store upgrades under the level's own keys. Here only
        // the shared keys are filled, and the chosen level has none of its own.
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Farrowen"), Hooks = Product.Hooks() });
        Levels.Choose(1);
        Preferences.Set("engineUpgradeIndex", 3);
        Preferences.Set("boostUpgradeIndex", 2);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        var upgrades = Car2DParameters.Instance!;
        // The level counts its own upgrades from 0 although 3 are stored under the shared key. The
        // price goes on from those 3, so the first engine upgrade here costs GetPrice(3) and not
        // GetPrice(0).
        Assert.Equal((0, 0), (upgrades.engineUpgradeIndexPerLevel, upgrades.boostUpgradeIndexPerLevel));
        Assert.Equal(0, upgrades.engineUpgradeButton!.myLevelIndex);
        Assert.Equal(upgrades.GetPrice(3), upgrades.GetEngineUpgradePrice());
        End(run);
    }

    // The car rolls onto the lift, where it may stop without ending the run, and then drives over the bridge to the flagpole.
    [Fact]
    public void Lift_raises_a_slow_car_to_the_second_star()
    {
        using var run = Start("Farrowen", level: 3);
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => CarController.Instance is { afterJumpDelay: true }, seconds: 20));
        var lift = Search.First<ElevatorScript>()!.Transform.Position;
        var hull = CarController.Instance!.carRigid;
        // Sets the car 9 units before the lift and slightly above the road, level and without
        // spin, so that it rolls on slowly instead of landing from its jump.
        hull.Position = new Vector2(lift.X - 9, FinishTrigger.FinishWorldPos.Y + 0.1f);
        hull.Rotation = 0;
        hull.AngularVelocity = 0;
        // The wheels are bodies of their own, tied to the hull by joints. Left behind, they would
        // drag the hull back. The anchor can be added without turning it only because the rotation
        // was set to 0 first.
        foreach (var axle in hull.Object.All<WheelJoint2D>())
            axle.ConnectedBody!.Position = hull.Position + axle.Anchor;
        CarController.Velocity = new Vector2(3, 0);
        Assert.True(run.StepUntil(static () => CarController.IgnoreGameOverVelocity, seconds: 5));
        Assert.True(run.StepUntil(static () => FinishFlag2D.ReachedStars > 0, seconds: 12));
        // The wait above ends at the first star value over 0, so a car that reached one star
        // before the second would fail here.
        Assert.Equal(2, FinishFlag2D.ReachedStars);
        End(run);
    }

    [Fact]
    public void Shot_destroys_parked_cars_and_a_won_mission_leads_to_the_next()
    {
        using var run = Start("Istrava");
        // Kept from before the shot, because the last check compares this count with the cars of
        // the next mission.
        var cars = Search.All<SceneCar2D>();
        // Wait until the camera has zoomed out to show all cars.
        run.Step(180);
        Draw(run, -6.4f, -3.6f);
        run.Pointer.Up();
        Assert.True(run.StepUntil(() => cars.Exists(static car => car.IsDestroyed), seconds: 20));
        // Finishes the mission without further shots. The loop includes cars that the shot has
        // already destroyed, so DestroyCar must bear a second call.
        foreach (var car in cars)
            car.DestroyCar();
        Assert.True(LiveOpsManager.Instance!.win);
        Assert.Equal(Board.liveOps_resultPage, BoardManager.Instance!.CurrentBoard);
        run.Step(240);
        Assert.True(run.TryPress("liveOps_resultPage/Get"));
        BeginAnew(run);
        Assert.Equal(1, LiveOpsManager.Instance.currentMissionIndex);
        // The two missions have different numbers of parked cars, which shows that the scene was
        // really rebuilt.
        Assert.NotEqual(cars.Count, Search.All<SceneCar2D>().Count);
        End(run);
    }

    /// <summary>Taps in the middle of the screen and on the car, and a swipe across the sky.</summary>
    [Theory]
    [InlineData(540, 900, 0)]
    [InlineData(300, 750, 0)]
    [InlineData(900, 1500, -300)]
    public void Car_stays_in_the_slingshot_until_a_finger_pulls_it(float x, float y, float move)
    {
        using var run = Start("Istrava");
        run.Step(60);
        run.Pointer.Down(x, y);
        // Down, move and up are kept three frames apart so that the game sees each of them. In the
        // last case the finger goes from 900, 1500 to 600, 1200.
        run.Step(3);
        run.Pointer.Move(x + move, y + move);
        run.Step(3);
        run.Pointer.Up();
        run.Step(3);
        Assert.False(GameManager.inGameplay);
        Assert.False(SlingshotController.Instance!.CurrentCar!.afterJump);
        End(run);
    }

    [Fact]
    public void Late_second_tap_on_skip_does_not_throw_the_next_car()
    {
        using var run = Start("Istrava");
        run.Step(60);
        Draw(run, -6.4f, -3.6f);
        run.Pointer.Up();
        // Wait until the button is in its place.
        run.Step(60);
        // The taps begin 15 frames apart, a quarter of a second. The first one skips the flying
        // car and brings up car 1. The second hits the same place, and must neither skip again,
        // which would give index 2, nor throw the new car.
        for (var tap = 0; tap < 2; tap++)
        {
            run.Pointer.Down(930, 1693);
            run.Step(3);
            run.Pointer.Up();
            run.Step(12);
        }
        var slingshot = SlingshotController.Instance!;
        Assert.Equal(1, slingshot.currentCarIndex);
        Assert.False(slingshot.CurrentCar!.afterJump);
        End(run);
    }

    [Fact]
    public void View_returns_to_the_slingshot_after_looking_ahead()
    {
        using var run = Start("Istrava", mission: 1);
        run.Step(180);
        var look = LiveOpsManager.Instance!.cameraScrollbar!;
        run.Pointer.Down(540, 1607);
        run.Step(30);
        // The finger rests at half the screen's width, so the scrollbar should be near its middle.
        // After letting go it must return to exactly 0.
        Assert.InRange(look.Value, 0.3f, 0.7f);
        run.Pointer.Up();
        run.Step(30);
        Assert.Equal(0, look.Value);
        End(run);
    }

    [Fact]
    public void Car_launched_steeply_upward_clears_the_slingshot()
    {
        using var run = Start("Istrava");
        run.Step(180);
        Draw(run, -5, -12);
        // Taken before the finger is lifted, because CurrentCar changes to the next car once a
        // shot is over.
        var car = SlingshotController.Instance!.CurrentCar!;
        run.Pointer.Up();
        Assert.True(run.StepUntil(() => car.Transform.Position is { X: > 0, Y: > 18 }, seconds: 3));
        Assert.True(car.Enabled);
        // The car must land on the ground and not fall through.
        run.Step(600);
        Assert.InRange(car.Transform.Position.Y, -1, 40);
        End(run);
    }

    [Fact]
    public void Weak_shot_ends_as_soon_as_the_car_has_fallen_behind_the_hill()
    {
        using var run = Start("Istrava");
        run.Step(180);
        Draw(run, -5, 1);
        var slingshot = SlingshotController.Instance!;
        var car = slingshot.CurrentCar!;
        run.Pointer.Up();
        Assert.True(run.StepUntil(() => car.Transform.Position is { X: < 0, Y: < 0 }, seconds: 5));
        // No frame passes between the wait and this check, so the next car must be ready in the
        // very frame in which the old one is first seen below and behind the slingshot.
        Assert.Equal(1, slingshot.currentCarIndex);
        Assert.False(slingshot.CurrentCar!.afterJump);
        End(run);
    }

    [Fact]
    public void Camera_looks_down_on_a_car_that_lands_beside_the_slingshot()
    {
        using var run = Start("Istrava");
        run.Step(180);
        Draw(run, -5, -1);
        var car = SlingshotController.Instance!.CurrentCar!;
        run.Pointer.Up();
        // The flag itsFirstHit turns false when the car first touches something, which marks the
        // landing.
        Assert.True(run.StepUntil(() => !car.itsFirstHit, seconds: 8));
        run.Step(20);
        Assert.InRange(car.Transform.Position.X, 0, 10);
        Assert.True(Camera.Main!.Transform.Position.Y > car.Transform.Position.Y + 1);
        End(run);
    }

    /// <summary>The slingshot shoots in front of the parked cars, onto them and behind them.</summary>
    [Theory]
    [InlineData(-6.3f, -3)]
    [InlineData(-8, -4)]
    [InlineData(-6.3f, -5.8f)]
    [InlineData(-5.5f, -8)]
    public void Launched_car_lands_at_the_aim_mark(float x, float y)
    {
        using var run = Start("Istrava");
        run.Step(180);
        Draw(run, x, y);
        // Read while the finger still holds the pouch, because the mark belongs to the current
        // aim.
        var mark = Search.Named("AimMark")!.Transform.Position;
        var car = SlingshotController.Instance!.CurrentCar!;
        run.Pointer.Up();
        Assert.True(run.StepUntil(() => !car.itsFirstHit, seconds: 8));
        Assert.True(Vector3.Distance(car.Transform.Position, mark) < 3, $"{car.Transform.Position} instead of {mark}");
        End(run);
    }

    [Theory]
    [InlineData("Farrowen")]
    [InlineData("Istrava")]
    public void Player_without_coins_is_always_offered_one_upgrade_for_a_video(string edition)
    {
        using var run = Start(edition);
        Assert.True(run.StepUntil(static () => QvPluginsBinding.IsReady, seconds: 5));
        run.Step(120);
        // The cast drops any fraction, so less than one coin is left.
        CoinsManager.Instance!.SpendCoins((int)CoinsManager.Instance.CoinsValue);
        var upgrades = Car2DParameters.Instance!;
        // The offer has to hold at each refresh and not just once. Hidden buttons count too, so
        // exactly one of all upgrade buttons may be in the forVideo state.
        for (var i = 0; i < 20; i++)
        {
            upgrades.UpdateBoard();
            Assert.Single(Search.All<UpgradeButton>(inactive: true), static button => button.state == UpgradeButton.State.forVideo);
        }
        End(run);
    }

    /// <summary>
    /// Levels and missions count from 0. The caller owns the returned run and must dispose of it.
    /// </summary>
    private static GameRun Start(string edition, int level = 0, int upgrades = 0, int mission = 0, int runs = 0)
    {
        var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
        Levels.Choose(level);
        Preferences.Set("lomi", mission);
        Preferences.Set("attemptsCounter", runs);
        // The level's own keys count from 1. Level 1 with 4 upgrades stores 4 under
        // engineUpgradeIndex and engineUpgradeIndex2, and likewise for the tires. Boost upgrades
        // are left alone.
        foreach (var key in (string[])["engineUpgradeIndex", "tiresUpgradeIndex"])
        {
            Preferences.Set(key, upgrades);
            // In some editions each level has its own upgrades.
            Preferences.Set(key + (level + 1), upgrades);
        }
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(60);
        return run;
    }

    /// <summary>Pulls the slingshot's pouch by the given number of metres.</summary>
    private static void Draw(GameRun run, float x, float y)
    {
        // The pull is given in world units and converted with the camera's present view. If the
        // camera is still zooming, the same pull ends elsewhere, so tests that depend on the aim
        // wait 180 frames first. The finger stays down, and the caller lifts it to shoot.
        var pouch = SlingshotController.Instance!.Transform.Position;
        var from = Camera.Main!.WorldToScreen(pouch);
        var to = Camera.Main.WorldToScreen(pouch + new Vector3(x, y, 0));
        run.Pointer.Down(from.X, from.Y);
        run.Step(10);
        run.Pointer.Move(to.X, to.Y);
        run.Step(10);
    }

    /// <summary>
    /// Completes the button press that TryPress began, then waits for the new run. The two frames
    /// after lifting matter, because the manager of the finished run would satisfy IsInited at
    /// once.
    /// </summary>
    private static void BeginAnew(GameRun run)
    {
        run.Step(6);
        run.Pointer.Up();
        run.Step(2);
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
    }

    /// <summary>
    /// Call this last. If the check fails, the caller's using statement still disposes of the run.
    /// Otherwise Dispose runs twice, which it must bear.
    /// </summary>
    private static void End(GameRun run)
    {
        Assert.Empty(run.Failures);
        run.Dispose();
    }
}
