using static Game.TrainGameManager;

namespace GameContent;

/// <summary>Coal for the fire: each tap makes the train faster for a while.</summary>
internal sealed class Stoker : Component
{
    /// <summary>Of the usual speed: what a shovel adds, at most, and what is lost each second.</summary>
    private const float Shovel = 0.3f, Most = 1.5f, Cooling = 0.3f;

    /// <summary>How soon the train follows; before a station it has to be slow again.</summary>
    private const float Response = 2.5f;

    /// <summary>Taps until the hand is gone.</summary>
    private const int Lesson = 6;

    private readonly PrefsValue _taps = new("stokerTaps", 0);
    private float _heat;

    /// <summary>Of use as soon as there is something to pull.</summary>
    public SceneObject button = null!;
    public Image fire = null!;
    public SceneObject hand = null!;
    public AudioSource whistle = null!;

    public void Stoke()
    {
        if (_heat < Most - Shovel && _heat + Shovel >= Most - Shovel)
            whistle.Play();
        _heat = Math.Min(_heat + Shovel, Most);
        if (_taps.ValueInt < Lesson)
            _taps.ValueInt++;
    }

    protected override void FrameStep()
    {
        _heat = Maths.MoveTowards(_heat, 0, Cooling * Time.Delta);
        fire.FillAmount = _heat / Most;
        if (Instance?.mainTrain.OrNone() is not { } train)
            return;
        button.SetActive(train.railcars.Count > 1);
        var isFree = train.trainLoadState == TrainLoadState.driving;
        hand.SetActive(isFree && _taps.ValueInt < Lesson);
        train.speedFactorGlobalMultiplier = Maths.MoveTowards(train.speedFactorGlobalMultiplier, isFree ? 1 + _heat : 1, Response * Time.Delta);
    }
}
