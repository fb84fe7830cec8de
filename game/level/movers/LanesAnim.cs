/*
 * Each barrier runs its own loop: the start of gameplay schedules its first play, and its end
 * event schedules the next one. A fallen barrier drops out, because PlayAnim then returns without
 * starting the wait that raises the event.
 */
namespace Game;

/// <summary>Plays the animations of its child barriers one after another, in an endless loop.</summary>
public sealed class LanesAnim : Component
{
    private readonly List<LaneAnim> lanes = [];

    protected override void OnFirstFrame()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStart += HandleGameplayStart;
        foreach (var child in Transform.Children)
        {
            if (child.Get<LaneAnim>() is not { } lane)
                continue;
            lanes.Add(lane);
            lane.OnAnimEnd += HandleLaneAnimEnd;
        }
    }

    protected override void OnDestroyed()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStart -= HandleGameplayStart;
        foreach (var lane in lanes)
            lane.OnAnimEnd -= HandleLaneAnimEnd;
    }

    public void HandleGameplayStart()
    {
        if (!Object.Active)
            return;
        // A higher waveID tends to start later: 0 waits 1 to 3 seconds, while 4 adds 2 to 8
        // seconds to that.
        foreach (var lane in lanes)
            StartRoutine(PlayLater(lane, Chance.Range(0.5f, 2f) * lane.waveID));
    }

    public void HandleLaneAnimEnd(LaneAnim lane) => StartRoutine(PlayLater(lane, 0));

    private static IEnumerator PlayLater(LaneAnim lane, float more)
    {
        yield return Wait.Seconds(Chance.Range(1f, 3f) + more);
        // The barrier may have been destroyed during the wait.
        lane.OrNone()?.PlayAnim();
    }
}
