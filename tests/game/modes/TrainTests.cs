using static Game.TrainGameManager;

namespace Game.Tests.Modes;

public class TrainTests
{
    private const float Radius = 40;
    private const float Seconds = 25;

    [Fact]
    public void Railcars_keep_their_spacing_and_a_rebuilt_train_keeps_its_place()
    {
        using var run = Ride(out var train);
        var gaps = Gaps(train);
        Assert.All(gaps, static gap => Assert.Equal(6 / 2f - 2 + (6 / 2f - 2) + 0.5f, gap, 0.02f));
        run.Step(600);
        Assert.True(train.railcars[0].animationStates[0].NormalisedTime > 0.2f);
        Assert.Equal(gaps, Gaps(train), static (a, b) => Math.Abs(a - b) < 0.02f);
        Assert.Equal(Radius, train.railcars[2].Transform.Position.Length(), 0.2f);

        var place = train.railcars[0].Transform.Position;
        train.DestroyTrain();
        train.CreateTrain([0, 2]);
        Assert.Equal(2, train.railcars.Count);
        Assert.True(Vector3.Distance(place, train.railcars[0].Transform.Position) < 0.05f);
        train.Append(RailcarType.hopper);
        Assert.Same(train.railcars[1], train.railcars[2].prevRailcar);
        run.Step();
        // The railcars' template has one clip player, and so has each set of wheels.
        Assert.Equal(1 + 3 * 2, Search.All<ClipPlayer>().Count);
    }

    [Fact]
    public void Station_loads_every_fitting_railcar_and_the_next_one_pays_for_each()
    {
        using var run = Ride(out var train, static s =>
        {
            s.Object("Wallet").Add<TrainCoinsManager>();
            AddStation(s, 70, CargoType.coal, loads: true);
            // The train reaches this station while the first station is still busy, so it has to wait.
            AddStation(s, 78, CargoType.wood, loads: true);
            AddStation(s, 190, CargoType.coal, loads: false);
        });
        var completed = 0;
        var store = Search.All<TrainStopTrigger>()[^1];
        store.OnCompleted.Add(() => completed++);
        Assert.True(run.StepUntil(() => train.railcars.Count(static car => car.railcarIsLoaded) == 2, 60));
        Assert.Equal(0, store.railcarsDelivered);
        Assert.True(run.StepUntil(() => train.trainLoadState == TrainLoadState.driving, 20));
        Assert.True(run.StepUntil(() => store.railcarsDelivered == 2 && train.trainLoadState == TrainLoadState.driving, 60));
        Assert.Equal(360, TrainCoinsManager.Instance!.GetCoins());
        Assert.Equal(1, completed);
        Assert.DoesNotContain(train.railcars, static car => car.railcarIsLoaded);
        // The empty train passes the unloading station and stops to load again.
        Assert.True(run.StepUntil(() => train.currentTrainStopTrigger == Search.All<TrainStopTrigger>()[0], 60));
        Assert.Equal(2, store.railcarsDelivered);
    }

    [Fact]
    public void Station_is_served_even_if_the_busy_train_has_already_reached_the_next_one()
    {
        using var run = Ride(out var train, static s =>
        {
            AddStation(s, 70, CargoType.coal, loads: true);
            AddStation(s, 74, CargoType.coal, loads: false);
            AddStation(s, 78, CargoType.wood, loads: true);
        });
        Assert.True(run.StepUntil(() => train.railcars.Count(static car => car.railcarIsLoaded) == 2, 60));
        var first = train.currentTrainStopTrigger;
        Assert.True(run.StepUntil(() => train.currentTrainStopTrigger != first, 20));
        Assert.Same(Search.All<TrainStopTrigger>()[1], train.currentTrainStopTrigger);
    }

    [Fact]
    public void Power_upgrade_takes_effect_at_once()
    {
        using var run = Ride(out var train, static s =>
        {
            s.Object("Wallet").Add<TrainCoinsManager>();
            var shop = s.Object("Shop").Add<TrainUpgradesManager>();
            shop.upgradesTextLevel = new UiText?[3];
            shop.upgradesTextPrice = new UiText?[3];
            shop.upgradesBaseCost = [100, 100, 100];
            shop.upgradesGrowthRate = [1.5f, 1.5f, 1.5f];
        });
        run.Step();
        var before = train.accelerationFactor;
        TrainUpgradesManager.Instance!.SetUpgradeForFree(TrainUpgradesManager.Power);
        TrainUpgradesManager.Instance.UpgradeButtonClicked(TrainUpgradesManager.Power);
        Assert.True(train.accelerationFactor > before);
    }

    [Fact]
    public void Train_rebuilt_at_a_station_is_loaded_again()
    {
        using var run = Ride(out var train, static s => AddStation(s, 70, CargoType.coal, loads: true));
        Assert.True(run.StepUntil(() => train.currentTrainStopTrigger is { checkAnimEnd: true }, 30));
        train.DestroyTrain();
        train.CreateTrain([0, 2]);
        Assert.True(run.StepUntil(() => train.railcars[1].railcarIsLoaded && train.trainLoadState == TrainLoadState.driving, 60));
    }

    [Fact]
    public void Working_station_widens_the_view()
    {
        using var run = FreshRun.Start();
        run.Load(static s =>
        {
            var rig = s.Object("Rig").Add<TrainCamera>();
            rig.mainCamera = s.Object("Camera", rig.Object).Add<Camera>();
            rig.cameraSettings = [new() { FOV = 50 }];
        });
        run.Step(10);
        var camera = TrainCamera.Instance!;
        camera.UseForcedFieldOfView(75);
        run.Step(120);
        Assert.Equal(75, camera.mainCamera!.FieldOfView, 0.1f);
        camera.UseDefaultFieldOfView();
        run.Step(120);
        Assert.Equal(50, camera.mainCamera.FieldOfView, 0.1f);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void Camera_can_be_turned_by_hand_only_while_it_can_turn_back(float timeScale, bool turns)
    {
        using var run = FreshRun.Start();
        run.Load(static s => s.Object("Rig").Add<TrainCamera>().cameraSettings = [new() { allowMove = true }]);
        run.Step(10);
        Time.Scale = timeScale;
        run.Pointer.Down(540, 900);
        run.Step(2);
        run.Pointer.Move(540, 700);
        run.Step(1);
        Assert.Equal(turns, MathF.Abs(TrainCamera.Instance!.Transform.Forward.Y) > 0.1f);
    }

    [Theory]
    [InlineData(0, 3, 0, 0.6f)]
    [InlineData(0, 0, 3, 1)]
    [InlineData(0, 0, 0, 0)]
    [InlineData(1, 0, 0, 0.01f)]
    [InlineData(2, 1, 2, 0.54f)]
    public void Engine_load_grows_with_railcars_and_falls_with_power(int power, int empty, int full, float load)
    {
        using var run = FreshRun.Start();
        Assert.Equal(load, new SceneObject("Train").Add<TrainContainer>().CalculateLoadFactor(power, empty, full), 0.0001f);
    }

    [Theory]
    [InlineData(0, 100)]
    [InlineData(3, 340)]
    [InlineData(5, 760)]
    [InlineData(7, 1700)]
    [InlineData(90, int.MaxValue)]
    [InlineData(999, int.MaxValue)]
    public void Prices_are_rounded_to_half_their_digits_and_never_negative(int level, int price) =>
        Assert.Equal(price, TrainUpgradesManager.CalculateUpgradeCost(level, 100, 1.5f));

    [Theory]
    [InlineData(1234, 1200)]
    [InlineData(125, 120)]
    [InlineData(135, 140)]
    [InlineData(99, 100)]
    [InlineData(1000, 1000)]
    [InlineData(7, 7)]
    public void Price_rounding_takes_halves_to_even(float value, int rounded) =>
        Assert.Equal(rounded, TrainUpgradesManager.RoundToSignificantHalfZeros(value));

    private static float[] Gaps(TrainContainer train) =>
        [
            .. train
                .railcars.Skip(1)
                .Select(static car => Vector3.Distance(car.animationPoints[0].Position, car.prevRailcar!.animationPoints[1].Position)),
        ];

    /// <summary>Starts a locomotive and two hoppers on a circular track.</summary>
    private static GameRun Ride(out TrainContainer train, Action<SceneBuilder>? add = null)
    {
        var run = FreshRun.Start(new RunOptions
        {
            Content =
            [
                static c =>
                {
                    c.Template("locomotive", static s => AddRailcar(s, null, RailcarType.locomotive));
                    c.Template("hopper", static s => AddRailcar(s, null, RailcarType.hopper, CargoType.coal));
                },
            ],
        });
        run.Load(s =>
        {
            var game = s.Object("Game").Add<TrainGameManager>();
            game.railcarTemplates = [s.Template("locomotive"), null, s.Template("hopper")];
            var point = s.Object("Point");
            var ride = point.Add<ClipPlayer>();
            ride.PlayAutomatically = false;
            ride.AddClip(Circle());
            var train = s.Object("Train").Add<TrainContainer>();
            train.MAIN_TRAIN = true;
            train.railcarAnimationTemplate = point;
            AddRailcar(s, train.Object, RailcarType.locomotive);
            AddRailcar(s, train.Object, RailcarType.hopper, CargoType.coal);
            AddRailcar(s, train.Object, RailcarType.hopper, CargoType.coal);
            add?.Invoke(s);
        });
        run.Step();
        train = Search.First<TrainContainer>()!;
        return run;
    }

    private static void AddRailcar(SceneBuilder s, SceneObject? parent, RailcarType type, params CargoType[] cargo)
    {
        var root = s.Object(type.ToString(), parent);
        var car = root.Add<RailcarController>();
        car.railcarType = type;
        car.cargoTypes = cargo;
        car.railcarLengthInMeters = 6;
        car.additionalSpaceToPrevRailcar = 0.5f;
        car.railwayAnchorPoints =
        [
            s.Object("Front", root, new Vector3(0, 0, 2)).Transform,
            s.Object("Rear", root, new Vector3(0, 0, -2)).Transform,
        ];
    }

    private static AnimationClip Circle()
    {
        const int steps = 120;
        var places = new (float, Vector3)[steps + 1];
        var turns = new (float, Vector3)[steps + 1];
        for (var i = 0; i <= steps; i++)
        {
            var time = i * Seconds / steps;
            places[i] = (time, OnCircle(i * MathF.Tau * Radius / steps));
            turns[i] = (time, new Vector3(0, 90 + i * 360f / steps, 0));
        }
        var clip = new AnimationClip("Anim", ClipWrap.Loop);
        clip.Track("").Position = VectorCurve.Through(false, places);
        clip.Track("").Euler = VectorCurve.Through(false, turns);
        return clip;
    }

    private static Vector3 OnCircle(float distance)
    {
        var (sin, cos) = MathF.SinCos(distance / Radius);
        return new Vector3(sin * Radius, 0, cos * Radius);
    }

    private static void AddStation(SceneBuilder s, float at, CargoType cargo, bool loads)
    {
        var parent = s.Object("Stations");
        var station = s.Object("Station", parent, OnCircle(at), new Vector3(0, 90 + at / Radius * Maths.ToDegrees, 0));
        var seen = station.Add<BoxCollider>();
        seen.Center = new Vector3(0, 1.35f, 0);
        seen.Size = new Vector3(6, 2, 0.5f);
        seen.IsTrigger = true;
        var stop = station.Add<TrainStopTrigger>();
        stop.cargoTypeToInteraction = cargo;
        stop.loadAnimation = loads;
        stop.railcarsCapacity = 2;
        stop.animToPlay = station.Add<ClipPlayer>();
        stop.animToPlay.PlayAutomatically = false;
        stop.animToPlay.AddClip(new AnimationClip("Anim") { Length = 1 });
    }
}
