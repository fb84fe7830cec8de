namespace Game;

/// <summary>Switches on one light after another, with a dark pause before each pass.</summary>
public sealed class LightsAnim : Component
{
    /// <summary>Time from one light to the next, in seconds.</summary>
    public float interval = 0.2f;

    /// <summary>Length of the dark pause before each pass, in seconds.</summary>
    public float delay = 0.3f;
    public SceneObject?[] lights = [];

    protected override IEnumerator FirstFrameRoutine()
    {
        lights.SetActive(false);
        while (lights.Length > 0)
        {
            yield return Wait.Seconds(delay);
            foreach (var light in lights)
            {
                light.OrNone()?.SetActive(true);
                yield return Wait.Seconds(interval);
                light.OrNone()?.SetActive(false);
            }
        }
    }
}
