/*
 * Splits a convex mesh into the cells around random points. Of scatters the points and, for each
 * one, starts from the whole surface as loose polygons and lets Cut slice it at the plane halfway
 * to each other point. What is left is rebuilt as a mesh around its own Middle. Cut closes the
 * surface after slicing, so the next cut also slices the new face. Closing sorts corners by angle
 * around a centre, which relies on the solid being convex.
 */
namespace Stage;

/// <summary>Breaks convex solids into convex pieces, for targets and walls.</summary>
public static class Shards
{
    /// <summary>Cuts a box around the origin.</summary>
    public static Shard[] OfBox(Vector3 size, int pieces, Color color, ulong seed = 1) =>
        Of(new MeshBuilder(seed) { Color = color, Variation = 0 }.Box(Vector3.Zero, size).Build("solid"), pieces, seed);

    /// <summary>Each piece is what lies nearer to its own random point than to all others.</summary>
    public static Shard[] Of(Mesh solid, int pieces, ulong seed = 1)
    {
        var chance = new ChanceSource(seed);
        var (center, extents) = (solid.Bounds.Center, solid.Bounds.Extents);
        // Zero or a negative number of pieces still gives one site, and with no other site to cut
        // against the solid stays uncut.
        var sites = new Vector3[Math.Max(1, pieces)];
        for (var i = 0; i < sites.Length; i++)
            sites[i] = center + extents * 0.92f * new Vector3(chance.Range(-1f, 1f), chance.Range(-1f, 1f), chance.Range(-1f, 1f));
        var color = solid.Colors.Length > 0 ? solid.Colors[0] : Color.White;
        var result = new List<Shard>(sites.Length);
        for (var i = 0; i < sites.Length; i++)
        {
            var faces = FacesOf(solid);
            for (var j = 0; j < sites.Length && faces.Count > 0; j++)
                if (i != j)
                    Cut(faces, (sites[i] + sites[j]) / 2, Maths.Normalise(sites[j] - sites[i]));
            // Fewer than four faces cannot enclose a volume, so the cell is dropped and the result
            // can hold fewer shards than were asked for.
            if (faces.Count < 4)
                continue;
            var middle = Middle(faces);
            var builder = new MeshBuilder(seed + (ulong)i) { Color = color };
            builder.Move(-middle);
            foreach (var face in faces)
                builder.Polygon(face);
            result.Add(new Shard(builder.Build($"{solid.Name} {i}"), middle));
        }
        return [.. result];
    }

    private static List<Vector3[]> FacesOf(Mesh solid)
    {
        var faces = new List<Vector3[]>();
        for (var slot = 0; slot < solid.SlotCount; slot++)
        {
            var triangles = solid.GetTriangles(slot);
            for (var i = 0; i + 2 < triangles.Length; i += 3)
                faces.Add([solid.Vertices[triangles[i]], solid.Vertices[triangles[i + 1]], solid.Vertices[triangles[i + 2]]]);
        }
        return faces;
    }

    /// <summary>Takes away what lies ahead of the plane and closes the wound.</summary>
    private static void Cut(List<Vector3[]> faces, Vector3 point, Vector3 normal)
    {
        var rim = new List<Vector3>();
        var kept = new List<Vector3>();
        // Runs backwards because RemoveAt shifts only the later faces, which are already done.
        for (var f = faces.Count - 1; f >= 0; f--)
        {
            var face = faces[f];
            kept.Clear();
            for (var i = 0; i < face.Length; i++)
            {
                var (a, b) = (face[i], face[(i + 1) % face.Length]);
                var (da, db) = (Vector3.Dot(a - point, normal), Vector3.Dot(b - point, normal));
                if (da <= 0)
                    kept.Add(a);
                // Past this check one distance is above zero and the other is not, so da - db
                // cannot be zero. With da = 1 and db = -3 the crossing lies 1 / 4 of the way from
                // a to b.
                if (da <= 0 == db <= 0)
                    continue;
                var crossing = a + (b - a) * (da / (da - db));
                kept.Add(crossing);
                rim.Add(crossing);
            }
            if (kept.Count < 3)
                faces.RemoveAt(f);
            else
                faces[f] = [.. kept];
        }
        if (rim.Count < 3)
            return;
        var middle = Vector3.Zero;
        foreach (var corner in rim)
            middle += corner / rim.Count;
        var right = Maths.Normalise(rim[0] - middle);
        var up = Vector3.Cross(normal, right);
        // Faces that share a cut edge each report its crossing. Sorting by angle puts such copies
        // side by side, so that the loop below can drop corners closer than 0.0001 to their
        // neighbour.
        rim.Sort((a, b) => Angle(a).CompareTo(Angle(b)));
        for (var i = rim.Count - 1; i > 0; i--)
            if (Vector3.DistanceSquared(rim[i], rim[i - 1]) < 1e-8f)
                rim.RemoveAt(i);
        if (rim.Count >= 3)
            faces.Add([.. rim]);

        float Angle(Vector3 corner) => MathF.Atan2(Vector3.Dot(corner - middle, up), Vector3.Dot(corner - middle, right));
    }

    private static Vector3 Middle(List<Vector3[]> faces)
    {
        // A corner counts once for each face that uses it, so this is not the centre of mass. The
        // list must not be empty, which the check for four faces in Of ensures.
        var (sum, count) = (Vector3.Zero, 0);
        foreach (var face in faces)
            foreach (var corner in face)
            {
                sum += corner;
                count++;
            }
        return sum / count;
    }
}
