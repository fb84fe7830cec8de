namespace GameContent;

/// <summary>The effects and prices of upgrades.</summary>
internal static class VehicleParameters
{
    private const float SpeedLimit = 400;

    /// <summary>Speed limit at the ramp's end, in kilometres per hour, by the number of engine upgrades bought.</summary>
    private static Curve LongCourseSpeeds => Curve.Lines((0, 110), (5, 134), (10, 150), (20, 176), (30, 197), (60, 231), (100, 255));

    /// <summary>The game runs faster while the vehicle is on the ramp, and returns to normal speed at take-off.</summary>
    private const float RampTimeScale = 1.4f;

    /// <summary>
    /// How much upgrades add to a flight, from 0 to 1, by the fraction of upgrades bought. For editions with a long course through
    /// many places: each upgrade makes a flight a little longer, up to the last place.
    /// </summary>
    public static Curve LongCourse =>
        Curve.Lines((0, 0), (0.01f, 0.03f), (0.03f, 0.08f), (0.1f, 0.2f), (0.2f, 0.36f), (0.3f, 0.52f), (0.6f, 0.85f), (1, 1));

    /// <summary>
    /// Prices of upgrades for editions with a long course through many places. Wherever on the course a run ends, its coins pay for one or
    /// two upgrades, so players have to choose.
    /// </summary>
    public static Curve LongCoursePrices =>
        Curve.Lines((0, 100), (1, 210), (3, 430), (5, 660), (9, 1050), (18, 2000), (28, 3300), (60, 7000), (100, 20000), (199, 150000));

    /// <summary>
    /// Income multiplier for a long course through many places. It is chosen so that an income upgrade earns back its price within a few
    /// runs. Only players with far more income upgrades than other upgrades have to wait longer.
    /// </summary>
    public const float LongCourseIncome = 13;

    /// <summary>Returns an action that sets up the engine upgrades. Each of them clearly increases the speed at the ramp's end.</summary>
    /// <param name="torque">Torque after a hundred upgrades. Longer ramps need less.</param>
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
            flyingBoost = Levels.ProductEdition.HasCurrent ? 2.8f : 8,
            flyingBoostTime = Levels.ProductEdition.HasCurrent ? 6 : 0.8f,
            coinsMultiplier = 0.2f,
        };
        upgrades.maxParameters = new()
        {
            frictionSlip = 1.2f,
            frictionValue = 1.6f,
            torque = 700,
            accelerationBoost = 3,
            jumpBoost = 0.6f,
            flyingBoost = Levels.ProductEdition.HasCurrent ? 14 : 24,
            flyingBoostTime = Levels.ProductEdition.HasCurrent ? 6 : 3.2f,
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
        // Where upgrades only affect characters, vehicles keep the grip and torque that they have without upgrades.
        upgrades.currentParameters = new()
        {
            frictionSlip = upgrades.minParameters.frictionSlip,
            frictionValue = upgrades.minParameters.frictionValue,
            torque = upgrades.minParameters.torque,
        };
        upgrades.timeScaleCurve = Curve.Constant(RampTimeScale);
        upgrades.speedLimitCurve = Levels.ProductEdition.HasCurrent ? LongCourseSpeeds : Curve.Constant(SpeedLimit);
        // Some editions calculate all parameters from curves, so income needs one as well.
        upgrades.parameterCoinsMultiplierCurve = Curve.Lines(
            (0, upgrades.minParameters.coinsMultiplier),
            (100, upgrades.maxParameters.coinsMultiplier),
            (200, upgrades.max200Parameters.coinsMultiplier)
        );
        // Let the first upgrades add more than the later ones, so that players notice them.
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
