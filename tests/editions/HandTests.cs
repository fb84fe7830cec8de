using Game;
using GameContent;
using Palvane;
using Palvane.Engine;
using Palvane.Localization;

namespace Editions.Tests;

/// <summary>Games that start with a tap are no films: what the finger does after it counts, before anything was bought.</summary>
public class HandTests
{
    /// <summary>Metres above the sea's ground.</summary>
    private const float RampEnd = 15;

    [Theory]
    [InlineData("Helvoro", -190)]
    [InlineData("Estrago", -100)]
    public void Who_plays_on_after_the_tap_gets_farther(string edition, float aside)
    {
        var watched = Play(edition, null).Distance;
        Assert.InRange(Play(edition, aside).Distance, watched * 1.1f, 100);
    }

    /// <summary>With a finger held to the right, a runner passes two of four rows of boards.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(20)]
    public void Fewer_boards_in_the_way_make_a_harder_kick(int upgrades)
    {
        Assert.InRange(KickedAt(330), 1.1f * KickedAt(0), 40);

        float KickedAt(float aside)
        {
            using var run = WaitingRun.Start("Marquesh", upgrades: upgrades, runs: 9);
            run.Pointer.Down(540, 1000);
            run.Step(10);
            run.Pointer.Move(540 + aside, 1000);
            var speed = 0f;
            Assert.True(run.StepUntil(
                () =>
                {
                    speed = CameraController.Instance?.target.OrNone()?.Object.Get<Body>()?.Velocity.Length() ?? 0;
                    return speed > 5;
                },
                seconds: 20));
            return speed;
        }
    }

    /// <summary>From a drum between the posts, with nothing bought.</summary>
    [Fact]
    public void A_first_kick_steered_against_the_wind_wins() =>
        Assert.True(Play("Estrago", -200).Won);

    /// <summary>On the third level, with some upgrades: beside all drums, and straight onto one.</summary>
    [Fact]
    public void From_drums_he_flies_much_farther_than_over_the_grass()
    {
        var over = Play("Estrago", 0, upgrades: 5, level: 2);
        Assert.False(over.Won);
        Assert.InRange(Play("Estrago", -300, upgrades: 5, level: 2).Distance, over.Distance * 1.3f, 200);
    }

    /// <summary>He rolls over the grass, into a drum and, from there, over the grass again.</summary>
    [Fact]
    public void Who_rolls_is_thrown_up_and_comes_down_again_turns_smoothly()
    {
        using var run = WaitingRun.Start("Estrago");
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => Swerve.IsNow, seconds: 20));
        RagdollController.Ins!.SetWholeRagdollVelocity(new Vector3(0, -5, 24));
        var roll = Search.First<HeadOverHeels>()!;
        var most = 0f;
        var last = 0f;
        Assert.True(run.StepUntil(() =>
        {
            most = Math.Max(most, Math.Abs(Maths.DeltaAngle(last, roll.Turned)));
            last = roll.Turned;
            return BoardManager.Instance!.CurrentBoardIs(Board.resultPage);
        }, seconds: 20));
        Assert.Contains(Search.All<Drum>(), static drum => !drum.Enabled);
        Assert.InRange(most, 5, 40);
    }

    /// <summary>On later levels the wind carries a still finger past all drums but the first.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_strong_kick_needs_no_drums(int level)
    {
        Assert.False(Play("Estrago", 0, upgrades: 5, level: level).Won);
        Assert.True(Play("Estrago", 0, upgrades: 30, level: level).Won);
    }

    /// <summary>The second level, with nothing bought: nobody is to get stuck there.</summary>
    [Theory]
    [InlineData("Gorvatch", 8)]
    public void Who_has_lost_a_level_often_hits_its_target(string edition, int losses)
    {
        Assert.False(Play(edition, 0, level: 1).Won);
        Assert.True(Play(edition, 0, level: 1, losses: losses).Won);
    }

    /// <summary>Help that is not seen reads as luck: the same finger would lose, lose and win.</summary>
    [Theory]
    [InlineData("Yorvane")]
    [InlineData("Helvoro")]
    [InlineData("Zumbrel")]
    [InlineData("Varnoque")]
    [InlineData("Ulvestra")]
    [InlineData("Dreskal")]
    [InlineData("Quenvoss")]
    [InlineData("Gorvatch")]
    public void No_throw_is_stronger_after_losses(string edition)
    {
        // Springs and wheels never do the same twice.
        Assert.Equal(Thrown(losses: 0), Thrown(losses: 6), 0.3f);

        float Thrown(int losses)
        {
            using var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks() });
            Preferences.Set("AttemptsPerLevel", losses);
            run.Load("Main");
            Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
            if (LevelUpgrades.Ins is { } throws)
                return throws.GetStartingVelocity(1).Length();
            run.Step(90);
            run.Pointer.Down(540, 1000);
            Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterJump, seconds: 20));
            run.Step(10);
            return NewCarCounterManager.Instance!.CarScript!.Rigid.Velocity.Length();
        }
    }

    [Theory]
    [InlineData("Zumbrel")]
    [InlineData("Varnoque")]
    [InlineData("Ulvestra")]
    [InlineData("Dreskal")]
    public void Who_taps_a_little_too_early_or_too_late_gets_as_far_as_who_never_taps_at_least(string edition)
    {
        var watched = Play(edition, null).Distance;
        Assert.All([0.3f, -0.3f], off => Assert.InRange(Play(edition, null, taps: TapOff(off)).Distance, watched * 0.98f, 100));
    }

    /// <summary>The second level, with what the first one has paid for: there it is steered for.</summary>
    [Theory]
    [InlineData("Helvoro")]
    [InlineData("Yorvane")]
    [InlineData("Corvash")]
    public void Who_only_holds_does_not_win_soon(string edition) =>
        Assert.False(Play(edition, 0, upgrades: 4, level: 1, losses: 1).Won);

    [Theory]
    [InlineData("Brisolt")]
    [InlineData("Estrago")]
    [InlineData("Fenwarl")]
    [InlineData("Helvoro")]
    [InlineData("Ulvestra")]
    [InlineData("Varnoque")]
    [InlineData("Yorvane")]
    [InlineData("Zumbrel")]
    public void Upgrades_alone_win_the_first_level_for_a_finger_that_stays_still(string edition)
    {
        Assert.False(Play(edition, 0).Won);
        Assert.All([12, 40], upgrades => Assert.True(Play(edition, 0, upgrades).Won));
    }

    [Fact]
    public void Who_aims_at_a_corner_scores()
    {
        ulong[] seeds = [1, 2, 3, 4];
        Assert.DoesNotContain(seeds, static seed => Play("Fenwarl", null, seed: seed).Won);
        Assert.All(seeds, static seed => Assert.True(Play("Fenwarl", seed % 2 == 0 ? 130 : -130, seed: seed).Won));
        // No keeper holds a ball that is as strong as it gets.
        Assert.All(seeds, static seed => Assert.True(Play("Fenwarl", null, upgrades: 4, seed: seed).Won));
    }

    /// <summary>Into snowmen, and onto pumpkins with a face.</summary>
    [Theory]
    [InlineData("Bexhal", false)]
    [InlineData("Gorvatch", true)]
    public void Who_steers_a_vehicle_aside_to_what_throws_on_gets_farther(string edition, bool inAir)
    {
        var held = Play(edition, 0).Distance;
        Assert.InRange(Play(edition, 250, inAir: inAir).Distance, held * 1.1f, 400);
    }

    [Fact]
    public void Who_comes_down_between_two_pumpkins_loses_speed_only_once() =>
        Assert.InRange(Play("Gorvatch", 160, inAir: true).Distance, Play("Gorvatch", 0).Distance, 400);

    /// <summary>Through gaps between mines, and around the bends of a road of light. Water is aimed at what burns.</summary>
    [Theory]
    [InlineData("Tavrinel", 1.1f)]
    [InlineData("Wendral", 1.1f)]
    [InlineData("Nexilo", 1.4f)]
    public void Who_follows_what_comes_next_gets_farther(string edition, float least) =>
        Assert.InRange(Play(edition, 0, follows: true).Distance, Play(edition, 0).Distance * least, 400);

    [Fact]
    public void Who_sprays_what_burns_behind_the_way_out_flies_on()
    {
        using var run = FireEngineInFlight();
        // That is its upper right corner.
        var wayOut = Search.Named("Skip")!.Transform.Position - new Vector3(100, 50, 0);
        Press(steps: 40);
        Assert.False(GameManager.skipWasUsed);
        // A tap ends the run, also while a rock burns behind the button.
        var view = Camera.Main!.ScreenRay(new Vector2(wayOut.X, wayOut.Y));
        Search.First<FireHose>()!.fires[^1].Transform.Position = view.Origin + 40 * view.Direction;
        Press(steps: 6);
        Assert.True(GameManager.skipWasUsed);

        void Press(int steps)
        {
            run.Pointer.Down(wayOut.X, wayOut.Y);
            run.Step(steps);
            run.Pointer.Up();
            run.Step(5);
        }
    }

    [Fact]
    public void Who_sprays_there_until_the_vehicle_hits_something_does_not_leave_the_run()
    {
        using var run = FireEngineInFlight();
        var wayOut = Search.Named("Skip")!.Transform.Position - new Vector3(100, 50, 0);
        run.Pointer.Down(wayOut.X, wayOut.Y);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterFirstHit, seconds: 20));
        run.Step(2);
        run.Pointer.Up();
        run.Step(5);
        Assert.False(GameManager.skipWasUsed);
    }

    private static GameRun FireEngineInFlight()
    {
        var run = WaitingRun.Start("Tavrinel", level: 1, runs: 6);
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterJump, seconds: 20));
        run.Pointer.Up();
        run.Step(10);
        return run;
    }

    [Fact]
    public void A_boat_is_steered_and_burns_its_boost_only_while_the_finger_is_down()
    {
        using var run = WaitingRun.Start("Wendral", runs: 6);
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterJump, seconds: 20));
        var boat = NewCarCounterManager.Instance!.CarScript!;
        run.Step(20);
        run.Pointer.Move(540, 1250);
        run.Step(20);
        Assert.True(boat.Rigid.Velocity.Y > 1);
        run.Pointer.Up();
        run.Step(2);
        var left = boat.boostTimeNormalized;
        Assert.InRange(left, 0.1f, 0.95f);
        Assert.True(run.StepUntil(() => boat.Rigid.Velocity.Y < -1, seconds: 3));
        Assert.Equal(left, boat.boostTimeNormalized);
    }

    [Fact]
    public void Of_rings_that_stand_close_behind_each_other_the_next_is_the_largest()
    {
        using var run = WaitingRun.Start("Wendral", level: 1);
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterJump, seconds: 20));
        var boat = RearWheelDrive.WorldPos.Z;
        for (var i = 0; i < 2; i++)
        {
            Assert.True(run.StepUntil(() => RearWheelDrive.WorldPos.Z > boat, seconds: 5));
            run.Step(25);
            var ahead = Search
                .All<GapRing>()
                .Where(static ring => ring.Transform.Position.Z > RearWheelDrive.WorldPos.Z)
                .OrderBy(static ring => ring.Transform.Position.Z)
                .ToArray();
            Assert.InRange(SizeOf(ahead[0]), 0.6f, 1);
            Assert.InRange(SizeOf(ahead[1]), 0, SizeOf(ahead[0]) / 1.2f);
            Assert.Equal(0, SizeOf(ahead[2]));
            // Past that one the same is true of those behind it.
            boat = ahead[0].Transform.Position.Z;
        }

        static float SizeOf(GapRing ring) => Array.Find(ring.Transform.Children, static part => part.Object.Name == "Ring")!.LocalScale.X;
    }

    [Fact]
    public void Who_stays_on_the_road_of_light_comes_to_the_heart_at_its_end() => Assert.True(Play("Nexilo", 0, follows: true).Won);

    [Fact]
    public void Who_has_fallen_off_the_road_of_light_can_steer_back_onto_it()
    {
        using var run = FallOffLight(level: 0);
        Assert.True(run.StepUntil(static () => Search.First<LightRoad>() is { lights.Active: true }, seconds: 3));
        run.Step(10);
        // The line that shows the way begins at the car again.
        Assert.Equal(RearWheelDrive.WorldPos.Z, Search.First<Trajectory>()!.lineRenderer![0].Z, 3f);
    }

    [Fact]
    public void Who_falls_off_the_road_of_light_once_more_falls()
    {
        using var run = FallOffLight(level: 1);
        Assert.True(run.StepUntil(static () => Search.First<LightRoad>() is { lights.Active: true }, seconds: 3));
        var road = Search.First<LightRoad>()!;
        var ramp = road.ramp.Transform.Position;
        NewCarCounterManager.Instance!.CarScript!.Rigid.Position = road.At(ramp.Z + 60) with { X = ramp.X } - 4 * Vector3.UnitY;
        Assert.True(run.StepUntil(() => !road.lights.Active, seconds: 1));
        Assert.False(run.StepUntil(() => road.lights.Active, seconds: 1));
    }

    /// <summary>In the first bend, with nothing bought; then the finger leads to the ramp.</summary>
    private static GameRun FallOffLight(int level)
    {
        var run = WaitingRun.Start("Nexilo", level: level);
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => Search.First<LightRoad>() is { ramp.Active: true }, seconds: 20));
        run.Step(15);
        run.Pointer.Move(540 + Search.First<LightRoad>()!.ramp.Transform.Position.X * 31, 1000);
        return run;
    }

    [Theory]
    [InlineData("Gorvatch", "land_on_faces")]
    [InlineData("Harnuvo", "fly_to_customers")]
    public void A_new_player_who_steers_already_is_told_what_to_steer_for(string edition, string key)
    {
        using var run = WaitingRun.Start(edition);
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterJump, seconds: 20));
        run.Pointer.Move(740, 1000);
        Assert.True(
            run.StepUntil(
                () => Search.First<SteeringHint>() is { IsShown: true } hint && hint.text.LocalizedStringKey == key,
                seconds: 3
            )
        );
    }

    [Fact]
    public void Who_bumps_into_a_rival_is_paid_and_shoots_on()
    {
        using var run = WaitingRun.Start("Corvash");
        var rival = Search.All<SlopeRival>().MinBy(static one => one.lead)!;
        var bump = rival.Get<AirThrow>()!;
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => GameManager.inGameplay, seconds: 3));
        run.Pointer.Move(540 + Math.Sign(rival.lane) * 180, 1000);
        var fastest = 0f;
        Assert.True(run.StepUntil(
            () =>
            {
                var before = fastest;
                var paid = !rival.Get<CoinsTriggerAdd>()!.Enabled;
                fastest = NewCarCounterManager.Instance!.CarScript!.Rigid.Velocity.Z;
                return paid && fastest > before + bump.least / 2;
            },
            seconds: 6));
    }

    /// <summary>As he comes down on the water, high above the stairs, and on the powder itself.</summary>
    [Theory]
    [InlineData("Zumbrel")]
    [InlineData("Ulvestra")]
    [InlineData("Varnoque")]
    public void Who_taps_at_the_right_moment_and_place_is_thrown_on(string edition)
    {
        var watched = Play(edition, null).Distance;
        Assert.InRange(Play(edition, null, taps: TapNow).Distance, watched * 1.1f, 100);
    }

    [Theory]
    [InlineData("Zumbrel")]
    [InlineData("Ulvestra")]
    [InlineData("Varnoque")]
    public void Who_taps_all_the_time_does_not_win(string edition)
    {
        var frame = 0;
        Assert.False(Play(edition, null, taps: () => ++frame % 20 == 0 ? new Vector2(540, 1000) : null).Won);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void Who_sets_off_each_bomb_in_time_is_thrown_to_the_target(int level) =>
        Assert.True(Play("Varnoque", null, taps: TapNow, level: level).Won);

    private static Vector2? TapNow() => TapHint.SecondsToBest is < 0.03f and > -0.1f ? new Vector2(540, 1000) : null;

    /// <param name="seconds">Before the best moment; less than 0: after it.</param>
    private static Func<Vector2?> TapOff(float seconds)
    {
        float? last = null;
        return () =>
        {
            var before = last;
            var now = TapHint.SecondsToBest;
            last = now;
            return before > seconds && now <= seconds ? new Vector2(540, 1000) : null;
        };
    }

    /// <summary>Both slide up to the wall below the target.</summary>
    [Fact]
    public void Who_has_flown_farther_reads_that_less_was_missing()
    {
        Assert.InRange(Below(28) - Below(8), 2, 15);

        static float Below(float before)
        {
            using var run = WaitingRun.Start("Sorvello");
            run.Pointer.Down(540, 1000);
            Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterJump, seconds: 20));
            run.Step(30);
            var vehicle = NewCarCounterManager.Instance!.CarScript!.Rigid;
            vehicle.Position = new Vector3(0, 1.5f, Search.First<YieldingWall>()!.FaceAt(0) - before);
            vehicle.Rotation = Quaternion.Identity;
            vehicle.Velocity = new Vector3(0, -14, 70);
            vehicle.Spin = Vector3.Zero;
            Assert.True(run.StepUntil(static () => SceneTarget.Ins!.MissedBy.Y < 0, seconds: 5));
            return -SceneTarget.Ins!.MissedBy.Y;
        }
    }

    [Fact]
    public void Who_is_caught_in_the_cloth_each_time_flies_to_the_clinic()
    {
        Assert.False(Play("Brisolt", 0).Won);
        Assert.True(Play("Brisolt", 0, follows: true).Won);
    }

    /// <summary>Over the ice into the goal.</summary>
    [Fact]
    public void Who_slides_hits_what_the_same_throw_misses_otherwise()
    {
        Assert.False(Play("Yorvane", null, upgrades: 4).Won);
        Assert.True(Play("Yorvane", 0, upgrades: 4).Won);
    }

    [Fact]
    public void Who_slides_over_the_line_of_a_goal_has_scored()
    {
        using var run = WaitingRun.Start("Yorvane");
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => Swerve.IsNow, seconds: 10));
        Bring(SceneTarget.Ins!.EndPos with { Y = RagdollController.Ins!.position.Y } - 4 * Vector3.UnitZ, 9 * Vector3.UnitZ);
        Assert.True(run.StepUntil(static () => GameManager.win, seconds: 8));
    }

    /// <param name="up">Metres above the ground; the bar is 6 m high.</param>
    [Theory]
    [InlineData(6.6f, 12, "way_rightward")]
    [InlineData(0.5f, 5.2f, "way_below")]
    public void Who_has_passed_the_posts_reads_on_which_side_and_not_how_far_it_was(float aside, float up, string key)
    {
        using var run = WaitingRun.Start("Estrago");
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => Swerve.IsNow, seconds: 10));
        run.Pointer.Up();
        Bring(SceneTarget.Ins!.EndPos + new Vector3(aside, up, 2), 10 * Vector3.UnitZ);
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 20));
        var text = Core.Localization!.GetStringFormat(key, "1");
        Assert.True(run.StepUntil(() => Search.First<MissReason>()!.reason.Text == text, seconds: 5));
        Assert.Equal(Core.Localization.GetString("try_again"), ResultScreenManager.Instance!.titleTxt!.Text);
    }

    private static void Bring(Vector3 place, Vector3 speed)
    {
        var character = RagdollController.Ins!;
        var way = place - character.ragdollMainRigid!.Position;
        foreach (var limb in character.ragdollObject!.AllBelow<Body>())
            limb.Position += way;
        character.SetWholeRagdollVelocity(speed);
    }

    [Fact]
    public void Who_has_spun_around_on_a_road_does_not_roll_back_for_long()
    {
        using var run = WaitingRun.Start("Ithrane");
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript is { braking: true }, seconds: 20));
        run.Step(30);
        var truck = NewCarCounterManager.Instance!.CarScript!.Rigid;
        (truck.Rotation, truck.Velocity) = (Maths.FromEuler(0, 180, 0) * truck.Rotation, -truck.Velocity);
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 5));
    }

    /// <param name="aside">How far the finger moves, held down; none: it only taps.</param>
    /// <param name="taps">Where the finger taps in a frame, if it does.</param>
    /// <param name="follows">The finger stays below him, or where he is to fly.</param>
    /// <param name="inAir">The finger does not move before the leap.</param>
    /// <param name="losses">Of this level, before.</param>
    private static (int Distance, bool Won) Play(
        string edition,
        float? aside,
        int upgrades = 0,
        Func<Vector2?>? taps = null,
        bool follows = false,
        ulong seed = 1,
        bool inAir = false,
        int level = 0,
        int losses = 0
    )
    {
        using var run = FreshRun.Start(new RunOptions { Seed = seed, Content = Product.Content(edition), Hooks = Product.Hooks() });
        Preferences.Set("engineUpgradeIndex", upgrades);
        Preferences.Set("tiresUpgradeIndex", upgrades);
        Preferences.Set("AttemptsPerLevel", losses);
        Levels.Choose(level);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(90);
        // That is when a weapon strikes hardest.
        if (Search.First<Windup>() is { } scale)
            Assert.True(run.StepUntil(() => scale.IsInGreen, seconds: 3));
        run.Pointer.Down(540, 1000);
        if (Search.First<KickAim>() is not null)
            LetGoAt(run, aside ?? 0);
        Assert.True(run.StepUntil(static () => GameManager.inGameplay, seconds: 3));
        run.Step(2);
        if (inAir)
            Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterJump, seconds: 10));
        if (aside is { } way)
            run.Pointer.Move(540 + way, 1000);
        else
            run.Pointer.Up();
        var isTapping = false;
        Assert.True(run.StepUntil(
            () =>
            {
                if (isTapping)
                    run.Pointer.Up();
                isTapping = !isTapping && taps?.Invoke() is { } at && Tap(run, at);
                if (follows && RagdollController.Ins is { physicRagdollEnabled: true, ragdollMainRigid: { } body })
                    run.Pointer.Move(540 + body.Position.X * 42, 1000);
                else if (follows && Search.First<FireHose>() is { } hose)
                    Aim(run, hose);
                else if (
                    follows
                    && NewCarCounterManager.Instance!.CarScript is { afterJump: true, Rigid: var vehicle }
                    && Search
                        .All<CoinsTriggerAdd>()
                        .Where(gain => gain.Transform.Position.Z > vehicle.Position.Z + 10)
                        .MinBy(static gain => gain.Transform.Position.Z)
                        is { Transform.Position: var next }
                )
                    run.Pointer.Move(540 + next.X * 31, 1000 + (next.Y - RampEnd) / Diving.Scale);
                return BoardManager.Instance!.CurrentBoardIs(Board.resultPage);
            },
            seconds: 30));
        return (ResultScreenManager.Instance!.totalDistance, GameManager.win);
    }

    /// <summary>However long that takes, the kick waits for it.</summary>
    private static void LetGoAt(GameRun run, float aside)
    {
        run.Step(30);
        run.Pointer.Move(540 + aside, 1000);
        run.Step(360);
        Assert.False(GameManager.inGameplay);
        run.Pointer.Up();
    }

    private static bool Tap(GameRun run, Vector2 at)
    {
        run.Pointer.Down(at.X, at.Y);
        return true;
    }

    private static void Aim(GameRun run, FireHose hose)
    {
        if (
            hose.fires.Where(static fire => fire.Enabled && fire.Fire.Z > RearWheelDrive.WorldPos.Z + 15).MinBy(static fire => fire.Fire.Z)
            is not { } next
        )
            return;
        var at = Camera.Main!.WorldToScreen(next.Fire);
        run.Pointer.Move(at.X, at.Y);
    }
}
