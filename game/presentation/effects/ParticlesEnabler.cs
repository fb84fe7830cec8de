namespace Game;

/// <summary>Switches a group of particle systems as one.</summary>
public class ParticlesEnabler : Component
{
    public void EnableParticles()
    {
    }

    public void DisableParticles(bool disbaleObject, float disableDelay)
    {
    }
}
