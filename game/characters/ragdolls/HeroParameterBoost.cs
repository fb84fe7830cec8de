namespace Game;

/// <summary>Changes the flight of the selected hero, in addition to the effects of the level and the upgrades.</summary>
public sealed class HeroParameterBoost : Component
{
    /// <summary>Multiplies the upward force in flight.</summary>
    public float flyingForceYMul = 1;

    public float maxUpYvelocityMul = 1;

    /// <summary>Multiplies the forward force in flight.</summary>
    public float flyingForceZMul = 1;
}
