namespace GameContent;

/// <summary>
/// Tells how well a tap was timed, by the same measure wherever one counts. One that is a little off is worth less than a good
/// one, and more than none. One that comes much too early is for nothing, but does not spoil the right one after it.
/// </summary>
/// <param name="green">Seconds before and after the best moment in which a tap is good.</param>
internal sealed class TapJudge(float green)
{
    /// <summary>Seconds before and after the best moment in which a tap is perfect.</summary>
    private const float Best = 0.07f;

    /// <summary>Seconds before the best moment from which on a tap counts at all.</summary>
    private const float Counted = 0.5f;

    /// <summary>Seconds beside the green in which a tap has almost been a good one.</summary>
    private const float Almost = 0.15f;

    /// <summary>
    /// Seconds without a tap before the next one counts, after one that came much too early. Shorter than what is left then: the
    /// right one still counts.
    /// </summary>
    private const float Rest = 0.4f;

    /// <summary>
    /// So many more rests are added at most, one for each tap during a rest: who hammers on the screen has not timed anything.
    /// </summary>
    private const int MostHasty = 2;

    private double _until;
    private int _hasty;

    /// <summary>The last frame in which the player was shown green.</summary>
    private long _greenFrame = long.MinValue / 2;

    /// <summary>Seconds before and after the best moment in which a tap is good.</summary>
    public float Green => green;

    /// <param name="left">Seconds until the best moment; less than 0: since then.</param>
    public bool IsGreen(float left) => Math.Abs(left) < Green && !IsResting;

    /// <summary>No tap counts, and no green is shown.</summary>
    private bool IsResting => Time.Now < _until;

    /// <summary>Who has tapped then was hardly wrong.</summary>
    /// <param name="left">See there.</param>
    public bool IsClose(float left) => Math.Abs(left) < Green + Almost;

    /// <summary>Asked in each frame in which the player sees when to tap.</summary>
    /// <param name="left">See there.</param>
    /// <returns>None if he has not tapped, or for nothing.</returns>
    public TapTiming? Judge(float left)
    {
        // A finger answers the picture that it has seen, which is the one before this.
        var wasGreen = Time.Frame - _greenFrame <= 1;
        if (IsGreen(left))
            _greenFrame = Time.Frame;
        if (!PlayerInput.PointerDown)
            return null;
        if (IsResting || left > Counted)
        {
            _hasty = IsResting ? Math.Min(_hasty + 1, MostHasty) : 0;
            _until = Time.Now + Rest * (1 + _hasty);
            TapAnswer.Say(TapTiming.Early);
            return null;
        }
        if (!IsGreen(left) && !wasGreen)
            return left > 0 ? TapTiming.Early : TapTiming.Late;
        TapHint.Learn();
        return Math.Abs(left) < Best ? TapTiming.Perfect : TapTiming.Great;
    }
}
