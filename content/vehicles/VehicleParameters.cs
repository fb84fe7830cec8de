namespace GameContent;

/// <summary>What the upgrades make of the vehicles: the records of level 0 and 100, and what lies between.</summary>
internal static class VehicleParameters
{
    /// <summary>The way down the ramp passes faster; after the jump time falls back to normal.</summary>
    private const float StartTimeScale = 1.4f;

    public static readonly CarParameterManager.CarParameters Least = new()
    {
        frictionSlip = 0.4f,
        frictionValue = 1,
        torque = 300,
        accelerationBoost = 1,
        jumpBoost = 0.35f,
        flyingBoost = 8,
        flyingBoostTime = 0.8f,
        coinsMultiplier = 0.2f,
        startTimeScale = StartTimeScale,
        speedLimit = 400,
    };

    public static readonly CarParameterManager.CarParameters Most = new()
    {
        frictionSlip = 1.2f,
        frictionValue = 1.6f,
        torque = 900,
        accelerationBoost = 6,
        jumpBoost = 1,
        flyingBoost = 16,
        flyingBoostTime = 2,
        coinsMultiplier = 2,
        startTimeScale = StartTimeScale,
        speedLimit = 400,
    };

    /// <summary>From 0 to 1 between the two.</summary>
    public static CarParameterManager.CarParameters At(float share) => new()
    {
        frictionSlip = Maths.Lerp(Least.frictionSlip, Most.frictionSlip, share),
        frictionValue = Maths.Lerp(Least.frictionValue, Most.frictionValue, share),
        torque = Maths.Lerp(Least.torque, Most.torque, share),
        accelerationBoost = Maths.Lerp(Least.accelerationBoost, Most.accelerationBoost, share),
        jumpBoost = Maths.Lerp(Least.jumpBoost, Most.jumpBoost, share),
        flyingBoost = Maths.Lerp(Least.flyingBoost, Most.flyingBoost, share),
        flyingBoostTime = Maths.Lerp(Least.flyingBoostTime, Most.flyingBoostTime, share),
        coinsMultiplier = Maths.Lerp(Least.coinsMultiplier, Most.coinsMultiplier, share),
        startTimeScale = StartTimeScale,
        speedLimit = 400,
    };
}
