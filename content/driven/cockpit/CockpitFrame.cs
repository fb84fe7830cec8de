namespace GameContent;

/// <summary>Hides the cockpit while the vehicle is seen from outside.</summary>
internal sealed class CockpitFrame : Component
{
    public Closeups view = null!;
    public SceneObject[] parts = [];
    public Bonnet bonnet = null!;

    /// <summary>The steering hint is raised by this many pixels to stay above the steering wheel.</summary>
    private const float HintRaise = 420;

    /// <summary>Whether the camera has been in the vehicle in this run.</summary>
    private bool _wasSeated;

    protected override void OnFirstFrame() => Search.First<SteeringHint>()?.Raise(HintRaise);

    private void Show(bool isSeated)
    {
        if (bonnet.Object.Active == isSeated)
            return;
        bonnet.Object.SetActive(isSeated);
        foreach (var part in parts)
            part.SetActive(isSeated);
        // Place the bonnet now, because its own update runs only from the next frame on.
        bonnet.Follow();
    }

    // Shows or hides the cockpit. This happens in the late step, so that the cockpit appears in the same frame in which the camera
    // changes.
    protected override void LateStep()
    {
        _wasSeated |= view.IsSeated;
        if (!_wasSeated)
            return;
        Show(view.IsSeated);
        // Keep the cockpit ready during the jump. The camera shows the jump from outside and then returns into the vehicle.
        if (view.IsSeated || view.Now == Moment.Jump)
            return;
        view.covered = 0;
        Enabled = false;
    }
}
