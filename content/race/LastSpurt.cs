namespace GameContent;

/// <summary>
/// Slows time right before the finish line, where each switch to another vehicle counts as perfect. Players who risk more switches roll
/// farther past the line, unless a wrong vehicle costs them the race.
/// </summary>
internal sealed class LastSpurt : Component
{
    private const float SlowTimeScale = 0.6f;

    private bool _isSlow;

    public static bool IsNow =>
        CarTypeController.Instance is { IsGame: true, CurrentCar: { } car }
        && ChunkTypeController.Instance is { NextChunk: null } track
        && track.IsCloseEnoughFinish(track.CurrentChunk, car.WorldPosition);

    protected override void FrameStep() => SetSlow(IsNow);

    protected override void OnDestroyed() => SetSlow(false);

    private void SetSlow(bool slow)
    {
        if (slow == _isSlow)
            return;
        _isSlow = slow;
        Time.Scale = slow ? SlowTimeScale : 1;
    }
}
