namespace GameContent;

/// <summary>Tells the player to lift the finger when the car has stopped: until then, the run doesn't end.</summary>
internal sealed class LetGoHint : Component
{
    /// <summary>The hint appears when the car has stood still for this long, in seconds. A car may also stop briefly as it lands.</summary>
    private const float Delay = 0.7f;

    public SceneObject hint = null!;

    private float _rested;

    protected override void OnFirstFrame() => hint.SetActive(false);

    protected override void FrameStep()
    {
        var waitsForFinger =
            GameManager.inGameplay
            && PlayerInput.AnyHeld
            && CarController.Instance is { AfterJumpDelay: true, HasStopped: true };
        _rested = waitsForFinger ? _rested + Time.Delta : 0;
        if (hint.Active != _rested > Delay)
            hint.SetActive(_rested > Delay);
    }
}
