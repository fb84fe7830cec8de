namespace Game;

/// <summary>
/// Limits for injuries. A broken bone flashes red for a while. The limits are: how many bones may break in one scene, how many may flash at
/// once, and how fast the character must be. The first few injuries need no minimum speed.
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
