namespace GameContent;

/// <summary>Where the opponent races: beside the player, and further off while both fly, as wings are wide.</summary>
internal sealed class OpponentLane : Component
{
    private const float Width = 3.5f;
    private const float WidthInAir = 7.4f;

    /// <summary>Whoever is as high as that flies.</summary>
    private const float Flying = 1.2f;

    private const float Rate = 5;

    private readonly HashSet<CarType> _painted = [];

    /// <summary>1 while both fly.</summary>
    public float InAir { get; private set; }

    protected override void OnCreated() => Place();

    /// <summary>Nobody is to take his vehicle for that of the player.</summary>
    private void Paint(CarType vehicle)
    {
        if (!_painted.Add(vehicle))
            return;
        foreach (var part in vehicle.AllBelow<MeshRenderer>(inactive: true))
            if (part.Mesh is { } mesh)
                part.Mesh = ContentStore.Shared($"{mesh.Name} of rival", mesh.InBlue);
    }

    protected override void FrameStep()
    {
        if (CarTypeController.Instance is not { CurrentCar: { } car, OpponentCurrentCar: { } opponent })
            return;
        Paint(opponent);
        var bothFly = Math.Min(car.WorldPosition.Y, opponent.WorldPosition.Y) > Flying;
        InAir = Maths.Lerp(InAir, bothFly ? 1 : 0, Time.Delta * Rate);
        Place();
    }

    private void Place() => Transform.LocalPosition = new Vector3(0, 0, Maths.Lerp(Width, WidthInAir, InAir));
}
