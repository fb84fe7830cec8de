namespace GameContent;

/// <summary>
/// Makes the opponent reel for a moment when the player blocks a hit at the right time. Holding the block all the time doesn't count. A
/// reeling opponent can't strike, and the first hit on him does extra damage.
/// </summary>
internal sealed class ReelingOpponent : Component
{
    /// <summary>How long the opponent reels, in seconds.</summary>
    private const double ReelTime = 1.7;

    /// <summary>Extra damage of the first hit on a reeling opponent, as a multiple of a normal hit's damage.</summary>
    private const float HardHitBonus = 4;

    /// <summary>How far the first hit on a reeling opponent pushes him back, as a multiple of a normal hit's push.</summary>
    private const float HardHitPush = 3;

    /// <summary>Position of the flash at a blocked hit, as a fraction of the distance from the player's fighter to the opponent.</summary>
    private const float GloveShare = 0.42f;

    /// <summary>Height of the flash at a blocked hit, in metres above the floor of the ring.</summary>
    private const float GloveHeight = 1.35f;

    private FighterController _opponent = null!;

    /// <summary>The slow motion for the first hit on a reeling opponent.</summary>
    private SlowMotionTrigger _impact = null!;

    /// <summary>The flash for a blocked hit, and for the first hit on a reeling opponent.</summary>
    private ParticleSystem _flash = null!;

    private readonly FighterController.AnimationInfo _reeling = new() { animClip = FighterClips.Reeling };
    private float _opponentHealth;
    private float _playerHealth;
    private bool _isFirstHit;

    /// <summary>True if the player has stopped blocking since the last hit.</summary>
    private bool _hasLoweredGuard;

    private double _opensUntil;

    public bool IsOpen => GameManager.inGameplay && Time.Now < _opensUntil;

    /// <param name="fallen">The head of the opponent's ragdoll. Stars circle around it after a knock-out.</param>
    public static void AddTo(SceneBuilder s, FighterController opponent, Transform head, Transform fallen)
    {
        var riposte = opponent.Object.Add<ReelingOpponent>();
        var impact = s.Object("Impact");
        riposte._opponent = opponent;
        riposte._impact = impact.Add<SlowMotionTrigger>();
        riposte._flash = EffectLooks.Impact(s.Object("Flash", impact), Palette.Yellow, 1.7f);
        riposte._impact.useSlowMotionWithDuration = true;
        riposte._impact.slowMotionDuration = 0.2f;
        riposte._impact.initMinTimeScale = 0.25f;
        DizzyStars.AddTo(s, opponent.Object, () => riposte.IsOpen ? head : GameManager.win ? fallen : null);
    }

    protected override void OnFirstFrame() => _opponent.anim.AddClip(_reeling.animClip!);

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay || _opponent.targetOpponent.OrNone() is not { } player)
            return;
        var blocks = player.IsBlocking();
        _hasLoweredGuard |= !blocks;
        var playerHealth = player.fighterHealthController.currentHealth;
        var isHit = playerHealth < _playerHealth;
        if (isHit && blocks && _hasLoweredGuard)
        {
            _flash.Transform.Position =
                Vector3.Lerp(player.Trans.Position, _opponent.Trans.Position, GloveShare) + new Vector3(0, GloveHeight, 0);
            _flash.Play();
            Open();
        }
        else if (IsOpen)
            KeepOpen(player);
        else if (!_opponent.autoPlay)
            _opponent.DoIdle();
        _hasLoweredGuard &= !isHit;
        _opponentHealth = _opponent.fighterHealthController.currentHealth;
        _playerHealth = playerHealth;
        // Stop the opponent from hitting while he staggers.
        _opponent.autoPlay = !IsOpen;
    }

    private void Open()
    {
        _opponent.Reel(_reeling);
        _opponent.BackForceTranslate(1);
        _opensUntil = Time.Now + ReelTime;
        _isFirstHit = true;
    }

    private void KeepOpen(FighterController player)
    {
        if (_isFirstHit && _opponent.fighterHealthController.currentHealth < _opponentHealth)
        {
            _isFirstHit = false;
            _impact.ForceSlowMotion();
            if (player.lastHitAnimInfo?.actionPosition.OrNone() is { } marker)
                _flash.Transform.Position = marker.Position;
            _flash.Play();
            _opponent.BackForceTranslate(HardHitPush);
            _opponent.fighterHealthController.DecLife(HardHitBonus * player.fighterParameters!.HitPower);
        }
        if (GameManager.inGameplay && _opponent.state != FighterController.State.takingDamage)
            _opponent.Reel(_reeling);
    }
}
