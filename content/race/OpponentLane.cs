namespace GameContent;

/// <summary>
/// Where the opponent races: beside the player, and further off while both fly, as wings are wide. However far he is behind or ahead, he is
/// seen near enough to share the picture, on the ground that is there; the race knows nothing of it.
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

    /// <summary>
    /// Of his way up to other ground, the share that he is seen to go in a second, and how he falls: metres a second, each
    /// second.
    /// </summary>
    private const float Climbs = 6, Falls = 16;

    /// <summary>The same of the turn of his nose into that way.</summary>
    private const float Nods = 12;

    /// <summary>Whoever is not as deep as that has only sunk in: as he is smaller, he does so less, and is seen.</summary>
    private const float Floor = -1.7f;

    /// <summary>Metres that a beaten one comes to stand behind the winner, and how much of what he is off he goes in a second.</summary>
    private const float Beaten = 4.2f, Arrives = 5;

    private readonly HashSet<CarType> _painted = [];

    /// <summary>Metres that he is seen ahead of where he is, and above the road.</summary>
    private float _ahead, _height;

    /// <summary>Metres a second down, and degrees of his nose.</summary>
    private float _fall, _pitch;
    private bool _hasRaced;

    /// <summary>1 while both fly.</summary>
    public float InAir { get; private set; }

    /// <summary>Metres that he is seen behind the player.</summary>
    public static float Behind =>
        CarTypeController.Instance is { CurrentCar: { } car, OpponentCurrentCar: { } opponent }
            ? Seen(car.WorldPosition.X - opponent.WorldPosition.X)
            : 0;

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
        var bothFly = Math.Min(car.WorldPosition.Y, _height) > Flying;
        InAir = Maths.Lerp(InAir, bothFly ? 1 : 0, Time.Delta * Rate);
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
        // Behind the line a winner stops where he is. One who is beaten comes after the winner: that is seen before both.
        var ahead = car.WorldPosition.X - opponent.WorldPosition.X;
        if (race.IsGame || !_hasRaced)
            _ahead = ahead - Behind;
        else if (race.ItsVictory)
            _ahead = Maths.Lerp(_ahead, ahead - Beaten, Maths.Clamp01(Arrives * Time.Delta));
        var seen = opponent.WorldPosition with { X = opponent.WorldPosition.X + _ahead };
        var height = race.IsGame ? HeightAt(track, seen, opponent) : race.ItsVictory ? 0 : _height;
        _fall = height < _height ? _fall + Falls * Time.Delta : 0;
        var rise =
            height < _height ? Math.Max(height - _height, -_fall * Time.Delta) : (height - _height) * Maths.Clamp01(Climbs * Time.Delta);
        _height += rise;
        _pitch = Maths.Lerp(_pitch, MathF.Atan2(rise, RaceVehicles.Speed * Time.Delta) * Maths.ToDegrees, Maths.Clamp01(Nods * Time.Delta));
        opponent.Transform.LocalRotation = Maths.FromEuler(0, 0, _pitch);
        opponent.SeenPosition = seen with { Y = _height };
    }

    private static float HeightAt(ChunkTypeController track, Vector3 place, CarType vehicle)
    {
        var ground = track.NextChunk is { } next && next.ItsOn(place) ? next
            : track.PreviousChunk is { } previous && !track.CurrentChunk!.ItsOn(place) ? previous
            : track.CurrentChunk!;
        var height = ground.GetTargetHeight(vehicle.MyCarType);
        return height is < 0 and > Floor ? height * vehicle.Transform.LocalScale.Y : height;
    }

    private void Place() => Transform.LocalPosition = new Vector3(0, 0, Aside(InAir));
}
