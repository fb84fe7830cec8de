/*
 * A car's entry marks the finish as done and its exit takes that back, unless exits are ignored or
 * the component was disabled on entry. In that last case, Brake slows the car frame by frame until
 * it is frozen or destroyed, or IsDone is cleared.
 */
namespace Game;

// Makes the side-view car brake automatically in the finish area.
public sealed partial class FinishTrigger
{
    private const float AirVelocityShare = 0.1f;
    private const float AirSpinShare = 0.15f;
    private const float BrakeRate = 5;
    private const float Resting = 0.01f;

    protected override void TriggerBegan2D(Collider2D other)
    {
        if (!Enabled || done || other.Above<CarController>() is not { } car)
            return;
        done = IsDone = true;
        if (disableCarRigidOnTrigger)
        {
            if (!car.AnyWheelsTouchingSomething)
            {
                // A car in the air can't use its wheels to slow down, so it drops at once from,
                // say, 20 to 2.
                car.carRigid.Velocity *= AirVelocityShare;
                car.carRigid.AngularVelocity *= AirSpinShare;
            }
            // Run the routine on the game manager, because this component is disabled now.
            GameManager.Instance?.StartRoutine(Brake(car));
            Enabled = false;
        }
        OnFinishEnterEvent.Raise();
    }

    protected override void TriggerEnded2D(Collider2D other)
    {
        if (!Enabled || ignoreExitTrigger || !done || other.Above<CarController>() is null)
            return;
        done = IsDone = false;
        OnFinishExitEvent.Raise();
    }

    /// <summary>Brakes only while the player is not accelerating.</summary>
    private static IEnumerator Brake(CarController car)
    {
        do
        {
            yield return Wait.EndOfFrame;
            // The car may have been destroyed during the wait.
            if (car == null)
                yield break;
            if (PlayerInput.AnyHeld)
                continue;
            // At 0.02 s per frame, a speed of 10 becomes 9; a frame of 0.2 s or more stops the
            // car.
            car.MyVelocity *= 1 - Maths.Clamp01(BrakeRate * Time.Delta);
            if (car.MyVelocity is not { X: < Resting, Y: < Resting })
                continue;
            car.Freeze();
            yield break;
        }
        while (IsDone);
    }
}
