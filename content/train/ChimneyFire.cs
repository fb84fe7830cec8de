namespace GameContent;

/// <summary>Shows flames above the locomotive's chimney while coal makes the train faster.</summary>
internal sealed class ChimneyFire : Component
{
    /// <summary>The flames above the chimney appear when the train is faster than this, relative to its usual speed.</summary>
    private const float MinSpeedFactor = 1.15f;

    public ParticleSystem[] flames = [];

    private TrainContainer? _train;

    protected override void OnFirstFrame() => _train = Above<TrainContainer>();

    protected override void FrameStep()
    {
        var isBurning = _train.OrNone() is { speedFactorGlobalMultiplier: > MinSpeedFactor };
        foreach (var flame in flames)
            flame.Emission = isBurning;
    }
}
