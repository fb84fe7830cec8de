/*
 * Turns its object at a steady rate towards a target local rotation and switches itself off on
 * arrival. With enableOnGameplayStart, it stays disabled until the game manager's start event;
 * enableOnInput then still holds it back until a touch.
 */
namespace Game;

/// <summary>Rotates to a target rotation, at once or when a run or a touch begins, and then stays there.</summary>
public sealed class SetRotation : Component
{
    private const float Reached = 1;

    public Vector3 targetLocalRotationEuler;

    /// <summary>Rotation speed, in degrees per second.</summary>
    public float speed = 2;

    public bool enableOnGameplayStart;
    public bool enableOnInput;

    private Quaternion targetLocalRotation;

    protected override void OnFirstFrame()
    {
        targetLocalRotation = Maths.FromEuler(targetLocalRotationEuler);
        if (!enableOnGameplayStart || GameManager.Instance is not { } game)
            return;
        game.OnGameplayStart += HandleGameplayStart;
        Enabled = false;
    }

    protected override void OnDestroyed()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStart -= HandleGameplayStart;
    }

    public void HandleGameplayStart() => Enabled = true;

    protected override void FrameStep()
    {
        if (enableOnInput && !PlayerInput.PointerHeld)
            return;
        // Clearing the flag makes one touch enough: the turn goes on after the finger lifts.
        enableOnInput = false;
        Transform.LocalRotation = Maths.RotateTowards(Transform.LocalRotation, targetLocalRotation, speed * Time.Delta);
        // Less than 1 degree from the target, the rest is skipped, so 90 degrees at speed 2 take
        // about 44.5 seconds.
        if (Maths.Angle(Transform.LocalRotation, targetLocalRotation) >= Reached)
            return;
        Transform.LocalRotation = targetLocalRotation;
        Enabled = false;
    }
}
