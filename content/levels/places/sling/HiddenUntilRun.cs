namespace GameContent;

/// <summary>
/// Hides an object until the run begins. If the selected vehicle is large, the camera is so far back that the object would appear behind
/// the menu's buttons.
/// </summary>
internal sealed class HiddenUntilRun : Component
{
    private MeshRenderer _look = null!;

    protected override void OnCreated()
    {
        _look = Get<MeshRenderer>()!;
        _look.Enabled = false;
    }

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay)
            return;
        _look.Enabled = true;
        Enabled = false;
    }
}
