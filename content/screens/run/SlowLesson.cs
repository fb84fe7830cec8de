namespace GameContent;

/// <summary>
/// In a player's first runs time all but stands in the moment for something, until he has done it once: each time a little less.
/// Who does not is not kept waiting for long, nor a second time.
/// </summary>
internal sealed class SlowLesson : Component
{
    private const float Slow = 0.18f;

    private Func<bool> _isNow = null!, _isDone = null!;
    private int _runs;
    private float _longest, _waited, _pace;
    private TimeScaleHold _time;

    /// <summary>The player is waited for.</summary>
    public bool IsSlow { get; private set; }

    /// <param name="runs">In each of which it is taught.</param>
    /// <param name="longest">Seconds.</param>
    public static SlowLesson AddTo(SceneObject place, Func<bool> isNow, Func<bool> isDone, int runs = 1, float longest = 2.5f)
    {
        var lesson = place.Add<SlowLesson>();
        lesson._isNow = isNow;
        lesson._isDone = isDone;
        lesson._runs = runs;
        lesson._longest = longest;
        return lesson;
    }

    protected override void OnFirstFrame()
    {
        var run = GameManager.Instance?.AttemptsEndCounter ?? _runs;
        Enabled = run < _runs;
        _pace = Maths.Lerp(Slow, 1, run / (float)_runs);
    }

    protected override void FrameStep()
    {
        _waited = IsSlow ? _waited + Time.RealDelta : 0;
        var isDone = _isDone() || _waited > _longest;
        Turn(GameManager.inGameplay && !isDone && _isNow());
        if (isDone)
            Enabled = false;
    }

    protected override void OnDestroyed() => Turn(false);

    private void Turn(bool slow)
    {
        if (slow == IsSlow)
            return;
        IsSlow = slow;
        if (slow)
            _time.Hold(_pace);
        else
            _time.LetGo();
    }
}
