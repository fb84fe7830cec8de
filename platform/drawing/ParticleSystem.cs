namespace Stage;

/// <summary>
/// Particles in game time. Runs without a card too, because pools wait for its states, and draws its
/// chances from a source of its own.
/// </summary>
public sealed class ParticleSystem : Renderer
{
    private static readonly ParticleLook Plain = new();

    public ParticleLook Look { get; set; } = Plain;

    /// <summary>The most particles that live at a time.</summary>
    public int Capacity { get; set; } = 200;

    /// <summary>Seconds of one round of emission.</summary>
    public float Duration { get; set; } = 5;

    public bool Loop { get; set; } = true;

    public bool PlayOnActivation { get; set; } = true;

    /// <summary>Begins as if one round had passed.</summary>
    public bool PreWarm { get; set; }

    /// <summary>Living particles move with the object.</summary>
    public bool IsLocal { get; set; }

    /// <summary>Apart from playing: a system may play and emit nothing.</summary>
    public bool Emission { get; set; } = true;

    /// <summary>Particles a second; below 0 counts as 0.</summary>
    public float Rate { get; set; } = 10;

    /// <summary>Particles a unit of way.</summary>
    public float RateOverDistance { get; set; }

    public ParticleBurst[] Bursts { get; set; } = [];

    /// <summary>For new particles only.</summary>
    public Color StartColor { get; set; } = Color.White;

    /// <summary>A random point of it for each new particle, in place of the colour.</summary>
    public ColorGradient? StartColors { get; set; }

    /// <summary>From play or emit until emission has ended and the last particle died.</summary>
    public bool IsPlaying => false;

    public int Count => 0;

    /// <summary>With the systems below. Restarts a finished one.</summary>
    public void Play()
    {
    }

    /// <summary>Emission ends, with the systems below; living particles finish, or go at once.</summary>
    public void Stop(bool clear = false)
    {
    }

    /// <summary>Removes the living particles, with the systems below; emission goes on.</summary>
    public void Clear()
    {
    }

    /// <summary>That many at once, whatever the other states.</summary>
    public void Emit(int count)
    {
    }

    public override Bounds Bounds => new(Transform.Position, Vector3.Zero);

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (ParticleSystem)original;
        Look = other.Look;
        Capacity = other.Capacity;
        Duration = other.Duration;
        Loop = other.Loop;
        PlayOnActivation = other.PlayOnActivation;
        PreWarm = other.PreWarm;
        IsLocal = other.IsLocal;
        Emission = other.Emission;
        Rate = other.Rate;
        RateOverDistance = other.RateOverDistance;
        Bursts = [.. other.Bursts];
        StartColor = other.StartColor;
        StartColors = other.StartColors;
    }
}
