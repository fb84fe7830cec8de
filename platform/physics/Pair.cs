namespace Stage;

/// <summary>Two colliders that were told of each other.</summary>
internal sealed class Pair(Collider a, Collider b, bool isTrigger)
{
    /// <summary>The older one.</summary>
    public readonly Collider A = a;
    public readonly Collider B = b;
    public readonly bool IsTrigger = isTrigger;

    private readonly int _departuresA = a.Departures;
    private readonly int _departuresB = b.Departures;

    /// <summary>The last step in which they touched.</summary>
    public long Step;

    public bool IsNew = true;
    public bool HasEnded;
    public readonly List<ContactPoint> Points = [];
    public Vector3 Approach;

    private Contact? _forA, _forB;

    /// <summary>Still there without a break since the pair began.</summary>
    public bool HasA => !A.Gone && A.Running && A.Departures == _departuresA;

    public bool HasB => !B.Gone && B.Running && B.Departures == _departuresB;

    public bool IsOfSameKind => (A.IsTrigger || B.IsTrigger) == IsTrigger;

    /// <summary>Both are there and may still meet in the way they did.</summary>
    public bool Holds => HasA && HasB && IsOfSameKind && MayMeet;

    public bool MayMeet => !A.Ignores(B) && PhysicsWorld.LayersMeet(A.Owner.Layer, B.Owner.Layer);

    public Contact ContactFor(bool older)
    {
        var contact = older ? _forA ??= new Contact(A, B) : _forB ??= new Contact(B, A);
        contact.Describe(Points, Approach, older);
        return contact;
    }
}
