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

    private const int Bits = 60;
    private const int Puffs = 5;

    public ParticleSystem pieces = null!;
    public ParticleSystem dust = null!;

    private readonly Surroundings _around = new();
    private float _speed;

    /// <param name="colors">Of the pieces.</param>
    public static void Build(SceneBuilder s, SceneObject scenery, params Color[] colors)
    {
        var stop = s.Object("HardStop", scenery, default, new Vector3(-90, 0, 0)).Add<HardStop>();
        (stop.pieces, stop.dust) = (EffectLooks.Wreckage(s.Object("Pieces", stop.Object), colors), EffectLooks.Dust(s.Object("Dust", stop.Object)));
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
            pieces.Carried = vehicle.Rigid.Velocity with { Y = 0 } * Along;
            pieces.Floor = _around.GroundBelow(vehicle.Rigid.Position + Vector3.UnitY) + Lying;
            pieces.Emit(Bits);
            dust.Emit(Puffs);
            _speed = speed;
        }
        _speed = Math.Max(speed, _speed - Braking * Time.Delta);
    }
}
