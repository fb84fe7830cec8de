namespace GameContent;

/// <summary>Not seen before the run: behind a large vehicle the eye is so far back that it would lie across the menu.</summary>
internal sealed class OnceDriven : Component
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
