/*
 * Plays the special levels of two editions and checks what is particular to each: the wave, the
 * dragon, the ape's camera, the falling boards and the bonus level. Tests of driven levels go
 * through Play, which prepares the run, holds the pointer down and hands over to a callback. The
 * camera and bonus tests set up their own runs, because they need no pointer. WaitFor carries the
 * waiting in all of them.
 */
using GameContent;
using Palvane.Engine;

namespace Content.Tests.Scenes;

public sealed class SpecialLevelTests
{
    /// <summary>
    /// Keeps the pointer down for as long as watch runs, so the vehicle is driven throughout the
    /// callback. The level and preferences are set before Main loads, so that the scene starts with
    /// them. Failures are checked once, after the callback returns.
    /// </summary>
    private static void Play(int level, Action<GameRun> watch)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Ostrivo"), Hooks = Product.Hooks() });
        Product.ChooseLevel(level);
        // Skips the lessons of the first runs, which pause the game.
        Preferences.Set("attemptsCounter", 5);
        Preferences.Set("attemptsEndCounter", 5);
        Preferences.Set("engineUpgradeIndex", 24);
        Preferences.Set("tiresUpgradeIndex", 24);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => BoardManager.Instance is { } boards && boards.CurrentBoardIs(Board.playMenu), seconds: 10));
        run.Step(120);
        run.Pointer.Down(540, 700);
        watch(run);
        run.Pointer.Up();
        Assert.Empty(run.Failures);
    }

    /// <summary>
    /// An event that does not come within 25 seconds fails the test instead of blocking it.
    /// </summary>
    private static void WaitFor(GameRun run, Func<bool> happened) => Assert.True(run.StepUntil(happened, seconds: 25));

    [Fact]
    public void Sea_level_appears_after_the_ramp_and_its_wave_carries_the_vehicle()
    {
        Play(4, static run =>
        {
            // The level's objects appear only when the vehicle leaves the ramp, whose end is at z = 0.
            Assert.Null(Search.First<Marker>());
            WaitFor(run, static () => Search.First<Marker>() is not null);
            // The wait ends at the first step with a marker, so this is where the vehicle was when
            // the objects appeared: at most 3 before the ramp's end and 12 past it.
            Assert.InRange(RearWheelDrive.WorldPos.Z, -3, 12);
            // The wave carries the vehicle. After its hit on the target, the vehicle ends up on the island.
            WaitFor(run, static () => RearWheelDrive.WorldPos.Z > 95);
            Assert.InRange(RearWheelDrive.WorldPos.Y, 19, 30);
            WaitFor(run, static () => FinishTrigger.IsDone);
            Assert.True(GameManager.win);
        });
    }

    [Fact]
    public void Dragon_faces_the_vehicle_and_breathes_fire()
    {
        Play(5, static run =>
        {
            WaitFor(run, static () => Search.First<CastleDragon>()!.jawFireParticle!.Object.Active);
            var dragon = Search.First<CastleDragon>()!.Transform;
            // The dot product of two unit vectors is the cosine of their angle, so 0.8 lets the
            // dragon look up to about 37 degrees past the vehicle.
            Assert.True(Vector3.Dot(dragon.Forward, Vector3.Normalize(RearWheelDrive.WorldPos - dragon.Position)) > 0.8f);
        });
    }

    [Fact]
    public void Camera_starts_at_the_ape_and_moves_to_the_driver()
    {
        // No pointer goes down in this run, so the camera has to travel to the driver without
        // input.
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Jastreva"), Hooks = Product.Hooks() });
        Product.ChooseLevel(7);
        run.Load("Main");
        run.Step(60);
        var driver = NewCarCounterManager.Instance!.CarScript!.Transform;
        Assert.InRange(DistanceTo(Search.First<KingKongLevel>()!.Transform.Position), 0, 30);
        // Starting at least 60 away from the driver means that the wait for less than 4 can't
        // succeed before the camera has moved.
        Assert.InRange(DistanceTo(driver.Position), 60, 300);
        WaitFor(run, () => DistanceTo(driver.Position) < 4);
        Assert.True(CameraMove.Instance!.Cam.Enabled);
        Assert.Empty(run.Failures);

        static float DistanceTo(Vector3 place) => Vector3.Distance(CameraMove.Instance!.Transform.Position, place);
    }

    /// <summary>
    /// A body that is no longer kinematic counts as broken loose. One hut with all its walls loose,
    /// or one loose barrier, is enough to end the wait.
    /// </summary>
    [Fact]
    public void Falling_boards_break_obstacles_but_not_the_vehicle()
    {
        Play(6, static run =>
        {
            WaitFor(run, static () => RearWheelDrive.WorldPos.Z > 60);
            Assert.False(NewCarCounterManager.Instance!.CarScript!.afterFirstHit);
            // Boards fall from above in random places. The level's huts and barriers are so close together that a board always hits one.
            WaitFor(
                run,
                static () =>
                    Search
                        .All<RoomController>()
                        .Exists(static room => room.wallParent!.AllBelow<Body>().TrueForAll(static wall => !wall.Kinematic))
                    || Search.All<LaneAnim>().Exists(static barrier => !barrier.Get<Body>()!.Kinematic)
            );
        });
    }

    [Fact]
    public void Bonus_level_has_a_caterpillar()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Ostrivo"), Hooks = Product.Hooks() });
        // Set before Main loads, so that the scene comes up as the bonus level; no level number is
        // chosen.
        GameManager.liveOps = true;
        run.Load("Main");
        WaitFor(run, static () => GameManager.Instance is { IsReadyForRun: true });
        run.Step(60);
        Assert.NotNull(Search.First<BonusCaterpillarController>());
        // The start is only scheduled here, so inGameplay has to be waited for and can't be
        // asserted on the next line.
        GameManager.Instance!.CallLater(GameManager.Instance.StartGameplay, 0.1);
        WaitFor(run, static () => GameManager.inGameplay);
        Assert.Empty(run.Failures);
    }

    [Fact]
    public void Bonus_level_opens_its_own_menu_again_after_a_skip_on_the_ramp()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Ostrivo"), Hooks = Product.Hooks() });
        GameManager.liveOps = true;
        run.Load("Main");
        WaitFor(run, static () => GameManager.Instance is { IsReadyForRun: true });
        GameManager.Instance!.StartGameplay();
        run.Step(60);
        GameManager.Instance.ButtonSoftResetGameplay();
        // Without this step, the wait below could end at once on an IsInited still true from
        // before the reset.
        run.Step();
        WaitFor(run, static () => GameManager.Instance is { IsInited: true });
        // The bonus level has to return to its own menu, not to the playMenu board that Play waits
        // for on numbered levels.
        Assert.True(BoardManager.Instance!.CurrentBoardIs(Board.liveOps_playMenu));
        Assert.Empty(run.Failures);
    }
}
