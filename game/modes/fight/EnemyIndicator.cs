/*
 * Enables the scale animation 1.5 seconds after creation, and deactivates the object in the first
 * frame step that finds GameManager.win set.
 */
namespace Game;

/// <summary>A marker above the enemy until he is beaten.</summary>
public sealed class EnemyIndicator : Component
{
    private const double Delay = 1.5;

    public AnimatedObject scale = null!;

    protected override void OnCreated() => StartRoutine(PopUp());

    private IEnumerator PopUp()
    {
        yield return Wait.Seconds(Delay);
        scale.Enable();
    }

    protected override void FrameStep()
    {
        if (GameManager.win)
            Object.SetActive(false);
    }
}
