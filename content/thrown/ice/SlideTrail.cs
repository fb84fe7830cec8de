namespace GameContent;

/// <summary>The way over the ice to the goal, from bend to bend.</summary>
/// <param name="end">Metres, to where it leads back to the middle.</param>
internal sealed class SlideTrail(float end)
{
    // Metres: where it leaves the middle, from bend to bend on each level, and to each side at most.
    private const float Straight = 12;
    private const float Aside = 5.8f;
    private static readonly float[] Bends = [21, 18, 16];

    private readonly float _bend = Bends[LevelSelectController.CurrentLevelIndex];

    /// <summary>Metres to the right of the middle.</summary>
    public float At(float z)
    {
        var bend = Maths.Clamp(1.7f * MathF.Sin((z - Straight) / _bend * MathF.PI), -1, 1);
        return Aside * bend * Maths.Clamp01((z - Straight) / 6) * Maths.Clamp01((end - z) / 9);
    }
}
