namespace Game;

/// <summary>Switches on a row of lights one after another. Before each repetition, all are dark for a moment.</summary>
public sealed class LightsAnim : Component
{
    /// <summary>Time from one light to the next, in seconds.</summary>
    public float interval = 0.2f;

    /// <summary>How long all lights are dark before each repetition, in seconds.</summary>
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
