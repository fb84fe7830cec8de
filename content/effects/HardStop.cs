namespace GameContent;

/// <summary>Whatever stops a vehicle hard, pieces fly up around it, and where it comes down the ground bursts.</summary>
internal sealed class HardStop : Component
{
    /// <summary>Metres a second that it loses at once.</summary>
    private const float Lost = 12;

    /// <summary>The same each second: slower it only brakes.</summary>
    private const float Braking = 80;

    /// <summary>Metres: the vehicle is not to be buried in them.</summary>
    private const float Ahead = 1.2f;

    /// <summary>The share of the speed that is left with which they fly on.</summary>
    private const float Along = 0.5f;

    /// <summary>Metres above the ground, and the roads on it.</summary>
    private const float Lying = 0.18f;

    private const int Bits = 36;

    /// <summary>Metres above the ground: whoever is higher has not come down on it.</summary>
    private const float NearGround = 6;

    // Real seconds in which the first blow is seen in slow motion, and how fast time goes then.
    private const float Moment = 0.32f;
    private const float Pace = 0.25f;

    /// <summary>Editions in which somebody without a vehicle breaks through what lies there.</summary>
    private static readonly EditionSet Slides = new(EditionSet.Winged, EditionSet.Motorbikes);

    /// <summary>Those in which vehicles come down again and again before anything stops them.</summary>
    private static readonly EditionSet RollsOn = MultiProjectTypeEnum.Dunevro;

    public ParticleSystem pieces = null!;

    /// <summary>None in games in which somebody goes on after it.</summary>
    public Upheaval? upheaval;

    /// <summary>Shows the first one.</summary>
    public SlowMotionTrigger? blow;

    private readonly Surroundings _around = new();
    private Wading? _basin;
    private float _speed;
    private bool _hasLanded;

    /// <param name="ground">Its colour.</param>
    /// <param name="things">What stands on it.</param>
    /// <param name="colors">Of the pieces.</param>
    public static void Build(SceneBuilder s, SceneObject scenery, Color ground, Heap[] things, params Color[] colors)
    {
        var stop = s.Object("HardStop", scenery, default, new Vector3(-90, 0, 0)).Add<HardStop>();
        stop.pieces = DebrisLooks.Wreckage(s.Object("Pieces", stop.Object), colors);
        if (SpinOut.IsLast || Slides.HasCurrent)
            stop.upheaval = Upheaval.Build(s, scenery, ground, things, Slides.HasCurrent);
        if (!Levels.IsHere)
            return;
        var blow = stop.blow = s.Object("Blow", stop.Object).Add<SlowMotionTrigger>();
        blow.useSlowMotionWithDuration = true;
        blow.slowMotionDuration = Moment;
        blow.initMinTimeScale = Pace;
    }

    protected override void OnFirstFrame() => _basin = Search.First<Wading>();

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true, isOnWaterHit: false } vehicle)
            return;
        var speed = vehicle.Rigid.Velocity.Length();
        upheaval.OrNone()?.Transform.Position = vehicle.VehicleOrRagdollRigid.Position;
        // Somebody who flies on by himself is still in the air when his vehicle has come down.
        var hasLanded = Slides.HasCurrent ? vehicle.ragdollController.OrNone() is { physicRagdollEnabled: true } : vehicle.braking;
        if (hasLanded && !_hasLanded)
            Burst(vehicle.VehicleOrRagdollRigid.Position);
        _hasLanded = hasLanded;
        if (_speed - speed > Lost)
        {
            Transform.Position = vehicle.Rigid.Position + Vector3.UnitZ * Ahead;
            // They come down where it stops, and lie there.
            pieces.Carried = vehicle.Rigid.Velocity with { Y = 0 } * Along;
            pieces.Floor = _around.GroundBelow(vehicle.Rigid.Position + Vector3.UnitY) + Lying;
            if (_basin.OrNone()?.Holds(vehicle.Rigid.Position) != true)
                pieces.Emit(Bits);
            if (hasLanded || !Slides.HasCurrent)
                Burst(vehicle.Rigid.Position);
            // Who is thrown on by what he hits still flies.
            if (vehicle.braking && !GameManager.win)
            {
                blow.OrNone()?.ForceSlowMotion();
                blow = null;
            }
            _speed = speed;
        }
        _speed = Math.Max(speed, _speed - Braking * Time.Delta);
    }

    private void Burst(Vector3 vehicle)
    {
        // A dune is no obstacle.
        if (upheaval == null || RollsOn.HasCurrent && NewCarCounterManager.Instance?.CarScript is { afterFirstHit: false, braking: false })
            return;
        var ground = _around.GroundBelow(vehicle + Vector3.UnitY);
        if (!GameManager.win && _basin.OrNone()?.Holds(vehicle) != true && vehicle.Y - ground < NearGround)
            upheaval.Play(ground, _speed > Lost);
    }
}
