namespace Tanks;

/// <summary>Lets helicopters start one after the other.</summary>
public sealed class HelicoptersController : Component
{
    public List<ClipPlayer> animations = [];

    /// <summary>Seconds until the first starts.</summary>
    public float startDelay;

    /// <summary>Seconds from one to the next.</summary>
    public float animationsDelay = 0.1f;

    /// <summary>Starts the helicopters. Called by events of the scene.</summary>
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
