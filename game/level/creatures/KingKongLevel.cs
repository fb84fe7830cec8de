/*
 * Points the camera at the ape on the first frame, then at cameraTarget in each frame until the
 * opening animation starts. From then on the rider is the target. When that animation ends, the
 * vehicle's happyEndingObject is turned back to no rotation.
 */
namespace Game;

/// <summary>Opens a level with a view of a giant ape, then moves the camera to the rider.</summary>
public sealed class KingKongLevel : Component
{
    public SceneObject? kingKong;
    public SceneObject? cameraTarget;

    private bool animationEnded;

    protected override void OnFirstFrame()
    {
        AnimationBeginningGame.OnAnimationStarting += LookAtRider;
        AnimationBeginningGame.OnAnimationEnded += TurnHappyFigure;
        LookAt(kingKong.OrNone()?.Transform);
    }

    protected override void OnDestroyed()
    {
        AnimationBeginningGame.OnAnimationStarting -= LookAtRider;
        AnimationBeginningGame.OnAnimationEnded -= TurnHappyFigure;
    }

    protected override void FrameStep()
    {
        if (!animationEnded)
            LookAt(cameraTarget.OrNone()?.Transform);
    }

    /// <summary>
    /// A missing target leaves the camera's present one in place, so without a cameraTarget the
    /// view stays on the ape.
    /// </summary>
    private static void LookAt(Transform? target)
    {
        if (target is not null && CameraMove.Instance is { } camera)
            camera.target = target;
    }

    private void LookAtRider()
    {
        LookAt(CurrentRider.Place);
        // Without this, FrameStep would take the camera back from the rider in the next frame.
        animationEnded = true;
    }

    private static void TurnHappyFigure()
    {
        if (NewCarCounterManager.Instance?.CarScript?.happyEndingObject.OrNone() is { } figure)
            figure.Transform.Rotation = Quaternion.Identity;
    }
}
