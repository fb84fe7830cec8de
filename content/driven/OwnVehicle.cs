namespace GameContent;

/// <summary>A vehicle that only one edition has.</summary>
internal sealed record OwnVehicle(CarSettings Entry, CarShape Shape, CarHandling Handling)
{
    /// <summary>In the picture, as a share of what a car needs.</summary>
    public float Room { get; init; } = 1;

    /// <summary>Before a run, as a share of that: nothing is ahead yet.</summary>
    public float RoomInMenu { get; init; } = 1;

    public Rider Rider { get; init; }

    /// <summary>See <see cref="StartingPose.rears"/>.</summary>
    public float Rears { get; init; }

    /// <summary>Adds what the others don't have.</summary>
    public Action<SceneBuilder, RearWheelDrive>? Equip { get; init; }

    public void Register(ContentRegistry c, Rider? rider = null) => c.Template("Cars/" + Entry.name, s =>
    {
        var vehicle = CarTemplate.Build(s, Entry.name, Shape, Handling, rider ?? Rider);
        NightLamps.AddTo(s, vehicle, Shape);
        if (Rears > 0 && vehicle.Get<StartingPose>() is { } start)
        {
            start.rears = Rears;
            start.toAxle = -Shape.RearAxle;
        }
        if (Room > 1)
        {
            // Farther away and higher, so that it does not hide the target.
            var view = vehicle.Object.Add<LongVehicle>();
            view.distance = Room;
            view.inMenu = RoomInMenu;
            view.placeOnSlope = RunView.OnSlope.Place * Room;
            view.placeInAir = CameraRig.InAir.Place * Room + new Vector3(0, 0, 2.6f * (Room - 1));
            vehicle.Get<StartingPose>()?.sideAngle = RoomInMenu < 1 ? StartingPose.HighTargetAngle : StartingPose.LongVehicleAngle;
        }
        Equip?.Invoke(s, vehicle);
    });

    /// <summary>The first one; those of all editions come after it.</summary>
    public void Fill(NewCarCounterManager roster)
    {
        Vehicles.Fill(roster);
        Lead(roster);
    }

    /// <summary>Before those that are there.</summary>
    public void Lead(NewCarCounterManager roster) => roster.carParameters = [Shown, .. roster.carParameters];

    /// <summary>Nothing but these.</summary>
    public static void Fill(NewCarCounterManager roster, OwnVehicle[] all) =>
        roster.carParameters = Array.ConvertAll(all, static one => one.Shown);

    private CarSettings Shown
    {
        get
        {
            Entry.sprite = Icons.Car(Shape);
            return Entry;
        }
    }
}
