namespace GameContent;

/// <summary>In a player's first run time all but stands in the moment for something, until he has done it once.</summary>
internal sealed class SlowLesson : Component
{
    private const float Slow = 0.18f;

    private Func<bool> _isNow = null!, _isDone = null!;
    private bool _isSlow;

    public static void AddTo(SceneObject place, Func<bool> isNow, Func<bool> isDone)
    {
        var lesson = place.Add<SlowLesson>();
        (lesson._isNow, lesson._isDone) = (isNow, isDone);
    }

    protected override void OnFirstFrame() => Enabled = GameManager.Instance is { AttemptsEndCounter: 0 };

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
