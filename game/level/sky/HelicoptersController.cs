namespace Tanks;

/// <summary>Lets helicopters start one after the other.</summary>
public sealed class HelicoptersController : Component
{
    public List<ClipPlayer> animations = [];
    public float startDelay;
    public float animationsDelay = 0.1f;

    /// <summary>For the scenes' events.</summary>
    public void StartSequence() => StartRoutine(Sequence());

    private IEnumerator Sequence()
    {
        yield return Wait.Seconds(startDelay);
        foreach (var helicopter in animations)
        {
            helicopter.OrNone()?.Object.SetActive(true);
            yield return Wait.Seconds(animationsDelay);
        }
    }
}
