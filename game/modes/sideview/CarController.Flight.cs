/*
 * Runs the car from take-off until it is lost. Jump records the start, switches the ramp helpers
 * off and starts two routines: Boost, which pushes the car and then sets afterJumpDelay, and
 * CountAirTime, which pays coins. Meanwhile LateStep calls Fly, which spins the car, updates sound
 * and distance and asks IsLost whether to end the run. The routines and the contact handlers share
 * airTimeReset: a contact sets it, and CountAirTime clears it again.
 */
namespace Game;

// The car's flight: its boost, the coins earned in the air, its spin, and the checks that end the run.
public sealed partial class CarController
{
    private const float BoostFade = 2;
    private const float DropProbability = 0.25f;
    private const float MaxIncrease = 100;
    private const float IncreaseRate = 33;
    private const float RestingSpeed = 1.25f;
    private const float RolledSpeed = 3.5f;
    private const float RolledOver = -0.5f;

    private Vector3 startHopPos;
    private Vector3 endHopPos;
    private float currentDistanceFloat;
    private float maxDistanceFloat = -1;
    private int currentDistance;
    private int maxDistance;
    private float engineSoundVolume;

    // True until the player touches the screen in the air. A finger that has been down since the ramp must not spin the car.
    private bool waitForTouchDown = true;

    /// <summary>
    /// Both halves are needed: airTimeReset remembers a contact until CountAirTime clears it, while
    /// the wheel check covers the present moment.
    /// </summary>
    private bool IsInAir => !airTimeReset && !AnyWheelsTouchingSomething;

    /// <summary>Whether the car has stopped. The run then ends as soon as the player lifts the finger.</summary>
    public bool HasStopped => !IgnoreGameOverVelocity && carRigid.Velocity.Length() < RestingSpeed;

    /// <summary>
    /// Must run only once per run, or a second pair of routines would push the car and pay coins.
    /// The callers check afterJump first.
    /// </summary>
    public void Jump()
    {
        if (!EditionSet.OnlyMissions.HasCurrent && !GameManager.liveOps)
            GameManager.Instance?.SetTimescaleAfterJump();
        startHopPos = MyPosition;
        endHopPos = FinishTrigger.FinishWorldPos;
        maxDistanceFloat = endHopPos.X - startHopPos.X;
        maxDistance = Maths.Round(maxDistanceFloat);
        CameraMove2D.Instance?.VehicleWasJumped();
        // From here on LateStep calls Fly in place of HoldOnRamp, so the car is no longer pulled
        // to the ground.
        afterJump = true;
        airTimeReset = false;
        cf2d.OrNone()?.Enabled = false;
        capsule.OrNone()?.Enabled = false;
        StartRoutine(Boost(), nameof(Boost));
        StartRoutine(CountAirTime(), nameof(CountAirTime));
        OnJump?.Invoke();
    }

    private IEnumerator Boost()
    {
        var sounds = SfxManager.Instance;
        sounds?.StopSound(engineClipType);
        sounds?.PlaySound(ClipType.boostStart);
        sounds?.PlaySoundLoop(ClipType.boostLoop);
        sounds?.PlaySoundLoop(ClipType.flyLoop);
        sounds?.PlaySoundLoop(engineClipType, 1, 0.5f);
        sounds?.PlaySoundLoop(ClipType.engineLoopMedium, 1, 0);
        boostObject.OrNone()?.SetActive(true);
        for (var end = Time.Now + boostTime; Time.Now < end;)
        {
            // The boost gets stronger toward its end. Until half a second before the end, it is negative and slows the car down.
            var strength = boostFactor * (1 - BoostFade * (float)(end - Time.Now));
            // The push follows the direction of flight. With a factor of 4 it is -2 at 0.75 s
            // before the end, 0 at 0.5 s and 2 at 0.25 s. It is added once per physics step.
            carRigid.Velocity += Maths.Normalise(carRigid.Velocity) * strength;
            Vibration.PlayLightVibe(false);
            yield return Wait.PhysicsStep;
        }
        boostObject.OrNone()?.SetActive(false);
        // Ends HoldSpeed, so the car can lose forward speed, and lets contacts count from now on.
        afterJumpDelay = true;
        // Reads waitForTouchDown before it may be cleared below. In the opposite order, the
        // exhaust would stay on for a player who has not touched the screen yet.
        if (waitForTouchDown)
            SetExhaust(false);
        sounds?.StopSound(ClipType.boostLoop);
        SetPartColliders(true);
        if (steerInAirAfterJump)
            waitForTouchDown = false;
        OnJumpDelay?.Invoke();
    }

    /// <summary>Pays increasing amounts of coins while the car touches nothing. Occasionally the car loses a part in flight.</summary>
    private IEnumerator CountAirTime()
    {
        CoinsManager.Instance?.ShowAirCoins();
        yield return Wait.RealSeconds(airTimeStartDelay);
        while (true)
        {
            // These values start anew for each stretch in the air, so after a contact the payments
            // begin small again and the chance of losing a part is drawn again.
            var airTimeSeconds = 0f;
            var increase = airTimeCoinsIncrease;
            var willDrop = Chance.Value <= DropProbability;
            var dropTime = Chance.Range(2.5f, 5f);
            while (!airTimeReset)
            {
                var coins = Amount.Round(increase);
                ResultScreenManager.Instance?.AddTotalReward(coins);
                CoinsManager.Instance?.AddAirCoins(coins);
                yield return Wait.RealSeconds(airTimeCoinsInterval);
                airTimeSeconds += airTimeCoinsInterval;
                if (increase < MaxIncrease)
                    increase += Time.Delta * IncreaseRate;
                // The part falls off after the first payment interval that reaches dropTime: with
                // intervals of 0.2 s and a dropTime of 3.1 s, after the 16th. A contact before
                // that cancels it.
                if (!willDrop || airTimeReset || airTimeSeconds < dropTime)
                    continue;
                willDrop = false;
                FrontPart()?.EnableRigid(addForce: true, inverseForceX: true);
            }
            // Clear the contact and wait. If the car touches something during the wait, the inner
            // loop is skipped and the wait starts over, so coins need a full delay without
            // contact.
            airTimeReset = false;
            yield return Wait.RealSeconds(airTimeStartDelay);
        }
    }

    /// <summary>
    /// Finds the detachable loose part farthest ahead of the car's body, or null if none is ahead.
    /// With the body at 10 and parts at 9, 11 and 12, it is the one at 12.
    /// </summary>
    private Part2D_CPI? FrontPart()
    {
        Part2D_CPI? front = null;
        var reach = carRigid.Position.X;
        foreach (var part in LooseParts)
        {
            if (part == null || !part.CanDetach || part.Position.X <= reach)
                continue;
            front = part;
            reach = part.Position.X;
        }
        return front;
    }

    private void Fly()
    {
        Spin();
        SoundWheels();
        ShowDistance(maxDistance);
        if (IsLost())
            GameOver(false);
    }

    private void Spin()
    {
        if (waitForTouchDown && PlayerInput.PointerDown)
            waitForTouchDown = false;
        // Until the first touch or the first hit, the car is kept from turning at all.
        if (itsFirstHit && waitForTouchDown)
            carRigid.AngularVelocity = 0;
        else if (itsFirstHit || IsInAir)
        {
            var spin = carRigid.AngularVelocity;
            // The limit is checked before the step is added, so the spin can pass it by less than
            // one step: with limit 10 and step 1, 9.5 becomes 10.5 and then stays.
            if (PlayerInput.PointerHeld && spin < angularVelocityLimit)
                carRigid.AngularVelocity = spin + angularVelocitySpeed;
            else if (!PlayerInput.PointerHeld && spin > -angularVelocityLimit)
                carRigid.AngularVelocity = spin - angularVelocitySpeed;
        }
    }

    private void SoundWheels()
    {
        // The sound swells when the wheels grip under power and fades at half that rate: 0.85 is
        // reached in about 0.28 s and gone after about 0.57 s.
        if (PlayerInput.PointerHeld && AnyWheelsTouchingSomething)
            engineSoundVolume = Math.Min(engineSoundVolume + 3 * Time.Delta, itsElectricCar ? 0.66f : 0.85f);
        else if (engineSoundVolume > 0)
            engineSoundVolume = Math.Max(0, engineSoundVolume - 1.5f * Time.Delta);
        SfxManager.Instance?.SetSoundVolume(ClipType.engineLoopMedium, engineSoundVolume, false);
    }

    private void ShowDistance(int max)
    {
        // Only the horizontal distance from the take-off point counts, so it shrinks if the car
        // rolls back.
        currentDistanceFloat = carRigid.Position.X - startHopPos.X;
        currentDistance = Maths.Round(currentDistanceFloat);
        DistanceManager.Instance?.SetDistance(currentDistance, max);
        if (ResultScreenManager.Instance is { } result)
            result.totalDistance = currentDistance;
    }

    /// <summary>Whether the car has stopped or lies on its roof.</summary>
    private bool IsLost()
    {
        var speed = carRigid.Velocity.Length();
        if (speed < RestingSpeed)
        {
            // Where stopping is allowed, the event is raised in each frame that the car is this
            // slow. A held finger also delays the end, but the check for the roof below still
            // applies.
            if (IgnoreGameOverVelocity)
                TriggeredGameOverVelocityEvent?.Invoke();
            else if (!PlayerInput.AnyHeld)
                return true;
        }
        // Up.Y below -0.5 means that the car is tilted more than 120 degrees. Its up direction
        // then points toward the ground, so the ray measures how close the roof is. A car that
        // still slides at RolledSpeed or faster is not lost yet.
        var up = new Vector2(Transform.Up.X, Transform.Up.Y);
        if (
            speed >= RolledSpeed
            || up.Y >= RolledOver
            || !Casts2D.Ray(carRigid.Position, up, out _, rolloverDistance, SideViewLayers.GroundMask)
        )
            return false;
        if (!IgnoreGameOverUpsideDown)
            return true;
        TriggeredGameOverUpsideDownEvent?.Invoke();
        return false;
    }
}
