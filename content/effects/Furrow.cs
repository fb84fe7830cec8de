namespace GameContent;

/// <summary>
/// Throws up bits of the ground where a vehicle comes down and as long as it slides on, with dust and sparks behind it.
/// </summary>
internal sealed class Furrow : Component
{
    /// <summary>
    /// The vehicle counts as touching the ground if the ground is at most this far below the vehicle's middle, in metres.
    /// </summary>
    private const float TouchDistance = 2;

    /// <summary>The lowest speed at which the ground flies up, in metres per second.</summary>
    private const float MinSpeed = 5;

    /// <summary>Number of pieces of turf that fly up when the vehicle first touches the ground.</summary>
    private const int TurfCount = 16;

    /// <summary>Number of dust particles when the vehicle first touches the ground.</summary>
    private const int DustCount = 7;

    private const int ShadeCount = 3;

    public ParticleSystem turf = null!;
    public ParticleSystem dust = null!;
    public ParticleSystem sparks = null!;
    public Color ground;

    private Wading? _basin;
    private int _shade;
    private bool _hasTouched;

    /// <param name="ground">Colour of the ground by day.</param>
    public static void Build(SceneBuilder s, SceneObject scenery, Color ground)
    {
        // The effects point upward and a little back.
        var furrow = s.Object("Furrow", scenery, default, new Vector3(-78, 180, 0)).Add<Furrow>();
        furrow.turf = DebrisLooks.Turf(s.Object("Turf", furrow.Object));
        furrow.dust = EffectLooks.Dust(s.Object("Dust", furrow.Object));
        furrow.sparks = EffectLooks.Sparks(s.Object("Sparks", furrow.Object));
        furrow.ground = ground;
        Trail(furrow.dust, 0.4f);
        Trail(furrow.sparks, 2.5f);
    }

    private static void Trail(ParticleSystem system, float perMetre)
    {
        system.Bursts = [];
        system.Loop = true;
        system.Rate = 0;
        system.RateOverDistance = perMetre;
        system.Emission = false;
        system.PlayOnActivation = true;
    }

    protected override void OnFirstFrame() => _basin = Search.First<Wading>();

    protected override void LateStep()
    {
        var vehicle = NewCarCounterManager.Instance?.CarScript;
        turf.Emission =
            dust.Emission =
            sparks.Emission =
                vehicle is { afterJump: true, braking: true, isOnWaterHit: false }
                && vehicle.Rigid.Velocity.LengthSquared() > MinSpeed * MinSpeed
                && _basin.OrNone()?.Holds(vehicle.Rigid.Position) != true
                && Casts.Ray(
                    vehicle.Rigid.Position + Vector3.UnitY,
                    -Vector3.UnitY,
                    out var below,
                    TouchDistance,
                    1 << RearWheelDrive.DefaultLayerValue,
                    triggers: false
                )
                && Follow(vehicle, below.Point);
    }

    private bool Follow(RearWheelDrive vehicle, Vector3 place)
    {
        Transform.Position = place;
        turf.Carried = dust.Carried = sparks.Carried = vehicle.Rigid.Velocity with { Y = 0 } * 0.85f;
        Shade(_shade++);
        if (_hasTouched)
            return true;
        _hasTouched = true;
        for (var i = 0; i < ShadeCount; i++)
        {
            Shade(i);
            turf.Emit(TurfCount);
        }
        dust.Emit(DustCount);
        return true;
    }

    /// <summary>Makes the flying bits of ground darker or lighter than the ground itself, so that players can see them.</summary>
    private void Shade(int number)
    {
        var color = (number % ShadeCount) switch { 0 => ground * 0.82f, 1 => ground * 0.66f, _ => Color.Lerp(ground, Color.White, 0.4f) };
        turf.StartColor = (Daylight.IsNight ? color * 0.45f : color).WithAlpha(1);
    }
}
