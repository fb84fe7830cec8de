namespace GameContent;

/// <summary>
/// Lets the player's fighter show off his hits before a fight, without hurting the opponent. He stops when the introduction is over, or
/// earlier if a fighter starts to fight.
/// </summary>
internal sealed class WaitingFighters : Component
{
    /// <summary>Time between two hits, in seconds.</summary>
    private const float HitInterval = 0.72f;

    /// <summary>The player's fighter stops showing off at the latest when the fight has lasted this long, in seconds.</summary>
    private const float OpeningTime = 1.1f;

    /// <summary>Duration of the fade from one clip to the next, in seconds.</summary>
    private const float FadeTime = 0.06f;

    /// <summary>Point where a glove meets a face, as a fraction of the distance from the striking fighter to the other.</summary>
    private const float FaceShare = 0.72f;

    /// <summary>Height at which a glove meets a face, in metres above the floor of the ring.</summary>
    private const float FaceHeight = 1.4f;

    private static readonly FightMove[] ShownHits =
        [FightMove.Punches[1], FightMove.Kicks[1], FightMove.Punches[3], FightMove.Punches[2], FightMove.Kicks[0]];

    private readonly AnimationClip[] _moves = Array.ConvertAll(ShownHits, FighterClips.ShownHit);
    private readonly AnimationClip[] _taken = Array.ConvertAll(ShownHits, FighterClips.HitTaken);
    private readonly List<FighterController> _fighters = [];
    private FighterController? _striker;
    private FighterController? _other;
    private float _time = HitInterval;
    private float _fightTime;
    private int _count;

    protected override void OnFirstFrame()
    {
        Search.All(_fighters);
        foreach (var fighter in _fighters)
            foreach (var clip in (AnimationClip[])[.. _moves, .. _taken])
                fighter.anim.AddClip(clip);
    }

    protected override void FrameStep()
    {
        if (GameManager.wasInGameplay)
            _fightTime += Time.Delta;
        if (_fightTime > OpeningTime || GameManager.wasInGameplay && AreBusy)
        {
            Enabled = false;
            return;
        }
        if (AreBusy)
            return;
        var before = _time;
        _time += Time.Delta;
        if (_striker != null && before < HitTime && _time >= HitTime)
            Flash();
        if (_time >= HitInterval)
            Strike();
    }

    private bool AreBusy => _fighters is not [{ state: FighterController.State.idle }, { state: FighterController.State.idle }];

    private float HitTime => ShownHits[_count % ShownHits.Length].HitTime;

    private void Strike()
    {
        _time = 0;
        var kind = ++_count % ShownHits.Length;
        var turn = _fighters.FindIndex(static one => one.IsPlayer);
        _striker = _fighters[turn];
        _other = _fighters[1 - turn];
        _striker.anim.CrossFade(_moves[kind].Name, FadeTime);
        _other.anim.CrossFade(_taken[kind].Name, FadeTime);
    }

    private void Flash()
    {
        var spark = _striker!.particlesContainer[_count % _striker.particlesContainer.Length];
        spark.Transform.Position = Vector3.Lerp(_striker.Trans.Position, _other!.Trans.Position, FaceShare) + new Vector3(0, FaceHeight, 0);
        spark.Get<ParticleSystem>()?.Play();
    }
}
