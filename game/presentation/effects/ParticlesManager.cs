namespace Game;

/// <summary>The particles along the ramp, and the templates of the effects for hits on ground, water and lava.</summary>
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

    /// <summary>
    /// Shows at most one effect per interval of real time. With an interval of 0, it is always shown. The scale parameter is ignored.
    /// </summary>
    public void ShowHitGroundParticles(Vector3 pos, Quaternion rotation, float scale, float interval)
    {
        if (hitGroundParticle == null || interval != 0 && Time.RealNow <= groundParticleTime)
            return;
        Copy(hitGroundParticle, pos, rotation);
        groundParticleTime = Time.RealNow + interval;
    }
}
