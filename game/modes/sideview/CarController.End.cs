/*
 * Handles what the car touches and how the run ends. The ramp's trigger starts the flight through
 * Jump. Contacts count only after the boost, when they set airTimeReset, which interrupts the
 * coins for air time, and may mark the first hit. Each ending in flight goes through GameOver,
 * which acts once because it needs Enabled and clears it.
 */
namespace Game;

// The part of the side-view car that reacts to collisions and ends the run.
public sealed partial class CarController
{
    protected override void TriggerBegan2D(Collider2D other)
    {
        if (!Enabled || other.Get<ShowParticleTrigger>() is not null)
            return;
        // The check of afterJump lets a ramp start the flight only once. TriggerNow runs while the
        // car still counts as driving, TriggerAfter when it already counts as flying.
        if (!afterJump && other.Get<JumpTrigger>() is { } ramp)
        {
            ramp.TriggerNow();
            Jump();
            ramp.TriggerAfter();
        }
        else if (other.Get<SetParametersTrigger>() is not null)
        {
            // Switched off so that the same trigger is not entered again.
            other.Enabled = false;
        }
    }

    protected override void ContactBegan2D(Contact2D contact)
    {
        if (!afterJumpDelay)
            return;
        airTimeReset = true;
        // Touching the ramp interrupts the air time but does not count as the first hit. For the
        // wheels, LandOnWheel ignores the ramp altogether.
        if (contact.Other.Tag != SideViewLayers.RampTag)
            TriggerFirstHit();
        ReactToHit(contact);
    }

    protected override void ContactStays2D(Contact2D contact)
    {
        if (!afterJumpDelay)
            return;
        airTimeReset = true;
        ShowSparkles(contact);
    }

    public void OnWheelCollisionEnter2D(Contact2D contact) => LandOnWheel(contact);

    /// <summary>
    /// Lasting contacts count as well, because a wheel that already touches the ground when the
    /// boost ends may not begin a new contact.
    /// </summary>
    public void OnWheelCollisionStay2D(Contact2D contact) => LandOnWheel(contact);

    private void LandOnWheel(Contact2D contact)
    {
        if (!Enabled || !afterJumpDelay || contact.Other.Tag == SideViewLayers.RampTag)
            return;
        TriggerFirstHit();
        airTimeReset = true;
    }

    public void TriggerFirstHit()
    {
        if (!itsFirstHit)
            return;
        // From now on Spin turns the car only while it is in the air.
        itsFirstHit = false;
        SfxManager.Instance?.StopSound(ClipType.flyLoop);
    }

    /// <summary>
    /// Ends the run early. If the car is still on the ramp, the level restarts. If the car has taken off, it breaks where it is.
    /// </summary>
    public void TryGameOver()
    {
        if (afterJump)
            GameOver(true);
        else
            GameManager.Instance?.ResetGameplay();
    }

    public void GameOver(bool destroyCar)
    {
        if (!Enabled)
            return;
        Enabled = false;
        // Writes the final distance to the result screen, which must happen before that screen is
        // asked to add the distance to the reward.
        ShowDistance(-1);
        ResultScreenManager.Instance?.AddDistanceToTotalReward();
        StopFlight();
        SwitchOff();
        StopMotor(frontwheel);
        StopMotor(backwheel);
        if (destroyCar)
            FallApart();
        else if (!FinishTrigger.IsDone)
            ReleaseWheels();
        GameManager.Instance?.EndGameplay(true);
    }

    /// <summary>
    /// Stopping Boost midway skips its own last steps, so the boost object has to be hidden here.
    /// </summary>
    private void StopFlight()
    {
        StopRoutines(nameof(Boost));
        StopRoutines(nameof(CountAirTime));
        boostObject.OrNone()?.SetActive(false);
    }

    /// <summary>Moves the car to the end of the level, for testing.</summary>
    public void TeleportAtTheEnd()
    {
        // Jump sets the start and length of the flight, which the distance display needs. The
        // routines that it starts are stopped again at once.
        if (!afterJump)
            Jump();
        StopFlight();
        var end = FinishTrigger.FinishWorldPos;
        carRigid.Position = new Vector2(end.X, end.Y);
        carRigid.Rotation = 0;
        carRigid.Velocity = Vector2.Zero;
        carRigid.AngularVelocity = 0;
        carRigid.Kinematic = true;
    }
}
