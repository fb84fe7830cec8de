/*
 * Builds spheres by starting from a solid with 20 triangles and splitting each triangle into four
 * per level of detail. Of returns a cached result or has Make build it, which in turn asks Of for
 * the next coarser level. Callers share the cached arrays, so they must not change them.
 */
using System.Collections.Concurrent;

namespace Stage;

/// <summary>Spheres of radius 1, made of triangles of similar size.</summary>
internal static class Icosphere
{
    private static readonly ConcurrentDictionary<int, (Vector3[] Points, int[] Triangles)> Known = new();

    private static readonly int[] First =
    [
        0, 11, 5, 0, 5, 1, 0, 1, 7, 0, 7, 10, 0, 10, 11, 1, 5, 9, 5, 11, 4, 11, 10, 2, 10, 7, 6, 7, 1, 8,
        3, 9, 4, 3, 4, 2, 3, 2, 6, 3, 6, 8, 3, 8, 9, 4, 9, 5, 2, 4, 11, 6, 2, 10, 8, 6, 7, 9, 8, 1,
    ];

    /// <summary>
    /// Detail is clamped to 0 to 4, so the largest sphere has 20 * 4^4 = 5120 triangles.
    /// </summary>
    public static (Vector3[] Points, int[] Triangles) Of(int detail) => Known.GetOrAdd(Math.Clamp(detail, 0, 4), static d => Make(d));

    private static (Vector3[], int[]) Make(int detail)
    {
        if (detail == 0)
        {
            const float t = 1.618034f;
            Vector3[] corners =
            [
                new(-1, t, 0), new(1, t, 0), new(-1, -t, 0), new(1, -t, 0), new(0, -1, t), new(0, 1, t),
                new(0, -1, -t), new(0, 1, -t), new(t, 0, -1), new(t, 0, 1), new(-t, 0, -1), new(-t, 0, 1),
            ];
            return (Array.ConvertAll(corners, Vector3.Normalize), First);
        }
        var (coarse, triangles) = Of(detail - 1);
        // Copies the coarse points, which keeps the cached array intact and their indices valid.
        var points = new List<Vector3>(coarse);
        var middles = new Dictionary<(int, int), int>();
        var result = new int[triangles.Length * 4];
        for (int i = 0, o = 0; i < triangles.Length; i += 3)
        {
            var a = triangles[i];
            var b = triangles[i + 1];
            var c = triangles[i + 2];
            var ab = Middle(a, b);
            var bc = Middle(b, c);
            var ca = Middle(c, a);
            foreach (var corner in (ReadOnlySpan<int>)[a, ab, ca, b, bc, ab, c, ca, bc, ab, bc, ca])
                result[o++] = corner;
        }
        return ([.. points], result);

        int Middle(int a, int b)
        {
            // Neighbouring triangles run along their common edge in opposite directions. Sorting
            // makes (11, 0) and (0, 11) one key, so they share one middle point.
            var key = (Math.Min(a, b), Math.Max(a, b));
            if (!middles.TryGetValue(key, out var at))
            {
                middles[key] = at = points.Count;
                // Normalising pushes the middle of the edge out to radius 1.
                points.Add(Vector3.Normalize(points[a] + points[b]));
            }
            return at;
        }
    }
}
