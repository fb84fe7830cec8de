namespace Game.Tests.Progression;

public class RunRewardTests
{
    [Theory]
    [InlineData(40, 120)]
    [InlineData(150, 400)]
    [InlineData(250, 550)]
    public void The_first_metres_pay_best(int metres, int coins)
    {
        var reward = new RunReward();
        reward.AddDistance(metres);
        Assert.Equal(coins, reward.Total);
    }

    // 1,000 coins in level 3, with a bonus of half the reward.
    [Theory]
    [InlineData(RewardRule.Gathered, 1, false, 1000, 500, 0)]
    [InlineData(RewardRule.Gathered, 2, true, 2000, 1000, 200)]
    [InlineData(RewardRule.ByLevel, 3, true, 9000, 4500, 900)]
    public void Vehicles_that_earn_more_do_so_from_the_doubled_bonus(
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
    public void Some_runs_pay_the_same_whatever_was_gathered(RewardRule rule, int gathered, int least, int most)
    {
        var reward = new RunReward();
        reward.Add(gathered);
        reward.Settle(new RewardTerms { Rule = rule, UpgradePrice = 800 });
        Assert.InRange(reward.Total, least, most);
    }

    [Fact]
    public void A_win_never_pays_less_than_the_same_run_as_a_loss()
    {
        RunReward won = new(), lost = new();
        won.Add(1000);
        lost.Add(1000);
        won.Settle(new RewardTerms { Rule = RewardRule.NextUpgrade, UpgradePrice = 800, LevelNumber = 2 });
        lost.Settle(new RewardTerms { Rule = RewardRule.ByLevel, UpgradePrice = 800, LevelNumber = 2 });
        Assert.Equal(lost.Total, won.Total);
    }
}
