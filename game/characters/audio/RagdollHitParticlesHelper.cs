/*
 * A contact hands its first point to ShowParticles, which checks cooldown, game state and layer
 * itself, so other code can call it directly with a position.
 */
namespace Game;

/// <summary>Shows sparks where a limb hits something. All limbs of all figures share one cooldown.</summary>
public sealed class RagdollHitParticlesHelper : Component
{
    private const double nextParticleTimeDelta = 0.1;

    private static double nextParticleTime;

    protected override void ContactBegan(Contact contact)
    {
        if (Time.Now > nextParticleTime && contact.Points.Length > 0)
            ShowParticles(contact.Points[0].Position, contact.Other.Layer);
    }

    public static void ShowParticles(Vector3 position, int layer)
    {
        if (Time.Now <= nextParticleTime || !GameManager.inGameplay || VehicleLayers.IsOwn(layer))
            return;
        // Set only after the checks pass, so a rejected contact doesn't start the 0.1 second wait.
        nextParticleTime = Time.Now + nextParticleTimeDelta;
        ParticleController.Instance?.PlayParticles(position, ParticleController.Type.hitParticles);
    }
}
