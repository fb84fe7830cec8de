namespace GameContent;

/// <summary>
/// When something suddenly stops a vehicle, pieces fly up around the vehicle. Where the vehicle lands, dust and things from the ground fly
/// up.
/// </summary>
internal sealed class HardStop : Component
{
    /// <summary>A vehicle that suddenly loses this much speed has hit something, in metres per second.</summary>
    private const float HitSpeedLoss = 12;

    /// <summary>
    /// Most speed that a vehicle can lose by braking, in metres per second squared. If it loses more, it has hit something.
    /// </summary>
    private const float BrakingLoss = 80;

    /// <summary>
    /// The point where pieces fly up is this far ahead of the vehicle's middle, in metres. Otherwise the pieces would bury the vehicle.
    /// </summary>
    private const float PiecesAhead = 1.2f;

    /// <summary>Share of the vehicle's remaining speed that the pieces keep, from 0 to 1.</summary>
    private const float CarriedShare = 0.5f;

    /// <summary>Pieces lie this far above the ground, in metres. Otherwise, the road surface would cover them.</summary>
    private const float PiecesFloor = 0.18f;

    private const int PieceCount = 36;

    /// <summary>A vehicle that is higher above the ground than this, in metres, has not come down on it.</summary>
    private const float LandedHeight = 6;

    /// <summary>Duration of the slow motion at the first hit, in seconds of real time.</summary>
    private const float SlowMotionTime = 0.32f;

    /// <summary>Time scale during the slow motion of the first hit.</summary>
    private const float SlowMotionScale = 0.25f;

    /// <summary>Editions in which a character slides on without a vehicle and breaks through the things on the ground.</summary>
    private static readonly EditionSet SlidingCharacters = new(EditionSet.Winged, EditionSet.Motorbikes);

    /// <summary>Editions in which vehicles land again and again before anything stops them.</summary>
    private static readonly EditionSet ManyLandings = MultiProjectTypeEnum.Dunevro;

    public ParticleSystem pieces = null!;

    /// <summary>The dust where the vehicle lands. Null in editions whose vehicles drive on after a landing.</summary>
    public GroundBurst? upheaval;

    /// <summary>Shows the first hit in slow motion.</summary>
    public SlowMotionTrigger? blow;

    private readonly Surroundings _around = new();
    private Wading? _basin;
    private float _speed;
    private bool _hasLanded;

    /// <param name="ground">Colour of the ground.</param>
    /// <param name="things">Things that stand on the ground.</param>
    /// <param name="colors">Colours of the pieces that fly up around the vehicle.</param>
    public static void Build(SceneBuilder s, SceneObject scenery, Color ground, Heap[] things, params Color[] colors)
    {
        var stop = s.Object("HardStop", scenery, default, new Vector3(-90, 0, 0)).Add<HardStop>();
        stop.pieces = DebrisLooks.Wreckage(s.Object("Pieces", stop.Object), colors);
        if (CrashLanding.IsLast || SlidingCharacters.HasCurrent)
            stop.upheaval = GroundBurst.Build(s, scenery, ground, things, SlidingCharacters.HasCurrent);
        if (!Levels.IsProduct)
            return;
        var blow = stop.blow = s.Object("Blow", stop.Object).Add<SlowMotionTrigger>();
        blow.useSlowMotionWithDuration = true;
        blow.slowMotionDuration = SlowMotionTime;
        blow.initMinTimeScale = SlowMotionScale;
    }

    protected override void OnFirstFrame() => _basin = Search.First<Wading>();

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true, isOnWaterHit: false } vehicle)
            return;
        var speed = vehicle.Rigid.Velocity.Length();
        upheaval.OrNone()?.Transform.Position = vehicle.VehicleOrRagdollRigid.Position;
        // In some editions the character flies on without the vehicle. Wait until he has landed, not only the vehicle.
        var hasLanded = SlidingCharacters.HasCurrent
            ? vehicle.ragdollController.OrNone() is { physicRagdollEnabled: true }
            : vehicle.braking;
        if (hasLanded && !_hasLanded)
            Burst(vehicle.VehicleOrRagdollRigid.Position);
        _hasLanded = hasLanded;
        if (_speed - speed > HitSpeedLoss)
        {
            Transform.Position = vehicle.Rigid.Position + Vector3.UnitZ * PiecesAhead;
            // The pieces come down where the vehicle stops, and stay there.
            pieces.Carried = vehicle.Rigid.Velocity with { Y = 0 } * CarriedShare;
            pieces.Floor = _around.GroundBelow(vehicle.Rigid.Position + Vector3.UnitY) + PiecesFloor;
            if (_basin.OrNone()?.Holds(vehicle.Rigid.Position) != true)
                pieces.Emit(PieceCount);
            if (hasLanded || !SlidingCharacters.HasCurrent)
                Burst(vehicle.Rigid.Position);
            // Use slow motion only if the vehicle is on the ground and brakes, not if the hit has thrown it into the air.
            if (vehicle.braking && !GameManager.win)
            {
                blow.OrNone()?.ForceSlowMotion();
                blow = null;
            }
            _speed = speed;
        }
        _speed = Math.Max(speed, _speed - BrakingLoss * Time.Delta);
    }

    private void Burst(Vector3 vehicle)
    {
        if (upheaval == null)
            return;
        // Landing on a dune is not a hit.
        if (ManyLandings.HasCurrent && NewCarCounterManager.Instance?.CarScript is { afterFirstHit: false, braking: false })
            return;
        var ground = _around.GroundBelow(vehicle + Vector3.UnitY);
        if (!GameManager.win && _basin.OrNone()?.Holds(vehicle) != true && vehicle.Y - ground < LandedHeight)
            upheaval.Play(ground, _speed > HitSpeedLoss);
    }
}
