namespace Game;

/// <summary>One light after another, with a dark moment before each pass.</summary>
public sealed class LightsAnim : Component
{
    /// <summary>Seconds from one light to the next.</summary>
    public float interval = 0.2f;

    /// <summary>Dark seconds before each pass.</summary>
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
