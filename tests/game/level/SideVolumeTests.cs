namespace Game.Tests.Level;

public sealed class SideVolumeTests : IDisposable
{
    private readonly GameRun _run = FreshRun.Start();

    public void Dispose() => _run.Dispose();

    /// <summary>A car of three colliders in a row, each 1 m long, without gravity.</summary>
    private static CarController AddCar(SceneBuilder s)
    {
        var car = s.Object("Car");
        car.Layer = CarController.CarLayerValue;
        car.Add<Body2D>().GravityScale = 0;
        for (var i = 0; i < 3; i++)
        {
            var shape = s.Object("Shape", car, at: new Vector3(i * 2 - 2, 0, 0));
            shape.Layer = car.Layer;
            shape.Add<BoxCollider2D>();
        }
        return car.Add<CarController>();
    }

    private static T AddVolume<T>(SceneBuilder s, Vector2 at) where T : Component, new()
    {
        var volume = s.Object(typeof(T).Name, at: new Vector3(at, 0));
        var box = volume.Add<BoxCollider2D>();
        box.Size = new Vector2(3, 20);
        box.IsTrigger = true;
        return volume.Add<T>();
    }

    // A flagpole has marks for stars at heights 2, 4 and 6. The texts list the heights of successive hits and the stars after each one. The
    // flag stays at the highest hit that counted.
    [Theory]
    [InlineData(0, "1 3 5 2 7 1", "0 1 2 2 3 3", 7)]
    [InlineData(0, "6 9", "3 3", 6)]
    [InlineData(3, "1", "3", 0)]
    [InlineData(1, "9 9", "1 1", 0)]
    public void Flag_pole_pays_by_the_height_of_the_hit(int forced, string heights, string expected, float flagHeight)
    {
        CarController car = null!;
        FinishFlag2D flag = null!;
        FinishFlagTrigger2D volume = null!;
        _run.Load(s =>
        {
            car = AddCar(s);
            var pole = s.Object("Pole", at: new Vector3(10, 0, 0));
            flag = pole.Add<FinishFlag2D>();
            flag.flagParent = s.Object("Flag", pole).Transform;
            flag.positionStar1 = s.Object("1", pole, at: new Vector3(0, 2, 0)).Transform;
            flag.positionStar2 = s.Object("2", pole, at: new Vector3(0, 4, 0)).Transform;
            flag.positionStar3 = s.Object("3", pole, at: new Vector3(0, 6, 0)).Transform;
            volume = AddVolume<FinishFlagTrigger2D>(s, new Vector2(10, 0));
            volume.forceReachStars = forced;
        });
        _run.Step(2);
        var reached = new List<int>();
        foreach (var height in heights.Split(' '))
        {
            car.carRigid.Position = new Vector2(7, int.Parse(height, System.Globalization.CultureInfo.InvariantCulture));
            _run.Step(3);
            reached.Add(FinishFlag2D.ReachedStars);
            car.carRigid.Position = new Vector2(-8, 0);
            _run.Step(3);
        }
        Assert.Equal(expected, string.Join(' ', reached));
        _run.Step(120);
        Assert.Equal(flagHeight, flag.flagParent!.LocalPosition.Y, 0.1f);
    }

    [Fact]
    public void Side_view_car_may_stop_while_any_of_its_parts_is_in_the_volume()
    {
        CarController car = null!;
        _run.Load(s =>
        {
            car = AddCar(s);
            AddVolume<Collider2DTriggerEvent>(s, new Vector2(10, 0)).ignoreGameOverVelocity = true;
        });
        var told = "";
        void Tell(bool on) => told += $"{on} at {car.carRigid.Position.X:F0} ";
        Collider2DTriggerEvent.IgnoreGameOverVelocityEvent += Tell;
        car.carRigid.Velocity = new Vector2(10, 0);
        _run.Step(120);
        Collider2DTriggerEvent.IgnoreGameOverVelocityEvent -= Tell;
        Assert.Equal("True at 6 False at 14 ", told);
        Assert.False(CarController.IgnoreGameOverVelocity || CarController.IgnoreGameOverUpsideDown);
    }

    [Theory]
    [InlineData(4, 3.5f)]
    [InlineData(-4, 0)]
    public void Lift_carries_the_car_up_only(float speed, float expected)
    {
        CarController car = null!;
        Transform platform = null!;
        _run.Load(s =>
        {
            car = AddCar(s);
            platform = s.Object("Platform").Transform;
            AddVolume<ElevatorScript>(s, Vector2.Zero).targetTransPosY = platform;
        });
        for (var i = 0; i < 30; i++)
        {
            platform.Move(new Vector3(0, speed / 60, 0));
            _run.Step();
        }
        Assert.Equal(expected, car.carRigid.Velocity.Y, 0.05f);
    }
}
