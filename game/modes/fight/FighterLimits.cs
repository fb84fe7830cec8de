namespace Game;

/// <summary>
/// Values of the player's fighter at the lowest and highest upgrade level. If the scene has a <see cref="GlobalPlayerFighterParameters"/>,
/// its values replace those of the fighter.
/// </summary>
public abstract class FighterLimits : Component
{
    public float minHP = 2;
    public float maxHP = 4;

    /// <summary>Health that the opponent loses when the player hits him, at the lowest upgrade level.</summary>
    public float minHitPower = 0.05f;

    /// <summary>Health that the opponent loses when the player hits him, at the highest upgrade level.</summary>
    public float maxHitPower = 0.2f;

    /// <summary>Shortest pause between two strikes, in seconds.</summary>
    public float minHitInterval = 0.2f;

    /// <summary>Longest pause between two strikes, in seconds.</summary>
    public float maxHitInterval = 0.4f;

    /// <summary>Minimum probability that an opponent dodges, from 0 to 1.</summary>
    public float minOpponentAutoDodge = 0.1f;

    /// <summary>Maximum probability that an opponent dodges, from 0 to 1.</summary>
    public float maxOpponentAutoDodge = 0.5f;

    protected void TakeLimits(FighterLimits other)
    {
        minHP = other.minHP;
        maxHP = other.maxHP;
        minHitPower = other.minHitPower;
        maxHitPower = other.maxHitPower;
        minHitInterval = other.minHitInterval;
        maxHitInterval = other.maxHitInterval;
        minOpponentAutoDodge = other.minOpponentAutoDodge;
        maxOpponentAutoDodge = other.maxOpponentAutoDodge;
    }
}
