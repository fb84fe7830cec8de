namespace Game;

/// <summary>The particles along the ramp.</summary>
public class ParticlesManager : Component
{
    private static ParticlesManager? _instance;

    public static ParticlesManager? Instance => SceneSingleton.Find(ref _instance);

    public void PlayRampParticles()
    {
    }
}
