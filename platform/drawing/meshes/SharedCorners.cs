using System.Runtime.InteropServices;

namespace Stage;

/// <summary>
/// Reduces the vertices of a mesh with flat faces to about a third. The graphics card takes the normal and colour of a face from its last
/// corner alone, so several faces can share a vertex for their other corners.
/// </summary>
internal static class SharedCorners
{
    private static int[] _table = new int[1024];
    private static bool[] _taken = new bool[1024];

    /// <summary>Whether every face has one normal and one colour.</summary>
    public static bool IsFaceted(ReadOnlySpan<MeshVertex> vertices, ReadOnlySpan<uint> indices)
    {
        for (var i = 0; i + 2 < indices.Length; i += 3)
        {
            ref readonly var a = ref vertices[(int)indices[i]];
            ref readonly var b = ref vertices[(int)indices[i + 1]];
            ref readonly var c = ref vertices[(int)indices[i + 2]];
            if (a.Normal != b.Normal || a.Normal != c.Normal || a.Color != b.Color || a.Color != c.Color)
                return false;
        }
        return true;
    }

    /// <summary>
    /// Finds vertices that faces can share. Writes them to the result, changes the indices accordingly and returns the number of vertices.
    /// </summary>
    public static int Find(ReadOnlySpan<MeshVertex> vertices, Span<uint> indices, ref MeshVertex[] result)
    {
        var size = (int)BitOperations.RoundUpToPowerOf2((uint)Math.Max(16, vertices.Length * 2));
        if (_table.Length < size)
            _table = new int[size];
        var table = _table.AsSpan(0, size);
        table.Clear();
        // The result never needs more vertices than one for each position and one for each face.
        var max = vertices.Length + indices.Length / 3;
        if (result.Length < max)
            result = new MeshVertex[max];
        if (_taken.Length < max)
            _taken = new bool[max];
        _taken.AsSpan(0, max).Clear();
        var count = 0;
        for (var i = 0; i + 2 < indices.Length; i += 3)
        {
            ref readonly var face = ref vertices[(int)indices[i]];
            var a = At(vertices[(int)indices[i]], result);
            var b = At(vertices[(int)indices[i + 1]], result);
            var c = At(vertices[(int)indices[i + 2]], result);
            // If the last vertex already holds the normal and colour of another face, rotates the corners so that a free vertex comes last.
            if (_taken[c])
                (a, b, c) = !_taken[a] ? (b, c, a) : !_taken[b] ? (c, a, b) : (a, b, c);
            if (_taken[c])
            {
                result[count] = result[c];
                c = count++;
            }
            _taken[c] = true;
            result[c].Normal = face.Normal;
            result[c].Color = face.Color;
            (indices[i], indices[i + 1], indices[i + 2]) = ((uint)a, (uint)b, (uint)c);
        }
        return count;

        int At(in MeshVertex vertex, MeshVertex[] known)
        {
            var place = vertex.Position;
            var bits = MemoryMarshal.Cast<Vector3, uint>(MemoryMarshal.CreateSpan(ref place, 1));
            var hash = unchecked((bits[0] * 0x9E3779B1u) ^ (bits[1] * 0x85EBCA77u) ^ (bits[2] * 0xC2B2AE3Du));
            hash ^= hash >> 15;
            for (var at = (int)(hash & (uint)(size - 1)); ; at = at + 1 & size - 1)
            {
                var found = _table[at] - 1;
                if (found < 0)
                {
                    known[count] = vertex;
                    _table[at] = count + 1;
                    return count++;
                }
                if (known[found].Position == vertex.Position && known[found].Coordinates == vertex.Coordinates)
                    return found;
            }
        }
    }
}
