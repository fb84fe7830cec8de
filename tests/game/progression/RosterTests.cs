using Game.Tests.Flow;
using Game.Tests.Vehicles;

namespace Game.Tests.Progression;

public sealed class RosterTests
{
    private static NewCarCounterManager Roster => NewCarCounterManager.Instance!;

    private static FlowRun Make(Action<NewCarCounterManager>? build = null, string? forced = null, string? data = null)
    {
        return new FlowRun(
            data: data,
            levels: levels => levels.levelParameters[0].forcedHero = forced,
            content: static c =>
            {
                foreach (var name in new[] { "A", "B", "C", "Rare" })
                    c.Template("Cars/" + name, static s => VehicleRun.Build(s));
            },
            main: s =>
            {
                s.Object("Economy").Add<EconomyReporter>();
                var roster = s.Object("Roster").Add<NewCarCounterManager>();
                roster.carParameters =
                [
                    new() { name = "A", weight = 1000 },
                    new() { name = "B", weight = 500 },
                    new() { name = "Rare", specialType = 3, addMoreCoins = true, weight = 1000 },
                    new() { name = "C", weight = 1000 },
                ];
                roster.timerSceneObject = s.Object("Timer");
                build?.Invoke(roster);
            });
    }

    private static void WaitForCar(FlowRun run) => Assert.True(run.Run.StepUntil(static () => Roster.IsCarLoaded, 2));

    [Fact]
    public void Selected_vehicle_is_announced_once_it_is_fully_set_up()
    {
        using var run = Make().Start();
        WaitForCar(run);
        var heard = new List<string>();
        void Hear(CarSettings car) => heard.Add($"{car.name} {Roster.CarScript!.rigid.Mass:0}");
        NewCarCounterManager.SelectedCarEvent += Hear;

        Assert.False(Roster.ChangeCar(0, wasFromClick: true));
        Assert.False(Roster.ChangeCar(4, false));
        Assert.True(Roster.ChangeCar(1, true));
        Assert.Null(Roster.CarScript);
        WaitForCar(run);

        NewCarCounterManager.SelectedCarEvent -= Hear;
        Assert.Equal(["B 500"], heard);
        Assert.Equal(1, Preferences.Get("selectedCar", 0));
        GameManager.wasInGameplay = true;
        Assert.False(Roster.ChangeCar(0, true));
    }

    [Theory]
    [InlineData(11.9, 1, false)]
    [InlineData(13, 3, true)]
    [InlineData(-5000, 1, false)]
    public void Time_away_counts_toward_the_next_vehicle(double hours, int waitingAfter, bool unlocked)
    {
        var data = Directory.CreateTempSubdirectory("roster").FullName;
        try
        {
            using (var first = Make(data: data).Start())
                Assert.Equal((true, false), (Roster.AnyCarIsWaitingForUnlock(), Roster.IsCarUnlocked(1)));
            using var later = Make(data: data);
            Clock.Shift(TimeSpan.FromHours(hours));
            later.Start();

            Assert.Equal(unlocked, Roster.IsCarUnlocked(1));
            // Special vehicles are not among those that are unlocked one after the other.
            Assert.Equal(waitingAfter == 1 ? "B" : "C", Roster.NormalCarParameters[Roster.WaitingForUnlockCarID].name);
            Assert.Equal(unlocked ? "B" : "A", Roster.SelectedCarSettings!.name);
            var left = Roster.GetSecondsToNextCarUnlock();
            var begunAnew = unlocked || hours < 0;
            Assert.InRange(left, begunAnew ? 43190 : 350, begunAnew ? 43200 : 360);
        }
        finally
        {
            Directory.Delete(data, recursive: true);
        }
    }

    // Seconds until the first new vehicle is unlocked, and until each later one.
    [Theory]
    [InlineData(MultiProjectTypeEnum.Morvalt, 43200, 43200)]
    [InlineData(MultiProjectTypeEnum.Ulvestra, 240, 43200)]
    [InlineData(MultiProjectTypeEnum.Olvane, 10800, 21600)]
    public void First_new_vehicle_comes_sooner_in_some_editions(MultiProjectTypeEnum edition, int first, int later)
    {
        using var run = new FlowRun(
            edition,
            static s => s.Object("Roster").Add<NewCarCounterManager>().carParameters = [new() { name = "A" }],
            content: static c => c.Template("Cars/A", static s => VehicleRun.Build(s))
        ).Start();
        Assert.Equal(first, Roster.timeIntervalForNewCar);
        Roster.FirstCarIsUnlocked = Roster.IsCarUnlockedAfterWaiting = true;
        Assert.Equal(later, Roster.timeIntervalForNewCar);
    }

    [Fact]
    public void Timer_unlocks_a_vehicle_during_the_game_and_restarts_for_the_next()
    {
        using var run = Make().Start();
        Clock.Shift(TimeSpan.FromSeconds(43195));
        run.Run.Step(10 * 60);

        Assert.Equal(["vehicle.unlocked name=B"], run.Events("vehicle.unlocked"));
        Assert.Equal("C", Roster.NormalCarParameters[Roster.WaitingForUnlockCarID].name);
        Assert.Equal(1, Roster.SelectedCarID);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 3)]
    public void Watching_videos_unlocks_a_vehicle(int id, int videos)
    {
        using var run = Make().Start();
        for (var i = 1; i <= videos; i++)
        {
            Assert.False(Roster.IsCarUnlocked(id));
            Roster.UnlockCarByVideo(id);
            Assert.Equal(i == videos, Roster.UnlockCarByVideoSuccess());
        }
        Assert.Equal((true, id), (Roster.IsCarUnlocked(id), Roster.SelectedCarID));
        Assert.Equal(id == 2, Roster.CanAddMoreCoins());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Owned_vehicle_is_not_given_again(bool hasIt)
    {
        using var run = Make().Start();
        Preferences.Set("cu3", hasIt ? 1 : 0);
        Assert.Equal(!hasIt, Roster.NextCarIsWaitingForUnlock());
        Roster.UnlockNextFirstWaitingCar(true);
        Assert.Equal((hasIt ? 0 : 3, false), (Roster.SelectedCarID, Roster.IsCarUnlocked(1)));
    }

    private static void Request(int id, string field) => typeof(NewCarCounterManager)
        .GetField(field, System.Reflection.BindingFlags.NonPublic | System.Reflection.BindingFlags.Instance)!.SetValue(Roster, id);

    /// <param name="forced">The level's own vehicle, which a special vehicle may replace.</param>
    [Theory]
    [InlineData(0, null)]
    [InlineData(2, "A")]
    public void Lent_vehicle_is_replaced_by_the_selected_one_after_its_run(int chosen, string? forced)
    {
        using var run = Make(static roster => roster.carParameters[3].specialType = 4, forced).Start();
        Preferences.Set("cu2", 1);
        WaitForCar(run);
        Roster.ChangeCar(chosen, true);
        WaitForCar(run);
        Request(3, "tryCarVideoID");
        Roster.TryCarByVideoSuccess();
        Assert.Equal((3, false, false), (Roster.SelectedCarID, Roster.IsCarUnlocked(3), Roster.CanTryCarByVideo(3)));
        WaitForCar(run);

        FlowRun.Game.StartGameplay();
        Assert.True(GameManager.inGameplay && Roster.CanTryCarByVideo(3));
        FlowRun.Game.RestartLevel();
        run.Run.Step();
        run.WaitUntilInited();
        Assert.Equal(chosen, Roster.SelectedCarID);
    }

    [Theory]
    [InlineData("C", 3, false)]
    [InlineData("Gone", 0, true)]
    public void Level_brings_its_own_vehicle_if_it_has_one(string forced, int selected, bool isError)
    {
        using var run = Make(forced: forced).Start();

        Assert.Equal((selected, true), (Roster.SelectedCarID, Roster.IsCarUnlocked(selected)));
        Assert.Equal(isError, run.Events("log.error").Any(line => line.Contains("not in the roster")));
        Assert.False(Roster.AnyCarIsWaitingForUnlock());
    }

    [Fact]
    public void Forced_vehicle_is_listed_first_where_the_default_one_stays()
    {
        using var run = Make(static roster => roster.useDefaultWithForcedVehicles = true, forced: "C").Start();

        Assert.Equal(["C", "A", "B", "Rare"], Roster.CarParameters.Select(static car => car.name));
        Assert.True(Roster.AnyCarIsWaitingForUnlock());
    }

    [Fact]
    public void Value_bars_compare_all_vehicles_and_are_full_if_all_are_equal()
    {
        using var run = Make().Start();

        const int speed = (int)CarParameterValues.ValueType.SPEED;
        const int weight = (int)CarParameterValues.ValueType.WEIGHT;
        Assert.Equal((0, 1), (CarParameterValues.GetValuePercent(0, weight), CarParameterValues.GetValuePercent(1, weight)));
        Assert.Equal(1, CarParameterValues.GetValuePercent(0, speed));
    }
}
