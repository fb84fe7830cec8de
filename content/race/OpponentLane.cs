namespace GameContent;

/// <summary>
/// The opponent drives in a lane beside the player. The lane is farther to the side while both fly, because wings are wide.
/// </summary>
internal sealed class OpponentLane : Component
{
    /// <summary>Distance from the player to the opponent's lane, in metres.</summary>
    private const float LaneOffset = 3;

    private const float LaneOffsetInAir = 6.4f;

    /// <summary>Vehicles above this height count as flying, in metres.</summary>
    private const float FlightHeight = 1.2f;

    private const float SpreadRate = 5;

    private readonly HashSet<CarType> _painted = [];

    /// <summary>How far the opponent has moved to the lane for flying, from 0 to 1. It is 1 while both vehicles fly.</summary>
    public float InAir { get; private set; }

    protected override void OnCreated() => Place();

    public static float OffsetInAir(float inAir) => Maths.Lerp(LaneOffset, LaneOffsetInAir, inAir);

    /// <summary>Paints the opponent's vehicle, so that players don't take it for their own.</summary>
    private void PaintBlue(CarType vehicle)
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
        PaintBlue(opponent);
        var bothFly = Math.Min(car.WorldPosition.Y, opponent.WorldPosition.Y) > FlightHeight;
        InAir = Maths.Lerp(InAir, bothFly ? 1 : 0, Time.Delta * SpreadRate);
        Place();
    }

    private void Place() => Transform.LocalPosition = new Vector3(0, 0, OffsetInAir(InAir));
}
