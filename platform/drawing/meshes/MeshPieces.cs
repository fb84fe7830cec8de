using System.Runtime.InteropServices;

namespace Stage;

/// <summary>
/// Divides a large mesh into groups of triangles that lie close together and face the same direction. Only groups that are visible and face
/// the camera are drawn.
/// </summary>
internal sealed class MeshPieces
{
    /// <summary>
    /// Meshes with fewer triangles are not divided into groups. Several objects with such a mesh are drawn in one call, which is faster.
    /// </summary>
    private const int MinTriangles = 512;

    /// <summary>Largest number of triangles in a group.</summary>
    private const int MaxInPiece = 128;

    /// <summary>Number of horizontal directions into which triangles are sorted.</summary>
    private const int Sides = 8;

    /// <summary>Number of all directions into which triangles are sorted: down, the horizontal ones, and up.</summary>
    private const int Directions = Sides + 2;

    /// <summary>A triangle counts as facing up or down if the vertical part of its normal is larger than this.</summary>
    private const float Steep = 0.8f;

    private readonly record struct Triangle(uint A, uint B, uint C);

    /// <param name="Direction">The mean direction in which the triangles face.</param>
    /// <param name="Spread">Sine of the largest angle between this direction and the normal of a triangle.</param>
    private readonly record struct Piece(int First, int Count, Bounds Bounds, Vector3 Direction, float Spread)
    {
        /// <param name="viewer">Position of the camera in the local space of the mesh.</param>
        public bool TurnsItsBack(Vector3 viewer)
        {
            var offset = Bounds.Center - viewer;
            return Vector3.Dot(offset, Direction) > Spread * offset.Length() + Bounds.Extents.Length();
        }
    }

    private static float[] _keys = new float[1024];
    private static int[] _counts = new int[64];
    private static nint[] _starts = new nint[64];

    private readonly List<Piece> _pieces = [];
    private readonly int[] _ends;

    private MeshPieces(int slots) => _ends = new int[slots];

    /// <summary>Sorts the triangles of each material into groups. Returns null for a mesh that is too small for it.</summary>
    public static MeshPieces? Of(ReadOnlySpan<Vector3> positions, Span<uint> indices, ReadOnlySpan<(int First, int Count)> slots)
    {
        if (indices.Length < MinTriangles * 3)
            return null;
        var result = new MeshPieces(slots.Length);
        for (var slot = 0; slot < slots.Length; slot++)
        {
            var (first, count) = slots[slot];
            result.CutByDirection(positions, MemoryMarshal.Cast<uint, Triangle>(indices.Slice(first, count - count % 3)), first);
            result._ends[slot] = result._pieces.Count;
        }
        return result;
    }

    private void CutByDirection(ReadOnlySpan<Vector3> positions, Span<Triangle> triangles, int first)
    {
        Span<int> counts = stackalloc int[Directions];
        counts.Clear();
        var keys = Keys(triangles.Length);
        for (var i = 0; i < keys.Length; i++)
        {
            var direction = DirectionOf(Normal(positions, triangles[i]));
            counts[direction]++;
            keys[i] = direction;
        }
        keys.Sort(triangles);
        foreach (var count in counts)
        {
            Cut(positions, triangles[..count], first);
            triangles = triangles[count..];
            first += count * 3;
        }
    }

    private static Span<float> Keys(int count)
    {
        if (_keys.Length < count)
            _keys = new float[count * 2];
        return _keys.AsSpan(0, count);
    }

    private static int DirectionOf(Vector3 normal)
    {
        if (Math.Abs(normal.Y) > Steep)
            return normal.Y < 0 ? 0 : Directions - 1;
        return 1 + (int)((MathF.Atan2(normal.Z, normal.X) / MathF.Tau + 1) * Sides + 0.5f) % Sides;
    }

    private static Vector3 Normal(ReadOnlySpan<Vector3> positions, Triangle triangle)
    {
        var corner = positions[(int)triangle.A];
        return Maths.Normalise(Vector3.Cross(positions[(int)triangle.B] - corner, positions[(int)triangle.C] - corner));
    }

    private void Cut(ReadOnlySpan<Vector3> positions, Span<Triangle> triangles, int first)
    {
        if (triangles.Length == 0)
            return;
        var min = new Vector3(float.MaxValue);
        var max = new Vector3(float.MinValue);
        foreach (var (a, b, c) in triangles)
        {
            min = Vector3.Min(min, Vector3.Min(positions[(int)a], Vector3.Min(positions[(int)b], positions[(int)c])));
            max = Vector3.Max(max, Vector3.Max(positions[(int)a], Vector3.Max(positions[(int)b], positions[(int)c])));
        }
        if (triangles.Length <= MaxInPiece)
        {
            Add(positions, triangles, first, Bounds.Between(min, max));
            return;
        }
        // Sorts the triangles along the longest side of the box around them. Each half of the sorted triangles is then cut further.
        var size = max - min;
        var axis = size.X >= size.Y && size.X >= size.Z ? 0 : size.Y >= size.Z ? 1 : 2;
        var keys = Keys(triangles.Length);
        for (var i = 0; i < keys.Length; i++)
            keys[i] = positions[(int)triangles[i].A][axis] + positions[(int)triangles[i].B][axis] + positions[(int)triangles[i].C][axis];
        keys.Sort(triangles);
        var half = triangles.Length / 2;
        Cut(positions, triangles[..half], first);
        Cut(positions, triangles[half..], first + half * 3);
    }

    private void Add(ReadOnlySpan<Vector3> positions, ReadOnlySpan<Triangle> triangles, int first, in Bounds bounds)
    {
        var sum = Vector3.Zero;
        foreach (var triangle in triangles)
            sum += Normal(positions, triangle);
        var direction = Maths.Normalise(sum);
        var min = 1f;
        foreach (var triangle in triangles)
            min = Math.Min(min, Vector3.Dot(direction, Normal(positions, triangle)));
        // If the normals differ too much, some triangle may always face the camera, so the group is never left out.
        var spread = min <= 0 ? float.PositiveInfinity : MathF.Sqrt(Math.Max(0, 1 - min * min));
        _pieces.Add(new Piece(first, triangles.Length * 3, bounds, direction, spread));
    }

    /// <param name="backs">Whether faces are also drawn from behind.</param>
    public void Draw(GpuMesh mesh, int slot, int place, DrawStream places, in View view, bool backs)
    {
        var pieces = CollectionsMarshal.AsSpan(_pieces)[(slot == 0 ? 0 : _ends[slot - 1]).._ends[slot]];
        if (_counts.Length < pieces.Length)
        {
            _counts = new int[pieces.Length];
            _starts = new nint[pieces.Length];
        }
        var viewer = places.ToLocal(place, view.Source);
        var count = 0;
        var end = -1;
        foreach (ref readonly var piece in pieces)
        {
            if (!backs && piece.TurnsItsBack(viewer) || !view.Sees(places.Box(place, piece.Bounds)))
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
