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

    /// <summary>Whether the selected vehicle is driven from its seat. Others are only seen from outside.</summary>
    private static bool HasSeat => NewCarCounterManager.Instance?.CarScript?.Get<CockpitView>() is not null;

    private void Show(bool isSeated)
    {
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
        if (view.IsSeated && !_wasSeated)
            Search.First<SteeringHint>()?.Raise(HintRaise);
        _wasSeated |= view.IsSeated;
        if (!_wasSeated && (!GameManager.inGameplay || HasSeat))
            return;
        Show(view.IsSeated);
        // Keep the cockpit ready during the jump. The camera shows the jump from outside and then returns into the vehicle.
        if (view.IsSeated || view.Now == Moment.Jump)
            return;
        view.covered = 0;
        Enabled = false;
    }
}
