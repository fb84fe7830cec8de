namespace GameContent;

/// <summary>What surrounds the driver goes as soon as the vehicle is seen from outside.</summary>
internal sealed class CockpitFrame : Component
{
    public Closeups view = null!;
    public SceneObject[] parts = [];
    public Bonnet bonnet = null!;

    /// <summary>Pixels that the wheel takes from what is told about steering.</summary>
    private const float Wheel = 420;

    private bool _sat;

    protected override void OnFirstFrame() => Search.First<SteeringHint>()?.Raise(Wheel);

    private void Show(bool isSeated)
    {
        if (bonnet.Object.Active == isSeated)
            return;
        bonnet.Object.SetActive(isSeated);
        foreach (var part in parts)
            part.SetActive(isSeated);
        // Its own step begins with the next picture.
        bonnet.Follow();
    }

    // In the picture that is cut to, and not in the next one.
    protected override void LateStep()
    {
        _sat |= view.IsSeated;
        if (!_sat)
            return;
        Show(view.IsSeated);
        // How he leaps is seen from outside, and then he sits there again.
        if (view.IsSeated || view.Now == Moment.Leap)
            return;
        view.covered = 0;
        Enabled = false;
    }
}
