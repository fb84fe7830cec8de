/*
 * Sets up the car when gameplay starts and drives it up the ramp. GameplayStart turns upgrade
 * levels into motor, boost, grip and spin values and then enables the component, which lets the
 * frame methods act. FrameStep runs the wheel motors while the finger is down. LateStep holds the
 * forward speed until the boost ends, and either keeps the car on the ramp or, once afterJump is
 * set, hands over to Fly.
 */
namespace Game;

// The part of the side-view car that drives it from the start of the run to the end of the ramp.
public sealed partial class CarController
{
    private const float RampSearch = 10;
    private const float RampHold = -5000;
    private const float BrakingSpeed = -100;

    private float speedF;
    private float torqueF;
    private float boostFactor;
    private float boostTime;
    private float currentMotorSpeed;
    private float enginePitch;
    /// <summary>
    /// Velocity at the highest forward speed reached so far, which HoldSpeed restores. It starts at
    /// zero, so rolling backward is cancelled too.
    /// </summary>
    private Vector2 minVelocityVector;

    private void GameplayStart()
    {
        if (Car2DParameters.Instance is { } upgrades)
        {
            Time.Scale = upgrades.GetStartTimeScale(-1);
            var level = LevelSelectController.Instance;
            // The level can add to the bought upgrades: 3 bought and 2 predefined give engine
            // level 5. Where no boost is sold, the boost uses the engine's level.
            var engine = upgrades.engineUpgradeIndexPerLevel + (level?.PredefinedEngineLevel ?? 0);
            var boost = Car2DParameters.SellsBoost.HasCurrent
                ? upgrades.boostUpgradeIndexPerLevel + (level?.PredefinedBoostLevel ?? 0)
                : engine;
            SetVehicleParameters(engine, boost);
        }
        if (!itsElectricCar)
            SfxManager.Instance?.PlaySound(ClipType.engineStart);
        // Loose parts do not collide on the ramp. Boost switches their colliders on again when it
        // ends.
        SetPartColliders(false);
        Enabled = true;
        SfxManager.Instance?.PlaySoundLoop(engineClipType);
    }

    public void SetVehicleParameters(int upgradeLevel) => SetVehicleParameters(upgradeLevel, upgradeLevel);

    public void SetVehicleParameters(int engineLevel, int boostLevel)
    {
        const int max = 100;
        if (Car2DParameters.Instance is not { } upgrades)
            return;
        // Multiplying by the level makes the factor 0 at boost level 0, so an unimproved boost
        // neither pushes nor slows the car.
        boostFactor = upgrades.GetBoostPower(boostLevel, false) * boostLevel;
        boostTime = upgrades.GetBoostTime(Maths.Clamp(boostLevel, 0, max), false);
        engineLevel = Maths.Clamp(engineLevel, 0, max);
        speedF = upgrades.GetSpeed(engineLevel, true);
        torqueF = upgrades.GetTorque(engineLevel, true);
        // Both wheels share this material, which OnCreated made and assigned. The new friction
        // must be set before the calls of Renew below, which make the colliders take it over.
        wheelMatRef!.Friction = upgrades.GetFriction(engineLevel, true);
        angularVelocitySpeed = upgrades.vehicleAngularSpeed;
        angularVelocityLimit = upgrades.vehicleAngularLimit;
        airTimeReset = true;
        enginePitch = enginePitchMinMax.X;
        Renew(frontwheel);
        Renew(backwheel);
    }

    /// <summary>
    /// Switches a wheel's colliders off and on, because they apply a changed physics material only when they are switched on.
    /// </summary>
    private static void Renew(WheelJoint2D? joint)
    {
        if (joint == null)
            return;
        // The joint is off while its wheel's colliders are switched, and comes back on even if no
        // wheel is attached. All the wheel's colliders end up enabled, whatever their state
        // before.
        joint.Enabled = false;
        if (joint.ConnectedBody is { } wheel)
        {
            foreach (var collider in wheel.Colliders)
            {
                collider.Enabled = false;
                collider.Enabled = true;
            }
        }
        joint.Enabled = true;
    }

    protected override void FrameStep()
    {
        if (!PlayerInput.PointerHeld)
        {
            StopMotor(frontwheel);
            StopMotor(backwheel);
            return;
        }
        // A positive motor speed means that the car still drives backward. Brake quickly, so that it soon drives forward.
        if (currentMotorSpeed > 0)
        {
            var driven = powerOnRearWheels ? frontwheel : backwheel;
            currentMotorSpeed = driven.OrNone()?.Speed ?? currentMotorSpeed;
            currentMotorSpeed = Maths.Lerp(currentMotorSpeed, BrakingSpeed, 2 * Time.Delta * motorSpeedLerpSpeed);
        }
        else
        {
            // Forward is negative, so the target is -speedF. With speedF 1000, a lerp speed of 1
            // and frames of 0.02 s, the speed goes from 0 to -20 and then to -39.6. Lifting the
            // finger does not reset it, so the next press continues from the last value.
            currentMotorSpeed = Maths.Lerp(currentMotorSpeed, -speedF, Time.Delta * motorSpeedLerpSpeed);
        }
        if (powerOnRearWheels)
            Drive(frontwheel);
        if (powerOnFrontWheels)
            Drive(backwheel);
    }

    private void Drive(WheelJoint2D? joint)
    {
        joint.OrNone()?.Motor = new JointMotor2D(currentMotorSpeed, torqueF);
    }

    private static void StopMotor(WheelJoint2D? joint)
    {
        joint.OrNone()?.RunsMotor = false;
    }

    protected override void LateStep()
    {
        UpdateExhaust();
        // This comes before Fly, so that the check for a stopped car sees the speed already
        // restored.
        if (!afterJumpDelay)
            HoldSpeed();
        if (afterJump)
        {
            Fly();
            return;
        }
        SfxManager.Instance?.SetSoundPitch(engineClipType, enginePitch, false);
        // The pitch follows the speed and is lower without the finger: at speed 50 it is 1.8 with
        // the finger down and 1.44 without. It is heard one frame later, because the sound was set
        // just above.
        var pitch = carRigid.Velocity.Length() * (PlayerInput.PointerHeld ? 0.036f : 0.0288f);
        enginePitch = Maths.Clamp(pitch, enginePitchMinMax.X, enginePitchMinMax.Y);
        HoldOnRamp();
    }

    /// <summary>Keeps the car's forward speed from dropping until the boost ends.</summary>
    private void HoldSpeed()
    {
        var velocity = carRigid.Velocity;
        if (velocity.X < minVelocityVector.X)
            MyVelocity = velocity with { X = minVelocityVector.X };
        else
            minVelocityVector = velocity;
    }

    /// <summary>
    /// Pulls the car toward the ramp like a spring that acts only when stretched. With an expected
    /// distance of 2 and a measured 2.5, the force is 0.5 * -5000 = -2500 along the car's up
    /// direction, so it points down. If the ray finds no ground within RampSearch, there is no
    /// pull.
    /// </summary>
    private void HoldOnRamp()
    {
        var up = new Vector2(Transform.Up.X, Transform.Up.Y);
        if (
            Casts2D.Ray(carRigid.Position, -up, out var ground, RampSearch, SideViewLayers.GroundMask)
            && ground.Distance > expectedRampDistance
        )
            carRigid.AddForce(up * ((ground.Distance - expectedRampDistance) * RampHold), ForceMode.Force);
    }
}
