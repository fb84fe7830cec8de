/*
 * Keeps a running total of air coins and shows it in a label of its own. SetUpAirCoins has to run
 * first, because the public methods do nothing until it has found that label. Hiding the label
 * keeps the total, so the next addition continues from it.
 */
using System.Globalization;

namespace Game;

// Shows the coins that are collected in the air during a run. The wallets do not change.
public sealed partial class CoinsManager
{
    private const float AirCoinVolume = 0.6f;

    public AnimatedObject? airCoinsInAnim;
    public AnimatedObject? airCoinsAddAnim;
    public UiText? airCoinsTxt;
    public string airCoinsFormat = "+{0}";

    private bool useAirCoins;
    private bool airCoinsShowed;

    /// <summary>
    /// Setting this does not redraw the label; the next AddAirCoins call does.
    /// </summary>
    public int AirCoinsValue { get; set; }

    private void SetUpAirCoins()
    {
        useAirCoins = airCoinsTxt != null;
        if (useAirCoins)
            ShowAirCoinsValue();
    }

    private void ShowAirCoinsValue() =>
        airCoinsTxt!.Text = string.Format(CultureInfo.InvariantCulture, airCoinsFormat, AmountText.Of(AirCoinsValue));

    public void AddAirCoins(int coins)
    {
        // Without a label the total is not counted either.
        if (!useAirCoins)
            return;
        ShowAirCoins();
        airCoinsAddAnim.OrNone()?.Enable();
        AirCoinsValue += coins;
        ShowAirCoinsValue();
        if (GameManager.Instance is { AttemptsCounter: > 1 } && DebugController.GetDebugValue(DebugValueType.HUD_ENABLED))
            SfxManager.Instance?.PlaySound(ClipType.pickupCoinShort, AirCoinVolume, 1, 0, false);
    }

    public void ShowAirCoins()
    {
        if (!useAirCoins || airCoinsShowed)
            return;
        // Keeps the entrance animation from restarting with each coin until HideAirCoins clears
        // the flag.
        airCoinsShowed = true;
        airCoinsInAnim.OrNone()?.Enable();
    }

    public void HideAirCoins()
    {
        if (!useAirCoins || !airCoinsShowed)
            return;
        airCoinsShowed = false;
        airCoinsInAnim.OrNone()?.EnableRewers();
    }
}
