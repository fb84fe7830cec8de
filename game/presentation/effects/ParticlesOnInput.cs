/*
 * Collects the particle systems below its object in the first frame, then switches their emission
 * on at a press and off at a release.
 */
namespace Game;

/// <summary>Emits particles only while the player holds a finger on the screen.</summary>
public sealed class ParticlesOnInput : Component
{
    private ParticleSystem[] particles = [];

    protected override void OnFirstFrame()
    {
        particles = [.. AllBelow<ParticleSystem>(inactive: true)];
        SetEmission(false);
    }

    protected override void FrameStep()
    {
        // A release wins if both come in one frame.
        if (PlayerInput.PointerUp)
            SetEmission(false);
        else if (PlayerInput.PointerDown)
            SetEmission(true);
    }

    private void SetEmission(bool on)
    {
        foreach (var system in particles)
            system.Emission = on;
    }
}
