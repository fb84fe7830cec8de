/*
 * Moves the rig and the camera on it separately. Each late step, the state decides how
 * targetPosition is set, and a smooth damp then carries the rig there. StandOff bypasses that
 * damping and writes the camera's local position itself, so distance and position change at
 * different rates. PanToSlingshot hands over to FrameSlingshot by changing the state.
 */
namespace Game;

// The movements of the side-view camera: it follows the car, shows the slingshot, or moves to a car that was hit.
public sealed partial class CameraMove2D
{
    protected override void LateStep()
    {
        if (targetRigid == null)
        {
            targetRigid = CarController.Instance?.carRigid;
            if (EditionSet.OnlyMissions.HasCurrent)
                Enabled = false;
            return;
        }
        switch (state)
        {
            case State.follow:
                Follow(targetRigid);
                break;
            case State.slingshot:
                FrameSlingshot();
                break;
            case State.slingshotSceneStart:
                if (!PanToSlingshot())
                    return;
                break;
            case State.cameraCloseUp:
                targetPosition = closeUpPosition;
                StandOff(0, DirectRate);
                break;
        }
        Transform.Position = Maths.SmoothDamp(
            Transform.Position,
            targetPosition,
            ref currentVelocityRef,
            cameraSmoothDampMaxSpeed,
            Time.Delta
        );
    }

    private void Follow(Body2D car)
    {
        // Capped so that one long frame can't make the three ramps jump. SetState(State.follow)
        // zeroes the first two, so a move speed of 6, rising by 2 per second, needs at least three
        // seconds to come back.
        var delta = Math.Min(Time.RealDelta, FrameLimit);
        currentCamDistanceSensitivity = Rise(currentCamDistanceSensitivity, SensitivityRise * delta, camDistanceSensitivity);
        currentCameraMoveSpeed = Rise(currentCameraMoveSpeed, SpeedRise * delta, cameraMoveSpeed);
        currentDistanceMoveSpeed = Rise(currentDistanceMoveSpeed, SpeedRise * delta, distanceMoveSpeed);

        var share = Time.Delta * currentCameraMoveSpeed;
        currentTargetSpeed = Maths.Lerp(currentTargetSpeed, car.Velocity, share);
        var speed = currentTargetSpeed.Length();
        // Shortens the lead to the limit but keeps its direction: velocity (30, 40) with a limit
        // of 10 has speed 50, so it is scaled by 0.2 to (6, 8).
        var ahead = speed > maxDeltaSpeedMagnitude ? currentTargetSpeed * (maxDeltaSpeedMagnitude / speed) : currentTargetSpeed;
        targetPosition2D = KeepInBounds(Maths.Lerp(targetPosition2D, car.Position + ahead, share));
        targetPosition = new Vector3(targetPosition2D, zPos);
        StandOff(speed * currentCamDistanceSensitivity, currentDistanceMoveSpeed);
    }

    private static float Rise(float value, float step, float max) => value < max ? Math.Min(value + step, max) : value;

    private Vector2 KeepInBounds(Vector2 place)
    {
        // The lower left corner shifts with the camera's distance: at Z -10 with a far Z of -40,
        // the share is 0.25. A far Z of 0 can't be divided by, so minBounds0 applies.
        var min = Maths.Lerp(minBounds0, minBounds1, cameraDistance1.Z == 0 ? 0 : camTrans.LocalPosition.Z / cameraDistance1.Z);
        return new Vector2(Maths.Clamp(place.X, min.X, maxBounds.X), Maths.Clamp(place.Y, min.Y, maxBounds.Y));
    }

    /// <summary>
    /// Moves the camera toward a point between its near and far positions. The rate sets how fast it moves forward or back.
    /// </summary>
    private void StandOff(float share, float rate)
    {
        var place = Maths.Lerp(cameraDistance0, cameraDistance1, share);
        // Only Z is eased, while X and Y jump to the blended place. With DirectRate, a delta of
        // 0.01 seconds gives a factor of 1, so Z arrives in one step.
        camTrans.LocalPosition = place with { Z = Maths.Lerp(camTrans.LocalPosition.Z, place.Z, Time.Delta * rate) };
    }

    private void FrameSlingshot()
    {
        slingshotPosFactor = Math.Min(slingshotPosFactor + slingshotRate * Time.Delta, MaxLead);
        if (slingshotTrans == null)
            slingshotTrans = Slingshot;
        if (slingshotTrans != null)
        {
            // A missing manager or scrollbar makes the whole product null, which turns into a pan
            // of 0.
            var pan = LiveOpsManager.Instance?.cameraScrollbar.OrNone()?.Value * LiveOpsSceneManager.Instance?.currentCameraMaxX ?? 0;
            var at = slingshotTrans.Position;
            targetPosition = new Vector3(at.X + slingshotPosFactor * SlingshotLead + pan, at.Y, zPos);
        }
        StandOff(slingshotPosFactor, DirectRate);
    }

    /// <returns>False if the player has ended the camera's movement to the slingshot by touching the screen.</returns>
    private bool PanToSlingshot()
    {
        if (PlayerInput.PointerDown)
        {
            SetState(State.slingshot);
            return false;
        }
        // Without a slingshot the goal is the current X, so the distance is 0 and the state
        // changes at once.
        var goal = slingshotTrans.OrNone()?.Position.X ?? targetPosition.X;
        targetPosition.Z = zPos;
        if (Math.Abs(targetPosition.X - goal) > PanEnd)
            targetPosition.X += Maths.Clamp(goal - targetPosition.X, -PanSpeed * Time.Delta, PanSpeed * Time.Delta);
        else
            SetState(State.slingshot);
        return true;
    }
}
