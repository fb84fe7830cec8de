/*
 * Plays the child particle systems of this object in turn until it is stopped. Enable collects the
 * children once, activates the object and restarts the routine; Disable stops the routine and
 * hides both the object and the rendered image. ParticlesCor works through the shared list _shots
 * again and again.
 */
namespace Game;

/// <summary>Fireworks after a win, one after another at different positions.</summary>
public sealed class ResultPageParticleController : Component
{
    /// <summary>Average seconds between two fireworks.</summary>
    public float particleShootDelay = 0.5f;

    /// <summary>Maximum sideways distance of the fireworks from the middle.</summary>
    public float deltaX = 5;

    /// <summary>Object that shows the rendered fireworks.</summary>
    public SceneObject? renderTextureObject;

    private readonly List<(Transform Place, Vector3 Start, ParticleSystem Particles)> _shots = [];
    private bool _isCollected;

    public void Enable()
    {
        Collect();
        Object.SetActive(true);
        renderTextureObject.OrNone()?.SetActive(true);
        StopRoutines(nameof(ParticlesCor));
        StartRoutine(ParticlesCor(), nameof(ParticlesCor));
    }

    public void Disable()
    {
        StopRoutines(nameof(ParticlesCor));
        Object.SetActive(false);
        renderTextureObject.OrNone()?.SetActive(false);
    }

    private void Collect()
    {
        if (_isCollected)
            return;
        _isCollected = true;
        foreach (var child in Transform.Children)
            if (child.Get<ParticleSystem>() is { } particles)
                _shots.Add((child, child.LocalPosition, particles));
    }

    private IEnumerator ParticlesCor()
    {
        yield return Wait.RealSeconds(particleShootDelay);
        // With no particle systems the routine must end here, because the inner loop would not
        // yield and this loop would hang the game.
        while (_shots.Count > 0)
        {
            foreach (var (place, start, particles) in _shots)
            {
                // Starting from the saved position keeps the shifts from adding up. The draw is
                // doubled: with deltaX 5, a draw of -5 gives X -10.
                place.LocalPosition = start with { X = 2 * Chance.Range((int)-deltaX, (int)deltaX + 1) };
                particles.Play();
                yield return Wait.RealSeconds(particleShootDelay * Chance.Range(0.5f, 1.5f));
            }
        }
    }
}
