namespace Stage;

/// <summary>Two colliders that have been notified of each other.</summary>
internal abstract class TouchingPair<T>(T a, T b, bool isTrigger) where T : Component, ITouching
{
    /// <summary>The older collider.</summary>
    public readonly T A = a;
    public readonly T B = b;
    public readonly bool IsTrigger = isTrigger;

    private readonly int _departuresA = a.Departures;
    private readonly int _departuresB = b.Departures;

    /// <summary>The last step in which they touched.</summary>
    public long Step;

    public bool IsNew = true;
    public bool HasEnded;

    /// <summary>Whether this collider has stayed in the simulation since the pair began.</summary>
    public bool HasA => !A.Gone && A.Running && A.Departures == _departuresA;

    public bool HasB => !B.Gone && B.Running && B.Departures == _departuresB;

    public bool IsOfSameKind => (A.IsTrigger || B.IsTrigger) == IsTrigger;

    /// <summary>Whether both colliders still exist and may still touch in the same manner.</summary>
    public bool Holds => HasA && HasB && IsOfSameKind && MayMeet;

    /// <summary>Whether the touch goes on although the library did not report it in this step.</summary>
    public virtual bool GoesOn => false;

    /// <summary>Whether the contact is awake. Sleeping contacts are not reported.</summary>
    public virtual bool IsAwake => true;

    public abstract Steps Begins { get; }

    public abstract Steps Stays { get; }

    public abstract Steps Ends { get; }

    protected abstract bool MayMeet { get; }

    /// <summary>Notifies a component of the older or the younger collider.</summary>
    public abstract void Call(Component receiver, Steps step, bool older);
}
