namespace GameContent;

/// <summary>
/// Turns a hero's head over his shoulder while he is seen from behind, so that players see his face. Add this component after the one that
/// plays the hero's animation clips.
/// </summary>
internal sealed class LookBack : Component
{
    /// <summary>How far the hero turns his head to the right when he looks back on foot, in degrees.</summary>
    private const float TurnOnFoot = 82;

    /// <summary>How far the hero turns his head to the right when he looks back in the air, in degrees.</summary>
    private const float TurnInAir = 78;

    /// <summary>How fast the head turns, in degrees per second for each degree that is left.</summary>
    private const float TurnRate = 4;

    public RagdollController hero = null!;
    public Transform head = null!;

    private JumpCloseup? _front;
    private Quaternion _clipRotation, _lastRotation;
    private float _turn;

    protected override void OnFirstFrame() => _front = CameraMove.Instance?.Get<JumpCloseup>();

    protected override void LateStep()
    {
        // If an animation clip has moved the head since the last frame, remember the rotation that it gave the head.
        if (head.LocalRotation != _lastRotation)
            _clipRotation = head.LocalRotation;
        var isBehind = GameManager.inGameplay && _front.OrNone() is { IsShown: false };
        var wanted = hero.isRunningStage ? TurnOnFoot : hero.IsSteered ? TurnInAir : 0;
        _turn = isBehind ? Maths.Lerp(_turn, wanted, 1 - MathF.Exp(-TurnRate * Time.Delta)) : 0;
        head.LocalRotation = _lastRotation = _clipRotation * Maths.FromEuler(0, _turn, 0);
    }
}
