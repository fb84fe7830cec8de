namespace GameContent;

/// <summary>What the upgrades make of the vehicle, and what they cost.</summary>
internal static class VehicleParameters
{
    private const float SpeedLimit = 400;

    /// <summary>The way down the ramp passes faster; after the jump time falls back to normal.</summary>
    private const float StartTimeScale = 1.4f;

    /// <summary>Where the way leads through many places: each upgrade makes a flight a little longer up to the last of them.</summary>
    public static Curve LongWay =>
        Curve.Lines((0, 0), (0.01f, 0.08f), (0.03f, 0.17f), (0.09f, 0.31f), (0.18f, 0.46f), (0.28f, 0.63f), (1, 1));

    /// <summary>
    /// A run pays for one upgrade or two all along that way: one has to choose. Who multiplies all that he earns is soon at
    /// dearer ones.
    /// </summary>
    public static Curve LongWayPrices =>
        Curve.Lines((0, 100), (1, 200), (3, 400), (5, 600), (9, 950), (18, 1800), (28, 3000), (49, 6300), (100, 36000), (199, 230000));

    /// <summary>
    /// There each upgrade of the income has paid for itself after a few runs, unless one has bought far more of them than of the
    /// others.
    /// </summary>
    public const float LongWayIncome = 13;

    /// <summary>Makes each engine upgrade add clearly to the speed at the ramp's end.</summary>
    /// <param name="torque">After a hundred upgrades. Longer ramps need less.</param>
    public static Action<CarParameterManager> StrongEngine(float torque = 4000) =>
        upgrades =>
        {
            upgrades.maxParameters.torque = torque;
            upgrades.max200Parameters.torque = 1.3f * torque;
        };

    public static void Fill(CarParameterManager upgrades)
    {
        upgrades.minParameters = new()
        {
            frictionSlip = 0.4f,
            frictionValue = 1,
            torque = 300,
            accelerationBoost = 1,
            jumpBoost = 0.35f,
            flyingBoost = 8,
            flyingBoostTime = 0.8f,
            coinsMultiplier = 0.2f,
        };
        upgrades.maxParameters = new()
        {
            frictionSlip = 1.2f,
            frictionValue = 1.6f,
            torque = 700,
            accelerationBoost = 3,
            jumpBoost = 0.6f,
            flyingBoost = 24,
            flyingBoostTime = 3.2f,
            coinsMultiplier = 8,
        };
        upgrades.max200Parameters = new()
        {
            frictionSlip = 1.4f,
            frictionValue = 1.8f,
            torque = 900,
            accelerationBoost = 4.5f,
            jumpBoost = 0.7f,
            flyingBoost = 30,
            flyingBoostTime = 3.6f,
            coinsMultiplier = 20,
        };
        // Where upgrades only move characters, vehicles keep the grip and the torque of the first record.
        upgrades.currentParameters = new()
        {
            frictionSlip = upgrades.minParameters.frictionSlip,
            frictionValue = upgrades.minParameters.frictionValue,
            torque = upgrades.minParameters.torque,
        };
        upgrades.timeScaleCurve = Curve.Constant(StartTimeScale);
        upgrades.speedLimitCurve = Curve.Constant(SpeedLimit);
        // Where upgrades follow curves, income does too.
        upgrades.parameterCoinsMultiplierCurve = Curve.Lines(
            (0, upgrades.minParameters.coinsMultiplier),
            (100, upgrades.maxParameters.coinsMultiplier),
            (200, upgrades.max200Parameters.coinsMultiplier)
        );
        // The first levels do more than their share, or nobody would notice them.
        upgrades.useFakeParametersFrom0To100Curve = true;
        upgrades.fakeParametersFrom0To100Curve = Curve.Lines(
            (0, 0),
            (0.01f, 0.09f),
            (0.03f, 0.21f),
            (0.05f, 0.29f),
            (0.1f, 0.43f),
            (0.2f, 0.62f),
            (1, 1)
        );
        upgrades.priceCurve = Curve.Lines(
            (0, 100),
            (1, 150),
            (3, 300),
            (5, 600),
            (10, 1500),
            (20, 2800),
            (30, 3300),
            (50, 6000),
            (100, 30000),
            (199, 200000)
        );
    }
}
