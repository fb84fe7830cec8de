/*
 * Takes a car through being frozen, released and ended. FreezeCar takes the body and wheels out of
 * the physics simulation and UnFreezeCar puts them back, but contacts count only once afterJump is
 * set too, which this class reads but never sets. The first such contact starts a routine that
 * checks the speed every second and ends the run through GameOver. GameOver acts only while the
 * component is enabled, and then asks SlingshotController for the next car.
 */
namespace Game;

/// <summary>
/// One of the cars that the slingshot throws, one after another. The slingshot holds the car until the throw. When the car has come to
/// rest, it falls apart, and the next car is put into the slingshot.
/// </summary>
public sealed class CarSlingshotController : SideViewVehicle
{
    private const double WatchInterval = 1;
    private const float RestingSpeed = 1.25f;

    public Collider2D[] wheelColliders = [];

    private bool freeze;

    /// <summary>Whether the slingshot has thrown the car.</summary>
    public bool afterJump { get; internal set; }

    /// <summary>
    /// True when the car is slow, not when it moves: a speed of 1.2 passes, exactly 1.25 doesn't.
    /// </summary>
    public bool CheckVelocity => carRigid.Velocity.Length() < RestingSpeed;

    /// <summary>Position of the car. Setting it also moves the wheels.</summary>
    public Vector3 MyPosition
    {
        get => Transform.Position;
        set
        {
            // Measure the shift before the car moves, then give each jointed wheel the same shift
            // so that the car keeps its shape: from x = 2 to x = 5, each wheel moves by 3.
            var offset = value - new Vector3(carRigid.Position, 0);
            Transform.Position = value;
            foreach (var joint in WheelJoints)
                if (joint.ConnectedBody is { } wheel)
                    wheel.Transform.Position += offset;
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        boostObject.OrNone()?.SetActive(false);
    }

    public void FreezeCar()
    {
        freeze = true;
        Hold(carRigid);
        foreach (var joint in WheelJoints)
        {
            if (joint.ConnectedBody is { } wheel)
                Hold(wheel);
            joint.Enabled = false;
        }
        foreach (var wheel in wheelColliders)
            wheel.Enabled = false;
        PutWheelsBack();
    }

    private static void Hold(Body2D body)
    {
        body.Velocity = Vector2.Zero;
        body.AngularVelocity = 0;
        body.AngularDrag = 0;
        body.Kinematic = true;
        body.Simulated = false;
    }

    private void PutWheelsBack()
    {
        foreach (var wheel in wheelColliders)
            wheel.Transform.LocalPosition = Vector3.Zero;
    }

    public void UnFreezeCar()
    {
        freeze = false;
        LetGo(carRigid);
        foreach (var joint in WheelJoints)
        {
            joint.Enabled = true;
            if (joint.ConnectedBody is { } wheel)
                LetGo(wheel);
        }
        foreach (var wheel in wheelColliders)
            wheel.Enabled = true;
    }

    /// <summary>
    /// Undoes only part of Hold: velocity, spin and angular drag keep the zero that Hold gave them.
    /// </summary>
    private static void LetGo(Body2D body)
    {
        body.Kinematic = false;
        body.Simulated = true;
    }

    protected override void FrameStep()
    {
        if (freeze)
            PutWheelsBack();
        else
            UpdateExhaust();
    }

    protected override void ContactBegan2D(Contact2D contact)
    {
        if (!afterJump || freeze)
            return;
        if (itsFirstHit)
        {
            // Cleared before the routine starts, so that later contacts don't start a second
            // watch.
            itsFirstHit = false;
            SfxManager.Instance?.StopSound(ClipType.flyLoop);
            StartRoutine(WaitForRest());
        }
        ReactToHit(contact);
    }

    protected override void ContactStays2D(Contact2D contact)
    {
        if (afterJump && !freeze)
            ShowSparkles(contact);
    }

    private IEnumerator WaitForRest()
    {
        while (Enabled)
        {
            // Wait before the first check, so that a car slowed by the impact itself gets a second
            // to move on.
            yield return Wait.Seconds(WatchInterval);
            if (CheckVelocity)
                GameOver(true);
        }
    }

    public void TryGameOver() => GameOver(true);

    public void GameOver(bool destroyCar)
    {
        if (!Enabled)
            return;
        SwitchOff();
        if (destroyCar)
            FallApart();
        else if (FinishTrigger.IsDone)
            RateMeController.Instance?.TryForceRateMeOnNextAttempt();
        else
            ReleaseWheels();
        SlingshotController.Instance?.PrepareNextCar();
    }
}
