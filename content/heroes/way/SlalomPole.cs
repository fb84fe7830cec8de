namespace GameContent;

/// <summary>A pole of a slalom gate. A hero who hits it loses speed, and the gate breaks.</summary>
internal sealed class SlalomPole : Component
{
    /// <summary>Fraction of the speed that the hero keeps.</summary>
    private const float KeptSpeed = 0.85f;

    public SceneObject gate = null!;
    public ParticlesEnabler pieces = null!;

    protected override void TriggerBegan(Collider other)
    {
        if (!gate.ActiveSelf || AirThrow.FlierOf(other) is not { } flier)
            return;
        Setback.Strike(flier, KeptSpeed);
        gate.SetActive(false);
        pieces.EnableParticles();
        SfxManager.Instance?.PlaySound(ClipType.hitmetal);
    }
}
