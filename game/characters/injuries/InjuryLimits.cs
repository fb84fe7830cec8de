namespace Game;

/// <summary>
/// Limits for injuries: how many bones may break in one scene, how many may blink at once, and how fast the character must be
/// for all but the first few injuries.
/// </summary>
internal readonly record struct InjuryLimits(int InScene, int AtOnce, float Speed)
{
    private static readonly InjuryLimits Hero = new(6, 3, 3.5f);
    private static readonly InjuryLimits Ragdoll = new(10000, 3, 2);
    private static readonly InjuryLimits Other = new(6, 2, 5);

    public static InjuryLimits Current =>
        CharacterEditions.HeroBones.HasCurrent ? Hero
        : CharacterEditions.BonesBreakOnce.HasCurrent ? Ragdoll
        : Other;
}
