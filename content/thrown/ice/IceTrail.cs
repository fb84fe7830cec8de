namespace GameContent;

/// <summary>The winding trail over the ice to the goal.</summary>
/// <param name="end">Metres from the start to where the trail is back in the middle.</param>
internal sealed class IceTrail(float end)
{
    // All in metres. Each level has shorter bends than the last.
    private const float StraightLength = 12;
    private const float MaxOffset = 5.8f;
    private static readonly float[] BendLengths = [21, 18, 16];

    private readonly float _bendLength = BendLengths[LevelSelectController.CurrentLevelIndex];

    /// <summary>How far the trail is to the right of the middle, in metres.</summary>
    public float At(float z)
    {
        var side = Maths.Clamp(1.7f * MathF.Sin((z - StraightLength) / _bendLength * MathF.PI), -1, 1);
        return MaxOffset * side * Maths.Clamp01((z - StraightLength) / 6) * Maths.Clamp01((end - z) / 9);
    }
}
