using System.Runtime.InteropServices;

namespace Stage;

/// <summary>The triangles of a large mesh, sorted into pieces that lie close together: only those in view are drawn.</summary>
internal sealed class MeshPieces
{
    // Smaller meshes are drawn as a whole, many copies in one call.
    private const int LeastTriangles = 512;
    private const int MostInPiece = 128;

    private readonly record struct Triangle(uint A, uint B, uint C);

    private readonly record struct Piece(int First, int Count, Bounds Bounds);

    private static float[] _keys = new float[1024];
    private static int[] _counts = new int[64];
    private static nint[] _starts = new nint[64];

    private readonly List<Piece> _pieces = [];
    private readonly int[] _ends;

    private MeshPieces(int slots) => _ends = new int[slots];

    /// <summary>Changes the order of triangles within their slots; none for a mesh that is not worth it.</summary>
    public static MeshPieces? Of(ReadOnlySpan<Vector3> positions, Span<uint> indices, ReadOnlySpan<(int First, int Count)> slots)
    {
        if (indices.Length < LeastTriangles * 3)
            return null;
        var result = new MeshPieces(slots.Length);
        for (var slot = 0; slot < slots.Length; slot++)
        {
            var (first, count) = slots[slot];
            result.Cut(positions, MemoryMarshal.Cast<uint, Triangle>(indices.Slice(first, count - count % 3)), first);
            result._ends[slot] = result._pieces.Count;
        }
        return result;
    }

    private void Cut(ReadOnlySpan<Vector3> positions, Span<Triangle> triangles, int first)
    {
        if (triangles.Length == 0)
            return;
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var (a, b, c) in triangles)
        {
            min = Vector3.Min(min, Vector3.Min(positions[(int)a], Vector3.Min(positions[(int)b], positions[(int)c])));
            max = Vector3.Max(max, Vector3.Max(positions[(int)a], Vector3.Max(positions[(int)b], positions[(int)c])));
        }
        if (triangles.Length <= MostInPiece)
        {
            _pieces.Add(new Piece(first, triangles.Length * 3, Bounds.Between(min, max)));
            return;
        }
        // In two halves across the longest side.
        var size = max - min;
        var axis = size.X >= size.Y && size.X >= size.Z ? 0 : size.Y >= size.Z ? 1 : 2;
        if (_keys.Length < triangles.Length)
            _keys = new float[triangles.Length * 2];
        var keys = _keys.AsSpan(0, triangles.Length);
        for (var i = 0; i < keys.Length; i++)
            keys[i] = positions[(int)triangles[i].A][axis] + positions[(int)triangles[i].B][axis] + positions[(int)triangles[i].C][axis];
        keys.Sort(triangles);
        var half = triangles.Length / 2;
        Cut(positions, triangles[..half], first);
        Cut(positions, triangles[half..], first + half * 3);
    }

    public void Draw(GpuMesh mesh, int slot, int place, DrawStream places, in View view)
    {
        var pieces = CollectionsMarshal.AsSpan(_pieces)[(slot == 0 ? 0 : _ends[slot - 1]).._ends[slot]];
        if (_counts.Length < pieces.Length)
            (_counts, _starts) = (new int[pieces.Length], new nint[pieces.Length]);
        var (count, end) = (0, -1);
        foreach (ref readonly var piece in pieces)
        {
            if (!view.Sees(places.Box(place, piece.Bounds)))
                continue;
            if (piece.First == end)
            {
                _counts[count - 1] += piece.Count;
            }
            else
            {
                _counts[count] = piece.Count;
                _starts[count++] = piece.First * sizeof(uint);
            }
            end = piece.First + piece.Count;
        }
        mesh.DrawParts(_starts.AsSpan(0, count), _counts.AsSpan(0, count), place);
    }
}
