namespace GameContent;

/// <summary>
/// In a player's first runs, slows time almost to a halt until the player does the required action. Each run slows time less than the one
/// before. For players who don't do the action, time soon returns to normal for the rest of the run.
/// </summary>
internal sealed class SlowLesson : Component
{
    private const float FirstTimeScale = 0.18f;

    private Func<bool> _isNow = null!, _isDone = null!;
    private int _runs;
    private float _maxWait, _waited, _timeScale;
    private TimeScaleHold _time;

    /// <summary>True while time is slowed down because the game waits for the player to act.</summary>
    public bool IsSlow { get; private set; }

    /// <param name="runs">In how many of the player's first runs the lesson appears.</param>
    /// <param name="maxWait">Longest wait, in seconds.</param>
    public static SlowLesson AddTo(SceneObject place, Func<bool> isNow, Func<bool> isDone, int runs = 1, float maxWait = 2.5f)
    {
        var lesson = place.Add<SlowLesson>();
        lesson._isNow = isNow;
        lesson._isDone = isDone;
        lesson._runs = runs;
        lesson._maxWait = maxWait;
        return lesson;
    }

    protected override void OnFirstFrame()
    {
        var run = GameManager.Instance?.AttemptsEndCounter ?? _runs;
        Enabled = run < _runs;
        _timeScale = Maths.Lerp(FirstTimeScale, 1, run / (float)_runs);
    }

    protected override void FrameStep()
    {
        _waited = IsSlow ? _waited + Time.RealDelta : 0;
        var isDone = _isDone() || _waited > _maxWait;
        SetSlow(GameManager.inGameplay && !isDone && _isNow());
        if (isDone)
            Enabled = false;
    }

    protected override void OnDestroyed() => SetSlow(false);

    private void SetSlow(bool slow)
    {
        if (slow == IsSlow)
            return;
        IsSlow = slow;
        if (slow)
            _time.Hold(_timeScale);
        else
            _time.LetGo();
    }
}
