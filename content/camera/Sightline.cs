namespace GameContent;

/// <summary>Tells whether a line hits an object's mesh. Most objects have no collider, or only a rough one.</summary>
internal static class Sightline
{
    public static bool Crosses(MeshKind thing, Vector3 from, Vector3 offset)
    {
        var line = Bounds.Between(Vector3.Min(from, from + offset), Vector3.Max(from, from + offset));
        if (thing.Mesh is not { } mesh || !thing.Bounds.Overlaps(line) || !Matrix4x4.Invert(thing.Transform.WorldMatrix, out var back))
            return false;
        from = Vector3.Transform(from, back);
        offset = Vector3.TransformNormal(offset, back);
        var points = mesh.Vertices;
        for (var slot = 0; slot < mesh.SlotCount; slot++)
        {
            var corners = mesh.GetTriangles(slot);
            for (var i = 0; i + 2 < corners.Length; i += 3)
                if (Crosses(from, offset, points[corners[i]], points[corners[i + 1]], points[corners[i + 2]]))
                    return true;
        }
        return false;
    }

    private static bool Crosses(Vector3 from, Vector3 offset, Vector3 a, Vector3 b, Vector3 c)
    {
        var u = b - a;
        var v = c - a;
        var across = Vector3.Cross(offset, v);
        var determinant = Vector3.Dot(u, across);
        // Ignore faces that are seen from behind, because they are invisible.
        if (determinant < 1e-9f)
            return false;
        var toStart = from - a;
        var x = Vector3.Dot(toStart, across) / determinant;
        var over = Vector3.Cross(toStart, u);
        var y = Vector3.Dot(offset, over) / determinant;
        return x >= 0 && y >= 0 && x + y <= 1 && Vector3.Dot(v, over) / determinant is >= 0 and <= 1;
    }
}
