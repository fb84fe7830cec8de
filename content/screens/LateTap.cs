namespace GameContent;

/// <summary>For a moment after it shows, a button takes no press: the finger still means what stood there before.</summary>
internal sealed class LateTap : Component
{
    private const double Seconds = 1.2;

    private Button _button = null!;
    private double _until;
    private bool _waits;

    protected override void OnCreated() => _button = Get<Button>()!;

    protected override void OnEnabled() => (_waits, _until) = (true, Time.RealNow + Seconds);

    /// <summary>The panel gives its button free when it arrives.</summary>
    protected override void LateStep()
    {
        if (!_waits)
            return;
        _waits = Time.RealNow < _until;
        _button.Interactable = !_waits;
    }
}
