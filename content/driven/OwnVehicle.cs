namespace GameContent;

/// <summary>A vehicle that only one edition has.</summary>
internal sealed record OwnVehicle(CarSettings Entry, CarShape Shape, CarHandling Handling)
{
    /// <summary>Adds what the others don't have.</summary>
    public Action<SceneBuilder, RearWheelDrive>? Equip { get; init; }

    public void Register(ContentRegistry c) => c.Template("Cars/" + Entry.name, s =>
    {
        var vehicle = CarTemplate.Build(s, Entry.name, Shape, Handling);
        NightLamps.AddTo(s, vehicle, Shape);
        Equip?.Invoke(s, vehicle);
    });

    /// <summary>The first one; those of all editions come after it.</summary>
    public void Fill(NewCarCounterManager roster)
    {
        Vehicles.Fill(roster);
        Entry.sprite = Icons.Car(Shape);
        roster.carParameters = [Entry, .. roster.carParameters];
    }
}
