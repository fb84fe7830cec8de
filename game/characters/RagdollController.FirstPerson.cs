namespace Game;

// The optional view through the character's eyes.
public sealed partial class RagdollController
{
    private const float InstantTime = 0.001f;
    private const float HeldFieldOfView = 1.175f;

    private bool canUseCameraFPV;
    private bool isAnimatingCameraFPV;
    private float defaultFieldOfViewFPV;
    private Vector3 targetCameraRotationFPV;
    private Routine? _handOver;

    private void SetUpCameraFPV()
    {
        isAnimatingCameraFPV = false;
        canUseCameraFPV = cameraFPV != null;
        cameraFPV.OrNone()?.Object.SetActive(false);
    }

    public void EnableCameraFPV()
    {
        if (canUseCameraFPV && cameraFPV != null)
            _handOver = StartRoutine(HandOver(cameraFPV));
    }

    /// <summary>Returns to the main camera for the rest of the run.</summary>
    public void DisableCameraFPV()
    {
        if (cameraFPV == null || !cameraFPV.Object.ActiveSelf)
            return;
        StopRoutine(_handOver);
        cameraFPV.Object.SetActive(false);
        if (CameraMove.Instance is { } main)
            main.cam.Enabled = true;
    }

    private IEnumerator HandOver(Camera eyes)
    {
        isAnimatingCameraFPV = true;
        if (cameraDelayFPV > InstantTime)
            yield return Wait.RealSeconds(cameraDelayFPV);
        // Don't switch to first person if the character has crashed in the meantime. The main camera keeps showing him from outside.
        if (physicRagdollEnabled || CameraMove.Instance is not { cam: var main })
            yield break;
        var fieldOfView = main.FieldOfView;
        defaultFieldOfViewFPV = eyes.FieldOfView;
        var head = eyes.Transform;
        head.SetPose(main.Transform.Position, main.Transform.Rotation);
        eyes.FieldOfView = fieldOfView;
        eyes.Object.SetActive(true);
        main.Enabled = false;
        var position = head.LocalPosition;
        var rotation = head.LocalRotation;
        var start = Time.Now;
        while (cameraTransitionTimeFPV > InstantTime && Time.Now <= start + cameraTransitionTimeFPV)
        {
            var share = cameraFactorCurve.At((float)(Time.Now - start) / cameraTransitionTimeFPV);
            head.LocalPosition = Maths.Lerp(position, Vector3.Zero, share);
            head.LocalRotation = Maths.Lerp(rotation, Quaternion.Identity, share);
            eyes.FieldOfView = Maths.Lerp(fieldOfView, defaultFieldOfViewFPV, share);
            yield return null;
        }
        head.LocalPosition = Vector3.Zero;
        head.LocalRotation = Quaternion.Identity;
        eyes.FieldOfView = defaultFieldOfViewFPV;
        isAnimatingCameraFPV = false;
    }

    /// <summary>Moves the first-person camera. While the player touches the screen, the camera leans forward and widens its view.</summary>
    private void PoseCameraFPV(bool held, float delta)
    {
        // Keeps the values set in the scene until the first-person camera has taken over.
        if (cameraFPV == null || isAnimatingCameraFPV || !cameraFPV.Object.ActiveSelf)
            return;
        var turn = delta * currentRotationLerpSpeed;
        var head = cameraFPV.Transform;
        head.LocalPosition = Maths.Lerp(head.LocalPosition, held ? cameraInputPositionFPV : Vector3.Zero, turn);
        targetCameraRotationFPV.X = held ? 30 : 0;
        cameraFPV.FieldOfView = Maths.Lerp(
            cameraFPV.FieldOfView,
            held ? defaultFieldOfViewFPV * HeldFieldOfView : defaultFieldOfViewFPV,
            delta * 3
        );
        head.LocalRotation = Maths.Slerp(head.LocalRotation, Maths.FromEuler(targetCameraRotationFPV), turn);
    }
}
