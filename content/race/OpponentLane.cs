namespace GameContent;

/// <summary>
/// Where the opponent races: beside the player, and further off while both fly, as wings are wide. However far he is behind or ahead, he is
/// seen near enough to share the picture; the race knows nothing of it.
/// </summary>
internal sealed class OpponentLane : Component
{
    private const float Width = 3;
    private const float WidthInAir = 6.4f;

    /// <summary>Whoever is as high as that flies.</summary>
    private const float Flying = 1.2f;

    private const float Rate = 5;

    /// <summary>Metres that he is never quite seen away.</summary>
    private const float Farthest = 2.7f;

    private readonly HashSet<CarType> _painted = [];

    /// <summary>1 while both fly.</summary>
    public float InAir { get; private set; }

    /// <summary>Metres that he is seen behind the player.</summary>
    public static float Behind => CarTypeController.Instance is { CurrentCar: { } car, OpponentCurrentCar: { } opponent } ? Seen(car.WorldPosition.X - opponent.WorldPosition.X) : 0;

    protected override void OnCreated() => Place();

    public static float Aside(float inAir) => Maths.Lerp(Width, WidthInAir, inAir);

    private static float Seen(float behind) => behind / (1 + Math.Abs(behind) / Farthest);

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

    protected override void LateStep()
    {
        if (CarTypeController.Instance is { CurrentCar: { } car, OpponentCurrentCar: { } opponent })
            opponent.SeenPosition = opponent.WorldPosition with { X = car.WorldPosition.X - Behind };
    }

    private void Place() => Transform.LocalPosition = new Vector3(0, 0, Aside(InAir));
}
