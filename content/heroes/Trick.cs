namespace GameContent;

/// <summary>
/// A trick that a hero can do in addition to flying where the finger steers him. <see cref="TrickHint"/> teaches it.
/// </summary>
internal abstract class Trick : Component
{
    /// <summary>The hint is no longer shown once the player has done the trick in this many flights.</summary>
    private const int FlightsToLearn = 2;

    /// <summary>
    /// How long the hint is shown per flight, in seconds. After this time it disappears, because the player needs a clear view.
    /// </summary>
    private const float HintTime = 3;

    /// <summary>The hint appears only after the hero has flown this far from the place where he jumped off, in metres.</summary>
    private const float HintStart = 16;

    /// <summary>Number of flights in which the player has done the trick. It is saved with the game.</summary>
    private PrefsValue _flightsDone = null!;

    /// <summary>Whether the player has done the trick in this flight.</summary>
    private bool _isDone;

    /// <summary>Key of the text that explains the trick.</summary>
    public abstract string Hint { get; }

    /// <summary>Key of the text to show right now. Some tricks have a shorter text for the moment when the player must act.</summary>
    public virtual string Order => Hint;

    /// <summary>The longest time for which this trick's hint is shown per flight, in seconds.</summary>
    protected virtual float Longest => HintTime;

    /// <summary>Whether the player should lift the finger for this trick now. If so, no other hint may ask him to hold it down.</summary>
    public virtual bool IsToLetGo => false;

    public virtual bool IsPossible => Flier.IsSteered && Flier.position.Z > HintStart;

    /// <summary>How long the hint has been shown in this flight, in seconds.</summary>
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
