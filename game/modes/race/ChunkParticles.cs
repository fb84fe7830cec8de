namespace Game;

/// <summary>
/// Dust, spray or snow from a wheel of the player's vehicle. The less the vehicle suits the ground, the more particles appear.
/// </summary>
public sealed class ChunkParticles : Component
{
    private const int FramesAfterSwitch = 2;

    /// <summary>The particle system. If the scene sets none, the one on this object.</summary>
    public ParticleSystem? particles;

    public bool useSpeedMultiplier;

    /// <summary>Amount of particles, depending on how well the vehicle suits the ground. Both values are from 0 to 1.</summary>
    public Curve speedMultiplierFactor = Curve.Line(0, 1, 1, 0);

    /// <summary>Index of the wheel, or -1 for particles that stay in place.</summary>
    public int wheelIndex = -1;

    private float pariclesRateOverTime;
    private float pariclesRateOverDistance;
    private bool inited;
    private int ignoreFrames;

    protected override void OnCreated() => Init();

    public void Init()
    {
        if (inited)
            return;
        inited = true;
        if (particles == null)
            particles = Get<ParticleSystem>();
        if (particles == null)
            return;
        particles.PlayOnActivation = particles.PreWarm = particles.Emission = false;
        pariclesRateOverTime = particles.Rate;
        pariclesRateOverDistance = particles.RateOverDistance;
    }

    public void Enable(CarType car, float speedMultiplier, bool ignoreMove)
    {
        Init();
        if (particles == null)
            return;
        if (ignoreMove)
        {
            ignoreFrames = FramesAfterSwitch;
            particles.Emission = false;
        }
        var share = useSpeedMultiplier ? Maths.Clamp01(speedMultiplierFactor.At(speedMultiplier)) : 1;
        particles.Rate = pariclesRateOverTime * share;
        particles.RateOverDistance = pariclesRateOverDistance * share;
        if (IsOnWheelOf(car))
            particles.Transform.Position = car.GetWheelParticlePos(wheelIndex);
    }

    public void UpdateParticles(CarType car)
    {
        if (ignoreFrames > 0)
        {
            ignoreFrames--;
            return;
        }
        if (particles == null || !IsOnWheelOf(car))
            return;
        if (!particles.Emission)
        {
            particles.Play();
            particles.Emission = true;
        }
        particles.Transform.Position = car.GetWheelParticlePos(wheelIndex);
    }

    public void Disable()
    {
        particles.OrNone()?.Emission = false;
    }

    private bool IsOnWheelOf(CarType car) => wheelIndex != -1 && wheelIndex < car.wheelTrans.Length;
}
