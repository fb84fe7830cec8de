using Game;
using GameContent;
using Palvane;
using Palvane.Engine;
using Palvane.Localization;

namespace Editions.Tests;

/// <summary>
/// In editions whose runs start with a tap, the result must depend on what the player does after that tap, even without any upgrades.
/// </summary>
public class PlayerSkillTests
{
    /// <summary>Height of the ramp's end above the sea floor, in metres.</summary>
    private const float RampEnd = 15;

    [Theory]
    [InlineData("Helvoro", -190)]
    [InlineData("Estrago", -100)]
    public void Steering_after_the_start_leads_farther(string edition, float sideways)
    {
        var watched = Play(edition, null).Distance;
        Assert.InRange(Play(edition, sideways).Distance, watched * 1.1f, 100);
    }

    /// <summary>Holding the finger to the right avoids two of the four rows of boards.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(20)]
    public void Runner_who_dodges_boards_kicks_harder(int upgrades)
    {
        Assert.InRange(KickedAt(330), 1.1f * KickedAt(0), 40);

        float KickedAt(float sideways)
        {
            using var run = WaitingRun.Start("Marquesh", upgrades: upgrades, runs: 9);
            run.Pointer.Down(540, 1000);
            run.Step(10);
            run.Pointer.Move(540 + sideways, 1000);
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

    /// <summary>Even without upgrades, a well-steered character bounces off a drum and flies between the goalposts.</summary>
    [Fact]
    public void First_kick_steered_against_the_wind_wins() =>
        Assert.True(Play("Estrago", -200).Won);

    /// <summary>Plays the third level with some upgrades: first unsteered, past all drums, and then steered onto one.</summary>
    [Fact]
    public void Landing_on_a_drum_leads_much_farther_than_landing_on_the_grass()
    {
        var over = Play("Estrago", 0, upgrades: 5, level: 2);
        Assert.False(over.Won);
        Assert.InRange(Play("Estrago", -300, upgrades: 5, level: 2).Distance, over.Distance * 1.3f, 200);
    }

    /// <summary>The character rolls over the grass, bounces off a drum and rolls over the grass again.</summary>
    [Fact]
    public void Rolling_character_turns_smoothly_through_a_bounce()
    {
        using var run = WaitingRun.Start("Estrago");
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => Swerve.IsNow, seconds: 20));
        RagdollController.Ins!.SetWholeRagdollVelocity(new Vector3(0, -5, 24));
        var roll = Search.First<HeadOverHeels>()!;
        var max = 0f;
        var last = 0f;
        Assert.True(run.StepUntil(() =>
        {
            max = Math.Max(max, Math.Abs(Maths.DeltaAngle(last, roll.Turned)));
            last = roll.Turned;
            return BoardManager.Instance!.CurrentBoardIs(Board.resultPage);
        }, seconds: 20));
        Assert.Contains(Search.All<Drum>(), static drum => !drum.Enabled);
        Assert.InRange(max, 5, 40);
    }

    /// <summary>On later levels the wind carries an unsteered character past all drums but the first.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Strong_kick_wins_without_drums(int level)
    {
        Assert.False(Play("Estrago", 0, upgrades: 3, level: level).Won);
        Assert.True(Play("Estrago", 0, upgrades: 30, level: level).Won);
    }

    /// <summary>
    /// Losses don't make the next throw stronger. With such hidden help, a player who always plays the same way would lose twice and then
    /// win.
    /// </summary>
    [Theory]
    [InlineData("Yorvane")]
    [InlineData("Helvoro")]
    [InlineData("Zumbrel")]
    [InlineData("Varnoque")]
    [InlineData("Ulvestra")]
    [InlineData("Dreskal")]
    [InlineData("Quenvoss")]
    [InlineData("Gorvatch")]
    public void Losses_do_not_make_the_throw_stronger(string edition)
    {
        // Launches by springs and wheels differ a little from run to run.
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
    public void Badly_timed_taps_never_shorten_the_flight(string edition)
    {
        var watched = Play(edition, null).Distance;
        Assert.All([0.3f, -0.3f], off => Assert.InRange(Play(edition, null, taps: TapOff(off)).Distance, watched * 0.98f, 100));
    }

    /// <summary>With the upgrades that the first level pays for, the second level still needs steering.</summary>
    [Theory]
    [InlineData("Helvoro")]
    [InlineData("Yorvane")]
    [InlineData("Corvash")]
    public void Second_level_is_not_won_by_only_holding(string edition) =>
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
    public void First_level_is_won_by_upgrades_without_steering(string edition)
    {
        Assert.False(Play(edition, 0).Won);
        Assert.All([12, 40], upgrades => Assert.True(Play(edition, 0, upgrades).Won));
    }

    [Fact]
    public void Ball_aimed_at_a_corner_scores()
    {
        ulong[] seeds = [1, 2, 3, 4];
        Assert.DoesNotContain(seeds, static seed => Play("Fenwarl", null, seed: seed).Won);
        Assert.All(seeds, static seed => Assert.True(Play("Fenwarl", seed % 2 == 0 ? 130 : -130, seed: seed).Won));
        // With four upgrades the ball is so fast that no goalkeeper stops it.
        Assert.All(seeds, static seed => Assert.True(Play("Fenwarl", null, upgrades: 4, seed: seed).Won));
    }

    /// <summary>
    /// In one edition, snowmen speed up the vehicle. In the other, all pumpkins slow it down except those with a face.
    /// </summary>
    [Theory]
    [InlineData("Bexhal", false)]
    [InlineData("Gorvatch", true)]
    public void Steering_to_the_right_objects_leads_farther(string edition, bool inAir)
    {
        var held = Play(edition, 0).Distance;
        Assert.InRange(Play(edition, 250, inAir: inAir).Distance, held * 1.1f, 400);
    }

    [Fact]
    public void Landing_between_two_pumpkins_costs_speed_only_once() =>
        Assert.InRange(Play("Gorvatch", 160, inAir: true).Distance, Play("Gorvatch", 0).Distance, 400);

    /// <summary>
    /// What the finger does depends on the edition: it aims a fire hose at flames, steers through gaps between mines, or follows a road of
    /// light.
    /// </summary>
    [Theory]
    [InlineData("Tavrinel", 1.1f)]
    [InlineData("Wendral", 1.1f)]
    [InlineData("Nexilo", 1.4f)]
    public void Steering_toward_each_next_object_leads_farther(string edition, float min) =>
        Assert.InRange(Play(edition, 0, follows: true).Distance, Play(edition, 0).Distance * min, 400);

    [Fact]
    public void Spraying_across_the_skip_button_does_not_end_the_run()
    {
        using var run = FireEngineInFlight();
        // The position of the button `Skip` is its upper right corner, so choose a point inside it.
        var skip = Search.Named("Skip")!.Transform.Position - new Vector3(100, 50, 0);
        Press(steps: 40);
        Assert.False(GameManager.skipWasUsed);
        // A short tap on the button skips the run, even if there is a burning rock behind it that the player could be spraying.
        var view = Camera.Main!.ScreenRay(new Vector2(skip.X, skip.Y));
        Search.First<FireHose>()!.fires[^1].Transform.Position = view.Origin + 40 * view.Direction;
        Press(steps: 6);
        Assert.True(GameManager.skipWasUsed);

        void Press(int steps)
        {
            run.Pointer.Down(skip.X, skip.Y);
            run.Step(steps);
            run.Pointer.Up();
            run.Step(5);
        }
    }

    [Fact]
    public void Spraying_over_the_skip_button_until_the_crash_does_not_skip_the_run()
    {
        using var run = FireEngineInFlight();
        var skip = Search.Named("Skip")!.Transform.Position - new Vector3(100, 50, 0);
        run.Pointer.Down(skip.X, skip.Y);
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
    public void Boat_steers_and_uses_its_boost_only_while_the_finger_is_down()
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
    public void Next_of_several_close_rings_is_drawn_largest()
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
            // Wait until the boat is behind the next ring, and check again.
            boat = ahead[0].Transform.Position.Z;
        }

        static float SizeOf(GapRing ring) => Array.Find(ring.Transform.Children, static part => part.Object.Name == "Ring")!.LocalScale.X;
    }

    [Fact]
    public void Following_the_road_of_light_wins() => Assert.True(Play("Nexilo", 0, follows: true).Won);

    [Fact]
    public void Car_can_steer_back_onto_the_road_of_light_after_falling_off()
    {
        using var run = FallOffLight(level: 0);
        Assert.True(run.StepUntil(static () => Search.First<LightRoad>() is { lights.Active: true }, seconds: 3));
        run.Step(10);
        // The line that shows the way starts at the car again, after the car has returned to the road.
        Assert.Equal(RearWheelDrive.WorldPos.Z, Search.First<Trajectory>()!.lineRenderer![0].Z, 3f);
    }

    [Fact]
    public void Second_fall_off_the_road_of_light_is_final()
    {
        using var run = FallOffLight(level: 1);
        Assert.True(run.StepUntil(static () => Search.First<LightRoad>() is { lights.Active: true }, seconds: 3));
        var road = Search.First<LightRoad>()!;
        var ramp = road.ramp.Transform.Position;
        NewCarCounterManager.Instance!.CarScript!.Rigid.Position = road.At(ramp.Z + 60) with { X = ramp.X } - 4 * Vector3.UnitY;
        Assert.True(run.StepUntil(() => !road.lights.Active, seconds: 1));
        Assert.False(run.StepUntil(() => road.lights.Active, seconds: 1));
    }

    /// <summary>Falls off the road in the first bend, without upgrades, and then steers to the ramp that leads back up.</summary>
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
    public void New_player_who_already_steers_is_told_what_to_steer_for(string edition, string key)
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
    public void Bumping_into_a_rival_pays_and_boosts()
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
                return paid && fastest > before + bump.min / 2;
            },
            seconds: 6));
    }

    /// <summary>
    /// The right moment for a tap depends on the edition: when the character touches the water, is above the stairs, or reaches a powder
    /// keg.
    /// </summary>
    [Theory]
    [InlineData("Zumbrel")]
    [InlineData("Ulvestra")]
    [InlineData("Varnoque")]
    public void Well_timed_taps_lengthen_the_flight(string edition)
    {
        var watched = Play(edition, null).Distance;
        Assert.InRange(Play(edition, null, taps: TapNow).Distance, watched * 1.1f, 100);
    }

    [Theory]
    [InlineData("Zumbrel")]
    [InlineData("Ulvestra")]
    [InlineData("Varnoque")]
    public void Constant_tapping_does_not_win(string edition)
    {
        var frame = 0;
        Assert.False(Play(edition, null, taps: () => ++frame % 20 == 0 ? new Vector2(540, 1000) : null).Won);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void Exploding_every_bomb_in_time_wins(int level) =>
        Assert.True(Play("Varnoque", null, taps: TapNow, level: level).Won);

    private static Vector2? TapNow() => TapHint.SecondsToBest is < 0.03f and > -0.1f ? new Vector2(540, 1000) : null;

    /// <summary>Taps once for each closing ring, too early or too late.</summary>
    /// <param name="seconds">Time before the best moment; negative: after it.</param>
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

    [Fact]
    public void Bouncing_on_every_sheet_leads_to_the_clinic()
    {
        Assert.False(Play("Brisolt", 0).Won);
        Assert.True(Play("Brisolt", 0, follows: true).Won);
    }

    /// <summary>Holding the finger makes the character slide over the ice into the goal.</summary>
    [Fact]
    public void Sliding_wins_where_the_same_throw_without_it_loses()
    {
        Assert.False(Play("Yorvane", null, upgrades: 4).Won);
        Assert.True(Play("Yorvane", 0, upgrades: 4).Won);
    }

    [Fact]
    public void Sliding_over_the_goal_line_scores()
    {
        using var run = WaitingRun.Start("Yorvane");
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => Swerve.IsNow, seconds: 10));
        Bring(SceneTarget.Ins!.EndPos with { Y = RagdollController.Ins!.position.Y } - 4 * Vector3.UnitZ, 9 * Vector3.UnitZ);
        Assert.True(run.StepUntil(static () => GameManager.win, seconds: 8));
    }

    /// <param name="up">Height above the ground, in metres. The crossbar is 6 m high.</param>
    [Theory]
    [InlineData(6.6f, 12, "way_rightward")]
    [InlineData(0.5f, 5.2f, "way_below")]
    public void Result_says_on_which_side_the_goal_was_missed(float sideways, float up, string key)
    {
        using var run = WaitingRun.Start("Estrago");
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => Swerve.IsNow, seconds: 10));
        run.Pointer.Up();
        Bring(SceneTarget.Ins!.EndPos + new Vector3(sideways, up, 2), 10 * Vector3.UnitZ);
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 20));
        var text = Core.Localization!.GetStringFormat(key, "1");
        Assert.True(run.StepUntil(() => Search.First<MissReason>()!.reason.Text == text, seconds: 5));
        Assert.Equal(Core.Localization.GetString("try_again"), ResultScreenManager.Instance!.titleTxt!.Text);
    }

    [Fact]
    public void Character_that_flies_between_the_posts_close_to_one_wins()
    {
        using var run = WaitingRun.Start("Estrago");
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => Swerve.IsNow, seconds: 10));
        run.Pointer.Up();
        var post = Search.First<MissDistance>()!.halfWidth;
        Bring(SceneTarget.Ins!.EndPos + new Vector3(post - 0.5f, 12, -2), 20 * Vector3.UnitZ);
        Assert.True(run.StepUntil(static () => GameManager.win, seconds: 1));
    }

    private static void Bring(Vector3 place, Vector3 speed)
    {
        var character = RagdollController.Ins!;
        var offset = place - character.ragdollMainRigid!.Position;
        foreach (var limb in character.ragdollObject!.AllBelow<Body>())
            limb.Position += offset;
        character.SetWholeRagdollVelocity(speed);
    }

    [Fact]
    public void Run_ends_after_a_truck_has_spun_around()
    {
        using var run = WaitingRun.Start("Ithrane");
        run.Pointer.Down(540, 1000);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript is { braking: true }, seconds: 20));
        run.Step(30);
        var truck = NewCarCounterManager.Instance!.CarScript!.Rigid;
        truck.Rotation = Maths.FromEuler(0, 180, 0) * truck.Rotation;
        truck.Velocity = -truck.Velocity;
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 25));
    }

    /// <param name="sideways">How far the held finger moves sideways, in pixels; null: it only taps.</param>
    /// <param name="taps">Called each frame; returns where the finger taps in it, or null.</param>
    /// <param name="follows">Whether the finger keeps steering: after a thrown character, otherwise toward the next fire or pickup.</param>
    /// <param name="inAir">Whether the finger moves only after the jump.</param>
    /// <param name="losses">How often the level was lost before.</param>
    private static (int Distance, bool Won) Play(
        string edition,
        float? sideways,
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
        // Weapons hit hardest in the green part of the scale.
        if (Search.First<PowerScale>() is { } scale)
            Assert.True(run.StepUntil(() => scale.IsInGreen, seconds: 3));
        run.Pointer.Down(540, 1000);
        if (Search.First<KickAim>() is not null)
            LetGoAt(run, sideways ?? 0);
        Assert.True(run.StepUntil(static () => GameManager.inGameplay, seconds: 3));
        run.Step(2);
        if (inAir)
            Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterJump, seconds: 10));
        if (sideways is { } offset)
            run.Pointer.Move(540 + offset, 1000);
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
                    run.Pointer.Move(540 + next.X * 31, 1000 + (next.Y - RampEnd) / Diving.MetresPerPixel);
                return BoardManager.Instance!.CurrentBoardIs(Board.resultPage);
            },
            seconds: 30));
        return (ResultScreenManager.Instance!.totalDistance, GameManager.win);
    }

    /// <summary>Aims and lets go. The kick has to wait until the player lets go, however long it takes.</summary>
    private static void LetGoAt(GameRun run, float sideways)
    {
        run.Step(30);
        run.Pointer.Move(540 + sideways, 1000);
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
