using System.Globalization;
using System.Text;

namespace Game;

/// <summary>Sells power, railcars and a better income; each level costs more than the last.</summary>
public sealed class TrainUpgradesManager : Component
{
    public const int Power = 0;
    public const int AddWagon = 1;
    public const int Income = 2;

    private const int ListedUpgrades = 3;
    private const int ListedLevels = 100;

    private static TrainUpgradesManager? _instance;

    public UiText?[] upgradesTextLevel = [];

    public UiText?[] upgradesTextPrice = [];

    /// <summary>Price of the first purchase of each upgrade.</summary>
    public int[] upgradesBaseCost = [];

    /// <summary>Factor by which the price rises with each level.</summary>
    public float[] upgradesGrowthRate = [];

    private int[] upgrades = [];

    /// <summary>The upgrade that the tutorial gives for free, or -1 for none.</summary>
    public int upgradeForFreeIndex { get; private set; } = -1;

    public static TrainUpgradesManager? Instance => SceneSingleton.Find(ref _instance);

    protected override void OnFirstFrame()
    {
        LoadUpgrades();
        UpdateUpgradeLabels();
        UpdateUpgradesPrices();
        for (var i = 0; i < Math.Min(ListedUpgrades, upgrades.Length); i++)
            LogPrices(i);
    }

    private void LogPrices(int upgrade)
    {
        var list = new StringBuilder();
        list.Append(CultureInfo.InvariantCulture, $"add wagon upgrades cost: (upgradesGrowthRate = {upgradesGrowthRate[upgrade]})\n");
        for (var level = 0; level < ListedLevels; level++)
            list.Append(
                CultureInfo.InvariantCulture,
                $"{level} - {CalculateUpgradeCost(level, upgradesBaseCost[upgrade], upgradesGrowthRate[upgrade])}\n"
            );
        EngineLog.Warning(list.ToString(), this);
    }

    public int GetLevel(int upgrade) => upgrade < upgrades.Length ? upgrades[upgrade] : 0;

    public void LoadUpgrades()
    {
        upgrades = new int[upgradesTextLevel.Length];
        for (var i = 0; i < upgrades.Length; i++)
            upgrades[i] = Preferences.Get(Key(i), 0);
    }

    public void SaveUpgrades()
    {
        for (var i = 0; i < upgrades.Length; i++)
            Preferences.Set(Key(i), upgrades[i]);
        Preferences.Flush();
    }

    private static string Key(int upgrade) =>
        EncryptionUtility.EncryptString("Upgrade" + upgrade.ToString(CultureInfo.InvariantCulture));

    public void UpgradeButtonClicked(int upgradeIndex)
    {
        if (TrainCoinsManager.Instance is not { } wallet)
            return;
        var cost = GetUpgradePrice(upgradeIndex);
        if (upgradeIndex == upgradeForFreeIndex)
            upgradeForFreeIndex = -1;
        else if (wallet.CanAfford(cost))
        {
            // Paying saves the game. Save the upgrade with it, so that a killed game can't take the coins without giving the upgrade.
            Preferences.Set(Key(upgradeIndex), upgrades[upgradeIndex] + 1);
            wallet.DecCoins(cost);
        }
        else
        {
            return;
        }
        upgrades[upgradeIndex]++;
        var tutorial = TrainGameTutorial.Instance;
        if (upgradeIndex == Power)
        {
            SetMainTrainEngineUpgrade();
            tutorial?.CloseSpeedTutorial();
        }
        else if (upgradeIndex == AddWagon)
        {
            tutorial?.CloseSecondHopperTutorial();
            AddRailcarManager.Instance?.ShowBoard();
        }
        UpdateUpgradeLabels();
        UpdateUpgradesPrices();
        SaveUpgrades();
    }

    public void SetMainTrainEngineUpgrade() =>
        TrainGameManager.Instance?.mainTrain.OrNone()?.SetEngineUpgrade(GetLevel(Power));

    public void SetUpgradeForFree(int i)
    {
        upgradeForFreeIndex = i;
        if (i >= 0 && i < upgradesTextPrice.Length && upgradesTextPrice[i] != null)
            upgradesTextPrice[i]!.Text = "FREE";
    }

    /// <summary>
    /// Gives the player a free railcar if he has no railcar that earns money and not enough money to buy one. Otherwise he would be stuck.
    /// </summary>
    internal void HelpOut()
    {
        if (TrainManager.Instance is { CanEarn: false } && TrainCoinsManager.Instance?.CanAfford(GetUpgradePrice(AddWagon)) == false)
            SetUpgradeForFree(AddWagon);
    }

    public void UpdateUpgradeLabels()
    {
        for (var i = 0; i < upgrades.Length; i++)
            upgradesTextLevel[i].OrNone()?.Text = upgrades[i].ToString(CultureInfo.InvariantCulture);
    }

    public void UpdateUpgradesPrices()
    {
        var prefix = TrainCoinsManager.Instance?.displayPrefix;
        for (var i = 0; i < upgradesTextPrice.Length; i++)
            upgradesTextPrice[i].OrNone()?.Text = prefix + GetUpgradePrice(i).ToString(CultureInfo.InvariantCulture);
    }

    public int GetUpgradePrice(int i) => CalculateUpgradeCost(GetLevel(i), upgradesBaseCost[i], upgradesGrowthRate[i]);

    /// <summary>Returns the price of an upgrade. It is capped at the largest integer, because an overflow would make it negative.</summary>
    public static int CalculateUpgradeCost(int level, int baseCost, float growthRate) =>
        RoundToSignificantHalfZeros((int)(baseCost * MathF.Pow(growthRate, level)));

    /// <summary>Keeps the first half of a price's digits and sets the others to zero: 1234 becomes 1200.</summary>
    public static int RoundToSignificantHalfZeros(float value)
    {
        if (value < 1)
            return 0;
        var digits = (int)(Math.Log10(value) + 1);
        var unit = Math.Pow(10, digits / 2);
        return (int)(Math.Round(value / unit) * unit);
    }
}
