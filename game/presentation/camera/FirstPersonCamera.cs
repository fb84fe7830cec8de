/*
 * Attaches the camera to the first ragdoll found once a car is selected, then eases it to a second
 * local position while ragdollEnabled is set. This happens only in the editor with ENABLE set.
 * Otherwise the component turns itself off on its first frame and does not subscribe to the
 * selection event.
 */
namespace Game;

/// <summary>A view through the character's eyes, for developers.</summary>
public sealed class FirstPersonCamera : Component
{
    private const float NearPlane = 0.01f;

    public bool ENABLE;
    public Vector3 startPosition = new(0, -0.25f, 1);
    public Vector3 startRotationEuler = new(75, 0, 0);
    public Vector3 physicEnabledPosition;

    private Camera? _cam;
    private RagdollController? _ragdollController;
    private bool _allowChangeCam = true;

    protected override void OnFirstFrame()
    {
        Enabled = false;
        if (!ENABLE || !DeviceFacts.IsEditor)
            return;
        _cam = Get<Camera>();
        NewCarCounterManager.SelectedCarEvent += HandleSelectedCarEvent;
    }

    /// <summary>
    /// Removing a handler that was not added does nothing, so this also works after an early return
    /// in OnFirstFrame.
    /// </summary>
    protected override void OnDestroyed() => NewCarCounterManager.SelectedCarEvent -= HandleSelectedCarEvent;

    private void HandleSelectedCarEvent(CarSettings car)
    {
        _ragdollController = Search.First<RagdollController>();
        if (_ragdollController == null)
            return;
        Transform.SetParent(_ragdollController.Transform);
        Transform.LocalPosition = startPosition;
        Transform.LocalRotation = Maths.FromEuler(startRotationEuler);
        _cam.OrNone()?.Enabled = true;
        Enabled = true;
    }

    protected override void FrameStep()
    {
        if (_ragdollController == null || !_ragdollController.ragdollEnabled)
            return;
        if (_allowChangeCam)
        {
            _allowChangeCam = false;
            _cam.OrNone()?.Near = NearPlane;
        }
        // Moves by a share of the remaining distance, 8% for a frame of 0.02 s, so it slows near
        // the goal.
        Transform.LocalPosition = Maths.Lerp(Transform.LocalPosition, physicEnabledPosition, 4 * Time.Delta);
    }
}
