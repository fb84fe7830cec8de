namespace GameContent;

/// <summary>
/// Hides an object until the run begins. Behind a large vehicle the camera is so far back that the object would cross the menu.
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
