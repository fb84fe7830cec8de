namespace GameContent;

/// <summary>
/// Whoever taps just before he touches the water is thrown on by it, like a flat stone, until he has become slow. Around him
/// one ring closes in on another one: together they mean now.
/// </summary>
internal sealed class SkippingStone : Component
{
    /// <summary>Seconds before he touches it: who taps earlier is told so, and hardly skips.</summary>
    private const float Early = 0.42f;

    /// <summary>Seconds before he touches it in which the rings meet: who taps a little after that is still in time.</summary>
    private const float Late = 0.12f;

    /// <summary>Metres a second.</summary>
    private const float Slow = 7;

    private const float Up = 5.2f;

    /// <summary>The share of his speed that a tap in the last moment leaves him, and the earliest one.</summary>
    private const float Best = 0.94f, Worst = 0.74f, TooEarly = 0.5f;

    /// <summary>The share that the first touch leaves to who was thrown weakly and has not tapped: one tap alone does not decide his run.</summary>
    private const float Free = 0.72f;

    /// <summary>The share of the strongest throw's speed that no weak one has.</summary>
    private const float Weak = 0.85f;

    /// <summary>So much less with each touch: a weak throw does not skip for ever.</summary>
    private const float Tiring = 0.15f;

    /// <summary>Of his middle, when he touches the water.</summary>
    private const float Touch = 1.5f;

    /// <summary>Seconds before he touches the water.</summary>
    private const float Shown = 1.5f;

    /// <summary>The same, from which on a tap is the one for this touch.</summary>
    private const float Counted = 0.9f;

    private const int Worth = 25;

    /// <summary>From here on he comes down on what leads up to the target: no tap is asked for.</summary>
    public float shore;

    private ClosingRings _rings = null!;
    private ParticleSystem _splash = null!;
    private float? _tapped;
    private float _left;
    private int _skips;

    public static void Put(SceneBuilder s, SceneObject scenery, float shore)
    {
        var stone = s.Object("Skipping", scenery).Add<SkippingStone>();
        stone.shore = shore;
        stone._rings = ClosingRings.Put(s, scenery, 1.3f);
        TapHint.Put("tap_at_rings");
        stone._splash = WaterLooks.Splash(s.Object("Splash", scenery));
    }

    /// <summary>The rings have met.</summary>
    public bool IsNow => _rings.Object.ActiveSelf && _left < Late + Time.Delta;

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay || GameManager.win || NewCarCounterManager.Instance?.CarScript is not { isOnWaterHit: false }
            || RagdollController.Ins is not { physicRagdollEnabled: true, ragdollMainRigid: { } body } character || body.Velocity.Z < Slow)
        {
            _rings.Hide();
            return;
        }
        var (at, speed) = (body.Position, body.Velocity);
        var left = _left = body.SecondsTo(Touch);
        if (at.Z + speed.Z * left > shore && Math.Abs(at.X) < Springboard.Width / 2)
        {
            _rings.Hide();
            return;
        }
        if (left < Shown)
            _rings.Show(at, left - Late);
        else
            _rings.Hide();
        if (_tapped is null && left < Shown)
            TapHint.Offer();
        // One tap for each touch.
        if (PlayerInput.PointerDown && (left < Early || !TapHint.Forgives()))
        {
            if (left < Counted)
                _tapped ??= left;
            if (left > Early)
                TapHint.TellEarly();
        }
        if (speed.Y >= 0 || at.Y + speed.Y * Time.Delta >= Touch)
            return;
        // Who only holds the finger down skips, too, but hardly.
        if ((_tapped ?? (PlayerInput.PointerHeld ? Early : null)) is { } tap)
            Skip(character, speed, tap < Early ? Maths.Lerp(Best, Worst, tap / Early) : TooEarly);
        else if (_skips == 0 && speed.Z < Weak * LevelUpgrades.Ins!.startVelocityMax.Z)
            Skip(character, speed, Free);
    }

    private void Skip(RagdollController character, Vector3 speed, float kept)
    {
        _tapped = null;
        if (kept > Free)
            TapHint.Learn();
        character.SetWholeRagdollVelocity(new Vector3(speed.X, Up, speed.Z * (kept - Tiring * _skips)));
        var water = character.position with { Y = 0.35f };
        _splash.Transform.Position = water;
        _splash.Play();
        SfxManager.Instance?.PlaySound(ClipType.waterSplash);
        PointsManager.Instance?.ShowHitNotification(water + Vector3.UnitY, Worth * ++_skips, true);
    }
}
