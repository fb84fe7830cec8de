/*
 * Keeps the coin balance in memory and mirrors it to the preferences and the text on screen.
 * OnCreated loads the balance before showing it, and each later change refreshes the text and
 * saves at once.
 */
using System.Globalization;

namespace Game;

/// <summary>The wallet of the train game, separate from all others.</summary>
public sealed class TrainCoinsManager : Component
{
    private const string COINS_KEY = "train_coins";
    private const int UnloadPay = 180;
    private const int UnloadPayPerLevel = 18;

    private static TrainCoinsManager? _instance;

    public UiText? coinsTextField;
    public string displayPrefix = "$";

    /// <summary>Flashes when coins are earned.</summary>
    public GuiImageAnim? addCoinsEffect;

    public UiText? addCoinsTextFieldEffect;

    private int coins;

    public static TrainCoinsManager? Instance => SceneSingleton.Find(ref _instance);

    protected override void OnCreated()
    {
        LoadCoins();
        addCoinsTextFieldEffect.OrNone()?.Text = "";
        UpdateCoinsText();
    }

    public int GetCoins() => coins;

    public bool CanAfford(int cost) => coins >= cost;

    public void AddCoins(int amount)
    {
        if (amount == 0)
            return;
        // Adding as long keeps the sum from wrapping around before Amount.Of turns it back into an
        // int.
        coins = Amount.Of((long)coins + amount);
        UpdateCoinsText();
        addCoinsTextFieldEffect.OrNone()?.Text = "+" + Priced(amount);
        addCoinsEffect.OrNone()?.Show();
        SaveCoins();
    }

    public void DecCoins(int amount)
    {
        // A balance equal to the amount is enough and leaves 0. If there are too few coins, the
        // balance stays as it is and an error is logged.
        if (CanAfford(amount))
            coins -= amount;
        else
            EngineLog.Error("Not enough coins to subtract.", this);
        UpdateCoinsText();
        SaveCoins();
    }

    public void SetCoins(int amount)
    {
        coins = amount;
        UpdateCoinsText();
        SaveCoins();
    }

    /// <summary>
    /// At income level 3 this pays 180 + 18 × 3 = 234; without an upgrades manager it pays the base
    /// 180.
    /// </summary>
    public void AddCoinsForRailcarUnload() =>
        AddCoins(UnloadPay + UnloadPayPerLevel * (TrainUpgradesManager.Instance?.GetLevel(TrainUpgradesManager.Income) ?? 0));

    public void LoadCoins() => coins = Preferences.Get(COINS_KEY, 0);

    public void SaveCoins()
    {
        Preferences.Set(COINS_KEY, coins);
        // Writes the preferences out right away rather than leaving the change pending.
        Preferences.Flush();
    }

    public void UpdateCoinsText()
    {
        coinsTextField.OrNone()?.Text = Priced(coins);
    }

    internal string Priced(int amount) => displayPrefix + amount.ToString(CultureInfo.InvariantCulture);
}
