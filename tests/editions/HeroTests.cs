using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public class HeroTests
{
    // The first lesson tells the player to hold the finger down. A hero must fly even if the player starts late and does nothing else.
    [Theory]
    [InlineData("Lussomar")]
    [InlineData("Sarvedel")]
    public void New_player_flies_by_holding(string edition)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        GameManager.Instance!.StartGameplay();
        run.Step(30);
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 30));
        Assert.InRange(ResultScreenManager.Instance!.totalDistance, 120, 400);
        Assert.Empty(run.Failures);
    }

    [Fact]
    public void Tank_raised_into_view_is_back_in_place_when_the_hero_jumps()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Sarvedel"), Hooks = Product.Hooks() });
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(5);
        var tank = Search.First<LargeFromAfar>()!.Transform;
        Assert.True(tank.LocalPosition.Y > Bullseye.Foot + 10);
        GameManager.Instance!.StartGameplay();
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => RagdollController.Ins is { isRunningStage: false }, seconds: 10));
        Assert.True(run.StepUntil(() => tank.LocalPosition.Y == Bullseye.Foot, seconds: 1));
    }

    [Fact]
    public void Driver_flies_until_he_hits_something_other_than_his_own_limbs()
    {
        using var run = Begin("Lemvorit");
        var driver = Search.First<RagdollController>()!;
        Assert.True(run.StepUntil(() => driver.isAloft, seconds: 30));
        var hips = driver.ragdollMainRigid!.Get<Collider>()!;
        var impacts = hips.Get<RagdollSoundController>()!;
        foreach (var limb in driver.ragdollObject!.AllBelow<Collider>())
            impacts.PlayHitSound(new Contact(hips, limb));
        Assert.True(driver.isAloft);
        impacts.PlayHitSound(new Contact(hips, Search.Named("Ground")!.Get<Collider>()!));
        Assert.False(driver.isAloft);
    }

    // The empty car brakes by then, which usually ends the lesson.
    [Fact]
    public void New_player_who_only_taps_is_told_to_hold_while_the_driver_flies()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Jastreva"), Hooks = Product.Hooks() });
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        GameManager.Instance!.StartGameplay();
        Assert.True(run.StepUntil(static () => RagdollController.Ins is { isAloft: true } && Time.Scale == 0, seconds: 30));
        run.Pointer.Down(540, 900);
        run.Step(5);
        Assert.NotEqual(0, Time.Scale);
    }

    [Theory]
    [InlineData("Elmaric")]
    [InlineData("Gostrel")]
    [InlineData("Lussomar")]
    [InlineData("Sarvedel")]
    public void Hero_follows_the_finger(string edition)
    {
        using var run = Begin(edition);
        var hero = Search.First<RagdollController>()!;
        Assert.True(run.StepUntil(() => hero.IsSteered, seconds: 30));
        run.Step(90);
        var finger = 540;
        foreach (var side in (int[])[1, -1])
        {
            finger = 540 + 200 * side;
            run.Pointer.Move(finger, 900);
            run.Step(100);
            Assert.InRange(hero.Transform.Position.X * side, 2, 15);
        }
    }

    [Theory]
    [InlineData("Elmaric")]
    [InlineData("Gostrel")]
    public void Hero_who_leans_in_hard_mode_is_pulled_to_the_side_faster_and_faster(string edition)
    {
        using var run = Begin(edition, isHard: true);
        var hero = Search.First<RagdollController>()!;
        Assert.True(run.StepUntil(() => hero.IsSteered, seconds: 30));
        run.Step(90);
        run.Pointer.Move(640, 900);
        run.Step(60);
        var speed = hero.velocity.X;
        Assert.True(speed > 1);
        run.Step(60);
        Assert.True(hero.velocity.X > speed + 2, $"{speed} {hero.velocity.X}");
    }

    [Theory]
    [InlineData(100)]
    [InlineData(980)]
    public void Superhero_in_hard_mode_stays_above_the_street(int finger)
    {
        using var run = Begin("Lussomar", loops: 3);
        var hero = Search.First<RagdollController>()!;
        Assert.True(run.StepUntil(() => hero.IsSteered, seconds: 30));
        Assert.True(hero.hardMode);
        run.Step(60);
        run.Pointer.Move(finger, 900);
        Assert.False(run.StepUntil(() => Math.Abs(hero.position.X) > 12, seconds: 6));
    }

    [Theory]
    [InlineData("Elmaric")]
    [InlineData("Gostrel")]
    [InlineData("Lussomar")]
    [InlineData("Sarvedel")]
    public void Hero_who_has_missed_the_target_lands_soon_even_while_the_player_holds(string edition)
    {
        using var run = Begin(edition, upgrades: 40);
        var hero = Search.First<RagdollController>()!;
        Assert.True(run.StepUntil(() => hero.IsSteered && hero.position.Z > 100, seconds: 30));
        var target = SceneTarget.Ins!.EndPos;
        hero.Get<Body>()!.Position = new Vector3(target.X + 20, hero.position.Y, target.Z);
        Assert.True(run.StepUntil(static () => RagdollController.firstHitDone, seconds: 5));
        Assert.False(GameManager.win);
    }

    [Theory]
    [InlineData("Elmaric")]
    [InlineData("Gostrel")]
    [InlineData("Lussomar")]
    public void Hero_collects_coins_in_flight(string edition)
    {
        using var run = Begin(edition, upgrades: 3);
        var hero = Search.First<RagdollController>()!;
        Assert.True(run.StepUntil(() => hero.IsSteered, seconds: 30));
        var coin = Search
            .All<CoinsTriggerAdd>()
            .Where(coin => coin.Transform.Position.Z > hero.position.Z + 10)
            .MinBy(static coin => coin.Transform.Position.Z)!;
        hero.Get<Body>()!.Position = coin.Transform.Position - new Vector3(0, 0, 1);
        Assert.True(run.StepUntil(() => !coin.Enabled, seconds: 1));
    }

    [Fact]
    public void Passing_slalom_gates_on_the_outside_pays_nothing()
    {
        using var run = Begin("Elmaric", upgrades: 3);
        var hero = Search.First<RagdollController>()!;
        Assert.True(run.StepUntil(() => hero.IsSteered && hero.position.Z > 110, seconds: 30));
        // Looks only at gates beyond 60 m, because the hero flies through nearer gates before he can be steered.
        Assert.All(
            Search.All<CoinsTriggerAdd>().Where(static gift => gift.Transform.Position.Z > 60),
            static gift => Assert.True(gift.Enabled)
        );
    }

    [Theory]
    [InlineData("Elmaric")]
    [InlineData("Gostrel")]
    [InlineData("Lussomar")]
    [InlineData("Sarvedel")]
    public void Next_pickups_are_visible_in_flight(string edition)
    {
        using var run = Begin(edition);
        var hero = Search.First<RagdollController>()!;
        Assert.True(run.StepUntil(() => hero.IsSteered && hero.position.Z > 25, seconds: 30));
        Assert.Contains(
            Search.First<FlightStops>()!.AllBelow<MeshRenderer>(),
            part => part.Enabled && part.Transform.Position.Z - hero.position.Z is > 15 and < 60
        );
    }

    [Theory]
    [InlineData("Elmaric")]
    [InlineData("Gostrel")]
    [InlineData("Sarvedel")]
    public void Steering_into_boosts_leads_farther_than_only_holding(string edition) =>
        Assert.True(Fly(edition, steers: true) > Fly(edition, steers: false) + 6);

    /// <returns>The distance at which the hero hit something, in metres.</returns>
    private static float Fly(string edition, bool steers)
    {
        using var run = Begin(edition);
        var hero = Search.First<RagdollController>()!;
        Assert.True(run.StepUntil(() => hero.IsSteered, seconds: 30));
        // Looks for boosts in the air. Boosts pay at least 40 coins, and plain coins pay less.
        var gifts = Search
            .All<CoinsTriggerAdd>()
            .Where(static gift => gift.pointsToAdd.X >= 40)
            .Select(static gift => gift.Transform)
            .OrderBy(static gift => gift.Position.Z)
            .ToArray();
        while (hero.IsSteered)
        {
            var next = gifts.FirstOrDefault(gift => gift.Position.Z > hero.position.Z);
            run.Pointer.Move(540 + (steers && next != null ? Math.Clamp(next.Position.X, -7, 7) * 25 : 0), 900);
            run.Step(6);
        }
        return hero.position.Z;
    }

    [Theory]
    [InlineData("Elmaric")]
    [InlineData("Gostrel")]
    [InlineData("Lussomar")]
    public void Camera_shows_the_jump_from_the_front_and_the_flight_from_behind(string edition)
    {
        using var run = Begin(edition);
        var hero = Search.First<RagdollController>()!;
        Assert.True(run.StepUntil(() => Camera.Main!.Transform.Position.Z > hero.position.Z + 1, seconds: 1));
        Assert.True(run.StepUntil(() => Camera.Main!.Transform.Position.Z < hero.position.Z - 1, seconds: 2));
        Assert.InRange(hero.position.Z, 0, 14);
    }

    [Theory]
    [InlineData("Elmaric")]
    [InlineData("Gostrel")]
    [InlineData("Lussomar")]
    [InlineData("Sarvedel")]
    public void Hero_flies_while_the_finger_is_down_and_falls_when_it_is_lifted(string edition)
    {
        Assert.True(Height(isHeld: true) > Height(isHeld: false) + 4);

        float Height(bool isHeld)
        {
            using var run = Begin(edition, upgrades: 4);
            var hero = Search.First<RagdollController>()!;
            Assert.True(run.StepUntil(() => hero.IsSteered && hero.position.Z > 30, seconds: 30));
            if (!isHeld)
                run.Pointer.Up();
            run.Step(90);
            return hero.position.Y;
        }
    }

    [Fact]
    public void Losses_do_not_change_the_next_flight()
    {
        Assert.Equal(Fly(lost: 0), Fly(lost: 10));

        static float Fly(int lost)
        {
            using var run = Begin("Elmaric", upgrades: 2, lost);
            var hero = Search.First<RagdollController>()!;
            Assert.True(run.StepUntil(() => hero.IsSteered && hero.position.Z > 100, seconds: 30));
            return hero.velocity.Z;
        }
    }

    [Theory]
    [InlineData("Elmaric")]
    [InlineData("Gostrel")]
    [InlineData("Sarvedel")]
    [InlineData("Jastreva")]
    [InlineData("Lemvorit")]
    public void Every_upgrade_makes_the_flight_stronger_and_does_the_same_in_every_level(string edition)
    {
        var first = Strengths(edition, level: 0);
        for (var i = 1; i < first.Length; i++)
            Assert.True(first[i].Speed > first[i - 1].Speed && first[i].Lift > first[i - 1].Lift, $"upgrade {i}");
        Assert.Equal(first, Strengths(edition, level: 2));
    }

    private static (float Speed, float Lift)[] Strengths(string edition, int level)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
        Levels.Choose(level);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        return [.. Enumerable.Range(0, CarParameterManager.MaxUpgradesLevels + 1).Select(Strength)];

        static (float, float) Strength(int upgrades)
        {
            if (LevelUpgrades.Ins is { } launch)
                return (launch.GetStartingVelocity(upgrades).Z, launch.GetFlyingVelocity(upgrades).Y);
            var curves = CarParameterManager.Instance!;
            return (curves.parameterSpeedAccelerationCurve.At(upgrades), curves.parameterMaxUpVelocityCurve.At(upgrades));
        }
    }

    /// <summary>Buying more upgrades must never lose a level that was won with fewer.</summary>
    [Theory]
    [InlineData("Elmaric", 8)]
    [InlineData("Elmaric", 199)]
    [InlineData("Gostrel", 8)]
    [InlineData("Gostrel", 199)]
    [InlineData("Sarvedel", 8)]
    [InlineData("Sarvedel", 199)]
    public void Strong_hero_hits_the_target_if_the_finger_stays_down(string edition, int upgrades)
    {
        using var run = Begin(edition, upgrades);
        Assert.True(run.StepUntil(static () => GameManager.win, seconds: 30));
    }

    [Theory]
    [InlineData("Elmaric", 40)]
    [InlineData("Elmaric", 199)]
    [InlineData("Gostrel", 40)]
    [InlineData("Gostrel", 199)]
    [InlineData("Sarvedel", 40)]
    [InlineData("Sarvedel", 199)]
    public void Strong_hero_also_hits_the_farther_targets_when_the_levels_repeat(string edition, int upgrades)
    {
        for (var level = 1; level <= 3; level++)
        {
            using var run = Begin(edition, upgrades, level: level, loops: 1);
            Assert.True(run.StepUntil(static () => GameManager.win, seconds: 30), $"level {level}");
        }
    }

    [Theory]
    [InlineData("Elmaric", 0.5)]
    [InlineData("Elmaric", 0.7)]
    [InlineData("Gostrel", 0.5)]
    [InlineData("Gostrel", 0.7)]
    [InlineData("Sarvedel", 0.5)]
    [InlineData("Sarvedel", 0.7)]
    public void The_hint_to_let_go_leaves_time_to_react_and_does_not_flicker(string edition, double reaction)
    {
        using var run = Begin(edition, upgrades: 199);
        var hero = Search.First<RagdollController>()!;
        var dive = Search.First<TargetDive>()!;
        Assert.True(run.StepUntil(() => hero.IsSteered && hero.position.Z > 60, seconds: 30));
        // Puts the hero so high that he would fly over the target.
        hero.Get<Body>()!.Position += new Vector3(0, 25, 0);
        Assert.True(run.StepUntil(() => dive.IsToLetGo, seconds: 30));
        Assert.False(run.StepUntil(() => !dive.IsToLetGo, reaction));
        run.Pointer.Up();
        Assert.True(run.StepUntil(static () => GameManager.win, seconds: 10));
    }

    [Fact]
    public void An_open_hint_disappears_at_once_when_the_target_is_hit()
    {
        using var run = Begin("Lemvorit");
        var hint = Search.First<TrickHint>()!.Get<CanvasGroup>()!;
        Assert.True(run.StepUntil(() => hint.Alpha > 0, seconds: 30));
        GameManager.win = true;
        run.Step(2);
        Assert.Equal(0, hint.Alpha);
    }

    [Fact]
    public void Astronaut_wins_by_following_the_hints_to_the_bottles_but_not_by_only_holding()
    {
        Assert.False(Wins(followsHints: false));
        Assert.True(Wins(followsHints: true));

        static bool Wins(bool followsHints)
        {
            using var run = Begin("Lemvorit");
            var jets = Search.First<Jets>()!;
            var isDown = true;
            Assert.True(run.StepUntil(
                () =>
                {
                    if (followsHints && jets.IsPossible && jets.IsToHold != isDown)
                    {
                        isDown = !isDown;
                        if (isDown)
                            run.Pointer.Down(540, 900);
                        else
                            run.Pointer.Up();
                    }
                    return BoardManager.Instance!.CurrentBoardIs(Board.resultPage);
                },
                seconds: 40));
            return GameManager.win;
        }
    }

    private static void Tap(GameRun run, float x, float y)
    {
        run.Pointer.Up();
        run.Step(4);
        run.Pointer.Down(x, y);
        run.Step(6);
    }

    [Fact]
    public void Levels_button_beside_the_hero_works()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Lussomar"), Hooks = Product.Hooks() });
        Product.PlayBefore(8, level: 0);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(90);
        Tap(run, 124, 1500);
        run.Pointer.Up();
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.levelSelect), seconds: 3));
    }

    [Fact]
    public void Screen_goes_black_briefly_when_the_greeting_figure_replaces_the_hero()
    {
        using var run = WaitingRun.Start("Lussomar", runs: 5);
        var lid = CameraMove.Instance!.blackPlane!;
        var figure = NewCarCounterManager.Instance!.CarScript!.happyEndingObject!;
        run.Pointer.Down(540, 900);
        // Land far from the target, which has its own camera view.
        Assert.True(run.StepUntil(static () => RagdollController.Ins is { IsSteered: true } hero && hero.position.Z > 40, seconds: 10));
        run.Pointer.Up();
        Assert.True(run.StepUntil(static () => RagdollController.firstHitDone, seconds: 30));
        Assert.False(lid.Active);
        Assert.True(run.StepUntil(() => figure.Active, seconds: 15));
        Assert.True(lid.Active);
        Assert.True(run.StepUntil(() => !lid.Active, seconds: 0.3));
    }

    // The first lesson pauses the game until the player holds the finger down. After the landing the lesson must not pause the game any
    // more.
    [Theory]
    [InlineData("Elmaric")]
    [InlineData("Lussomar")]
    public void New_player_who_lets_go_after_the_landing_sees_the_result(string edition)
    {
        using var run = WaitingRun.Start(edition);
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => RagdollController.firstHitDone, seconds: 30));
        run.Pointer.Up();
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 15));
    }

    [Fact]
    public void Run_needs_no_finger_between_stopping_the_needle_and_the_flight()
    {
        using var run = WaitingRun.Start("Jastreva");
        Tap(run, 540, 900);
        run.Pointer.Up();
        Assert.True(run.StepUntil(static () => RagdollController.Ins is { isAloft: true }, seconds: 15));
    }

    /// <summary>Starts a run after the lessons, with the finger down.</summary>
    /// <param name="lost">How often the level was lost before.</param>
    /// <param name="loops">How often the player has completed all levels.</param>
    private static GameRun Begin(string edition, int upgrades = 0, int lost = 0, bool isHard = false, int level = 1, int loops = 0)
    {
        var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
        Preferences.Set("attemptsCounter", 5);
        Preferences.Set("attemptsEndCounter", 5);
        Preferences.Set("AttemptsPerLevel", lost);
        Preferences.Set($"lu{level}", 1);
        Preferences.Set("currentSelectedLevelPrefsID", level);
        Preferences.Set("TotalLoopCount", loops);
        foreach (var key in (string[])["engineUpgradeIndex", "tiresUpgradeIndex", "engineUpgradeIndex1", "tiresUpgradeIndex1"])
            Preferences.Set(key, upgrades);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(90);
        ExtremeModeController.IsExtreme = isHard;
        run.Pointer.Down(540, 900);
        return run;
    }
}
