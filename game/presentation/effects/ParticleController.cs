namespace Game;

/// <summary>Shows short effects from pools, one for each type, so that nothing is created during play.</summary>
public sealed class ParticleController : Component
{
    public enum Type
    {
        sparkles = 0,
        finishParticle = 1,
        destroyParticles = 2,
        hitParticles = 3,
        shredderParticles = 4,
        explosionWall = 5,
    }

    private static ParticleController? _instance;

    /// <summary>The copies of each effect, indexed by the number of its type. An entry can be empty.</summary>
    public ParticleBuffer?[] particleBuffers = [];

    private double lastShowTime = double.NegativeInfinity;

    public static ParticleController? Instance => SceneSingleton.Find(ref _instance);

    private ParticleBuffer? Buffer(Type type) =>
        (uint)type < (uint)particleBuffers.Length ? particleBuffers[(int)type].OrNone() : null;

    public void ShowParticle(Vector3 pos, Type type, Color col) => Buffer(type)?.ShowParticle(pos, col);

    public void ShowParticle(Vector3 pos, Type type) => Buffer(type)?.ShowParticle(pos);

    public void ShowParticle(Vector3 pos, Type type, int emitCount) => Buffer(type)?.ShowParticle(pos, emitCount);

    /// <summary>
    /// Shows a particle effect. Does nothing if this method has already shown an effect, of whatever type, within the given seconds of game
    /// time.
    /// </summary>
    public void ShowParticle(Vector3 pos, Type type, int emitCount, float minInterval)
    {
        if (Buffer(type) is not { } buffer || !Time.Reached(Time.Now, lastShowTime + minInterval))
            return;
        lastShowTime = Time.Now;
        buffer.ShowParticle(pos, emitCount);
    }

    public void EnableEmission(Vector3 pos, Type type) => Buffer(type)?.EnableEmission(pos);

    public void DisableEmission(Type type) => Buffer(type)?.DisableEmission();

    public void PlayParticles(Vector3 pos, Type type) => Buffer(type)?.PlayParticles(pos);

    public void PlayParticles(Vector3 pos, Type type, Transform lookAt) => Buffer(type)?.PlayParticles(pos, lookAt);

    public void PlayParticles(Vector3 pos, Quaternion rot, Type type) => Buffer(type)?.PlayParticles(pos, rot);

    public void StopParticles(Type type, bool clear) => Buffer(type)?.StopParticles(clear);
}
