namespace GameContent;

/// <summary>Whoever taps as he comes down on the stairs is thrown up again by them, a little slower each time.</summary>
internal sealed class Bounce : Component
{
    /// <summary>Metres from his middle to the ground.</summary>
    private const float Near = 1.3f;

    /// <summary>Where the stairs begin: before that he has only just been struck.</summary>
    private const float Edge = 5;

    // Seconds: so early a tap may come, and so late, and so soon the next one counts.
    private const float Early = 0.3f;
    private const float Late = 0.2f;
    private const float Rest = 0.4f;

    /// <summary>And so long before it rings close around him.</summary>
    private const float Shown = 0.6f;

    // Metres a second.
    private const float Up = 6.2f;
    private const float Slow = 3;

    /// <summary>Of the usual pace of time.</summary>
    private const float SlowMotion = 0.6f;

    private const float Kept = 0.88f;
    private const int Worth = 15;

    /// <summary>Metres.</summary>
    private const float From = 2;

    private static readonly int Ground = Layers.Mask("Default");

    /// <summary>Of the stairs, which begin a little behind his feet and end on the ground.</summary>
    private float _top, _end;
    private ClosingRings _rings = null!;
    private float _tapped, _touched, _rest;
    private int _bounces;

    public static void Put(SceneBuilder s, SceneObject scenery, float top, float end)
    {
        var bounce = s.Object("Bounce", scenery).Add<Bounce>();
        (bounce._top, bounce._end, bounce._rings) = (top, end, ClosingRings.Put(s, scenery, 1.1f));
        bounce._rings.Transform.LocalEuler = new Vector3(-90, 0, 0);
        TapHint.Put("tap_to_bounce");
    }

    protected override void FrameStep()
    {
        (_tapped, _rest) = (PlayerInput.PointerDown ? Early : _tapped - Time.Delta, _rest - Time.Delta);
        if (_rest > 0 || !GameManager.inGameplay || GameManager.win
            || RagdollController.Ins is not { physicRagdollEnabled: true, ragdollMainRigid: { } body } character
            || body.Velocity.Z < Slow || body.Position.Z < Edge)
        {
            _rings.Hide();
            return;
        }
        var left = SecondsToGround(body);
        // Around him: the steps before him hide where he comes down. While a crash is shown slowly they would stand still.
        var isSlow = Time.Scale < SlowMotion;
        if (left < Shown && !isSlow)
            _rings.Show(body.Position, left);
        else
            _rings.Hide();
        _touched = Casts.Ray(body.Position, -Vector3.UnitY, out _, Near, Ground, triggers: false) ? Late : _touched - Time.Delta;
        var counts = left < Early || _touched > 0;
        if (counts && !isSlow)
            TapHint.Offer();
        else if (!counts && PlayerInput.PointerDown)
            TapHint.TellEarly();
        if (_tapped < 0 || _touched < 0)
            return;
        (_tapped, _touched, _rest) = (0, 0, Rest);
        character.SetWholeRagdollVelocity(new Vector3(-body.Position.X / 2, Up, body.Velocity.Z * Kept));
        TapHint.Learn();
        SfxManager.Instance?.PlaySound(ClipType.bounceCartoon);
        PointsManager.Instance?.ShowHitNotification(body.Position, Worth * ++_bounces, true);
    }

    /// <summary>Until he touches the slope of the stairs, or the ground behind them.</summary>
    private float SecondsToGround(Body body)
    {
        var steep = _top / (_end - From);
        var (gravity, up) = (-PhysicsWorld.Gravity.Y, body.Velocity.Y + body.Velocity.Z * steep);
        var above = Math.Max(body.Position.Y - _top + (body.Position.Z - From) * steep - Near, 0);
        var onStairs = (up + MathF.Sqrt(up * up + 2 * gravity * above)) / gravity;
        return body.Position.Z + body.Velocity.Z * onStairs < _end ? onStairs : body.SecondsTo(Near);
    }
}
