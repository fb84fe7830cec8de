namespace GameContent;

/// <summary>
/// Right before the line each switch counts as a perfect one, and time is slow for it: who dares some more goes farther behind the
/// line, unless the wrong wheels cost him the race.
/// </summary>
internal sealed class LastSpurt : Component
{
    private const float Pace = 0.6f;

    private bool _isSlow;

    public static bool IsNow =>
        CarTypeController.Instance is { IsGame: true, CurrentCar: { } car }
        && ChunkTypeController.Instance is { NextChunk: null } track
        && track.IsCloseEnoughFinish(track.CurrentChunk, car.WorldPosition);

    protected override void FrameStep() => Turn(IsNow);

    protected override void OnDestroyed() => Turn(false);

    private void Turn(bool slow)
    {
        if (slow == _isSlow)
            return;
        _isSlow = slow;
        Time.Scale = slow ? Pace : 1;
    }
}
