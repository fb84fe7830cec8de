namespace GameContent;

/// <summary>
/// Decides where the opponent is drawn: beside the player, and farther to the side while both fly, because wings are wide. The opponent is
/// always drawn close to the player, even if it is really far behind or ahead, so that both are visible. The race itself isn't affected.
/// </summary>
internal sealed class OpponentLane : Component
{
    /// <summary>Distance from the player to the opponent's lane, in metres.</summary>
    private const float LaneOffset = 3;

    private const float LaneOffsetInAir = 6.4f;

    /// <summary>Vehicles above this height count as flying, in metres.</summary>
    private const float FlightHeight = 1.2f;

    private const float SpreadRate = 5;

    /// <summary>The opponent is always drawn less than this many metres behind or ahead.</summary>
    private const float MaxShownGap = 2.7f;

    /// <summary>How fast the drawn opponent climbs onto higher ground, in metres per second for each metre that is left.</summary>
    private const float ClimbRate = 6;

    /// <summary>Acceleration of the drawn opponent when it falls onto lower ground, in metres per second squared.</summary>
    private const float FallAcceleration = 16;

    /// <summary>
    /// How fast the drawn opponent tilts to match the slope of the ground, in degrees per second for each degree that is left.
    /// </summary>
    private const float PitchRate = 12;

    /// <summary>
    /// Ground between this height and the road is soft, and vehicles sink into it. Lower ground is an abyss. In metres above the road, so
    /// the value is negative.
    /// </summary>
    private const float MaxSinkDepth = -1.7f;

    /// <summary>A beaten opponent stops this far behind the winner, in metres.</summary>
    private const float BeatenGap = 4.2f;

    /// <summary>How fast a beaten opponent moves to its final position, in metres per second for each metre that is left.</summary>
    private const float ArrivalRate = 5;

    private readonly HashSet<CarType> _painted = [];

    /// <summary>How far ahead of its real position the opponent is drawn, in metres.</summary>
    private float _ahead;

    /// <summary>Height at which the opponent is drawn, in metres above the road.</summary>
    private float _height;

    /// <summary>The opponent is shown falling at this speed, in metres per second.</summary>
    private float _fall;

    /// <summary>The opponent's nose is shown pointing up at this angle, in degrees.</summary>
    private float _pitch;

    private bool _hasRaced;

    /// <summary>How far the opponent has moved to the lane for flying, from 0 to 1. It is 1 while both vehicles fly.</summary>
    public float InAir { get; private set; }

    /// <summary>The opponent's vehicle is shown this far behind the player's vehicle, in metres.</summary>
    public static float Behind =>
        CarTypeController.Instance is { CurrentCar: { } car, OpponentCurrentCar: { } opponent }
            ? ShownGap(car.WorldPosition.X - opponent.WorldPosition.X)
            : 0;

    protected override void OnCreated() => Place();

    public static float OffsetInAir(float inAir) => Maths.Lerp(LaneOffset, LaneOffsetInAir, inAir);

    private static float ShownGap(float behind) => behind / (1 + Math.Abs(behind) / MaxShownGap);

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
        var bothFly = Math.Min(car.WorldPosition.Y, _height) > FlightHeight;
        InAir = Maths.Lerp(InAir, bothFly ? 1 : 0, Time.Delta * SpreadRate);
        Place();
    }

    protected override void LateStep()
    {
        if (
            CarTypeController.Instance is not { CurrentCar: { } car, OpponentCurrentCar: { } opponent } race
            || ChunkTypeController.Instance is not { } track
        )
            return;
        _hasRaced |= race.IsGame;
        // Behind the finish line a winning opponent stops where it is. A beaten opponent stops behind the player, where the camera sees
        // both vehicles.
        var ahead = car.WorldPosition.X - opponent.WorldPosition.X;
        if (race.IsGame || !_hasRaced)
            _ahead = ahead - Behind;
        else if (race.ItsVictory)
            _ahead = Maths.Lerp(_ahead, ahead - BeatenGap, Maths.Clamp01(ArrivalRate * Time.Delta));
        var seen = opponent.WorldPosition with { X = opponent.WorldPosition.X + _ahead };
        var height = race.IsGame ? HeightAt(track, seen, opponent) : race.ItsVictory ? 0 : _height;
        _fall = height < _height ? _fall + FallAcceleration * Time.Delta : 0;
        var rise =
            height < _height ? Math.Max(height - _height, -_fall * Time.Delta) : (height - _height) * Maths.Clamp01(ClimbRate * Time.Delta);
        _height += rise;
        _pitch = Maths.Lerp(
            _pitch,
            MathF.Atan2(rise, RaceVehicles.Speed * Time.Delta) * Maths.ToDegrees,
            Maths.Clamp01(PitchRate * Time.Delta)
        );
        opponent.Transform.LocalRotation = Maths.FromEuler(0, 0, _pitch);
        opponent.SeenPosition = seen with { Y = _height };
    }

    private static float HeightAt(ChunkTypeController track, Vector3 place, CarType vehicle)
    {
        var ground = track.NextChunk is { } next && next.ItsOn(place) ? next
            : track.PreviousChunk is { } previous && !track.CurrentChunk!.ItsOn(place) ? previous
            : track.CurrentChunk!;
        var height = ground.GetTargetHeight(vehicle.MyCarType);
        // The opponent is drawn smaller than other vehicles, so let it sink less.
        return height is < 0 and > MaxSinkDepth ? height * vehicle.Transform.LocalScale.Y : height;
    }

    private void Place() => Transform.LocalPosition = new Vector3(0, 0, OffsetInAir(InAir));
}
