namespace Game;

/// <summary>The reward of a run: collected during the run and calculated once at its end.</summary>
internal sealed class RunReward
{
    /// <summary>In the side view, the first metres of a run pay three coins each. This is the number of these metres.</summary>
    private const int firstTotalRewardFloor = 100;

    /// <summary>
    /// Number of metres that pay two coins each. They follow the metres that pay three coins each. All later metres pay one coin each.
    /// </summary>
    private const int secondTotalRewardFloor = 100;

    private const float PerkShare = 0.2f;

    public int totalReward { get; private set; }

    public int totalBonus { get; private set; }

    /// <summary>Bonus that some vehicles earn in addition to the run's reward.</summary>
    public int totalBonusByCar { get; private set; }

    public int totalGemsReward { get; private set; }

    /// <summary>The run's whole reward if the player doesn't watch a video to multiply it.</summary>
    public int Total => Amount.Of((long)totalReward + totalBonus + totalBonusByCar);

    public int currentVideoMultiplier { get; private set; } = 4;

    public int totalVideoReward { get; private set; }

    public void Add(int coins) => totalReward = Amount.Of(totalReward + Math.Abs((long)coins));

    public void AddGems(int gems) => totalGemsReward = Amount.Of(totalGemsReward + Math.Abs((long)gems));

    /// <summary>
    /// Pays for the distance in the side view. The first metres pay most. Other runs pay a fixed number of coins per metre, which each main
    /// scene sets for <see cref="PointsManager"/>.
    /// </summary>
    public void AddSideViewDistance(int metres)
    {
        var first = Math.Min(metres, firstTotalRewardFloor);
        var second = Maths.Clamp(metres - firstTotalRewardFloor, 0, secondTotalRewardFloor);
        var rest = Math.Max(0, metres - firstTotalRewardFloor - secondTotalRewardFloor);
        totalReward = Amount.Of((long)totalReward + 3 * first + 2 * second + rest);
    }

    public void Settle(RewardTerms terms)
    {
        switch (terms.Rule)
        {
            case RewardRule.NextUpgrade:
                var price = Amount.Truncate(terms.Factor * terms.UpgradePrice);
                var whole = Chance.Range(1, 1.05f) * price;
                var share = Chance.Range(0.5f, 0.75f);
                SettleByLevel(terms);
                // A win must pay at least as much as the same run would have paid after a loss.
                if (whole > (float)totalReward + totalBonus)
                {
                    totalReward = Amount.Truncate((1 - share) * whole);
                    totalBonus = Amount.Truncate(share * whole);
                }
                break;
            case RewardRule.ByLevel:
                SettleByLevel(terms);
                break;
            case RewardRule.FirstRun:
                totalBonus = Chance.Range(550, 650);
                totalReward = Chance.Range(1550, 1650) - totalBonus;
                break;
            default:
                totalBonus = Amount.Round(terms.OfLevel * (terms.OfUpgrades * totalReward * terms.Factor));
                break;
        }
        totalReward = Amount.Of((long)totalReward * terms.Times);
        totalBonus = Amount.Of((long)totalBonus * terms.Times);
        totalBonusByCar = terms.VehicleEarnsMore ? Amount.Round(totalBonus * PerkShare) : 0;
    }

    private void SettleByLevel(RewardTerms terms)
    {
        totalReward = Amount.Truncate((float)totalReward * terms.LevelNumber * terms.Factor);
        totalBonus = Amount.Round(terms.OfLevel * (terms.OfUpgrades * totalReward));
    }

    /// <summary>Raises the bonus until the player can afford the given price, with a little left over.</summary>
    public void TopUp(int price, long owned)
    {
        var missing = Math.Max(price, 0) + 1L - owned - totalReward - totalBonus - totalBonusByCar;
        if (missing > 0)
            totalBonus = Amount.Of(totalBonus + missing + Chance.Range(50, 101));
    }

    /// <summary>Calculates the reward for watching a video: the run's total reward times the given number.</summary>
    public void Multiply(int times)
    {
        currentVideoMultiplier = times;
        totalVideoReward = Amount.Of((long)times * Total);
    }
}
