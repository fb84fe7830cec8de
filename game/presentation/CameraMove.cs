/*
 * Keeps the current phase of a run for other cameras to read. Code that runs the game sets it
 * through SetState, and CameraController reads it in its LateStep to choose its offset and
 * distance. The phase begins at start, the enum's zero value.
 */
namespace Game;

/// <summary>The camera rig of a run.</summary>
public class CameraMove : Component
{
    public enum State
    {
        start = 0,
        downhill = 1,
        beforeJump = 2,
        jump = 3,
        flying = 4,
        landing = 5,
        finish = 6,
        startLiveOps = 7,
        closeToTarget = 8,
        afterClick = 9,
    }

    public const string MainCameraTag = "MainCamera";

    private static CameraMove? _instance;

    public Vector3 deltaVector1;
    public Vector3 deltaVector2;
    public bool updatePos = true;
    public bool lookAtTarget;

    /// <summary>What it follows, and whose speed frames the view.</summary>
    public Transform? target;
    public Body? targetRigid;
    public bool disableAutoRotation;

    public State cameraState { get; private set; }

    public bool Shake { get; set; }

    public static CameraMove? Instance => SceneSingleton.Find(ref _instance);

    /// <summary>
    /// Accepts phases in any order and raises no event, so a reader such as CameraController
    /// notices a change only when it next polls.
    /// </summary>
    public void SetState(State state) => cameraState = state;

    public void SetFinishTargetCameraPos(Vector3 pos)
    {
    }

    public void ForceCameraFOV(float newFOV, bool immediately, float blackScreenTime)
    {
    }

    public void SetAdditionalCameraAnims(bool state, bool disableLoop)
    {
    }
}
