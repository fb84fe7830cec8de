namespace Stage;

/// <summary>Two colliders, in the order in which they were created.</summary>
internal readonly struct PartPair
{
    public readonly Part A, B;

    public PartPair(Part a, Part b) => (A, B) = a.Collider.Serial < b.Collider.Serial ? (a, b) : (b, a);
}
