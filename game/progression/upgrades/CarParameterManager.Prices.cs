namespace Game;

// The price of the next upgrade level: a curve that remote values can change.
public sealed partial class CarParameterManager
{
    public const string PRICE_CURVE_LINEAR_FACTOR_PERCENTAGES = "GAME_PRICE_CURVE_LINEAR_FACTOR_PERCENTAGES";
    public const string PRICE_CURVE_MULTIPLIER_FACTOR_PERCENTAGES = "GAME_PRICE_CURVE_MULTIPLIER_FACTOR_PERCENTAGES";
    public const string PRICE_CURVE_VALUE_TO_ADD = "GAME_PRICE_CURVE_VALUE_TO_ADD";

    private const int MinPrice = 10;

    /// <summary>Price of the next upgrade, by the current upgrade level.</summary>
    public Curve priceCurve = Curve.Constant(MinPrice);

    /// <summary>
    /// An alternative to the price curve: a straight line. If the line has no keys, it is calculated from the price curve.
    /// </summary>
    public Curve priceCurveLinear = new();

    /// <summary>How much the prices follow the straight line instead of the curve, from 0 to 1.</summary>
    public float priceCurveLinearFactor;

    /// <summary>Factor of all upgrade prices. The publisher can set it remotely.</summary>
    public float priceCurveMultiplierFactor = 1;

    /// <summary>Coins added to all upgrade prices. The publisher can set them remotely.</summary>
    public float priceCurveValueToAdd;

    private void SetUpPrices()
    {
        QvPluginsBinding.WhenReady(ReadPricesWhenReady);
        if (priceCurveLinear.Count == 0)
            priceCurveLinear = Curve.Line(0, priceCurve.At(0), 200, 20 * priceCurve.At(10));
    }

    private void ReadPricesWhenReady()
    {
        QvPluginsBinding.InitializationEvent -= ReadPricesWhenReady;
        UpdateRemoteParameters();
    }

    public void UpdateRemoteParameters()
    {
        priceCurveLinearFactor = RemoteValue.GetParameter(PRICE_CURVE_LINEAR_FACTOR_PERCENTAGES, 0) * 0.01f;
        priceCurveMultiplierFactor = RemoteValue.GetParameter(PRICE_CURVE_MULTIPLIER_FACTOR_PERCENTAGES, 100) * 0.01f;
        priceCurveValueToAdd = RemoteValue.GetParameter(PRICE_CURVE_VALUE_TO_ADD, 0);
    }

    public float EvaluatePrice(int index)
    {
        var price = priceCurve.At(index);
        if (priceCurveLinearFactor != 0)
            price = Maths.Lerp(price, priceCurveLinear.At(index), priceCurveLinearFactor);
        return Maths.Clamp(price * priceCurveMultiplierFactor + priceCurveValueToAdd, MinPrice, float.MaxValue);
    }

    /// <summary>
    /// Limit prices to the largest integer. Otherwise an overflow would make them negative, and the game would pay the player.
    /// </summary>
    public int GetPrice(int upgradeLevel) => (int)Math.Min(Math.Round((double)EvaluatePrice(upgradeLevel)), int.MaxValue);

    public int GetEngineUpgradePrice() => GetPrice(engineUpgradeIndex);

    public int GetBoostUpgradePrice() => GetPrice(tiresUpgradeIndex);

    public int GetCoinsUpgradePrice() => GetPrice(offlineEarningUpgradeIndex);

    public int GetCurrentMinUpgradePrice() => Math.Min(Math.Min(GetEngineUpgradePrice(), GetBoostUpgradePrice()), GetCoinsUpgradePrice());

    public int GetCurrentMaxUpgradePrice() => Math.Max(Math.Max(GetEngineUpgradePrice(), GetBoostUpgradePrice()), GetCoinsUpgradePrice());

    public int GetAverageUpgradePrice() =>
        (int)Math.Min(Math.Round(((double)GetEngineUpgradePrice() + GetBoostUpgradePrice() + GetCoinsUpgradePrice()) / 3), int.MaxValue);
}
