namespace GameContent;

/// <summary>A pole of a slalom gate. When a hero hits it, the gate breaks.</summary>
internal sealed class SlalomPole : Component
{
    public SceneObject gate = null!;
    public ParticlesEnabler pieces = null!;

    protected override void TriggerBegan(Collider other)
    {
        if (!gate.ActiveSelf || AirThrow.FlierOf(other) == null)
            return;
        gate.SetActive(false);
        pieces.EnableParticles();
        SfxManager.Instance?.PlaySound(ClipType.hitmetal);
    }
}
