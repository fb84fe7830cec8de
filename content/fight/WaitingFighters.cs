namespace GameContent;

/// <summary>
/// Nobody stands still before the fight: the player's fighter shows all his blows, which take nothing from the other one's life. He goes
/// on when it has begun, until the faces are gone or there is something to do.
/// </summary>
internal sealed class WaitingFighters : Component
{
    /// <summary>Seconds from one blow to the next, and of a fight that has begun.</summary>
    private const float Pace = 0.72f;
    private const float Opening = 1.1f;

    /// <summary>Seconds in which a movement gives way to the next.</summary>
    private const float Fade = 0.06f;

    /// <summary>Of the way between them, and metres above the canvas: where a glove meets a face.</summary>
    private const float AtFace = 0.72f;
    private const float Face = 1.4f;

    private static readonly Blow[] Shown = [Blow.Punches[1], Blow.Kicks[1], Blow.Punches[3], Blow.Punches[2], Blow.Kicks[0]];

    private readonly AnimationClip[] _blows = Array.ConvertAll(Shown, FighterClips.Shown),
        _taken = Array.ConvertAll(Shown, FighterClips.Taken);
    private readonly List<FighterController> _fighters = [];
    private FighterController? _striker;
    private FighterController? _other;
    private float _time = Pace;
    private float _begun;
    private int _count;

    protected override void OnFirstFrame()
    {
        Search.All(_fighters);
        foreach (var fighter in _fighters)
            foreach (var clip in (AnimationClip[])[.. _blows, .. _taken])
                fighter.anim.AddClip(clip);
    }

    protected override void FrameStep()
    {
        if (GameManager.wasInGameplay)
            _begun += Time.Delta;
        if (_begun > Opening || GameManager.wasInGameplay && HaveToDo)
        {
            Enabled = false;
            return;
        }
        if (HaveToDo)
            return;
        var before = _time;
        _time += Time.Delta;
        if (_striker != null && before < Meets && _time >= Meets)
            Flash();
        if (_time >= Pace)
            Strike();
    }

    private bool HaveToDo => _fighters is not [{ state: FighterController.State.idle }, { state: FighterController.State.idle }];

    private float Meets => Shown[_count % Shown.Length].Meets;

    private void Strike()
    {
        _time = 0;
        var kind = ++_count % Shown.Length;
        var turn = _fighters.FindIndex(static one => one.IsPlayer);
        _striker = _fighters[turn];
        _other = _fighters[1 - turn];
        _striker.anim.CrossFade(_blows[kind].Name, Fade);
        _other.anim.CrossFade(_taken[kind].Name, Fade);
    }

    private void Flash()
    {
        var spark = _striker!.particlesContainer[_count % _striker.particlesContainer.Length];
        spark.Transform.Position = Vector3.Lerp(_striker.Trans.Position, _other!.Trans.Position, AtFace) + new Vector3(0, Face, 0);
        spark.Get<ParticleSystem>()?.Play();
    }
}
