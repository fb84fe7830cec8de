namespace Effects;

/// <summary>Several particle systems that make up one larger effect.</summary>
public sealed class Effect : Component
{
    public EffectTypeEnum effectType;
    public ParticleSystem[] particles = [];
    public Vector3 positionOffset;

    public EffectTypeEnum EffectType => effectType;

    /// <summary>Whether the effect is playing, so that it can't be used elsewhere.</summary>
    public bool IsUsed { get; set; }

    public void Show(Vector3 pos)
    {
        if (IsUsed)
            return;
        IsUsed = true;
        Transform.Position = pos + positionOffset;
        foreach (var system in particles)
            system.Play();
    }

    public void UpdateEffect()
    {
        if (!IsUsed)
            return;
        foreach (var system in particles)
            if (system.IsPlaying)
                return;
        IsUsed = false;
    }

    public void SetParticles(ParticleSystem[] particles)
    {
        if (particles.Length > 0)
            this.particles = particles;
    }
}
