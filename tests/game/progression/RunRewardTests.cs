namespace Game.Tests.Progression;

public class RunRewardTests
{
    [Theory]
    [InlineData(40, 120)]
    [InlineData(150, 400)]
    [InlineData(250, 550)]
    public void Side_view_pays_the_first_metres_best(int metres, int coins)
    {
        var reward = new RunReward();
        reward.AddSideViewDistance(metres);
        Assert.Equal(coins, reward.Total);
    }

    // The run pays 1,000 coins in level 3, and the vehicle adds a bonus of half the reward.
    [Theory]
    [InlineData(RewardRule.Gathered, 1, false, 1000, 500, 0)]
    [InlineData(RewardRule.Gathered, 2, true, 2000, 1000, 200)]
    [InlineData(RewardRule.ByLevel, 3, true, 9000, 4500, 900)]
    public void Vehicle_bonus_is_a_share_of_the_multiplied_bonus(
        RewardRule rule,
        int times,
        bool earnsMore,
        int coins,
        int bonus,
        int ofVehicle
    )
    {
        var reward = new RunReward();
        reward.Add(1000);
        reward.Settle(new RewardTerms { Rule = rule, OfUpgrades = 0.5f, LevelNumber = 3, Times = times, VehicleEarnsMore = earnsMore });
        Assert.Equal((coins, bonus, ofVehicle), (reward.totalReward, reward.totalBonus, reward.totalBonusByCar));
    }

    [Theory]
    [InlineData(RewardRule.FirstRun, 100_000, 1550, 1649)]
    [InlineData(RewardRule.NextUpgrade, 100, 799, 840)]
    [InlineData(RewardRule.NextUpgrade, 0, 799, 840)]
    public void First_run_and_next_upgrade_rewards_ignore_the_gathered_coins(RewardRule rule, int gathered, int min, int max)
    {
        var reward = new RunReward();
        reward.Add(gathered);
        reward.Settle(new RewardTerms { Rule = rule, UpgradePrice = 800 });
        Assert.InRange(reward.Total, min, max);
    }

    [Fact]
    public void Win_never_pays_less_than_the_same_run_as_a_loss()
    {
        RunReward won = new(), lost = new();
        won.Add(1000);
        lost.Add(1000);
        won.Settle(new RewardTerms { Rule = RewardRule.NextUpgrade, UpgradePrice = 800, LevelNumber = 2 });
        lost.Settle(new RewardTerms { Rule = RewardRule.ByLevel, UpgradePrice = 800, LevelNumber = 2 });
        Assert.Equal(lost.Total, won.Total);
    }
}
