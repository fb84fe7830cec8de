namespace Tanks;

/// <summary>Lets helicopters start one after the other.</summary>
public sealed class HelicoptersController : Component
{
    public List<ClipPlayer> animations = [];

    /// <summary>Delay before the first helicopter starts, in seconds.</summary>
    public float startDelay;

    /// <summary>Interval between two starts, in seconds.</summary>
    public float animationsDelay = 0.1f;

    /// <summary>Starts the helicopters. Called by events that are set up in the scene.</summary>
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
