namespace Game;

/// <summary>The particles along the ramp, and the models of what flies up where a body hits ground, water or lava.</summary>
public sealed class ParticlesManager : Component
{
    private static ParticlesManager? _instance;

    public ParticleSystem?[] rampParticles = [];
    public SceneObject? hitGroundParticle;
    public SceneObject? hitWaterParticle;
    public SceneObject? hitLavaParticle;

    private double groundParticleTime;

    public static ParticlesManager? Instance => SceneSingleton.Find(ref _instance);

    public void PlayRampParticles()
    {
        foreach (var system in rampParticles)
            system.OrNone()?.Play();
    }

    /// <summary>At most one in the interval, in real seconds; an interval of 0 always shows. The scale has no effect.</summary>
    public void ShowHitGroundParticles(Vector3 pos, Quaternion rotation, float scale, float interval)
    {
        if (hitGroundParticle == null || interval != 0 && Time.RealNow <= groundParticleTime)
            return;
        Copy(hitGroundParticle, pos, rotation);
        groundParticleTime = Time.RealNow + interval;
    }
}
