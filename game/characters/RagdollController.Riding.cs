namespace Game;

// The rider's behaviour while waiting and driving, and the effect of upgrades on the flight.
public sealed partial class RagdollController
{
    private const float SpeedOfStartFade = 0.1f;

    private int kiwaDoGraczaInterval;
    private int idleAnimCounter;
    private Vector3 flyingConstantForce;
    private float flyingForceY = 1;
    private float flyingForceZ = 1;
    private float maxUpVelocity;

    /// <summary>Whether a character who leans to the side is also pulled to that side.</summary>
    public bool hardMode { get; private set; }

    private string FlyLoop => flyWaveHands ? "FlyWaveHandsLoop" : "FlyingLoop";

    /// <summary>Chooses the pause between two idle animations: 3 to 5 frames.</summary>
    public void InitKiwaDoGraczaInterval() => kiwaDoGraczaInterval = Chance.Range(3, 6);

    private void PassTime()
    {
        if (!USEIdleAnimations || Clips is not { IsPlaying: false } clips || ++idleAnimCounter < kiwaDoGraczaInterval)
            return;
        idleAnimCounter = 0;
        InitKiwaDoGraczaInterval();
        SetClipSpeed("KiwaDoGracza", 1);
        SetClipSpeed("Idle", 1);
        clips.Play(HasClip("KiwaDoGracza") ? "KiwaDoGracza" : "Idle");
        clips.Queue("Idle");
    }

    public void StartDriving()
    {
        SetBoostParameters();
        if (Clips is { } clips)
            PlayStart(clips);
        if (CharacterEditions.FliesFromStart.HasCurrent)
            StartRoutine(HandsIn());
    }

    private void PlayStart(ClipPlayer clips)
    {
        if (clips["Start"] is { } start)
        {
            if (Time.Scale > SpeedOfStartFade)
                start.SetSpeedInRealTime(speedStartAnim);
            clips.CrossFade("Start", 0.5f);
        }
        if (CharacterEditions.FliesFromStart.HasCurrent)
        {
            clips.Queue(FlyLoop, 0.5f);
            return;
        }
        if (!playRideLoopAnim)
            return;
        var fade = rideLoopCrossFadeDur > 0 ? Math.Max(rideLoopCrossFadeDur, clips["RideLoop"]!.Length) : 0.66f;
        if (rideLoopQueue)
            clips.Queue("RideLoop", fade);
        else
            clips.CrossFade("RideLoop", fade);
    }

    /// <summary>
    /// Starts the animation in which the rider moves up and down. Called when the vehicle gets its drive parameters, on the ramp.
    /// </summary>
    public void SetParametersAnim()
    {
        if (!useUpAndDownAnim)
            return;
        SetClipSpeed("UpAndDown", speedUpAndDownAnim);
        Clips?.CrossFade("UpAndDown", 0.5f);
    }

    public void SetBoostParameters()
    {
        if (CharacterEditions.ForceOfVehicle.HasCurrent)
            TakeForceOfVehicle();
        else if (CharacterEditions.ForceOfHero.HasCurrent)
            TakeForceOfHero();
        else if (CharacterEditions.VelocityOfLevel.HasCurrent)
            TakeVelocityOfLevel();
    }

    private void TakeForceOfVehicle()
    {
        if (CarParameterManager.Instance is not { currentParameters: var vehicle })
            return;
        flyingForceY = vehicle.flyingBoost * performanceFlyBoostMultiplier * boostMultiplier;
        flyingForceZ = vehicle.speedAcceleratioForce;
        maxUpVelocity = vehicle.maxUpVelocity;
        flyingConstantForce = new Vector3(flyingConstantForce.X, flyingForceY, flyingForceZ);
        if (GameManager.Instance is not { FORCE_HARD_MODE_IN_EDITOR: true })
            hardMode = ExtremeModeController.IsExtreme;
    }

    private void TakeForceOfHero()
    {
        if (CarParameterManager.Instance is not { currentParameters: var vehicle } || LevelSelectController.Instance is not { } levels)
            return;
        var level = levels.CurrentLevelSettings.superHeroParameters;
        flyingForceY = vehicle.flyingBoost * level.forceYMultiplier;
        flyingForceZ = vehicle.speedAcceleratioForce * level.forceZMultiplier;
        maxUpVelocity = vehicle.maxUpVelocity;
        var falls = maxUpVelocity <= 0;
        if (falls)
            maxUpVelocity *= level.gravityMultiplier;
        if (Get<HeroParameterBoost>() is { } hero)
        {
            flyingForceY *= hero.flyingForceYMul;
            flyingForceZ *= hero.flyingForceZMul;
            if (maxUpVelocity <= 0)
                maxUpVelocity /= hero.maxUpYvelocityMul;
        }
        hardMode = levels.TotalLoopCount >= level.enableHardModeFromGameLoop;
        flyingConstantForce = new Vector3(flyingConstantForce.X, flyingForceY, flyingForceZ);
    }

    private void TakeVelocityOfLevel()
    {
        if (LevelUpgrades.Ins is not { } level)
            return;
        var upgrades = CarParameterManager.Instance?.AvgUpgradesLvl ?? 0;
        flyingConstantForce = level.GetFlyingVelocity(upgrades);
        if (CharacterEditions.FullPowerOnFirstLevel.HasCurrent && LevelSelectController.CurrentLevelIndex == 0)
            PowerIndicator.power = 1;
        if (isIgnoreStartingVelocity)
        {
            startingVelocity = Vector3.Zero;
            return;
        }
        var more = NewCarCounterManager.Instance?.SelectedCarSettings is { CanAddMoreBoost: true } car
            ? (car.addMoreBoostFactor - 1) * 0.2f + 1
            : 1;
        var power = CharacterEditions.IgnoresPower.HasCurrent ? 1 : PowerIndicator.power;
        startingVelocity = level.GetStartingVelocity(upgrades) * more * power;
    }

    /// <summary>Called at the vehicle's take-off.</summary>
    public void HandleJump()
    {
        if (CharacterEditions.JumpsFromRun.HasCurrent)
            return;
        if (playJumpAnim)
            Clips?.Play("Jump");
        if (GameManager.Instance is { FORCE_HARD_MODE_IN_EDITOR: true })
            hardMode = true;
        if (!CharacterEditions.JumpToldLater.HasCurrent)
            RaiseStartJump();
        if (CharacterEditions.LaunchedAtJump.HasCurrent)
            JumpRagdoll();
    }
}
