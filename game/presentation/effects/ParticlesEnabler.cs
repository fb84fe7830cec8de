/*
 * Collects the particle systems below its object once, then plays, stops, clears or colours them
 * as one group. The public methods go through Init first, so they also work before OnCreated has
 * run. isEnabled records whether the group is playing. The methods that switch it off can also
 * deactivate the object, at once or through a delayed call that EnableParticles cancels.
 */
namespace Game;

/// <summary>Switches a group of particle systems on and off together, and changes their colours.</summary>
public sealed class ParticlesEnabler : Component
{
    private const float AtOnce = 0.001f;

    public bool disableObjectAtAwake = true;
    public bool startParticlesAtStart;

    private bool inited;
    private bool isEnabled;
    private ParticleSystem[] particles = [];

    protected override void OnCreated()
    {
        Init();
        // EnableParticles activates the object, which may cause this call. Don't deactivate the object again in this case.
        if (disableObjectAtAwake && !isEnabled)
            Object.SetActive(false);
    }

    protected override void OnFirstFrame()
    {
        if (startParticlesAtStart)
            EnableParticles();
    }

    private void Init()
    {
        if (inited)
            return;
        inited = true;
        // Inactive systems are included, because the object may still be hidden when this runs.
        particles = [.. AllBelow<ParticleSystem>(inactive: true)];
    }

    public void EnableParticles()
    {
        Init();
        if (isEnabled)
            return;
        isEnabled = true;
        // A delayed deactivation left from an earlier stop would otherwise hide the restarted
        // effect.
        CancelCall(Deactivate);
        Object.SetActive(true);
        foreach (var system in particles)
            system.Play();
    }

    public void DisableParticles() => DisableParticles(false, 0);

    /// <summary>Stops emitting new particles. Existing ones stay until they fade.</summary>
    public void DisableParticles(bool disbaleObject, float disableDelay)
    {
        Init();
        if (!isEnabled)
            return;
        isEnabled = false;
        foreach (var system in particles)
            system.Stop();
        DisableObject(disbaleObject, disableDelay);
    }

    public void DisableAndClearParticles() => DisableAndClearParticles(false, 0);

    public void DisableAndClearParticles(bool disbaleObject, float disableDelay)
    {
        Init();
        foreach (var system in particles)
        {
            // A group that has already stopped is not skipped, because particles from before may
            // still be fading.
            if (isEnabled)
                system.Stop(clear: true);
            else
                system.Clear();
        }
        // Reset only after the loop, which still needs the old value.
        isEnabled = false;
        DisableObject(disbaleObject, disableDelay);
    }

    private void DisableObject(bool wanted, float delay)
    {
        if (!wanted)
            return;
        // A delay of 0 or 0.0005 acts within this call, while 0.5 is scheduled.
        if (delay < AtOnce)
            Deactivate();
        else
            CallLater(Deactivate, delay);
    }

    private void Deactivate() => Object.SetActive(false);

    public void SetColor(Color c)
    {
        Init();
        foreach (var system in particles)
            system.StartColor = c;
    }
}
