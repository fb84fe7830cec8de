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
            // Wings that are only held open do not carry long: a new press, below all arrows, is a beat.
            run.Pointer.Up();
            run.Step(2);
            run.Pointer.Down(finger, 90);
            run.Step(2);
            finger = 540 + 200 * side;
            run.Pointer.Move(finger, 90);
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

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nobody_glides_over_the_target_by_flying_well(bool steers)
    {
        Fly("Elmaric", steers, upgrades: 8, lost: 11);
        Assert.True(GameManager.win);
    }

    /// <returns>How far out he touched something.</returns>
    private static float Fly(string edition, bool steers, int upgrades = 0, int lost = 0)
    {
        using var run = Begin(edition, upgrades, lost);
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

    [Fact]
    public void Each_tap_is_a_beat_of_the_wings_until_he_is_tired()
    {
        using var run = Begin("Gostrel");
        var hero = Search.First<RagdollController>()!;
        Assert.True(run.StepUntil(() => hero.IsSteered && hero.position.Z > 15, seconds: 30));
        Assert.True(run.StepUntil(static () => Search.First<TrickHint>()!.text.Text == "TAP ON THE ARROWS", seconds: 5));
        List<bool> rises = [];
        for (var tap = 0; tap < 6; tap++)
        {
            run.Step(10);
            var before = hero.velocity.Y;
            // Below all arrows.
            Tap(run, 540, 300);
            rises.Add(hero.velocity.Y > before + 1);
        }
        Assert.Equal([true, true, true, true, false, false], rises);
    }

    [Fact]
    public void Who_taps_aside_flies_there()
    {
        using var run = Begin("Gostrel");
        var hero = Search.First<RagdollController>()!;
        Assert.True(run.StepUntil(() => hero.IsSteered && hero.position.Z > 15, seconds: 30));
        Tap(run, 760, 900);
        run.Step(80);
        Assert.InRange(hero.position.X, 2, 15);
    }

    [Fact]
    public void A_calm_tap_on_each_arrow_carries_much_farther_than_blind_ones()
    {
        Assert.True(Fly(aims: true) > 1.4f * Fly(aims: false));

        static float Fly(bool aims)
        {
            using var run = Begin("Gostrel");
            var hero = Search.First<RagdollController>()!;
            Assert.True(run.StepUntil(() => hero.IsSteered, seconds: 30));
            run.Pointer.Up();
            while (hero.IsSteered)
            {
                run.Step(aims ? 45 : 15);
                var arrows = aims ? Search.All<Thermal>().Find(static one => one.IsToTap) : null;
                if (aims && arrows == null)
                    continue;
                var at = arrows == null ? new Vector3(540, 900, 0) : Camera.Main!.WorldToScreen(arrows.ArrowsAt);
                run.Pointer.Down(at.X, at.Y);
                run.Step(6);
                run.Pointer.Up();
            }
            return hero.position.Z;
        }
    }

    /// <summary>From who only flies at it, a drone jumps away.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_hero_smashes_the_drone_that_is_tapped(bool isTapped)
    {
        using var run = Begin("Lussomar");
        var hero = Search.First<RagdollController>()!;
        var drone = Search.All<Drone>().OrderBy(static one => one.Transform.Position.Z).First();
        var gain = drone.Below<CoinsTriggerAdd>(inactive: true)!;
        Assert.True(run.StepUntil(() => hero.IsSteered && drone.Transform.Position.Z - hero.position.Z < 30, seconds: 30));
        var at = Camera.Main!.WorldToScreen(drone.Transform.Position);
        if (isTapped)
            Tap(run, at.X, at.Y);
        else
            run.Pointer.Move(540 + 25 * drone.Transform.Position.X, 900);
        Assert.True(run.StepUntil(() => hero.position.Z > drone.Transform.Position.Z + 3, seconds: 4));
        Assert.Equal(isTapped, !gain.Enabled);
    }

    // Whoever has tapped there ended his flight by it.
    [Fact]
    public void No_drone_is_to_tap_where_a_button_is()
    {
        using var run = Begin("Lussomar");
        run.Step(20);
        run.Pointer.Up();
        var drones = Search.All<Drone>().ToArray();
        var skip = Search.Named("Skip")!.Transform;
        var marked = 0;
        while (!RagdollController.firstHitDone)
        {
            foreach (var drone in drones.Where(static one => one.IsToTap))
            {
                marked++;
                Assert.True(Camera.Main!.WorldToScreen(drone.Transform.Position).Y < skip.Position.Y - 50);
            }
            run.Step();
        }
        Assert.True(marked > 60);
    }

    /// <summary>A blow may have thrown him there.</summary>
    [Theory]
    [InlineData(-20)]
    [InlineData(20)]
    public void Who_is_far_aside_soon_has_a_drone_to_tap_again(float aside)
    {
        using var run = Begin("Lussomar", upgrades: 6);
        var hero = Search.First<RagdollController>()!;
        Assert.True(run.StepUntil(() => hero.IsSteered && hero.position.Z > 40, seconds: 30));
        run.Pointer.Up();
        var drones = Search.All<Drone>().ToArray();
        var body = hero.Get<Body>()!;
        var none = 0;
        var longest = 0;
        while (hero.IsSteered && hero.position.Z < 190)
        {
            body.Position = body.Position with { X = aside };
            none = drones.Any(static one => one.IsToTap) ? 0 : none + 1;
            longest = Math.Max(longest, none);
            run.Step();
        }
        Assert.InRange(longest, 0, 90);
    }

    // A finger takes half a second to get from one drone to the next.
    [Fact]
    public void Who_taps_drones_or_beside_them_loses_no_way()
    {
        var held = Fly(null);
        Assert.True(
            Fly(static () =>
                Search
                    .All<Drone>()
                    .Where(static one => one.Transform.Position.Z > RagdollController.Ins!.position.Z + 10)
                    .MinBy(static one => one.Transform.Position.Z)
            )
                > held + 10
        );
        Assert.True(Fly(static () => null) > held - 3);

        static float Fly(Func<Drone?>? find)
        {
            using var run = Begin("Lussomar");
            var hero = Search.First<RagdollController>()!;
            Assert.True(run.StepUntil(() => hero.IsSteered && hero.position.Z > 15, seconds: 30));
            while (hero.IsSteered)
            {
                if (find != null)
                {
                    run.Pointer.Up();
                    run.Step(30);
                    var at = find() is { } drone ? Camera.Main!.WorldToScreen(drone.Transform.Position) : new Vector3(540, 1800, 0);
                    run.Pointer.Down(at.X, at.Y);
                }
                run.Step(30);
            }
            return hero.position.Z;
        }
    }

    [Fact]
    public void Who_lets_go_at_the_edge_leaps_farther()
    {
        Assert.True(Leap(letsGo: true) > Leap(letsGo: false) + 3);

        static float Leap(bool letsGo)
        {
            using var run = Begin("Sarvedel");
            var hero = Search.First<RagdollController>()!;
            Assert.True(run.StepUntil(() => hero.isRunningStage && hero.Transform.Position.Z > -4, seconds: 10));
            if (letsGo)
                Tap(run, 540, 900);
            Assert.True(run.StepUntil(() => hero.IsSteered, seconds: 5));
            run.Step(2);
            return hero.velocity.Z;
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
        using var run = WaitingRun.Start("Lussomar");
        var lid = CameraMove.Instance!.blackPlane!;
        var figure = NewCarCounterManager.Instance!.CarScript!.happyEndingObject!;
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => RagdollController.firstHitDone, seconds: 30));
        run.Pointer.Up();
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

    [Theory]
    [InlineData("Gostrel")]
    [InlineData("Lussomar")]
    public void Nothing_stops_a_new_player_who_taps(string edition)
    {
        using var run = WaitingRun.Start(edition);
        for (var i = 0; i < 12; i++)
        {
            Tap(run, 540, 900);
            run.Pointer.Up();
            run.Step(20);
        }
        Assert.InRange(Search.First<RagdollController>()!.position.Z, 15, 200);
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
