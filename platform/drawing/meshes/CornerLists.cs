namespace Stage;

/// <summary>
/// The data of a mesh that is being built. The lists are reused and keep their capacity, because a level builds hundreds of meshes.
/// </summary>
internal sealed class CornerLists
{
    private const int MaxKept = 4;

    [ThreadStatic]
    private static Stack<CornerLists>? _free;

    public readonly List<Vector3> Vertices = [];
    public readonly List<Vector3> Normals = [];
    public readonly List<Color> Colors = [];

    /// <summary>
    /// Texture coordinates and joints of the corners. Most meshes have none, so these lists stay empty until a corner has some.
    /// </summary>
    public readonly List<Vector2> Coordinates = [];
    public readonly List<JointWeights> Joints = [];

    public readonly List<List<int>> Slots = [];

    private readonly List<int> _firstSlot = [];

    public static CornerLists Take() => _free?.TryPop(out var free) == true ? free : new CornerLists();

    public List<int> Slot(int number)
    {
        while (Slots.Count <= number)
            Slots.Add(Slots.Count == 0 ? _firstSlot : []);
        return Slots[number];
    }

    /// <summary>Adds the default value to a list until it has an entry for each corner.</summary>
    public void Fill<T>(List<T> values, T standard)
    {
        while (values.Count < Vertices.Count)
            values.Add(standard);
    }

    public void GiveBack()
    {
        Vertices.Clear();
        Normals.Clear();
        Colors.Clear();
        Coordinates.Clear();
        Joints.Clear();
        Slots.Clear();
        _firstSlot.Clear();
        _free ??= new();
        if (_free.Count < MaxKept)
            _free.Push(this);
    }

    public static T[] Copy<T>(List<T> values) where T : unmanaged
    {
        if (values.Count == 0)
            return [];
        var result = GC.AllocateUninitializedArray<T>(values.Count);
        values.CopyTo(result);
        return result;
    }
}
