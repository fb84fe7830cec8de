namespace GameContent;

/// <summary>What surrounds the driver goes as soon as the vehicle is seen from outside.</summary>
internal sealed class CockpitFrame : Component
{
    public Closeups view = null!;
    public SceneObject[] parts = [];
    public SceneObject bonnet = null!;

    private bool _sat;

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
