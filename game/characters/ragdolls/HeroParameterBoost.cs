namespace Game;

/// <summary>How the chosen hero flies, beside what the level and the upgrades give.</summary>
public sealed class HeroParameterBoost : Component
{
    public float flyingForceYMul = 1;
    public float maxUpYvelocityMul = 1;
    public float flyingForceZMul = 1;
}
