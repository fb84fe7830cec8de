using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public class HeroTests
{
    // The first lesson says to hold, and a finger that comes late and only holds must let the hero fly.
    [Theory]
    [InlineData("Lussomar")]
    [InlineData("Sarvedel")]
    public void A_new_player_who_holds_flies(string edition)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        GameManager.Instance!.StartGameplay();
        run.Step(30);
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 30));
        Assert.InRange(ResultScreenManager.Instance!.totalDistance, 120, 400);
        Assert.Equal(0, run.Exceptions);
    }

    [Fact]
    public void What_is_seen_over_the_edge_of_a_roof_stands_in_its_place_once_he_leaps_off_it()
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
    public void A_driver_flies_until_he_touches_anything_but_himself()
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

    [Theory]
    [InlineData("Elmaric")]
    [InlineData("Gostrel")]
    [InlineData("Lussomar")]
    [InlineData("Sarvedel")]
    public void A_hero_flies_where_the_finger_goes(string edition)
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
    [InlineData("Lussomar")]
    public void A_hero_takes_the_coins_that_he_flies_through(string edition)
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
    public void Who_flies_past_the_flags_of_a_slalom_is_paid_nothing()
    {
        using var run = Begin("Elmaric", upgrades: 3);
        var hero = Search.First<RagdollController>()!;
        Assert.True(run.StepUntil(() => hero.IsSteered && hero.position.Z > 110, seconds: 30));
        // The first gate of all stands before him.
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
    public void What_hangs_before_a_hero_is_seen(string edition)
    {
        using var run = Begin(edition);
        var hero = Search.First<RagdollController>()!;
        Assert.True(run.StepUntil(() => hero.IsSteered && hero.position.Z > 25, seconds: 30));
        Assert.Contains(
            Search.First<FlightWay>()!.AllBelow<MeshRenderer>(),
            part => part.Enabled && part.Transform.Position.Z - hero.position.Z is > 15 and < 60
        );
    }

    [Theory]
    [InlineData("Elmaric")]
    [InlineData("Gostrel")]
    [InlineData("Sarvedel")]
    public void Who_steers_for_what_hangs_there_flies_farther_than_who_only_holds(string edition) =>
        Assert.True(Fly(edition, steers: true) > Fly(edition, steers: false) + 6);

    /// <returns>How far out he touched something.</returns>
    private static float Fly(string edition, bool steers)
    {
        using var run = Begin(edition);
        var hero = Search.First<RagdollController>()!;
        Assert.True(run.StepUntil(() => hero.IsSteered, seconds: 30));
        // What only pays is worth less.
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
    public void His_leap_is_seen_from_the_front_and_his_flight_from_behind(string edition)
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
    public void A_hero_flies_while_the_finger_is_down_and_falls_while_it_is_up(string edition)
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
    public void A_lost_flight_does_not_change_the_next_one()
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

    /// <summary>Bought upgrades never make a target impossible: the words on the screen tell when to let go.</summary>
    [Theory]
    [InlineData("Elmaric", 8)]
    [InlineData("Elmaric", 199)]
    [InlineData("Gostrel", 199)]
    [InlineData("Sarvedel", 199)]
    public void A_strong_hero_hits_the_target_when_he_lets_go_as_he_is_told(string edition, int upgrades)
    {
        using var run = Begin(edition, upgrades);
        var dive = Search.First<TargetDive>()!;
        while (!RagdollController.firstHitDone && !GameManager.win)
        {
            if (dive.IsToLetGo == PlayerInput.PointerHeld)
            {
                if (dive.IsToLetGo)
                    run.Pointer.Up();
                else
                    run.Pointer.Down(540, 900);
            }
            run.Step(10);
        }
        Assert.True(run.StepUntil(static () => GameManager.win, seconds: 1));
    }

    private static void Tap(GameRun run, float x, float y)
    {
        run.Pointer.Up();
        run.Step(4);
        run.Pointer.Down(x, y);
        run.Step(6);
    }

    [Fact]
    public void A_finger_opens_the_missions_beside_a_hero()
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content("Lussomar"), Hooks = Product.Hooks() });
        Product.PlayBefore(8, level: 0);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(90);
        Tap(run, 124, 1320);
        run.Pointer.Up();
        Assert.True(run.StepUntil(static () => GameManager.liveOps, seconds: 3));
    }

    [Fact]
    public void The_view_blinks_when_the_greeting_takes_the_place_of_who_landed()
    {
        using var run = WaitingRun.Start("Lussomar", runs: 5);
        var lid = CameraMove.Instance!.blackPlane!;
        var figure = NewCarCounterManager.Instance!.CarScript!.happyEndingObject!;
        run.Pointer.Down(540, 900);
        // Far from the target, which has a view of its own.
        Assert.True(run.StepUntil(static () => RagdollController.Ins is { IsSteered: true } hero && hero.position.Z > 40, seconds: 10));
        run.Pointer.Up();
        Assert.True(run.StepUntil(static () => RagdollController.firstHitDone, seconds: 30));
        Assert.False(lid.Active);
        Assert.True(run.StepUntil(() => figure.Active, seconds: 15));
        Assert.True(lid.Active);
        Assert.True(run.StepUntil(() => !lid.Active, seconds: 0.3));
    }

    // The first lesson stops the game until somebody holds, which helps nobody on the ground.
    [Theory]
    [InlineData("Elmaric")]
    [InlineData("Lussomar")]
    public void A_new_player_who_lets_go_after_the_landing_sees_the_result(string edition)
    {
        using var run = WaitingRun.Start(edition);
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => RagdollController.firstHitDone, seconds: 30));
        run.Pointer.Up();
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 15));
    }

    [Fact]
    public void After_the_tap_that_stops_the_needle_no_finger_is_asked_for_until_the_driver_flies()
    {
        using var run = WaitingRun.Start("Jastreva");
        Tap(run, 540, 900);
        run.Pointer.Up();
        Assert.True(run.StepUntil(static () => RagdollController.Ins is { isAloft: true }, seconds: 15));
    }

    /// <summary>A run of somebody who has had his lessons, the finger down.</summary>
    private static GameRun Begin(string edition, int upgrades = 0, int lost = 0)
    {
        var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
        Preferences.Set("attemptsCounter", 5);
        Preferences.Set("attemptsEndCounter", 5);
        Preferences.Set("AttemptsPerLevel", lost);
        foreach (var key in (string[])["engineUpgradeIndex", "tiresUpgradeIndex", "engineUpgradeIndex1", "tiresUpgradeIndex1"])
            Preferences.Set(key, upgrades);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(90);
        run.Pointer.Down(540, 900);
        return run;
    }
}
