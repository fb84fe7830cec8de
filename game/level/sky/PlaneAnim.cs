/*
 * Hides the plane's renderer at first, then, at the start of a run whose attempt number is
 * divisible by three, launches an endless routine that alternates between a visible flight and a
 * hidden pause. Only the renderer is switched, so the object itself stays active between flights.
 */
namespace Game;

/// <summary>A plane that crosses the sky again and again during every third run.</summary>
public sealed class PlaneAnim : Component
{
    private const float Speed = 0.66f;
    private const int RunsBetween = 3;

    private Renderer? rend;
    private ClipPlayer? anim;

    protected override void OnFirstFrame()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStart += GameplayStart;
        rend = Below<Renderer>();
        anim = Get<ClipPlayer>();
        if (anim.OrNone()?[RailcarController.ClipName] is { } state)
            state.Speed = Speed;
        Show(false);
    }

    protected override void OnDestroyed()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStart -= GameplayStart;
    }

    private void Show(bool shown)
    {
        rend.OrNone()?.Enabled = shown;
    }

    private void GameplayStart()
    {
        // Counts of 3, 6 and 9 pass, and so does 0, while 4 and 5 don't.
        if (Object.Active && anim != null && GameManager.Instance is { } game && game.AttemptsCounter % RunsBetween == 0)
            StartRoutine(FlyAgain(anim));
    }

    private IEnumerator FlyAgain(ClipPlayer plane)
    {
        if (plane[RailcarController.ClipName] is not { } state)
            yield break;
        yield return Wait.Seconds(state.Length);
        while (true)
        {
            yield return Wait.Seconds(Chance.Range(0f, 2f));
            Show(true);
            // Only the heading is random; the angles around X and Z keep their values.
            Transform.LocalEuler = Transform.LocalEuler with { Y = Chance.Range(0f, 275f) };
            plane.Play();
            yield return Wait.Seconds(state.Length);
            Show(false);
        }
    }
}
