namespace GameContent;

/// <summary>A vehicle that only one edition has.</summary>
internal sealed record EditionVehicle(CarSettings Entry, CarShape Shape, CarHandling Handling)
{
    /// <summary>
    /// Distance of the camera from this vehicle, relative to the distance used for cars (1 = the same). Long vehicles need a higher value.
    /// </summary>
    public float Room { get; init; } = 1;

    /// <summary>
    /// In the menu, the camera's distance is <see cref="Room"/> times this value. The camera may be closer there, because the course ahead
    /// needn't be visible.
    /// </summary>
    public float RoomInMenu { get; init; } = 1;

    public Rider Rider { get; init; }

    /// <summary>How far the vehicle's front is raised before the start, in degrees.</summary>
    public float Rears { get; init; }

    /// <summary>Adds parts or behaviour that other vehicles don't have.</summary>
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
            // Move the camera farther away and up, so that a long vehicle doesn't hide the target.
            var view = vehicle.Object.Add<LongVehicle>();
            view.distance = Room;
            view.inMenu = RoomInMenu;
            view.placeOnSlope = RunView.OnSlope.Place * Room;
            view.placeInAir = CameraRig.InAir.Place * Room + new Vector3(0, 0, 2.6f * (Room - 1));
            vehicle.Get<StartingPose>()?.sideAngle = RoomInMenu < 1 ? StartingPose.HighTargetAngle : StartingPose.LongVehicleAngle;
        }
        Equip?.Invoke(s, vehicle);
    });

    /// <summary>Fills the list of vehicles that players can choose: this vehicle first, then those that all editions have.</summary>
    public void Fill(NewCarCounterManager roster)
    {
        Vehicles.Fill(roster);
        Lead(roster);
    }

    /// <summary>Puts this vehicle first in the list of vehicles that players can choose.</summary>
    public void Lead(NewCarCounterManager roster) => roster.carParameters = [Shown, .. roster.carParameters];

    /// <summary>Makes the given vehicles the only ones that players can choose.</summary>
    public static void Fill(NewCarCounterManager roster, EditionVehicle[] all) =>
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
