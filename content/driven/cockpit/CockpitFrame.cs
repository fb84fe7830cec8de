namespace GameContent;

/// <summary>What surrounds the driver goes as soon as the vehicle is seen from outside.</summary>
internal sealed class CockpitFrame : Component
{
    public Closeups view = null!;
    public SceneObject[] parts = [];
    public SceneObject bonnet = null!;

    /// <summary>Pixels that the wheel takes from what is told about steering.</summary>
    private const float Wheel = 420;

    private bool _sat;

    protected override void OnFirstFrame() => Search.First<SteeringHint>()?.Raise(Wheel);

    protected override void FrameStep()
    {
        if (view.IsSeated)
        {
            _sat = true;
            bonnet.SetActive(true);
            return;
        }
        if (!_sat)
            return;
        view.covered = 0;
        bonnet.SetActive(false);
        foreach (var part in parts)
            part.SetActive(false);
        Enabled = false;
    }
}
