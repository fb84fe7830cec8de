namespace GameContent;

/// <summary>The winding trail over the ice to the goal.</summary>
/// <param name="end">
/// Distance from the start to the point where the winding trail returns to the middle of the course for good, in metres.
/// </param>
internal sealed class IceTrail(float end)
{
    /// <summary>Length of the straight part at the start of the trail on the ice, in metres.</summary>
    private const float StraightLength = 12;

    /// <summary>Largest distance of the trail on the ice from the middle of the course, in metres.</summary>
    private const float MaxOffset = 5.8f;

    /// <summary>Length of a bend of the trail on each level, in metres.</summary>
    private static readonly float[] BendLengths = [21, 18, 16];

    private readonly float _bendLength = BendLengths[LevelSelectController.CurrentLevelIndex];

    /// <summary>Sideways distance of the trail from the middle of the course at the given z, in metres. Positive to the right.</summary>
    public float At(float z)
    {
        var side = Maths.Clamp(1.7f * MathF.Sin((z - StraightLength) / _bendLength * MathF.PI), -1, 1);
        return MaxOffset * side * Maths.Clamp01((z - StraightLength) / 6) * Maths.Clamp01((end - z) / 9);
    }
}
