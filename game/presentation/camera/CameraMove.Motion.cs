/*
 * Runs the camera's frame in a fixed order. LateStep works out where the rig should be, lets
 * StepPhase adjust that position and choose the rotation and distance for the current state, and
 * then eases the real transforms towards those targets. Two transforms take part: the rig itself,
 * which follows and turns, and _camTrans, whose local position gives the distance and whose local
 * rotation carries the shake. The field of view is eased last.
 */
namespace Game;

// The part of the camera rig that moves and turns it in each frame, after everything else has moved.
public sealed partial class CameraMove
{
    private const float Amplitude = 0.225f;
    private const float TurnShare = 0.25f;
    private const float FieldOfViewReached = 0.05f;
    private const float CloserViewAt = 0.65f;
    private const float CloserView = 90;
    private const float CloserViewSpeed = 0.33f;
    private const float FinishAngleReached = 15;
    private const float SameRotation = 0.999999f;

    private Quaternion[] _shakeRotationDelta = ShakeTable(Amplitude);
    private Vector3 _currentTargetPosition;
    private Vector3 _currentVelocityRef;
    private Vector3 _targetCamTransLocalPosition;
    private Quaternion _targetRotation = Quaternion.Identity;
    private bool _isCloserFieldOfView;

    /// <summary>Rotations that the camera goes through while it shakes. The first one is the normal rotation.</summary>
    private static Quaternion[] ShakeTable(float a) =>
    [
        Maths.FromEuler(90, 0, 0),
        Maths.FromEuler(90 - a, 0, 0),
        Maths.FromEuler(90 + a, 0, 0),
        Maths.FromEuler(90, 0, a),
        Maths.FromEuler(90, 0, -a),
    ];

    protected override void LateStep()
    {
        if (target == null)
            return;
        // Worked out anew in each frame, so what StepPhase adds to it or puts in its place lasts
        // for one frame only. BlendTowardsEnd changes deltaPos after this line, so its effect
        // shows in the next frame.
        _currentTargetPosition = target.Position + deltaPos;
        if (CameraEditions.EndBlend.HasCurrent)
            BlendTowardsEnd();
        if (!StepPhase(target))
            return;
        if (!CameraEditions.MovesHolder.HasCurrent)
            EaseHolder(_targetCamTransLocalPosition, _camLocalPosSpeed);
        if (updateRot)
            Turn(target);
        if (updatePos)
            UpdatePosMethod();
        if (_shake && !lookAtTarget)
            _camTrans.LocalRotation = _shakeRotationDelta[Chance.Range(0, _shakeRotationDelta.Length)];
        ApproachFieldOfView();
    }

    /// <summary>Lowers the camera and narrows its field of view as the player gets close to the end of the level.</summary>
    private void BlendTowardsEnd()
    {
        if (!_isEndPosAvailable || cameraState != State.flying)
        {
            deltaPos.Y = Maths.Lerp(deltaPos.Y, 0, 2 * Time.Delta);
            return;
        }
        // With the jump at z 100 and the end at z 300, a target at z 250 gives 0.75. The height
        // uses the clamped share, the curve the raw one.
        var part = (_currentTargetPosition.Z - _jumpPos.Z) / (_endPos.Z - _jumpPos.Z);
        deltaPos.Y = endDeltaPosY * Maths.Clamp01(part);
        if (_useFovTargetCurve)
        {
            targetFieldOfView = _fovTargetCurve!.At(part);
        }
        else if (!_isCloserFieldOfView && part > CloserViewAt)
        {
            // The flag lets this branch run once, so a later change to the target view is not
            // overwritten here.
            _isCloserFieldOfView = true;
            targetFieldOfView = CloserView;
            _speedFieldOfViewChange = CloserViewSpeed;
        }
    }

    private void Turn(Transform followed)
    {
        if (lookAtTarget)
        {
            _targetRotation = Maths.LookRotation(followed.Position - _camTrans.Position);
            _camTrans.Rotation = Maths.Lerp(_camTrans.Rotation, _targetRotation, lookAtSpeed * Time.Delta) * Maths.FromEuler(lookAtOffset);
        }
        else
        {
            Transform.Rotation = Maths.Lerp(Transform.Rotation, _targetRotation, speed * TurnShare * Time.Delta);
        }
        if (cameraState != State.finish || !FinishTarget.IsDone || CameraEditions.KeepsTurning.HasCurrent)
            return;
        if (IsSame(Transform.Rotation, _targetRotation, FinishAngleReached))
            updateRot = false;
    }

    /// <summary>
    /// A quaternion and its negation are the same rotation, hence the absolute value.
    /// </summary>
    internal static bool IsSame(Quaternion a, Quaternion b, float maxDegrees) =>
        Math.Abs(Quaternion.Dot(a, b)) > SameRotation || Maths.Angle(a, b) < maxDegrees;

    private void UpdatePosMethod()
    {
        if (useLerpUpdatePosMethod)
        {
            // Makes the pace independent of the frame rate. With a CameraLerpSpeed of 0.19, one
            // frame at 30 per second covers 0.19 of the way; at 60 per second each covers 0.1, and
            // two leave 0.9 * 0.9 = 0.81.
            var part = 1 - MathF.Pow(1 - CameraLerpSpeed, 30 * Time.Delta);
            Transform.Position = Maths.Lerp(Transform.Position, _currentTargetPosition, part);
        }
        else
        {
            Transform.Position = Maths.SmoothDamp(
                Transform.Position, _currentTargetPosition, ref _currentVelocityRef, cameraMoveSmoothTime, Time.Delta);
        }
    }

    private void ApproachFieldOfView()
    {
        var view = _cam.FieldOfView;
        if (view == targetFieldOfView)
            return;
        view = Maths.Lerp(view, targetFieldOfView, _speedFieldOfViewChange * Time.Delta);
        // Easing alone would only get nearer and nearer, so the last 0.05 is skipped and the
        // equality test above can end the work.
        _cam.FieldOfView = Math.Abs(targetFieldOfView - view) < FieldOfViewReached ? targetFieldOfView : view;
    }

    private void EaseHolder(Vector3 to, float rate) =>
        _camTrans.LocalPosition = Maths.Lerp(_camTrans.LocalPosition, to, rate * Time.Delta);
}
