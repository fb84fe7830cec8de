namespace GameContent;

/// <summary>Whatever stops a vehicle hard, pieces and dust fly up around it.</summary>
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

    /// <summary>Metres above the ground.</summary>
    private const float Lying = 0.05f;

    /// <summary>Metres. Farther off the dust would be hidden by what was hit.</summary>
    private const float HalfVehicle = 2.4f;

    /// <summary>The same above the ground: lower it would be hidden by the vehicle.</summary>
    private const float Rising = 1.1f;

    private const int Bits = 60;
    private const int Puffs = 6;

    // Real seconds in which the first blow is seen in slow motion, and how fast time goes then.
    private const float Moment = 0.32f;
    private const float Pace = 0.25f;

    public ParticleSystem pieces = null!;
    public ParticleSystem dust = null!;

    /// <summary>Shows the first one; none in games in which somebody goes on after it.</summary>
    public SlowMotionTrigger? blow;

    private readonly Surroundings _around = new();
    private float _speed;

    /// <param name="colors">Of the pieces.</param>
    public static void Build(SceneBuilder s, SceneObject scenery, params Color[] colors)
    {
        var stop = s.Object("HardStop", scenery, default, new Vector3(-90, 0, 0)).Add<HardStop>();
        (stop.pieces, stop.dust) = (DebrisLooks.Wreckage(s.Object("Pieces", stop.Object), colors), EffectLooks.Dust(s.Object("Dust", stop.Object, new Vector3(0, 0, Rising))));
        // A cloud that is seen around the vehicle, which stands before it.
        stop.dust.Look = stop.dust.Look with { Size = (0.6f, 1.2f), Speed = (3, 7), Radius = 1.6f, Life = (0.5f, 1), Behind = HalfVehicle, Clear = HalfVehicle };
        if (!Levels.IsHere)
            return;
        var blow = stop.blow = s.Object("Blow", stop.Object).Add<SlowMotionTrigger>();
        (blow.useSlowMotionWithDuration, blow.slowMotionDuration, blow.initMinTimeScale) = (true, Moment, Pace);
    }

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true, isOnWaterHit: false } vehicle)
            return;
        var speed = vehicle.Rigid.Velocity.Length();
        if (_speed - speed > Lost)
        {
            Transform.Position = vehicle.Rigid.Position + Vector3.UnitZ * Ahead;
            // They come down where it stops, and lie there.
            pieces.Carried = dust.Carried = vehicle.Rigid.Velocity with { Y = 0 } * Along;
            pieces.Floor = _around.GroundBelow(vehicle.Rigid.Position + Vector3.UnitY) + Lying;
            pieces.Emit(Bits);
            dust.Emit(Puffs);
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
}
