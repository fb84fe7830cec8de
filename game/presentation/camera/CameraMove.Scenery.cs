/*
 * Counts the colliders without a body that overlap the camera's trigger and, in the states listed
 * for it, turns _triggerRotateAdd.X against the current pitch while there are some. When the last
 * one leaves, a routine waits and then eases that angle back towards 0. TurnTo and some callers of
 * TurnWith add the angle to the rotation.
 */
namespace Game;

// The part of the camera rig that avoids scenery: when an object is in the way, the camera rises above it and looks down more steeply.
public sealed partial class CameraMove
{
    private const float PitchReached = 0.01f;

    private int _triggerCount;
    private Vector3 _triggerRotateAdd;

    private bool IsScenery(Collider other) => cameraState != State.finish && !other.IsTrigger && other.Body is null;

    protected override void TriggerBegan(Collider other)
    {
        if (!IsScenery(other))
            return;
        if (_triggerCount <= 0)
        {
            _triggerCount = 0;
            // The return must not run on while TriggerStays pulls the angle the other way.
            StopRoutines(nameof(ResetTriggerRotate));
        }
        _triggerCount++;
    }

    protected override void TriggerStays(Collider other)
    {
        if (!IsScenery(other) || _triggerCount < 1 || !statesWithAvoidingCameraPenetration.Contains(cameraState))
            return;
        var rate = CameraEditions.LevelsFast.HasCurrent ? 0.75f : cameraState is State.downhill or State.afterClick ? 0.2f : 0.5f;
        // The goal is the opposite of the current pitch, so that the two add up to 0: a pitch of
        // -50 leads to 50.
        _triggerRotateAdd.X = Maths.Lerp(_triggerRotateAdd.X, -_currentRotationEuler.X, rate * Time.Step);
    }

    protected override void TriggerEnded(Collider other)
    {
        if (!IsScenery(other) || _triggerCount <= 0)
            return;
        if (--_triggerCount == 0)
            StartRoutine(ResetTriggerRotate(), nameof(ResetTriggerRotate));
    }

    private void RestartSceneryReturn()
    {
        StopRoutines(nameof(ResetTriggerRotate));
        StartRoutine(ResetTriggerRotate(), nameof(ResetTriggerRotate));
    }

    private IEnumerator ResetTriggerRotate()
    {
        yield return Wait.Seconds(cameraState is State.flying or State.landing ? 1 : 0.15);
        float rate = 2;
        while (Math.Abs(_triggerRotateAdd.X) > PitchReached)
        {
            // States not named here keep the last rate, so a return that begins in downhill goes
            // on at 4 during a jump.
            rate = cameraState switch
            {
                State.downhill or State.afterClick => 4,
                State.finish or State.closeToTarget => 6,
                _ => rate,
            };
            _triggerRotateAdd.X = Maths.Lerp(_triggerRotateAdd.X, 0, rate * Time.Step);
            yield return Wait.PhysicsStep;
        }
    }
}
