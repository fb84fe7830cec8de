namespace GameContent;

/// <summary>Makes copies of meshes in other colours.</summary>
internal static class Recolouring
{
    /// <param name="paint">Returns the new colour of a vertex, given the vertex's position and old colour.</param>
    public static Mesh Recoloured(this Mesh mesh, string name, Func<Vector3, Color, Color> paint)
    {
        var colors = new Color[mesh.Colors.Length];
        for (var i = 0; i < colors.Length; i++)
            colors[i] = paint(mesh.Vertices[i], mesh.Colors[i]);
        var copy = new Mesh($"{mesh.Name} {name}")
        {
            Vertices = mesh.Vertices,
            Normals = mesh.Normals,
            TextureCoordinates = mesh.TextureCoordinates,
            Colors = colors,
            Far = mesh.Far?.Recoloured(name, paint),
            FarFrom = mesh.FarFrom,
            IsFarWhenPlain = mesh.IsFarWhenPlain,
        };
        for (var i = 0; i < mesh.SlotCount; i++)
            copy.SetTriangles(i, mesh.GetTriangles(i));
        return copy;
    }

    /// <summary>Turns red, yellow and green into blue, as dark or light as before.</summary>
    public static Mesh InBlue(this Mesh mesh) => mesh.Recoloured("in blue", static (_, color) =>
        Math.Max(color.R, color.G) is var strong && color.B < 0.4f * strong ? new Color(color.B, 0.42f * strong, strong, color.A) : color);
}
