namespace Stage;

/// <summary>Two 2D colliders that were told of each other.</summary>
internal sealed class Pair2D(Collider2D a, Collider2D b, bool isTrigger)
{
    /// <summary>The older one.</summary>
    public readonly Collider2D A = a;
    public readonly Collider2D B = b;
    public readonly bool IsTrigger = isTrigger;

    private readonly int _departuresA = a.Departures;
    private readonly int _departuresB = b.Departures;

    /// <summary>The last step in which they touched.</summary>
    public long Step;

    public bool IsNew = true;
    public bool HasEnded;
    public readonly List<ContactPoint2D> Points = [];
    public Vector2 Approach;

    private Contact2D? _forA, _forB;

    /// <summary>Still there without a break since the pair began.</summary>
    public bool HasA => !A.Gone && A.Running && A.Departures == _departuresA;

    public bool HasB => !B.Gone && B.Running && B.Departures == _departuresB;

    public bool IsOfSameKind => (A.IsTrigger || B.IsTrigger) == IsTrigger;

    /// <summary>Both are there and may still meet in the way they did.</summary>
    public bool Holds => HasA && HasB && IsOfSameKind && PhysicsWorld2D.MayMeet(A, B);

    /// <summary>Contacts that sleep are silent.</summary>
    public bool IsAwake => IsTrigger || A.Form is { Solid: { IsStatic: false, IsAwake: true } } || B.Form is { Solid: { IsStatic: false, IsAwake: true } };

    public Contact2D ContactFor(bool older)
    {
        var contact = older ? _forA ??= new Contact2D(A, B) : _forB ??= new Contact2D(B, A);
        contact.Describe(Points, Approach, older);
        return contact;
    }
}
