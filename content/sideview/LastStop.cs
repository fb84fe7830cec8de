namespace GameContent;

/// <summary>
/// A run ends when the car stands and a finger that stays down drives it nowhere any more: behind the flag pole at once, and
/// before a pile that it can't push after a while.
/// </summary>
internal sealed class LastStop : Component
{
    /// <summary>Metres a second.</summary>
    private const float Rest = 1.25f;

    // Seconds
    private const float AtEnd = 0.4f;
    private const float Stuck = 3;

    private float _rested;

    protected override void FrameStep()
    {
        var stands =
            (FinishTrigger.IsDone || CarController.Instance is { AfterJumpDelay: true } && PlayerInput.AnyHeld)
            && CarController.Velocity.Length() < Rest;
        _rested = stands ? _rested + Time.Delta : 0;
        if (_rested > (FinishTrigger.IsDone ? AtEnd : Stuck))
            CarController.Instance?.GameOver(false);
    }
}
