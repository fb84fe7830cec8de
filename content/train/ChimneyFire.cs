namespace GameContent;

/// <summary>On an engine: while coal makes it faster, its fire is seen above the chimney.</summary>
internal sealed class ChimneyFire : Component
{
    /// <summary>Of the usual speed.</summary>
    private const float Least = 1.15f;

    public ParticleSystem[] flames = [];

    private TrainContainer? _train;

    protected override void OnFirstFrame() => _train = Above<TrainContainer>();

    protected override void FrameStep()
    {
        var burns = _train.OrNone() is { speedFactorGlobalMultiplier: > Least };
        foreach (var flame in flames)
            flame.Emission = burns;
    }
}
