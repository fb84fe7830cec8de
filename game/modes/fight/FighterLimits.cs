namespace Game;

/// <summary>Between which values upgrades move the player's fighter. The scene's ones are taken over by the fighter.</summary>
public abstract class FighterLimits : Component
{
    public float minHP = 2;
    public float maxHP = 4;
    public float minHitPower = 0.05f;
    public float maxHitPower = 0.2f;
    public float minHitInterval = 0.2f;
    public float maxHitInterval = 0.4f;
    public float minOpponentAutoDodge = 0.1f;
    public float maxOpponentAutoDodge = 0.5f;

    protected void TakeLimits(FighterLimits other)
    {
        (minHP, maxHP) = (other.minHP, other.maxHP);
        (minHitPower, maxHitPower) = (other.minHitPower, other.maxHitPower);
        (minHitInterval, maxHitInterval) = (other.minHitInterval, other.maxHitInterval);
        (minOpponentAutoDodge, maxOpponentAutoDodge) = (other.minOpponentAutoDodge, other.maxOpponentAutoDodge);
    }
}
