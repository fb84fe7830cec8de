namespace GameContent;

/// <summary>What only this hero can do, besides flying where the finger leads him.</summary>
internal abstract class Trick : Component
{
    /// <summary>Flights in which the player has to have done it before nobody tells him any more.</summary>
    private const int Lessons = 2;

    /// <summary>Seconds of a flight. Whoever has not followed by then would rather see where he flies.</summary>
    private const float Read = 3;

    /// <summary>Metres from where he took off.</summary>
    private const float Begin = 16;

    private PrefsValue _learned = null!;

    /// <summary>Done in this flight.</summary>
    private bool _isDone;

    /// <summary>The text that tells how.</summary>
    public abstract string Hint { get; }

    /// <summary>The same in a word for this very moment, if there is one.</summary>
    public virtual string Order => Hint;

    /// <summary>Seconds of a flight for which he is told.</summary>
    protected virtual float Longest => Read;

    /// <summary>Now the finger may be up: nobody asks to hold it down.</summary>
    public virtual bool IsToLetGo => false;

    /// <summary>Now is the time for it.</summary>
    public virtual bool IsPossible => Flier.IsSteered && Flier.position.Z > Begin;

    /// <summary>Seconds of this flight for which the player was told.</summary>
    public float Told { get; set; }

    public bool IsToTell => !IsKnown && Told < Longest;

    public bool IsKnown => _isDone || _learned.ValueInt >= Lessons;

    protected RagdollController Flier { get; private set; } = null!;

    protected Body Body { get; private set; } = null!;

    protected override void OnCreated() =>
        (Flier, Body, _learned) = (Get<RagdollController>()!, Get<Body>()!, new PrefsValue("lessons " + Hint, 0));

    protected void Learn()
    {
        if (_isDone)
            return;
        _isDone = true;
        _learned.ValueInt++;
    }
}
