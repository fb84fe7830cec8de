namespace Game;

/// <summary>How the selected hero flies, in addition to the level and the upgrades.</summary>
public sealed class HeroParameterBoost : Component
{
    /// <summary>Factor of the lift.</summary>
    public float flyingForceYMul = 1;

    /// <summary>Factor of the maximum climbing speed.</summary>
    public float maxUpYvelocityMul = 1;

    /// <summary>Factor of the forward force.</summary>
    public float flyingForceZMul = 1;
}
