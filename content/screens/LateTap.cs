namespace GameContent;

/// <summary>
/// Whoever still presses what stood there before does not mean the button that comes in: it takes no press until no finger was
/// down for a moment.
/// </summary>
internal sealed class LateTap : Component
{
    // Real seconds: without a finger, and after which the button has waited long enough.
    private const float Moment = 0.45f;
    private const float Longest = 2.5f;

    private Button _button = null!;
    private float _still, _waited;
    private bool _isNew = true, _waits;

    public static void AddToAll(BoardAnim board)
    {
        foreach (var button in board.AllBelow<Button>(inactive: true))
            button.Object.Add<LateTap>();
    }

    protected override void OnCreated() => _button = Get<Button>()!;

    /// <summary>The panel gives its button free when it arrives.</summary>
    protected override void LateStep()
    {
        _still = PlayerInput.PointerHeld || PlayerInput.AnyHeld ? 0 : _still + Time.RealDelta;
        if (!_waits)
        {
            _waits = _isNew && _button.Interactable;
            _waited = 0;
            _isNew = !_button.Interactable;
        }
        if (!_waits)
            return;
        _waited += Time.RealDelta;
        _button.Interactable = _still > Moment || _waited > Longest;
        _waits = !_button.Interactable;
    }
}
