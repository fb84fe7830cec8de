namespace GameContent;

/// <summary>
/// Judges how well a tap was timed. A tap that is a little off is worth less than a good one, but more than none. A tap that comes much too
/// early is ignored, and the player can still tap at the right moment.
/// </summary>
/// <param name="greenTime">A tap is good up to this many seconds before or after the best moment.</param>
internal sealed class TapJudge(float greenTime)
{
    /// <summary>A tap is perfect up to this many seconds before or after the best moment.</summary>
    private const float PerfectTime = 0.07f;

    /// <summary>Taps earlier than this many seconds before the best moment don't count at all.</summary>
    private const float MinLead = 0.5f;

    /// <summary>
    /// After a tap that came much too early, no tap counts for this long, in seconds. The time is short enough that a tap at the right
    /// moment still counts.
    /// </summary>
    private const float RestTime = 0.4f;

    /// <summary>
    /// Each tap during the pause after a hasty tap starts a new pause, which is longer by one <see cref="RestTime"/>. The pause grows at
    /// most this many times. Rapid tapping therefore doesn't replace good timing.
    /// </summary>
    private const int MaxExtraRests = 2;

    private double _restsUntil;
    private int _extraRests;

    /// <summary>The last frame in which the player saw a green ring, which means "tap now".</summary>
    private long _greenFrame = long.MinValue / 2;

    public float GreenTime => greenTime;

    /// <param name="seconds">Seconds until the best moment, negative after it.</param>
    public bool IsGreen(float seconds) => Math.Abs(seconds) < GreenTime && !IsResting;

    /// <summary>True during the short time after a hasty tap in which no tap counts and nothing turns green.</summary>
    private bool IsResting => Time.Now < _restsUntil;

    /// <summary>Judges a tap of this frame. Has to be called in each frame in which the player sees when to tap.</summary>
    /// <param name="seconds">Seconds until the best moment, negative after it.</param>
    /// <returns>Null if there was no tap, or if it doesn't count.</returns>
    public TapTiming? Judge(float seconds)
    {
        // The player reacts to what the last frame showed. If the ring was green in that frame, the tap still counts as good.
        var wasGreen = Time.Frame - _greenFrame <= 1;
        if (IsGreen(seconds))
            _greenFrame = Time.Frame;
        if (!PlayerInput.PointerDown)
            return null;
        if (IsResting || seconds > MinLead)
        {
            _extraRests = IsResting ? Math.Min(_extraRests + 1, MaxExtraRests) : 0;
            _restsUntil = Time.Now + RestTime * (1 + _extraRests);
            TapAnswer.Say(TapTiming.Early);
            return null;
        }
        if (!IsGreen(seconds) && !wasGreen)
            return seconds > 0 ? TapTiming.Early : TapTiming.Late;
        TapHint.Learn();
        return Math.Abs(seconds) < PerfectTime ? TapTiming.Perfect : TapTiming.Great;
    }
}
