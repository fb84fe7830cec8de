namespace GameContent;

/// <summary>What surrounds the driver goes as soon as the vehicle is seen from outside.</summary>
internal sealed class CockpitFrame : Component
{
    public Closeups view = null!;
    public SceneObject[] parts = [];

    private bool _sat;

    protected override void FrameStep()
    {
        if (view.IsSeated)
        {
            _sat = true;
            return;
        }
        if (!_sat)
            return;
        view.covered = 0;
        foreach (var part in parts)
            part.SetActive(false);
        Enabled = false;
    }
}
