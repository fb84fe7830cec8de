namespace Game;

/// <summary>Shows short effects from pools.</summary>
public class ParticleController : Component
{
    private static ParticleController? _instance;

    public enum Type
    {
        sparkles = 0,
        finishParticle = 1,
        destroyParticles = 2,
        hitParticles = 3,
        shredderParticles = 4,
        explosionWall = 5,
    }

    public static ParticleController? Instance => SceneSingleton.Find(ref _instance);

    public void ShowParticle(Vector3 pos, Type type, int emitCount)
    {
    }

    public void PlayParticles(Vector3 pos, Type type)
    {
    }

    public void PlayParticles(Vector3 pos, Quaternion rot, Type type)
    {
    }
}
