namespace GameContent;

/// <summary>Whoever only holds the sling is shot all the same after a while, with the little that he has drawn.</summary>
internal sealed class LooseBand : Component
{
    private const float Patience = 2.5f;

    public RampSlingshotController sling = null!;

    private float _held;

    protected override void FrameStep()
    {
        if (!sling.SlingshotEnabled || !PlayerInput.AnyHeld)
            return;
        _held += Time.Delta;
        if (_held < Patience)
            return;
        sling.SlingshotShoot();
        Enabled = false;
    }
}
