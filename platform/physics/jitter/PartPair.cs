namespace Stage;

/// <summary>Two parts in order of their creation.</summary>
internal readonly struct PartPair
{
    public readonly Part A, B;

    public PartPair(Part a, Part b) => (A, B) = a.Collider.Serial < b.Collider.Serial ? (a, b) : (b, a);
}
