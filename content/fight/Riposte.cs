namespace GameContent;

/// <summary>
/// A player who blocks the blow that comes, and not all the time, makes the opponent reel: for a moment the opponent only takes
/// blows, and the first one is a hard one.
/// </summary>
internal sealed class Riposte : Component
{
    /// <summary>Seconds for which he reels.</summary>
    private const double Moment = 1.7;

    /// <summary>How many usual blows the hard one takes in addition to its own.</summary>
    private const float HardBlow = 4;

    /// <summary>As far as from so many blows he goes back for it.</summary>
    private const float Shift = 3;

    /// <summary>Of the way to the opponent, and metres above the canvas: the gloves of who blocks.</summary>
    private const float AtGloves = 0.42f;
    private const float Gloves = 1.35f;

    private FighterController _opponent = null!;

    // Show the hard blow, and the light also one that is blocked.
    private SlowMotionTrigger _impact = null!;
    private ParticleSystem _flash = null!;

    private readonly FighterController.AnimationInfo _reeling = new() { animClip = FighterClips.Reeling };
    private float _life;
    private float _playerLife;
    private bool _isFirst;

    /// <summary>The player's cover was down since the last blow.</summary>
    private bool _isFresh;

    private double _until;

    public bool IsOpen => GameManager.inGameplay && Time.Now < _until;

    /// <param name="fallen">The head of his loose body: who lies on the canvas sees stars, too.</param>
    public static void AddTo(SceneBuilder s, FighterController opponent, Transform head, Transform fallen)
    {
        var riposte = opponent.Object.Add<Riposte>();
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
        _isFresh |= !blocks;
        var playerLife = player.fighterHealthController.currentHealth;
        var isStruck = playerLife < _playerLife;
        if (isStruck && blocks && _isFresh)
        {
            _flash.Transform.Position = Vector3.Lerp(player.Trans.Position, _opponent.Trans.Position, AtGloves) + new Vector3(0, Gloves, 0);
            _flash.Play();
            Open();
        }
        else if (IsOpen)
            KeepOpen(player);
        else if (!_opponent.autoPlay)
            _opponent.DoIdle();
        _isFresh &= !isStruck;
        _life = _opponent.fighterHealthController.currentHealth;
        _playerLife = playerLife;
        // A reeling opponent does not strike.
        _opponent.autoPlay = !IsOpen;
    }

    private void Open()
    {
        _opponent.Reel(_reeling);
        _opponent.BackForceTranslate(1);
        _until = Time.Now + Moment;
        _isFirst = true;
    }

    private void KeepOpen(FighterController player)
    {
        if (_isFirst && _opponent.fighterHealthController.currentHealth < _life)
        {
            _isFirst = false;
            _impact.ForceSlowMotion();
            if (player.lastHitAnimInfo?.actionPosition.OrNone() is { } marker)
                _flash.Transform.Position = marker.Position;
            _flash.Play();
            _opponent.BackForceTranslate(Shift);
            _opponent.fighterHealthController.DecLife(HardBlow * player.fighterParameters!.HitPower);
        }
        if (GameManager.inGameplay && _opponent.state != FighterController.State.takingDamage)
            _opponent.Reel(_reeling);
    }
}
