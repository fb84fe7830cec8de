namespace Stage;

/// <summary>Two colliders that touch each other and are notified of it.</summary>
internal abstract class TouchingPair<T>(T a, T b, bool isTrigger) where T : Component, ITouching
{
    /// <summary>The collider that was created first.</summary>
    public readonly T A = a;
    public readonly T B = b;
    public readonly bool IsTrigger = isTrigger;

    private readonly int _departuresA = a.Departures;
    private readonly int _departuresB = b.Departures;

    /// <summary>Number of the last physics step in which the two colliders touched.</summary>
    public long Step;

    public bool IsNew = true;
    public bool HasEnded;

    /// <summary>Whether collider A has stayed in the simulation since the two began to touch.</summary>
    public bool HasA => !A.Gone && A.Running && A.Departures == _departuresA;

    public bool HasB => !B.Gone && B.Running && B.Departures == _departuresB;

    public bool IsOfSameKind => (A.IsTrigger || B.IsTrigger) == IsTrigger;

    /// <summary>
    /// Whether the pair is still valid: both colliders have stayed in the simulation, neither has changed from solid to trigger or back,
    /// and they may still touch each other.
    /// </summary>
    public bool Holds => HasA && HasB && IsOfSameKind && MayMeet;

    /// <summary>Whether the colliders still touch although the physics library did not report it in this step.</summary>
    public virtual bool GoesOn => false;

    /// <summary>Whether the contact is awake. Sleeping contacts are not reported.</summary>
    public virtual bool IsAwake => true;

    public abstract Steps Begins { get; }

    public abstract Steps Stays { get; }

    public abstract Steps Ends { get; }

    protected abstract bool MayMeet { get; }

    /// <summary>
    /// Notifies a component. If <paramref name="older"/> is true, the component belongs to the collider that was created first.
    /// </summary>
    public abstract void Call(Component receiver, Steps step, bool older);
}
