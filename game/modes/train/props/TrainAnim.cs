/*
 * Waits for the start of a run, then replays its clip at random intervals and speeds; the handler
 * is removed on destruction so that the event doesn't keep calling a destroyed component.
 */
namespace Game;

/// <summary>A train in the background that passes now and then during a run.</summary>
public sealed class TrainAnim : Component
{
    public ClipPlayer? anim;

    protected override void OnFirstFrame()
    {
        if (anim == null)
            anim = Get<ClipPlayer>();
        if (GameManager.Instance is { } game)
            game.OnGameplayStart += GameplayStart;
    }

    protected override void OnDestroyed()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStart -= GameplayStart;
    }

    private void GameplayStart()
    {
        if (Object.Active && anim != null)
            StartRoutine(PassAgain(anim));
    }

    private static IEnumerator PassAgain(ClipPlayer anim)
    {
        while (anim[RailcarController.ClipName] is { } state)
        {
            // The wait comes before the clip, the first time included: a clip of 4 seconds starts
            // after 7 to 14 seconds.
            yield return Wait.Seconds(Chance.Range(3f, 10f) + state.Length);
            state.Speed = Chance.Range(0.5f, 1f);
            anim.Play();
        }
    }
}
