/*
 * Turns the train's state into movement once per frame. FrameStep eases the throttle toward the
 * target of the move state, derives the speed from it, lets the load reduce that speed on the main
 * train, and hands the result to the railcars' animations. MoveRailcars also counts the wagons,
 * from which ShowLoad computes the load factor. HoldBack runs earlier in the frame, so it works
 * with the load factor of the frame before.
 */
namespace Game;

/// <summary>How a train moves: its throttle depends on its state, and its load slows it down.</summary>
public sealed partial class TrainContainer
{
    private const float LowSpeed = 0.35f;
    private const float HintDelay = 6;

    private bool tryToShowLowSpeedTutorial;

    public float throttle { get; private set; }
    public float currentSpeed { get; private set; }
    public float currentSpeedInterpolated { get; private set; }
    public float currentLoadFactor { get; private set; }
    public float maxSpeedFactorFromLoad { get; private set; } = 1;
    public int emptyWagonsCount { get; private set; }
    public int fullWagonsCount { get; private set; }

    /// <summary>
    /// Covers both the stop at the station and the slow approach of the next railcar.
    /// </summary>
    private bool ServesStation =>
        trainLoadState is TrainLoadState.loadingOrUnloadingProcess or TrainLoadState.loadingOrUnloadingDrivingUp;

    public void SwitchTrainMoveState(TrainMoveState toState)
    {
        // Braking is ignored while the train serves a station, so a railcar seen ahead cannot
        // interrupt the approach or the stop. Other states pass through.
        if (toState != TrainMoveState.braking || !ServesStation)
            trainMoveState = toState;
    }

    public void SwitchTrainLoadState(TrainLoadState toState) => trainLoadState = toState;

    public void NoObstacleAhead()
    {
        // While a railcar is being loaded or unloaded nothing matches, so a clear track does not
        // set the train moving. From none, the first call only switches to driving and the next
        // one accelerates.
        switch (trainLoadState)
        {
            case TrainLoadState.loadingOrUnloadingDrivingUp:
                SwitchTrainMoveState(TrainMoveState.slow);
                break;
            case TrainLoadState.driving:
                SwitchTrainMoveState(TrainMoveState.autoAcceleration);
                break;
            case TrainLoadState.none:
                SwitchTrainLoadState(TrainLoadState.driving);
                break;
        }
    }

    public void SetEngineUpgrade(int upgrade)
    {
        // Each factor is computed from its default, so calling this again with another level
        // replaces the earlier upgrade instead of adding to it.
        accelerationFactor = defaultAccelerationFactor + 0.03f * upgrade;
        brakingFactor = defaultBrakingFactor + 0.1f * upgrade;
        stopFactor = defaultStopFactor + 0.1f * upgrade;
        slowSpeedFactor = defaultSlowSpeedFactor + 0.1f * upgrade;
        maxSpeedFactor = Maths.Clamp(defaultMaxSpeedFactor + 0.1f * upgrade, 0, maxSpeedFactorClampMax);
    }

    /// <summary>
    /// With power 1, two empty wagons and one full one, this is 0.4 + 0.5 - 0.33 = 0.57. Strong
    /// engines cannot push it below 0.01; exactly 0 is returned only when all three inputs are 0.
    /// </summary>
    public float CalculateLoadFactor(int powerLevel, int emptyWagons, int fullWagons) =>
        powerLevel == 0 && emptyWagons == 0 && fullWagons == 0
            ? 0
            : Maths.Clamp(0.2f * emptyWagons + 0.5f * fullWagons - 0.33f * powerLevel, 0.01f, 1);

    protected override void FrameStep()
    {
        UpdateThrottle();
        currentSpeed = maxSpeedFactor * throttle * speedFactorGlobalMultiplier;
        var game = MAIN_TRAIN ? TrainGameManager.Instance : null;
        if (game is not null)
            HoldBack(game);
        MoveRailcars();
        if (game is not null)
            ShowLoad(game);
    }

    private void UpdateThrottle()
    {
        var (target, factor) = trainMoveState switch
        {
            TrainMoveState.autoAcceleration => (1, accelerationFactor),
            TrainMoveState.slow => (slowSpeedFactor, accelerationFactor),
            TrainMoveState.braking => (0, brakingFactor),
            TrainMoveState.stop => (0, stopFactor),
            _ => (throttle, 0),
        };
        // Covers a share of the remaining gap each frame, so the change slows down near the
        // target. From 0.5 toward 1 with a share of 0.01, the throttle becomes 0.505.
        throttle = Maths.Lerp(throttle, target, Time.Delta * factor);
    }

    private void HoldBack(TrainGameManager game)
    {
        var left = maxSpeedFactorFromLoad = game.loadToSpeedFactor.At(currentLoadFactor);
        // In slow state only half of the load's slowdown applies, so a heavy train still creeps up
        // to the station: 0.4 becomes 0.4 + 0.6 × 0.5 = 0.7.
        currentSpeed *= trainMoveState == TrainMoveState.slow ? left + (1 - left) * 0.5f : left;
        if (
            !tryToShowLowSpeedTutorial
            || left > LowSpeed
            || trainMoveState != TrainMoveState.autoAcceleration
            || trainLoadState != TrainLoadState.driving
        )
            return;
        // Cleared before the level check, so this also ends the per-frame checks on levels that
        // have no hint.
        tryToShowLowSpeedTutorial = false;
        if (game.currentLevelIndex > 1)
            return;
        if (game.currentLevelIndex == 0)
            TrainGameTutorial.Instance?.ShowSpeedTutorialLevel0(HintDelay);
        else
            TrainGameTutorial.Instance?.ShowSpeedTutorialLevel1(HintDelay);
        Preferences.Set(LowSpeedKeyOf(game), 0);
    }

    private void MoveRailcars()
    {
        emptyWagonsCount = fullWagonsCount = 0;
        foreach (var railcar in railcars)
        {
            // Both points of all railcars get the same speed, which preserves the offsets in clip
            // time that were set at coupling.
            foreach (var state in railcar.animationStates)
                state.Speed = currentSpeed;
            if (railcar.rotateWheelAnimState is { } wheels)
                wheels.Speed = currentSpeed;
            if (railcar.isLocomotive)
            {
                // Dividing takes the global multiplier out again, so the engine's pitch follows
                // throttle and load only. At multiplier 0 the pitch keeps its last value.
                if (railcar.mySfxLoop.OrNone() is { } engine && speedFactorGlobalMultiplier != 0)
                    engine.Pitch = currentSpeed / speedFactorGlobalMultiplier;
            }
            else if (railcar.railcarIsLoaded)
            {
                fullWagonsCount++;
            }
            else
            {
                emptyWagonsCount++;
            }
        }
    }

    private void ShowLoad(TrainGameManager game)
    {
        // Smooths the value for the gauge only; the railcars already received the exact speed.
        currentSpeedInterpolated = Maths.Lerp(currentSpeedInterpolated, currentSpeed, Time.Delta * 6);
        var power = TrainUpgradesManager.Instance?.GetLevel(TrainUpgradesManager.Power) ?? 0;
        var load = CalculateLoadFactor(power, emptyWagonsCount, fullWagonsCount);
        game.speedIndicator.OrNone()?.SetValue(currentSpeedInterpolated * 100);
        game.loadIndicator.OrNone()?.SetValue(load * 100);
        game.maxSpeedIndicator.OrNone()?.SetValue(maxSpeedFactorFromLoad * 100);
        // Stored for HoldBack in the next frame. Trains other than the main one do not get here.
        currentLoadFactor = load;
    }
}
