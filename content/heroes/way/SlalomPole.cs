namespace GameContent;

/// <summary>It bars the way of who does not fly between the two: he loses speed, and the flags are torn.</summary>
internal sealed class SlalomPole : Component
{
    private const float Kept = 0.85f;

    public SceneObject gate = null!;
    public ParticlesEnabler pieces = null!;

    protected override void TriggerBegan(Collider other)
    {
        if (!gate.ActiveSelf || AirThrow.FlierOf(other) is not { } flier)
            return;
        Setback.Strike(flier, Kept);
        gate.SetActive(false);
        pieces.EnableParticles();
        SfxManager.Instance?.PlaySound(ClipType.hitmetal);
    }
}
