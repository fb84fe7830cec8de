namespace GameContent;

/// <summary>
/// A trick that a hero can do in addition to flying where the finger steers him. <see cref="TrickHint"/> teaches it.
/// </summary>
internal abstract class Trick : Component
{
    /// <summary>
    /// Number of flights in which the player must have done the trick before its hint is no longer shown.
    /// </summary>
    private const int FlightsToLearn = 2;

    /// <summary>
    /// How long the hint is shown per flight, in seconds. After that the player needs a clear view.
    /// </summary>
    private const float HintTime = 3;

    /// <summary>Distance of the hero from the edge at which the hint can appear, in metres.</summary>
    private const float HintStart = 16;

    /// <summary>Number of flights in which the player has done the trick. It is stored.</summary>
    private PrefsValue _flightsDone = null!;

    /// <summary>Whether the player has done the trick in this flight.</summary>
    private bool _isDone;

    /// <summary>Key of the text that explains the trick.</summary>
    public abstract string Hint { get; }

    /// <summary>Key of a shorter text for the current moment, if there is one.</summary>
    public virtual string Order => Hint;

    /// <summary>Maximum time for which the hint is shown per flight, in seconds.</summary>
    protected virtual float Longest => HintTime;

    /// <summary>Whether the finger may be up now. If so, no other hint may ask the player to hold it down.</summary>
    public virtual bool IsToLetGo => false;

    /// <summary>Whether the trick can be done now.</summary>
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
