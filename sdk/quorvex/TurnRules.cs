namespace Zentrik.HyperCasual;

/// <summary>
/// When a promotion of the publisher's other games takes the place of an advertisement. The rules hold for interstitials and
/// rewarded videos, each with remote keys of its own.
/// </summary>
/// <param name="kind">The middle of the remote keys.</param>
/// <param name="startTime">What counts as the provider's arrival until it comes.</param>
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

    /// <summary>Whether promotions can be requested at all.</summary>
    public bool IsOn => _interval >= 0;

    /// <summary>Whether a loaded promotion counts as an available ad.</summary>
    public bool CountsAsReady { get; private set; } = true;

    /// <summary>Whether enough ads were shown since the last promotion.</summary>
    public bool HasTurn => _interval > 0 && _adsSinceLast + 1 >= _interval;

    public bool IsAllowed => (_maxNumber < 0 || _shownOnTurn < _maxNumber) && MayComeFirst;

    /// <summary>Whether promotions are allowed yet: after the first ad, or when that ad takes too long.</summary>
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
        if (Quorvex.GetParameter($"Xpig{kind}MaxNumber") is { Length: > 0 } most)
            _maxNumber = Parameters.TryParse(most, out int value) ? value : -1;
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

    /// <param name="onTurn">Only turns count towards the greatest number, not stepping in for a missing advertisement.</param>
    public void PromotionShown(bool onTurn)
    {
        _adsSinceLast = 0;
        if (onTurn)
            _shownOnTurn++;
    }

    private void SetDelay() => _delayIsOn = _mediationStart > 0 && _preFillDelay > 0;
}
