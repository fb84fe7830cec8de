namespace GameContent;

/// <summary>Whoever taps as he comes down on the stairs is thrown up again by them, a little slower each time.</summary>
internal sealed class Bounce : Component
{
    /// <summary>Metres from his middle to the ground.</summary>
    private const float Near = 1.3f;

    /// <summary>Where the stairs begin: before that he has only just been struck.</summary>
    private const float Edge = 5;

    // Seconds: so early a tap may come, and so soon the next one counts.
    private const float Early = 0.25f;
    private const float Rest = 0.4f;

    /// <summary>And so long before it the player is told to tap.</summary>
    private const float Notice = 0.4f;

    // Metres a second.
    private const float Up = 6.2f;
    private const float Slow = 3;

    private const float Kept = 0.88f;
    private const int Worth = 15;

    private static readonly int Ground = Layers.Mask("Default");

    private float _tapped, _rest;
    private int _bounces;

    protected override void FrameStep()
    {
        (_tapped, _rest) = (PlayerInput.PointerDown ? Early : _tapped - Time.Delta, _rest - Time.Delta);
        if (_rest > 0 || !GameManager.inGameplay || GameManager.win
            || RagdollController.Ins is not { physicRagdollEnabled: true, ragdollMainRigid: { } body } character
            || body.Velocity.Z < Slow || body.Position.Z < Edge)
            return;
        var fall = Math.Max(-body.Velocity.Y, 0);
        if (!Casts.Ray(body.Position, -Vector3.UnitY, out var ground, Near + fall * Notice, Ground, triggers: false))
            return;
        TapHint.Offer();
        if (_tapped < 0 || ground.Distance > Near)
            return;
        (_tapped, _rest) = (0, Rest);
        character.SetWholeRagdollVelocity(new Vector3(-body.Position.X / 2, Up, body.Velocity.Z * Kept));
        TapHint.Learn();
        SfxManager.Instance?.PlaySound(ClipType.bounceCartoon);
        PointsManager.Instance?.ShowHitNotification(body.Position, Worth * ++_bounces, true);
    }
}
