namespace Game;

/// <summary>A reward for a video, available once per load of the scene.</summary>
internal sealed class VideoOffer
{
    private Action? _onSuccess;
    private Action? _onFail;

    /// <summary>Amount of the reward, or -1 until it is known.</summary>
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

    /// <summary>Returns false if the reward was already paid.</summary>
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
