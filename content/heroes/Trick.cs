namespace GameContent;

/// <summary>Something a hero can do besides flying where the finger steers him. <see cref="TrickHint"/> teaches it.</summary>
internal abstract class Trick : Component
{
    /// <summary>Flights in which the player must have done the trick before its hint stays away.</summary>
    private const int FlightsToLearn = 2;

    /// <summary>Seconds per flight for which the hint is shown. After that the player needs a free view.</summary>
    private const float HintTime = 3;

    /// <summary>The hint waits until the hero is this many metres from the edge.</summary>
    private const float HintStart = 16;

    /// <summary>Number of flights in which the player has done the trick. Saved.</summary>
    private PrefsValue _flightsDone = null!;

    /// <summary>The player has done the trick in this flight.</summary>
    private bool _isDone;

    /// <summary>Key of the text that explains the trick.</summary>
    public abstract string Hint { get; }

    /// <summary>Key of a shorter text for the current moment, if there is one.</summary>
    public virtual string Order => Hint;

    /// <summary>The hint is shown for at most this many seconds per flight.</summary>
    protected virtual float Longest => HintTime;

    /// <summary>The finger may be up now, so no other hint may ask to hold it down.</summary>
    public virtual bool IsToLetGo => false;

    /// <summary>The trick can be done now.</summary>
    public virtual bool IsPossible => Flier.IsSteered && Flier.position.Z > HintStart;

    /// <summary>Seconds for which the hint has been shown in this flight.</summary>
    public float Told { get; set; }

    public bool IsToTell => !IsKnown && Told < Longest;

    public bool IsKnown => _isDone || _flightsDone.ValueInt >= FlightsToLearn;

    protected RagdollController Flier { get; private set; } = null!;

    protected Body Body { get; private set; } = null!;

    protected override void OnCreated()
    {
        Flier = Get<RagdollController>()!;
        Body = Get<Body>()!;
        _flightsDone = new PrefsValue("lessons " + Hint, 0);
    }

    protected void Learn()
    {
        if (_isDone)
            return;
        _isDone = true;
        _flightsDone.ValueInt++;
    }
}
