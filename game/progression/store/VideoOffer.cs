namespace Game;

/// <summary>A reward for a watched video, to be had once in every load of the scene.</summary>
internal sealed class VideoOffer
{
    private Action? _onSuccess;
    private Action? _onFail;

    /// <summary>-1 until it is known.</summary>
    public int Value { get; set; } = -1;

    public bool WasUsed { get; private set; }

    public bool CanShow => Value > 0 && !WasUsed && !QvPluginsBinding.isInReview;

    public void Ask(BonusType reason, Action? onSuccess, Action? onFail)
    {
        if (WasUsed)
            return;
        _onSuccess = onSuccess;
        _onFail = onFail;
        QvPluginsBinding.Instance?.ShowVideo(reason);
    }

    /// <summary>False when it was paid before.</summary>
    public bool TryUse()
    {
        if (WasUsed)
            return false;
        return WasUsed = true;
    }

    public void Succeed() => Call(ref _onSuccess);

    public void Fail()
    {
        WasUsed = false;
        Call(ref _onFail);
    }

    private static void Call(ref Action? callback)
    {
        var called = callback;
        callback = null;
        called?.Invoke();
    }
}
