namespace Game.Tests.Modes;

public class RaceTests
{
    [Theory]
    [InlineData(0, 2, 3, 3)]
    [InlineData(1, 2, 4, 5)]
    [InlineData(2, 3, 4, 5)]
    [InlineData(9, 3, 4, 6)]
    [InlineData(10, 3, 5, 7)]
    public void Every_generated_track_can_be_finished(int level, int kinds, int shortest, int longest)
    {
        using var run = new RaceRun(level, seed: 7, CarTypeEnum.Tank);
        var lengths = new HashSet<int>();
        for (var i = 0; i < 60; i++)
        {
            RaceRun.Race.CreateLevel();
            var names = RaceRun.Names.ToArray();
            var track = string.Join(' ', names);
            lengths.Add(names.Length);
            Assert.True(names.Distinct().Count() == kinds, track);
            Assert.All(names.Zip(names.Skip(1)), pair => Assert.NotEqual(pair.First, pair.Second));
            Assert.NotEqual(RaceRun.Air, names[0]);
            Assert.DoesNotContain(RaceRun.Ruins, names);
            Assert.False(names.Contains(RaceRun.Road) && names.Contains(RaceRun.Mud), track);
            Assert.Equal(
                Enumerable.Range(0, names.Length).Select(static place => -15f + 36 * place),
                RaceRun.Track.Chunks.Select(static chunk => chunk.StartPosition.X)
            );
            Assert.Equal(RaceRun.Track.Chunks[0].BestCarType, RaceRun.Race.CurrentCarType);
        }
        Assert.Equal((shortest, longest), (lengths.Min(), lengths.Max()));
    }

    [Theory]
    [InlineData(CarTypeEnum.Yacht, false, RaceRun.Sea, CarTypeEnum.Yacht)]
    [InlineData(CarTypeEnum.Porche, false, RaceRun.Road, CarTypeEnum.Porche)]
    [InlineData(CarTypeEnum.Porche, true, null, CarTypeEnum.Lambo)]
    [InlineData(CarTypeEnum.Cessna, false, null, CarTypeEnum.None)]
    public void Next_track_begins_with_the_newly_unlocked_vehicle(CarTypeEnum unlocked, bool legendary, string? first, CarTypeEnum onRoad)
    {
        using var run = new RaceRun(level: 4, seed: 3, CarTypeEnum.Lambo);
        for (var i = 0; i < 20; i++)
        {
            RaceRun.Race.UnlockCar(unlocked);
            RaceRun.Race.CreateLevel(legendary);
            var names = RaceRun.Names.ToArray();
            Assert.True(first is null ? names[0] != RaceRun.Air : names[0] == first, names[0]);
            if (first is not null)
                Assert.Equal(onRoad, RaceRun.Race.CurrentCarType);
            else if (legendary && RaceRun.Track.Chunks.FirstOrDefault(static chunk => chunk.Name.StartsWith(RaceRun.Road)) is { } road)
                Assert.Equal(onRoad, road.BestCarType);
            Assert.Equal(CarTypeEnum.None, ChunkTypeController.LastUnlockedCarValue);
        }
    }

    // Switching vehicles counts as perfect within 7.5 m of a change of ground for beginners, and within 8.75 m before the finish for
    // everybody. The ground changes at 21 and 57 m.
    [Theory]
    [InlineData(0, 13, true, false)]
    [InlineData(0, 14, true, true)]
    [InlineData(0, 14, false, false)]
    [InlineData(0, 28, true, true)]
    [InlineData(0, 29, true, false)]
    [InlineData(0, 84, false, false)]
    [InlineData(0, 85, false, true)]
    [InlineData(12, 15, true, false)]
    [InlineData(12, 17, true, true)]
    public void Switch_is_perfect_near_the_start_of_its_ground(int level, float x, bool isRight, bool isPerfect)
    {
        using var run = new RaceRun(level);
        var track = RaceRun.Track;
        var car = RaceRun.Race.CurrentCar!;
        foreach (var border in new[] { 22, 58 })
        {
            if (border >= x)
                continue;
            car.WorldPosition = new Vector3(border, 0, 0);
            track.CheckPosition(car);
        }
        car.WorldPosition = new Vector3(x, 0, 0);
        var judging = x < 40 ? track.Chunks[1] : track.Chunks[^1];
        car.carType = isRight ? judging.BestCarType : CarTypeEnum.Ufo;
        Assert.Equal(isPerfect, track.CheckPerfectSwitch(car, forOpponent: false));
    }

    [Fact]
    public void Unsuitable_vehicle_slows_down_and_sinks_until_the_player_switches()
    {
        using var run = new RaceRun(level: 0, seed: 1);
        var race = RaceRun.Race;
        while (RaceRun.Track.Chunks[1].BestCarTypes[0] != CarTypeEnum.Boat)
            race.CreateLevel();
        race.ButtonPlay();
        Assert.True(run.Run.StepUntil(() => race.CurrentCar!.WorldPosition.X > 20, 10));
        Assert.Equal(10, race.CurrentCar!.Velocity, 0.1f);
        run.Run.Step(240);
        Assert.Equal((2.5f, -2), (MathF.Round(race.CurrentCar.Velocity, 1), race.CurrentCar.LocalPosition.Y));
        var x = race.CurrentCar.WorldPosition.X;
        Assert.True(race.ChangeCar(RaceRun.Track.Chunks[1].BestCarType, force: false));
        Assert.Equal((x, 0), (race.CurrentCar.WorldPosition.X, race.CurrentCar.LocalPosition.Y));
        Assert.False(race.ChangeCar(race.CurrentCarType, force: false));
        Assert.False(race.ChangeCar(CarTypeEnum.Ufo, force: false));
        run.Run.Step(120);
        Assert.Equal(10, race.CurrentCar.Velocity, 0.1f);
    }

    [Theory]
    [InlineData(0.5f, 0.25f, 0.75f, 2)]
    [InlineData(0.9f, 0.25f, 0, 1)]
    [InlineData(0, 1, 0, 1)]
    public void Unlock_progress_restarts_with_each_new_vehicle(float before, float added, float after, int locked)
    {
        using var run = new RaceRun(level: 3, seed: 1, CarTypeEnum.Yacht, CarTypeEnum.Tank);
        var race = RaceRun.Race;
        race.CurrentProgress_0_1 = before;
        race.CurrentProgress_0_1 += added;
        Assert.Equal(after, Preferences.Get("cptnu", -1f));
        Assert.Equal(locked, race.Cars.Count(car => !race.IsCarUnlocked(car.carType)));
        Assert.False(race.IsCarUnlocked(CarTypeEnum.Tank));
    }
}
