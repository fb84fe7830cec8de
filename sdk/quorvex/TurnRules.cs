namespace Zentrik.HyperCasual;

/// <summary>
/// Decides when a promotion for another game of the publisher replaces an ad. Interstitials and rewarded videos each have their own
/// remote keys.
/// </summary>
/// <param name="kind">The middle part of the names of the remote values, such as "Interstitial".</param>
/// <param name="startTime">When the wait for the first ad begins, in seconds. It begins again when the ad provider starts. If negative, it
/// begins only then.</param>
internal sealed class TurnRules(string kind, double startTime)
{
    private int _interval;
    private int _maxNumber = -1;
    private float _preFillDelay = -1;
    private int _shownOnTurn;
    private int _adsSinceLast;
    private double _mediationStart = startTime;
    private bool _delayIsOn;
    private bool _mayComeFirst;

    /// <summary>Whether promotions for other games can be requested at all.</summary>
    public bool IsOn => _interval >= 0;

    /// <summary>Whether a loaded promotion counts as an available ad.</summary>
    public bool CountsAsReady { get; private set; } = true;

    /// <summary>Whether the next promotion is due, because enough ads were shown since the last promotion.</summary>
    public bool HasTurn => _interval > 0 && _adsSinceLast + 1 >= _interval;

    public bool IsAllowed => (_maxNumber < 0 || _shownOnTurn < _maxNumber) && MayComeFirst;

    /// <summary>
    /// Whether promotions for other games are allowed yet: after the first ad, or when the first ad takes too long to appear.
    /// </summary>
    public bool MayComeFirst
    {
        get
        {
            if (!_mayComeFirst && _delayIsOn && _preFillDelay < Time.RealNow - _mediationStart)
                _mayComeFirst = true;
            return _mayComeFirst;
        }
    }

    public void Read()
    {
        if (Quorvex.GetParameter($"Cp{kind}PossibleFirst") == "TRUE")
            _mayComeFirst = true;
        if (Quorvex.GetParameter($"Xpig{kind}Interval") is { Length: > 0 } interval)
            _interval = Parameters.TryParse(interval, out int value) ? value : 0;
        if (Quorvex.GetParameter($"Xpig{kind}MaxNumber") is { Length: > 0 } max)
            _maxNumber = Parameters.TryParse(max, out int value) ? value : -1;
        if (Quorvex.GetParameter($"Cp{kind}AvailabilityCheck").ToUpperInvariant() == "FALSE")
            CountsAsReady = false;
        if (Quorvex.GetParameter($"Cp{kind}PreFillDelay") is not { Length: > 0 } delay)
            return;
        if (Parameters.TryParse(delay, out _preFillDelay))
            SetDelay();
        else
            _preFillDelay = -1;
    }

    public void MediationStarted()
    {
        _mediationStart = Time.RealNow;
        SetDelay();
    }

    public void AdShown()
    {
        _mayComeFirst = true;
        _adsSinceLast++;
    }

    /// <param name="onTurn">Whether the promotion was shown because it was its turn. Only such promotions count towards the maximum, not
    /// those that replace a missing ad.</param>
    public void PromotionShown(bool onTurn)
    {
        _adsSinceLast = 0;
        if (onTurn)
            _shownOnTurn++;
    }

    private void SetDelay() => _delayIsOn = _mediationStart > 0 && _preFillDelay > 0;
}
