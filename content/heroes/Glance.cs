namespace GameContent;

/// <summary>
/// A hero looks over his shoulder while he is seen from behind: nobody would know his face otherwise. Stands after what moves
/// him.
/// </summary>
internal sealed class Glance : Component
{
    /// <summary>Degrees.</summary>
    private const float OnFoot = 82, InAir = 78;

    /// <summary>Of the way there and back, each second.</summary>
    private const float Rate = 4;

    public RagdollController hero = null!;
    public Transform head = null!;

    private LeapFront? _front;
    private Quaternion _held, _turned;
    private float _turn;

    protected override void OnFirstFrame() => _front = CameraMove.Instance?.Get<LeapFront>();

    protected override void LateStep()
    {
        // As clips hold it, unless none has moved it since.
        if (head.LocalRotation != _turned)
            _held = head.LocalRotation;
        var isBehind = GameManager.inGameplay && _front.OrNone() is { IsShown: false };
        var wanted = hero.isRunningStage ? OnFoot : hero.IsSteered ? InAir : 0;
        _turn = isBehind ? Maths.Lerp(_turn, wanted, 1 - MathF.Exp(-Rate * Time.Delta)) : 0;
        head.LocalRotation = _turned = _held * Maths.FromEuler(0, _turn, 0);
    }
}
