namespace Game;

/// <summary>Keeps copies of one effect ready. They are used in turn, and restarted even if they are still playing.</summary>
public sealed class ParticleBuffer : Component
{
    /// <summary>The template of the effect, and the first copy.</summary>
    public SceneObject? firstParticle;

    public int particlesBufforCount = 100;

    /// <summary>Number of particles each time the effect is shown, if the caller does not set it.</summary>
    public int singleEmitCount = 1;

    private SceneObject[] particleObjs = [];
    private Transform[] particleTrans = [];
    private ParticleSystem[] particleSystems = [];
    private int bufferIndex;

    protected override void OnFirstFrame() => SetUp();

    private bool SetUp()
    {
        if (particleObjs.Length > 0)
            return true;
        if (firstParticle == null || particlesBufforCount <= 0)
            return false;
        firstParticle.SetActive(false);
        particleObjs = new SceneObject[particlesBufforCount];
        particleTrans = new Transform[particlesBufforCount];
        particleSystems = new ParticleSystem[particlesBufforCount];
        for (var i = 0; i < particlesBufforCount; i++)
        {
            particleObjs[i] = i == 0 ? firstParticle : Copy(firstParticle, Transform);
            particleTrans[i] = particleObjs[i].Transform;
            particleSystems[i] = particleObjs[i].Get<ParticleSystem>()!;
        }
        return true;
    }

    /// <summary>Activates the next copy of the effect, moves it to the position and returns its index.</summary>
    private int Take(Vector3 pos)
    {
        var slot = bufferIndex;
        bufferIndex = slot + 1 == particleObjs.Length ? 0 : slot + 1;
        particleObjs[slot].SetActive(true);
        particleTrans[slot].Position = pos;
        return slot;
    }

    /// <summary>Shows a copy of the effect in this colour. The copy keeps the colour until it is changed again.</summary>
    public void ShowParticle(Vector3 pos, Color col)
    {
        if (!SetUp())
            return;
        particleSystems[bufferIndex].StartColor = col;
        ShowParticle(pos);
    }

    public void ShowParticle(Vector3 pos) => ShowParticle(pos, singleEmitCount);

    public void ShowParticle(Vector3 pos, int emitCount)
    {
        if (SetUp())
            particleSystems[Take(pos)].Emit(emitCount);
    }

    public void EnableEmission(Vector3 pos)
    {
        if (SetUp())
            particleSystems[Take(pos)].Emission = true;
    }

    public void DisableEmission()
    {
        foreach (var system in particleSystems)
            system.Emission = false;
    }

    public void PlayParticles(Vector3 pos)
    {
        if (SetUp())
            particleSystems[Take(pos)].Play();
    }

    public void PlayParticles(Vector3 pos, Transform lookAt)
    {
        if (!SetUp())
            return;
        var slot = Take(pos);
        particleTrans[slot].LookAt(lookAt.Position);
        particleSystems[slot].Play();
    }

    public void PlayParticles(Vector3 pos, Quaternion rot)
    {
        if (!SetUp())
            return;
        var slot = Take(pos);
        particleTrans[slot].Rotation = rot;
        particleSystems[slot].Play();
    }

    public void StopParticles(bool clear)
    {
        for (var i = 0; i < particleSystems.Length; i++)
        {
            if (!particleSystems[i].IsPlaying)
                continue;
            particleSystems[i].Stop(clear);
            if (clear)
                particleObjs[i].SetActive(false);
        }
    }
}
