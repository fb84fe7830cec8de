namespace GameContent;

/// <summary>In a player's first runs time all but stands in the moment for something, until he has done it once.</summary>
internal sealed class SlowLesson : Component
{
    private const float Slow = 0.18f;

    private Func<bool> _isNow = null!, _isDone = null!;
    private int _runs;
    private bool _isSlow;

    /// <param name="runs">In each of which it is taught.</param>
    public static void AddTo(SceneObject place, Func<bool> isNow, Func<bool> isDone, int runs = 1)
    {
        var lesson = place.Add<SlowLesson>();
        (lesson._isNow, lesson._isDone, lesson._runs) = (isNow, isDone, runs);
    }

    protected override void OnFirstFrame() => Enabled = GameManager.Instance is { } game && game.AttemptsEndCounter < _runs;

    protected override void FrameStep()
    {
        var isDone = _isDone();
        Turn(GameManager.inGameplay && !isDone && _isNow());
        if (isDone)
            Enabled = false;
    }

    protected override void OnDestroyed() => Turn(false);

    private void Turn(bool slow)
    {
        if (slow == _isSlow)
            return;
        _isSlow = slow;
        Time.Scale = slow ? Slow : 1;
    }
}
