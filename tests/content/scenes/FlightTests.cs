using System.Globalization;
using Game;
using GameContent;
using Palvane;
using Palvane.Engine;
using Palvane.Localization;

namespace Content.Tests.Scenes;

public class FlightTests
{
    /// <summary>When the finger moves across a fifth of the screen, each vehicle must move sideways by 5 to 8.5 m.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void Vehicle_moves_sideways_as_far_as_the_finger_and_then_flies_straight(int vehicle)
    {
        using var run = Start();
        NewCarCounterManager.Instance!.ChangeCar(vehicle, false);
        Jump(run);
        Drag(run, 540, 756);
        run.Step(72);
        var body = NewCarCounterManager.Instance.CarScript!.Rigid;
        Assert.InRange(body.Position.X, 5, 8.5f);
        Assert.InRange(body.Velocity.X, -2, 2);
        Drag(run, 756, 540);
        run.Step(72);
        Assert.InRange(body.Position.X, -2, 2);
    }

    /// <summary>Many players move the finger on the ramp, although vehicles can't be steered there in this level.</summary>
    [Fact]
    public void Vehicle_flies_straight_on_when_the_finger_returns_to_its_start()
    {
        using var run = Start(level: 2);
        run.Step(30);
        run.Pointer.Down(540, 900);
        run.Step(30);
        Drag(run, 540, 740);
        var vehicle = NewCarCounterManager.Instance!.CarScript!;
        Assert.True(run.StepUntil(() => vehicle.afterJump, seconds: 30));
        run.Step(20);
        Drag(run, 740, 540);
        run.Step(72);
        Assert.InRange(vehicle.Rigid.Position.X, -1, 1);
    }

    [Theory]
    [InlineData(31)]
    [InlineData(34)]
    [InlineData(39)]
    public void Last_coins_lead_to_the_target(int level)
    {
        using var run = Start(level);
        var target = SceneTarget.Ins!;
        var disc = Bullseye.MiddleOf(target);
        var last = Search
            .All<CoinsTriggerAdd>()
            .Select(static coin => coin.Transform.Position)
            .Where(at => at.Z < disc.Z - 5)
            .MaxBy(static at => at.Z);
        Assert.InRange(Math.Abs(last.X - disc.X), 0, Bullseye.Size / 2 * target.Transform.Scale.X);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(3, true)]
    public void Steering_is_taught_on_the_ramp_only_where_vehicles_can_be_steered_there(int level, bool isTaught)
    {
        using var run = Start(level);
        run.Pointer.Down(540, 900);
        var hint = Search.First<SteeringHint>()!;
        var wasShown = false;
        Assert.True(
            run.StepUntil(
                () =>
                {
                    wasShown |= hint.IsShown;
                    return NewCarCounterManager.Instance!.CarScript!.afterJump;
                },
                seconds: 30
            )
        );
        Assert.Equal(isTaught, wasShown);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void Vehicle_is_drawn_with_its_nose_a_little_up_and_then_down(int level)
    {
        using var run = Start(level);
        Jump(run, 72);
        var vehicle = NewCarCounterManager.Instance!.CarScript!;
        Assert.InRange(Nose(), 3, 20);
        Assert.True(run.StepUntil(() => vehicle.Rigid.Velocity.Y < -10, seconds: 5));
        Assert.False(vehicle.afterFirstHit);
        Assert.InRange(Nose(), -20, 0);

        float Nose() => MathF.Asin(vehicle.inputRotationTrans!.Forward.Y) * Maths.ToDegrees;
    }

    [Fact]
    public void Crosswind_blows_a_vehicle_off_course_unless_the_player_steers_against_it()
    {
        using var run = Start(10, upgrades: 20);
        CarParameterManager.Instance!.ChangeTiresVal(20);
        Jump(run);
        var body = NewCarCounterManager.Instance!.CarScript!.Rigid;
        Assert.InRange(body.Position.X, -0.5f, 0.5f);
        var wind = Search.All<Crosswind>().MinBy(static one => one.Transform.Position.Z)!;
        Assert.True(run.StepUntil(() => body.Position.Z > wind.Transform.Position.Z + Crosswind.Length, seconds: 10));
        Assert.InRange(body.Position.X * Math.Sign(wind.carries), 4, 12);
    }

    /// <param name="beside">Until the ring turns green, the player steers to a point this many metres beside its middle.</param>
    [Theory]
    [InlineData(-4)]
    [InlineData(0)]
    [InlineData(4)]
    public void Vehicle_passes_a_green_ring_in_wind_when_the_finger_stays_still(float beside)
    {
        using var run = Start(10, upgrades: 20);
        CarParameterManager.Instance!.ChangeTiresVal(20);
        Jump(run);
        var vehicle = NewCarCounterManager.Instance!.CarScript!;
        var finger = 540f;
        var passed = 0;
        foreach (var ring in Search.All<RingLook>().OrderBy(static one => one.Transform.Position.Z).ToArray())
        {
            var wanted = 540 + (ring.Transform.Position.X + beside) * 31;
            for (; ring.Transform.Position.Z > vehicle.Rigid.Position.Z && ring.lit!.LocalScale.X == 0; run.Step(1))
                run.Pointer.Move(finger += Math.Clamp(wanted - finger, -20, 20), 900);
            var isGreen = ring.lit!.LocalScale.X > 0;
            run.StepUntil(() => vehicle.isOnWaterHit || ring.Transform.Position.Z < vehicle.Rigid.Position.Z - 5, seconds: 3);
            if (vehicle.isOnWaterHit)
                break;
            Assert.Equal(isGreen, ring.Get<AirThrow>()!.HasThrown);
            passed++;
        }
        Assert.InRange(passed, 2, 3);
    }

    [Fact]
    public void Driver_is_ejected_once_when_a_closed_vehicle_lands_in_the_sea()
    {
        using var run = Start(2);
        Jump(run);
        var vehicle = NewCarCounterManager.Instance!.CarScript!;
        var driver = vehicle.Below<RagdollVerySimpleController>(inactive: true)!;
        Assert.False(driver.Object.ActiveSelf);
        Assert.True(run.StepUntil(() => vehicle.isOnWaterHit, seconds: 20));
        run.Step(12);
        Assert.True(driver.Object.ActiveSelf);
        var flies = driver.mainRigid!;
        var floats = vehicle.Rigid;
        Assert.True(flies.Position.Y > floats.Position.Y + 2);
        var speed = flies.Velocity;
        floats.Velocity = new Vector3(0, 0, 30);
        driver.HandleRWDFirstCollision();
        Assert.Equal(speed, flies.Velocity);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void Quick_swipe_banks_the_vehicle_at_once(int side)
    {
        using var run = Start();
        Jump(run);
        run.Pointer.Move(540 + side * 240, 900);
        run.Step(10);
        Assert.InRange(NewCarCounterManager.Instance!.CarScript!.targetInputRotation * -side, 15, 90);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(12)]
    public void Pickups_hang_at_flight_height_for_weak_and_strong_vehicles(int upgrades)
    {
        using var run = Start();
        CarParameterManager.Instance!.ChangeEngineVal(upgrades);
        CarParameterManager.Instance.ChangeTiresVal(upgrades);
        Jump(run);
        var body = NewCarCounterManager.Instance!.CarScript!.Rigid;
        var stops = Search.First<FlightStops>()!.Transform.Children.ToArray();
        var met = 0;
        for (var frames = 0; frames < 400 && body.Position.Z < 120; frames++)
        {
            run.Step(1);
            foreach (var stop in stops)
            {
                if (Math.Abs(stop.Position.Z - body.Position.Z) > 0.5f)
                    continue;
                met++;
                Assert.InRange(stop.Position.Y - body.Position.Y, -1.8f, 3.8f);
            }
        }
        Assert.True(met > 3);
    }

    [Fact]
    public void Boards_vanish_before_the_edge_of_the_screen_cuts_them_off()
    {
        const float cut = 0.08f;
        using var run = Start();
        Jump(run);
        var boards = Search.All<HiddenWhenCut>().ToArray();
        var body = NewCarCounterManager.Instance!.CarScript!.Rigid;
        var camera = Camera.Main!;
        var seen = 0;
        for (var frames = 0; frames < 400 && body.Position.Z < 80; frames++)
        {
            run.Step(1);
            foreach (var board in boards)
            {
                if (board.Transform.LocalScale.X < 1)
                    continue;
                var left = camera.WorldToViewport(board.Transform.ToWorld(new(-board.half, 0, 0)));
                var right = camera.WorldToViewport(board.Transform.ToWorld(new(board.half, 0, 0)));
                Assert.InRange(Math.Min(left.X, right.X), -cut, 1);
                Assert.InRange(Math.Max(left.X, right.X), 0, 1 + cut);
                seen++;
            }
        }
        Assert.True(seen > 0);
        Assert.Contains(boards, static board => board.Transform.LocalScale.X == 0);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(5, 8)]
    [InlineData(13, 22)]
    public void Steering_into_boosts_leads_farther_than_flying_straight(int level, int upgrades) =>
        Assert.True(Fly(level, upgrades, SidewaysOf) > 1.1f * Fly(level, upgrades, static _ => 0));

    /// <summary>
    /// Tests only later levels. In the first ones, rings also carry a vehicle farther if it is always steered to one side.
    /// </summary>
    [Theory]
    [InlineData(12, 23)]
    [InlineData(13, 25)]
    public void Steering_into_boosts_leads_farther_than_holding_to_one_side(int level, int upgrades)
    {
        var steered = Fly(level, upgrades, SidewaysOf);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            Assert.True(steered > 1.1f * Fly(level, upgrades, _ => side * AirSteering.Reach));
    }

    /// <param name="beside">Until the vehicle is near a ring, the player steers to a point this many metres beside the ring's
    /// middle.</param>
    /// <param name="min">The minimum number of rings that the vehicle passes through.</param>
    [Theory]
    [InlineData(2, 0, 2)]
    [InlineData(2, -3.4f, 2)]
    [InlineData(3, 4.4f, 0)]
    [InlineData(7, -2.5f, 2)]
    [InlineData(9, 3.2f, 3)]
    public void Ring_lights_up_early_if_and_only_if_the_vehicle_will_pass_through_it(int level, float beside, int min)
    {
        using var run = Start(level, upgrades: 2 * level + 2);
        CarParameterManager.Instance!.ChangeTiresVal(2 * level + 2);
        Jump(run, after: 0);
        var vehicle = NewCarCounterManager.Instance!.CarScript!;
        var rings = Search
            .All<RingLook>()
            .Where(static one => one.Transform.Position.Z > 0)
            .OrderBy(static one => one.Transform.Position.Z)
            .ToArray();
        // Aim at the ring's original place. Rings may move toward the vehicle, so a vehicle that follows a ring always hits it.
        var homes = Array.ConvertAll(rings, static one => one.Transform.Parent!.Position.X);
        var early = new bool[rings.Length];
        var late = new bool[rings.Length];
        var next = 0;
        for (var (frames, finger) = (0, 540f); frames < 1200 && !vehicle.afterFirstHit; frames++, run.Step(1))
        {
            next = Array.FindIndex(rings, one => one.Transform.Position.Z > vehicle.Rigid.Position.Z);
            if (next < 0)
                break;
            for (var i = next; i < rings.Length; i++)
            {
                late[i] = rings[i].lit!.LocalScale.X > 0;
                if (SecondsTo(i) > 0.6f)
                    early[i] = late[i];
            }
            if (SecondsTo(next) > 0.65f)
                finger += Math.Clamp(540 + (homes[next] + rings[next].Transform.LocalPosition.X + beside) * 31 - finger, -30, 30);
            run.Pointer.Move(finger, 900);
        }
        var passed = next < 0 ? rings.Length : next;
        var thrown = rings.Take(passed).Select(static one => one.Get<AirThrow>()!.HasThrown).ToArray();
        Assert.InRange(thrown.Count(static one => one), min, passed);
        Assert.Equal(thrown, late.Take(passed));
        Assert.Equal(thrown, early.Take(passed));

        float SecondsTo(int ring) => (rings[ring].Transform.Position.Z - vehicle.Rigid.Position.Z) / vehicle.Rigid.Velocity.Z;
    }

    /// <summary>
    /// A vehicle that isn't steered passes the first ring on the ring's right. The camera must not stand where the vehicle hides
    /// the ring.
    /// </summary>
    [Theory]
    [InlineData(3)]
    [InlineData(4)]
    public void Ring_on_the_left_appears_above_the_roof_and_left_of_the_target(int level)
    {
        using var run = Start(level, upgrades: 2 * level);
        CarParameterManager.Instance!.ChangeTiresVal(2 * level);
        Jump(run);
        var body = NewCarCounterManager.Instance!.CarScript!.Rigid;
        var ring = Search.All<RingLook>().Where(static one => one.Transform.Position.Z > 20).MinBy(static one => one.Transform.Position.Z)!;
        Assert.True(run.StepUntil(() => Seconds() < 0.7f, seconds: 3));
        for (; Seconds() > 0.4f; run.Step(1))
        {
            var seen = Camera.Main!.WorldToViewport(ring.rim.Position);
            var target = TargetOutline.InPicture(Camera.Main)!.Value;
            var roof = Camera.Main.WorldToViewport(body.Position + Vector3.UnitY);
            Assert.True(seen.X < target.Middle.X - 0.1f && seen.Y > roof.Y, $"{seen}, target {target}, roof {roof}");
        }

        float Seconds() => (ring.Transform.Position.Z - body.Position.Z) / body.Velocity.Z;
    }

    /// <summary>Rings move toward a vehicle that is steered toward them. It is enough to steer 40 % of the way to a ring.</summary>
    [Theory]
    [InlineData(12)]
    [InlineData(16)]
    public void Rings_come_to_meet_a_vehicle_that_steers_toward_them(int upgrades)
    {
        foreach (var level in (ReadOnlySpan<int>)[7, 8, 9])
        {
            using var run = Start(level, upgrades);
            CarParameterManager.Instance!.ChangeTiresVal(upgrades);
            Jump(run);
            var vehicle = NewCarCounterManager.Instance!.CarScript!;
            var first = Search
                .All<RingLook>()
                .Select(static one => one.Get<AirThrow>()!)
                .Where(static one => one.Transform.Position.Z > 0 && one.strength <= 1)
                .MinBy(static one => one.Transform.Position.Z)!;
            Drag(run, 540, 540 + 31 * 0.8f * first.Transform.Position.X);
            run.StepUntil(() => first.HasThrown || vehicle.afterFirstHit, seconds: 10);
            Assert.True(first.HasThrown, $"level {level + 1}");
        }
    }

    /// <summary>Rings must not move between attempts, so that players can use what they have learned in a lost run.</summary>
    [Fact]
    public void Rings_hang_in_the_same_places_in_each_attempt()
    {
        var tries = new List<string>();
        for (var lost = 0; lost < 3; lost++)
        {
            using var run = Start(level: 2);
            Preferences.Set("AttemptsPerLevel", lost);
            Chance.Seed((ulong)lost);
            OpenMenu(run);
            tries.Add(string.Join(' ', Search.All<AirThrow>().Select(static one => $"{one.Transform.Position}")));
        }
        Assert.Single(tries.Distinct());
    }

    /// <summary>For each metre to the target, the rings pay 0.5 to 0.9 coins in total.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(4)]
    [InlineData(12)]
    public void All_rings_together_pay_by_the_distance_not_by_their_number(int level)
    {
        using var run = Start(level);
        var flight = Search.First<FlightStops>()!;
        var pay = 0f;
        foreach (
            var ring in flight.AllBelow<AirThrow>()
                .Select(static ring => ring.Get<CoinsTriggerAdd>()!)
                .OrderBy(static ring => ring.Transform.Position.Z)
                .ToArray()
        )
        {
            pay += ring.pointsToAdd.X;
            flight.RaiseRings(ring.Transform.Position.Z + 0.1f);
        }
        Assert.InRange(pay / SceneTarget.Ins!.Transform.Position.Z, 0.5f, 0.9f);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(12)]
    public void Next_ring_does_not_cover_the_target_and_is_back_in_place_on_arrival(int level)
    {
        using var run = Start(level, upgrades: 2 * level);
        Jump(run);
        var vehicle = NewCarCounterManager.Instance!.CarScript!;
        var rings = Search.All<RingLook>().OrderBy(static one => one.Transform.Position.Z).ToArray();
        var seen = 0;
        var covering = 0;
        for (var frames = 0; frames < 400 && !vehicle.afterFirstHit; frames++, run.Step(1))
        {
            if (Array.Find(rings, one => one.Transform.Position.Z > vehicle.Rigid.Position.Z) is not { } next)
                break;
            var seconds = (next.Transform.Position.Z - vehicle.Rigid.Position.Z) / vehicle.Rigid.Velocity.Z;
            if (seconds < 0.04f)
                Assert.InRange(next.rim.LocalPosition.Y, -1, 1);
            if (seconds is < 0.6f or > 1.1f)
                continue;
            seen++;
            covering += TargetOutline.Touches(next.rim.Position, next.radius * 0.7f) ? 1 : 0;
        }
        Assert.InRange(seen, 30, 1000);
        Assert.InRange(covering, 0, seen / 5);
    }

    /// <summary>Only the vehicle's look rolls over. Its body stays upright and collects coins as usual.</summary>
    [Theory]
    [InlineData(2, 5)]
    [InlineData(10, 21)]
    public void Barrel_roll_over_the_sea_changes_neither_the_course_nor_the_coins(
        int level,
        int upgrades
    )
    {
        using var run = Start(level, upgrades);
        Jump(run, after: 0);
        var vehicle = NewCarCounterManager.Instance!.CarScript!;
        var coins = Search.First<AirCoinArc>()!.coins;
        var isRolled = false;
        var met = 0;
        for (var frames = 0; frames < 150; frames++)
        {
            run.Step(1);
            isRolled |= Math.Abs(vehicle.Get<BarrelRoll>()!.Angle) is > 150 and < 210;
            Assert.InRange(vehicle.Transform.Up.Y, 0.7f, 1);
            foreach (var coin in coins)
            {
                if (coin.Position.Z - vehicle.Rigid.Position.Z is < 0 or > 10)
                    continue;
                met++;
                Assert.Equal(coin.Parent!.Position, coin.Position);
            }
        }
        Assert.True(isRolled);
        Assert.True(met > 10);
        Assert.Equal(0, vehicle.Get<BarrelRoll>()!.Angle);
        Assert.Equal(1, PointsManager.Instance!.currentPoints[(int)PointsType.barrelRolls]);
    }

    /// <summary>
    /// The second stunt takes place when the name of the first one has already faded, but the panel that shows it is still active.
    /// </summary>
    [Fact]
    public void Second_stunt_in_a_flight_shows_its_name_too()
    {
        using var run = Start(level: 12, upgrades: 23);
        Jump(run, after: 20);
        var name = Search.All<PaymentMover>().Single(static one => one.aloft != null).Transform;
        PointsManager.Instance!.AddRoll(360);
        Assert.True(run.StepUntil(() => name.LocalScale.X > 0.5f, seconds: 0.5f));
        Assert.True(run.StepUntil(() => name.LocalScale.X < 0.1f, seconds: 2));
        PointsManager.Instance.AddRoll(360);
        Assert.True(run.StepUntil(() => name.LocalScale.X > 0.5f, seconds: 0.5f));
        Assert.False(NewCarCounterManager.Instance!.CarScript!.afterFirstHit);
    }

    /// <summary>Vehicles get faster from round to round. They still have to land on the ship or the bridge, where they jump again.</summary>
    /// <param name="level">A later visit to the ship or the bridge.</param>
    [Theory]
    [InlineData(59, 90)]
    [InlineData(86, 140)]
    [InlineData(54, 80)]
    [InlineData(81, 130)]
    public void Steering_straight_to_the_target_wins_on_later_visits_to_ship_and_bridge(int level, int upgrades)
    {
        using var run = Start(level, upgrades, vehicle: 5);
        CarParameterManager.Instance!.ChangeTiresVal(upgrades);
        Jump(run, after: 0);
        var middle = Bullseye.MiddleOf(SceneTarget.Ins!).X;
        Drag(run, 540, 540 + 31 * middle);
        run.StepUntil(static () => GameManager.win || BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 20);
        Assert.True(GameManager.win);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void First_level_is_won_without_upgrades_if_and_only_if_the_player_steers_into_the_rings(bool steers)
    {
        using var run = Start();
        Jump(run);
        SteerUntilHit(run, steers ? SidewaysOf : static _ => 0);
        run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 20);
        Assert.Equal(steers, GameManager.win);
    }

    /// <summary>After the hit, the wreck sinks to the ground. The result must still tell the height of the hit.</summary>
    /// <param name="level">A level with a hanging target, or one with a target on a cliff.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(21)]
    public void Result_tells_how_low_the_vehicle_was_when_it_hit_something(int level)
    {
        using var run = Start(level);
        Jump(run);
        var target = SceneTarget.Ins!;
        var body = NewCarCounterManager.Instance!.CarScript!.Rigid;
        body.Get<RigidMoveOnInput>()!.Enabled = false;
        body.Position = target.EndPos + new Vector3(0, 7, -16);
        body.Velocity = new Vector3(0, -10, 30);
        Assert.True(run.StepUntil(() => target.MissedBy.Y < 0, seconds: 3));
        run.Step(5);
        var miss = target.MissedBy;
        run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 20);
        Assert.Equal(miss, target.MissedBy);
    }

    /// <summary>The wall stops the lower of these flights before the target. The higher one passes below the target.</summary>
    [Fact]
    public void Better_flight_misses_the_target_by_less()
    {
        Assert.InRange(MissOf(height: 8.5f), 1, MissOf(height: 8));

        static float MissOf(float height)
        {
            using var run = Start(level: 11);
            Jump(run);
            var target = SceneTarget.Ins!;
            var body = NewCarCounterManager.Instance!.CarScript!.Rigid;
            body.Get<RigidMoveOnInput>()!.Enabled = false;
            // First wait until the push of the jump is over, because it would carry the vehicle over the wall.
            Place(before: 100);
            run.Step(20);
            Place(before: 19);
            Assert.True(run.StepUntil(() => target.MissedBy.Y < 0, seconds: 3));
            return -target.MissedBy.Y;

            void Place(float before)
            {
                body.Position = new Vector3(0, height, target.EndPos.Z - before);
                body.Velocity = new Vector3(0, -21, 99);
            }
        }
    }

    private static float SidewaysOf(Transform? next) => next?.Position.X ?? 0;

    /// <param name="aim">Where to steer, in metres from the course's middle, given the next ring or jet.</param>
    /// <returns>The distance to the first hit, in metres.</returns>
    private static float Fly(int level, int upgrades, Func<Transform?, float> aim)
    {
        using var run = Start(level);
        CarParameterManager.Instance!.ChangeEngineVal(upgrades);
        CarParameterManager.Instance.ChangeTiresVal(upgrades);
        Jump(run);
        return SteerUntilHit(run, aim);
    }

    private static float SteerUntilHit(GameRun run, Func<Transform?, float> aim)
    {
        var vehicle = NewCarCounterManager.Instance!.CarScript!;
        var throws = Search.All<AirThrow>().Select(static one => one.Transform).OrderBy(static one => one.Position.Z).ToArray();
        for (var (frames, finger) = (0, 540f); frames < 1200 && !vehicle.afterFirstHit; frames++, run.Step(1))
        {
            finger += Math.Clamp(540 + aim(Array.Find(throws, one => one.Position.Z > vehicle.Rigid.Position.Z)) * 31 - finger, -20, 20);
            run.Pointer.Move(finger, 900);
        }
        return vehicle.Rigid.Position.Z;
    }

    /// <summary>Players see the first ring shortly before the jump, and steer to it at once.</summary>
    [Theory]
    [InlineData(150)]
    [InlineData(950)]
    public void Steering_shortly_before_the_jump_costs_no_height(float finger)
    {
        using var run = Start(level: 13, upgrades: 22);
        run.Pointer.Down(540, 900);
        var vehicle = NewCarCounterManager.Instance!.CarScript!;
        Assert.True(run.StepUntil(() => vehicle.Rigid.Position.Z > -35, seconds: 30));
        run.Pointer.Move(finger, 900);
        Assert.True(run.StepUntil(() => vehicle.afterJump, seconds: 5));
        var rise = vehicle.Rigid.Velocity.Y;
        run.Step(20);
        Assert.InRange(vehicle.Rigid.Velocity.Y, rise - 1, rise + 10);
    }

    /// <summary>
    /// The boost pushes toward the vehicle's nose. If the ramp's end turned the nose, a vehicle with more upgrades could fly lower.
    /// </summary>
    [Fact]
    public void Ramp_end_does_not_turn_the_vehicle()
    {
        using var run = Start(level: 28, upgrades: 54);
        Jump(run);
        Assert.InRange(NoseOf(NewCarCounterManager.Instance!.CarScript!), Levels.JumpAngle - 0.5f, Levels.JumpAngle + 0.5f);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(42)]
    public void Bathtub_does_not_tip_forward_when_it_lands_on_the_ship(int upgrades)
    {
        using var run = Start(level: 17, upgrades, vehicle: 4);
        Jump(run);
        var vehicle = NewCarCounterManager.Instance!.CarScript!;
        Assert.True(run.StepUntil(() => !vehicle.allWheelsInAir, seconds: 5));
        for (var frames = 0; frames < 40; frames++)
        {
            run.Step(1);
            Assert.InRange(NoseOf(vehicle), -15, 15);
        }
    }

    /// <returns>How far the vehicle's nose points up, in degrees.</returns>
    private static float NoseOf(RearWheelDrive vehicle) => MathF.Asin(vehicle.Transform.Forward.Y) * Maths.ToDegrees;

    [Fact]
    public void Holding_again_after_a_stop_on_the_ramp_drives_on()
    {
        using var run = Start();
        run.Pointer.Down(540, 900);
        run.Step(72);
        run.Pointer.Up();
        run.Step(400);
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterJump, seconds: 10));
    }

    [Fact]
    public void Letting_go_briefly_in_the_air_costs_no_speed_after_a_push_start()
    {
        using var run = Start(level: 5);
        Assert.NotNull(Search.First<StartBoostForce>());
        Jump(run);
        run.Pointer.Up();
        run.Step(10);
        run.Pointer.Down(540, 900);
        run.Step(5);
        Assert.True(NewCarCounterManager.Instance!.CarScript!.Rigid.Velocity.Z > 25);
    }

    [Fact]
    public void Tap_on_the_result_screen_does_not_start_the_wreck_after_a_push_start()
    {
        using var run = Start(level: 5);
        Jump(run);
        Assert.True(run.StepUntil(static () => !GameManager.inGameplay, seconds: 60));
        run.Pointer.Up();
        run.Step();
        run.Pointer.Down(540, 900);
        run.Step(5);
        Assert.False(NewCarCounterManager.Instance!.CarScript!.Enabled);
    }

    [Fact]
    public void Curtain_of_water_does_not_turn_the_vehicle()
    {
        using var run = Start(level: 5, upgrades: 10);
        Jump(run);
        var vehicle = NewCarCounterManager.Instance!.CarScript!;
        var max = 0f;
        Assert.True(
            run.StepUntil(
                () => (max = Math.Max(max, Math.Abs(vehicle.Transform.Forward.X))) > 0.2f || vehicle.Rigid.Position.Z > 90,
                seconds: 5
            )
        );
        Assert.InRange(max, 0, 0.2f);
    }

    [Fact]
    public void Camera_follows_the_vehicle_through_a_teleport_ring()
    {
        using var run = Start(level: 6);
        Jump(run);
        var vehicle = NewCarCounterManager.Instance!.CarScript!.Transform;
        Drag(run, 540, 540 + Math.Sign(Search.First<Teleport>()!.Transform.Position.X) * 270);
        var last = vehicle.Position.Z;
        Assert.True(run.StepUntil(() => -last + (last = vehicle.Position.Z) > 20, seconds: 5));
        run.Step(15);
        Assert.InRange(Vector3.Distance(vehicle.Position, Camera.Main!.Transform.Position), 4, 16);
    }

    /// <summary>Parts that the vehicle has lost may fly on into rings or coins that the vehicle itself has missed.</summary>
    [Fact]
    public void Loose_parts_of_the_vehicle_collect_nothing()
    {
        using var run = Start();
        Jump(run);
        var vehicle = NewCarCounterManager.Instance!.CarScript!;
        var part = vehicle.AllBelow<CarPart>().First();
        var prize = new SceneObject("Prize");
        prize.Add<SphereCollider>().Radius = 3;
        var gain = prize.Add<CoinsTriggerAdd>();
        prize.Transform.Position = vehicle.Rigid.Position + new Vector3(0, 60, 0);
        part.EnableRigid();
        part.Get<Body>()!.Position = prize.Transform.Position;
        run.Step(3);
        Assert.True(gain.Enabled);
        vehicle.Rigid.Position = prize.Transform.Position;
        run.Step(3);
        Assert.False(gain.Enabled);
    }

    /// <summary>
    /// The target of the first level can't be missed sideways. In later levels, even the strongest vehicle can miss the target.
    /// </summary>
    [Theory]
    [InlineData(0, false, true)]
    [InlineData(1, false, false)]
    [InlineData(4, false, false)]
    [InlineData(4, true, true)]
    [InlineData(8, false, false)]
    public void Later_targets_are_missed_by_a_vehicle_that_stays_off_to_the_side(int level, bool comesBack, bool wins)
    {
        using var run = Start(level, upgrades: 40);
        CarParameterManager.Instance!.ChangeTiresVal(40);
        Jump(run);
        // Steer away from the target.
        var edge = SceneTarget.Ins!.Transform.Position.X < 0 ? 1080 : 0;
        Drag(run, 540, edge);
        var body = NewCarCounterManager.Instance!.CarScript!.Rigid;
        var target = SceneTarget.Ins!.EndPos.Z;
        Assert.True(run.StepUntil(() => body.Position.Z > target - 100, seconds: 20));
        if (comesBack)
            Drag(run, edge, 540);
        run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 20);
        Assert.True(body.Position.Z > target);
        Assert.Equal(wins, GameManager.win);
    }

    /// <summary>The given number of upgrades is enough to win the level. With more upgrades, the player must win too.</summary>
    [Theory]
    [InlineData(0, 6)]
    [InlineData(3, 14)]
    [InlineData(7, 24)]
    public void More_upgrades_never_lose_a_level(int level, int upgrades)
    {
        foreach (var more in (ReadOnlySpan<int>)[0, 6, 40])
        {
            using var run = Start(level, upgrades + more);
            CarParameterManager.Instance!.ChangeTiresVal(upgrades + more);
            Jump(run);
            run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 20);
            Assert.True(GameManager.win, $"{upgrades + more} upgrades");
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(11)]
    public void Lost_tries_do_not_make_a_level_easier(int attempt)
    {
        using var run = Start(level: 1);
        Preferences.Set("AttemptsPerLevel", attempt - 1);
        Jump(run);
        run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 20);
        Assert.False(GameManager.win);
    }

    [Theory]
    [InlineData(0, 0, false, "green_rings")]
    [InlineData(5, 12, false, "aim_jets")]
    [InlineData(5, 6, true, "upgrades_carry")]
    [InlineData(6, 10, true, "aim_door")]
    public void Advice_after_a_short_flight_names_missed_boosts_before_upgrades(
        int level,
        int upgrades,
        bool catches,
        string advice
    )
    {
        using var run = Start(level, upgrades);
        Jump(run);
        if (catches)
        {
            // Let the vehicle catch all rings and jets, but without any effect on its flight.
            foreach (var one in Search.All<AirThrow>())
            {
                one.lift = 0;
                one.push = 0;
                one.Throw(NewCarCounterManager.Instance!.CarScript!.Rigid);
            }
        }
        run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 20);
        run.Step(2);
        Assert.Equal(advice, Search.First<MissAdvice>()!.text.LocalizedStringKey);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Players_who_lift_the_finger_early_are_told_to_hold_longer(bool holdsAgain)
    {
        using var run = Start(level: 3);
        if (holdsAgain)
        {
            run.Step(30);
            run.Pointer.Down(540, 900);
            run.Step(30);
            run.Pointer.Up();
            run.Step(400);
        }
        Jump(run, after: 0);
        if (!holdsAgain)
            run.Pointer.Up();
        run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 20);
        run.Step(2);
        Assert.Equal("hold_longer", Search.First<MissAdvice>()!.text.LocalizedStringKey);
    }

    /// <summary>
    /// The vehicle flies past the target, slides past it after an early landing, or falls into the gorge beside the bridge.
    /// </summary>
    [Theory]
    [InlineData(2, 21, "bright_target")]
    [InlineData(15, 27, "move_less")]
    [InlineData(27, 37, "move_less")]
    public void Advice_after_steering_too_far_depends_on_where_the_vehicle_landed(int level, int upgrades, string advice)
    {
        using var run = Start(level, upgrades, vehicle: 5);
        CarParameterManager.Instance!.ChangeTiresVal(upgrades);
        Jump(run);
        Drag(run, 540, 140);
        run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 30);
        run.Step(2);
        Assert.Equal(advice, Search.First<MissAdvice>()!.text.LocalizedStringKey);
        // The result screen tells on which side the vehicle missed the target only if it flew as far as the target.
        Assert.Equal(advice == "bright_target", Search.First<MissReason>()!.reason.Object.ActiveSelf);
    }

    [Fact]
    public void First_run_goes_on_when_the_finger_is_lifted_at_the_crash()
    {
        using var run = Start();
        Preferences.Set("attemptsEndCounter", 0);
        OpenMenu(run);
        Jump(run);
        var body = NewCarCounterManager.Instance!.CarScript!.Rigid;
        Assert.True(run.StepUntil(() => body.Velocity.Z < 10, seconds: 10));
        run.Pointer.Up();
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 20));
    }

    /// <param name="steered">How far the finger steers, as a fraction of the way to the first ring.</param>
    [Theory]
    [InlineData(7, 0, false, "green_rings")]
    [InlineData(7, 0, true, "upgrades_carry")]
    [InlineData(8, 0.45f, true, "move_farther")]
    [InlineData(7, 2.5f, true, "move_less")]
    [InlineData(7, -1, true, "green_rings")]
    public void Advice_after_missed_rings_depends_on_how_the_player_steered(int level, float steered, bool canBuy, string advice)
    {
        var upgrades = 3 * level / 2 + 2;
        using var run = Start(level, upgrades);
        CarParameterManager.Instance!.ChangeTiresVal(upgrades);
        if (canBuy)
            CoinsManager.Instance!.AddCoins(100_000, false, false);
        Jump(run);
        // Let rings have no effect on the flight, so that the vehicle always misses the target.
        foreach (var ring in Search.All<AirThrow>())
        {
            ring.lift = 0;
            ring.push = 0;
        }
        var sideways = Search.All<AirThrow>().MinBy(static ring => ring.Transform.Position.Z)!.Transform.Position.X;
        Drag(run, 540, 540 + 31 * sideways * steered);
        run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 20);
        run.Step(2);
        Assert.Equal(advice, Search.First<MissAdvice>()!.text.LocalizedStringKey);
    }

    [Fact]
    public void Players_who_flew_past_below_the_target_are_not_told_to_fly_farther()
    {
        using var run = Start(level: 7);
        CoinsManager.Instance!.AddCoins(100_000, false, false);
        Jump(run);
        var body = NewCarCounterManager.Instance!.CarScript!.Rigid;
        body.Position = SceneTarget.Ins!.Transform.ToWorld(new Vector3(0, Bullseye.Foot - 2, 4));
        run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 20);
        run.Step(2);
        Assert.True(SceneTarget.Ins!.MissedBy.Y < 0);
        Assert.Equal("green_rings", Search.First<MissAdvice>()!.text.LocalizedStringKey);
    }

    /// <param name="steered">How far the finger steers, as a fraction of the way to the first ring.</param>
    [Theory]
    [InlineData(0, false)]
    [InlineData(0.15f, true)]
    [InlineData(0.9f, false)]
    public void Steering_lesson_appears_in_flight_when_the_finger_moves_too_little(float steered, bool isTold)
    {
        using var run = Start(level: 3, upgrades: 5);
        Jump(run);
        Drag(run, 540, 540 + 31 * steered * Search.All<AirThrow>().MinBy(static ring => ring.Transform.Position.Z)!.Transform.Position.X);
        Assert.Equal(isTold, run.StepUntil(static () => Search.First<FartherLesson>()!.IsNow, seconds: 1.8f));
    }

    [Fact]
    public void Steering_lesson_counts_once_per_flight_even_if_the_finger_is_lifted()
    {
        using var run = Start(level: 3, upgrades: 5);
        Jump(run);
        var finger = 540 + 31 * 0.15f * Search.All<AirThrow>().MinBy(static ring => ring.Transform.Position.Z)!.Transform.Position.X;
        Drag(run, 540, finger);
        Assert.True(run.StepUntil(static () => Search.First<FartherLesson>()!.IsNow, seconds: 1.8f));
        run.Pointer.Up();
        run.Step(3);
        Assert.True(Search.First<FartherLesson>()!.IsNow);
        run.Pointer.Down(finger, 700);
        run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterFirstHit, seconds: 10);
        Assert.Equal(1, Preferences.Get("fartherLessons", 0));
    }

    [Fact]
    public void Sheep_behind_the_distance_counter_is_hidden_with_its_head()
    {
        using var run = Start(level: 14, upgrades: 26);
        var sheep = Search.All<Sheep>().Select(static one => one.AllBelow<MeshRenderer>().ToArray()).ToArray();
        Jump(run);
        var hidden = 0;
        while (NewCarCounterManager.Instance!.CarScript is { afterFirstHit: false, Rigid.Position: var at } && at.Z < 140)
        {
            run.Step(1);
            // Check only sheep beyond the vehicle. Nearer ones may be hidden because they stand between the camera and the vehicle.
            foreach (var parts in sheep.Where(parts => parts[0].Transform.Position.Z > at.Z + 4))
            {
                Assert.Equal(parts[0].Enabled, parts[1].Enabled);
                hidden += parts[0].Enabled ? 0 : 1;
            }
        }
        Assert.NotEqual(0, hidden);
    }

    /// <summary>The player doesn't steer in either flight, and buys one boost upgrade between the two flights.</summary>
    [Theory]
    [InlineData(3, 2)]
    [InlineData(8, 10)]
    [InlineData(13, 20)]
    public void One_upgrade_after_a_loss_makes_the_next_flight_longer(int level, int upgrades)
    {
        var second = EndOf(attempt: 2);
        var first = EndOf(attempt: 1);
        Assert.True(second > first * 1.01f, $"{first} m, then {second} m");

        float EndOf(int attempt)
        {
            using var run = Start(level, upgrades);
            CarParameterManager.Instance!.ChangeTiresVal(upgrades + attempt - 1);
            Preferences.Set("AttemptsPerLevel", attempt - 1);
            Jump(run);
            return DistanceAboveHeaps(run);
        }
    }

    [Theory]
    [InlineData(3, 6)]
    [InlineData(12, 20)]
    public void Flight_height_does_not_depend_on_the_first_losses(int level, int upgrades)
    {
        float[] heights = [HeightAfter(0), HeightAfter(1), HeightAfter(12)];
        Assert.True(heights.Max() - heights.Min() < 0.5f, string.Join(", ", heights));

        float HeightAfter(int losses)
        {
            using var run = Start(level, upgrades);
            CarParameterManager.Instance!.ChangeTiresVal(upgrades);
            Preferences.Set("AttemptsPerLevel", losses);
            Jump(run);
            var body = NewCarCounterManager.Instance!.CarScript!.Rigid;
            Assert.True(run.StepUntil(() => body.Position.Z > 90, seconds: 5));
            return body.Position.Y;
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(9)]
    public void Each_engine_upgrade_and_each_better_vehicle_raises_the_jump_speed(int level)
    {
        var speeds = new List<float>();
        foreach (var (vehicle, upgrades) in (ReadOnlySpan<(int, int)>)[(0, 12), (0, 13), (0, 14), (1, 14), (5, 14)])
        {
            using var run = Start(level, vehicle: vehicle);
            CarParameterManager.Instance!.ChangeEngineVal(upgrades);
            Jump(run, after: 0);
            speeds.Add(NewCarCounterManager.Instance!.CarScript!.Rigid.Velocity.Z);
        }
        Assert.All(speeds.Zip(speeds.Skip(1)), static pair => Assert.True(pair.Second > pair.First * 1.008f, $"{pair}"));
    }

    [Theory]
    [InlineData(3)]
    [InlineData(6)]
    [InlineData(10)]
    [InlineData(14)]
    public void Engine_reaches_its_speed_limit_on_every_ramp(int level)
    {
        using var run = Start(level, upgrades: 14);
        Jump(run, after: 0);
        var limit = CarParameterManager.Instance!.currentParameters.speedLimit / 3.6f;
        Assert.InRange(NewCarCounterManager.Instance!.CarScript!.Rigid.Velocity.Length(), 0.98f * limit, 1.15f * limit);
    }

    [Fact]
    public void Vehicle_that_lands_on_its_roof_is_shown_on_its_roof()
    {
        using var run = Start(level: 1);
        Jump(run, after: 2);
        var vehicle = NewCarCounterManager.Instance!.CarScript!;
        var body = vehicle.Rigid;
        var slow = 0;
        body.Position = new Vector3(0, 3, 50);
        body.Velocity = new Vector3(0, -10, 20);
        body.Spin = default;
        body.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI - 0.1f);
        Assert.True(run.StepUntil(() => vehicle.afterFirstHit, seconds: 3));
        // Slow down time, as the game does when the camera shows a crash.
        Time.Scale = 0.1f;
        for (; slow < 30 && Vector3.Transform(Vector3.UnitY, body.Rotation).Y < -0.2f; slow++)
        {
            Assert.True(vehicle.Transform.Up.Y < 0, $"{slow}");
            run.Step(1);
        }
        Assert.InRange(slow, 10, 30);
    }

    [Fact]
    public void Run_ends_a_second_after_a_landing_in_the_sea_with_the_vehicle_afloat()
    {
        using var run = Start(level: 2);
        Jump(run, after: 2);
        var vehicle = NewCarCounterManager.Instance!.CarScript!;
        vehicle.Rigid.Position = new Vector3(0, 4, 120);
        vehicle.Rigid.Velocity = new Vector3(0, -10, 30);
        Assert.True(run.StepUntil(() => vehicle.isOnWaterHit, seconds: 3));
        var fell = Time.Now;
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), seconds: 5));
        Assert.InRange(Time.Now - fell, 0.9, 1.6);
        Assert.InRange(vehicle.Rigid.Position.Y, -2.5f, 0);
    }

    [Fact]
    public void Run_ends_when_a_vehicle_is_caught_at_the_edge_of_a_lift_with_spikes()
    {
        using var run = Start(level: 39);
        Jump(run);
        var vehicle = NewCarCounterManager.Instance!.CarScript!.Rigid;
        vehicle.Position = new Vector3(20.5f, 3, 214);
        vehicle.Velocity = new Vector3(0, -5, 0);
        Assert.True(run.StepUntil(static () => SpikesTrigger.IsOnSpikes, seconds: 4));
        Assert.True(run.StepUntil(static () => !GameManager.inGameplay, seconds: 10));
    }

    [Fact]
    public void Hitting_the_middle_of_a_target_pays_more_than_its_edge()
    {
        // Compare three hits: in the middle of the target, at its edge, and one in which only the vehicle's roof touches the middle.
        var middle = HitAt(0);
        var edge = HitAt(5.5f);
        var below = HitAt(0, above: -2.8f);
        Assert.True(middle > Math.Max(edge, below) * 1.2f, $"{middle}, {edge} and {below}");

        static float HitAt(float sideways, float above = 0)
        {
            using var run = Start();
            Jump(run);
            var body = NewCarCounterManager.Instance!.CarScript!.Rigid;
            body.Get<RigidMoveOnInput>()!.Enabled = false;
            body.Position = Bullseye.MiddleOf(SceneTarget.Ins!) + new Vector3(sideways, above, -8);
            body.Velocity = new Vector3(0, 0, 40);
            Assert.True(run.StepUntil(static () => GameManager.win, seconds: 3));
            run.Step(5);
            return PointsManager.Instance!.currentPoints.Sum();
        }
    }

    [Fact]
    public void Bursting_target_is_louder_than_the_boost()
    {
        using var run = Start();
        Jump(run);
        var boost = SfxManager.Instance!.All<AudioSource>()[(int)ClipType.boostLoop];
        Assert.Equal((true, 1), (boost.IsPlaying, boost.Volume));
        var target = SceneTarget.Ins!;
        var body = NewCarCounterManager.Instance!.CarScript!.Rigid;
        body.Position = Bullseye.MiddleOf(target) - 8 * Vector3.UnitZ;
        body.Velocity = new Vector3(0, 0, 40);
        Assert.True(run.StepUntil(static () => GameManager.win, seconds: 3));
        run.Step(10);
        Assert.True(target.Get<AudioSource>() is { IsPlaying: true, Volume: 1 });
        Assert.True(boost is { IsPlaying: true, Volume: < 0.5f });
    }

    [Fact]
    public void Shadow_on_the_target_shows_where_the_vehicle_will_hit()
    {
        using var run = Start();
        Jump(run);
        var body = NewCarCounterManager.Instance!.CarScript!.Rigid;
        var target = SceneTarget.Ins!;
        body.Position = Bullseye.MiddleOf(target) + new Vector3(3, 2, -30);
        body.Velocity = new Vector3(0, 0, 40);
        var shadow = target.Transform.Children.Single(static c => c.Object.Name == "HitShadow");
        var seen = Vector3.Zero;
        Assert.True(run.StepUntil(() =>
        {
            if (shadow.Get<Renderer>()!.Enabled)
                seen = shadow.Position;
            return GameManager.win;
        }, seconds: 3));
        var hit = body.Position - seen;
        Assert.True(new Vector2(hit.X, hit.Y).Length() < 1.5f, $"{hit}");
        run.Step(1);
        Assert.False(shadow.Get<Renderer>()!.Enabled);
    }

    [Fact]
    public void Vehicle_that_flies_through_the_rim_with_a_third_of_its_width_hits_the_target()
    {
        const float middleOutside = 0.4f;
        using var run = Start(level: 5);
        Jump(run);
        var body = NewCarCounterManager.Instance!.CarScript!.Rigid;
        var target = SceneTarget.Ins!;
        var sideways = Bullseye.Size / 2 * target.Transform.Scale.X + middleOutside;
        body.Get<RigidMoveOnInput>()!.Enabled = false;
        for (var z = -12; z < 4 && !GameManager.win; z++)
        {
            body.Position = Bullseye.MiddleOf(target) + new Vector3(sideways, 0, z);
            body.Velocity = new Vector3(0, 0, 60);
            run.Step(1);
        }
        Assert.True(GameManager.win);
    }

    /// <summary>The finish behind the target must not celebrate a vehicle that missed the target and flew past.</summary>
    [Theory]
    [InlineData(8, 1)]
    [InlineData(11, -1)]
    public void Vehicle_that_visibly_flies_past_the_target_does_not_win(int level, int side)
    {
        const float halfVehicle = 1.3f;
        const float gap = 1;
        using var run = Start(level);
        Jump(run);
        var body = NewCarCounterManager.Instance!.CarScript!.Rigid;
        var target = SceneTarget.Ins!;
        var sideways = Bullseye.Size / 2 * target.Transform.Scale.X + halfVehicle + gap;
        body.Get<RigidMoveOnInput>()!.Enabled = false;
        for (var z = -12; z < 40; z++)
        {
            body.Position = target.EndPos + new Vector3(side * sideways, 10, z);
            body.Velocity = new Vector3(0, 0, 60);
            run.Step(1);
        }
        Assert.False(GameManager.win || FinishTrigger.IsDone);
        // The message that tells the player how far he missed appears while the vehicle is still in the air.
        var told = Search.First<TargetTitle>()!;
        var metres = MissReason.MetresOf(target.MissedBy);
        var text = Core.Localization!.GetStringFormat(side < 0 ? "way_leftward" : "way_rightward", $"{metres}");
        Assert.Equal(text, $"{told.first.Text} {told.second.Text}");
    }

    /// <summary>A moving target can catch up with a vehicle that has just missed it.</summary>
    [Fact]
    public void Vehicle_does_not_win_after_the_player_was_told_that_it_missed()
    {
        using var run = Start(level: 7);
        Jump(run);
        var body = NewCarCounterManager.Instance!.CarScript!.Rigid;
        var target = SceneTarget.Ins!;
        body.Get<RigidMoveOnInput>()!.Enabled = false;
        Fly(beside: 20, z: 3);
        Fly(beside: 20, z: 4.5f);
        Fly(beside: 0, z: 5);
        Assert.False(GameManager.win);

        void Fly(float beside, float z)
        {
            body.Position = Bullseye.MiddleOf(target) + new Vector3(beside, 0, z);
            body.Velocity = new Vector3(0, 0, 10);
            run.Step(2);
        }
    }

    /// <param name="beside">Distance between the vehicle's middle and the rim of the target, in metres.</param>
    [Theory]
    [InlineData(0.2f, false)]
    [InlineData(1.5f, true)]
    public void Miss_is_foreseen_only_if_the_vehicle_is_going_to_fly_past_the_target(float beside, bool isMissed)
    {
        using var run = Start(level: 5);
        Jump(run);
        var vehicle = NewCarCounterManager.Instance!.CarScript!;
        var target = SceneTarget.Ins!;
        var middle = Bullseye.MiddleOf(target);
        var sideways = middle.X + Bullseye.Size / 2 * target.Transform.Scale.X + beside;
        vehicle.Get<RigidMoveOnInput>()!.carriedBy = sideways;
        foreach (var away in (ReadOnlySpan<float>)[200, 40, 10])
        {
            vehicle.Rigid.Position = new Vector3(sideways, middle.Y, middle.Z - away);
            vehicle.Rigid.Velocity = new Vector3(0, 0, 60);
            Assert.Equal(isMissed, target.Get<HitForecast>()!.IsMissedBy(vehicle));
        }
    }

    /// <summary>
    /// The distance at which the vehicle sinks to the height of the heaps on the ground, in metres. After that it is a matter of chance
    /// which heap the vehicle hits.
    /// </summary>
    private static float DistanceAboveHeaps(GameRun run)
    {
        const float heaps = 7;
        var vehicle = NewCarCounterManager.Instance!.CarScript!;
        Assert.True(
            run.StepUntil(() => vehicle.afterFirstHit || vehicle.Rigid.Position.Y < heaps && vehicle.Rigid.Velocity.Y < 0, seconds: 20)
        );
        return vehicle.Rigid.Position.Z;
    }

    private static void Jump(GameRun run, int after = 40)
    {
        run.Step(30);
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterJump, seconds: 30));
        run.Step(after);
    }

    private static void Drag(GameRun run, float from, float to)
    {
        for (var i = 1; i <= 12; i++)
        {
            run.Pointer.Move(from + (to - from) * i / 12, 900);
            run.Step(1);
        }
    }

    private static GameRun Start(int level = 0, int upgrades = 0, int vehicle = 0)
    {
        var run = FreshRun.Start(new RunOptions { Content = Product.Content(), Hooks = Product.Hooks() });
        Product.ChooseLevel(level);
        // Skip the first steps of the tutorial, because they pause the game until the player holds a finger on the screen.
        Preferences.Set("attemptsEndCounter", 5);
        Preferences.Set("engineUpgradeIndex", upgrades);
        // Unlock all vehicles. Otherwise the level would replace the chosen vehicle with its own.
        for (var found = 0; found <= 5; found++)
            Preferences.Set("cu" + found, 1);
        Preferences.Set("overrideCar", vehicle);
        OpenMenu(run);
        return run;
    }

    private static void OpenMenu(GameRun run)
    {
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(30);
    }
}
