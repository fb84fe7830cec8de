/*
 * Collects and hides its child objects on the first frame, then waits for the gameplay start
 * event. From then on a routine shows a random child for flashInterval seconds, hides it and picks
 * again, possibly the same one. The loop has no exit of its own.
 */
namespace Game;

/// <summary>Shows camera flashes among the spectators during the run, by activating one child object at a time.</summary>
public sealed class ArenaFlashes : Component
{
    public float flashInterval = 0.1f;

    private SceneObject[] childsObjs = [];

    protected override void OnFirstFrame()
    {
        childsObjs = Array.ConvertAll(Transform.Children, static child => child.Object);
        childsObjs.SetActive(false);
        if (GameManager.Instance is { } game)
            game.OnGameplayStart += HandleGameplayStart;
    }

    protected override void OnDestroyed()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStart -= HandleGameplayStart;
    }

    private void HandleGameplayStart()
    {
        // Without children, the random pick would index an empty array.
        if (Object.Active && childsObjs.Length > 0)
            StartRoutine(Flash());
    }

    private IEnumerator Flash()
    {
        while (true)
        {
            var flash = childsObjs[Chance.Range(0, childsObjs.Length)];
            flash.SetActive(true);
            yield return Wait.Seconds(flashInterval);
            flash.SetActive(false);
        }
    }
}
