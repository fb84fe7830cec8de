namespace GameContent;

/// <summary>Whether a thing, as it is drawn, stands on a way. Most have no collider, or a simpler one.</summary>
internal static class Sightline
{
    public static bool Meets(MeshKind thing, Vector3 from, Vector3 way)
    {
        var line = Bounds.Between(Vector3.Min(from, from + way), Vector3.Max(from, from + way));
        if (thing.Mesh is not { } mesh || !thing.Bounds.Overlaps(line) || !Matrix4x4.Invert(thing.Transform.WorldMatrix, out var back))
            return false;
        from = Vector3.Transform(from, back);
        way = Vector3.TransformNormal(way, back);
        var points = mesh.Vertices;
        for (var slot = 0; slot < mesh.SlotCount; slot++)
        {
            var corners = mesh.GetTriangles(slot);
            for (var i = 0; i + 2 < corners.Length; i += 3)
                if (Meets(from, way, points[corners[i]], points[corners[i + 1]], points[corners[i + 2]]))
                    return true;
        }
        return false;
    }

    private static bool Meets(Vector3 from, Vector3 way, Vector3 a, Vector3 b, Vector3 c)
    {
        var u = b - a;
        var v = c - a;
        var across = Vector3.Cross(way, v);
        var size = Vector3.Dot(u, across);
        // From behind, faces are not seen.
        if (size < 1e-9f)
            return false;
        var to = from - a;
        var x = Vector3.Dot(to, across) / size;
        var over = Vector3.Cross(to, u);
        var y = Vector3.Dot(way, over) / size;
        return x >= 0 && y >= 0 && x + y <= 1 && Vector3.Dot(v, over) / size is >= 0 and <= 1;
    }
}
