namespace Stage;

/// <summary>
/// Makes low-poly meshes: every triangle has its own normal and colour. Brightness varies a little from
/// triangle to triangle, from a seed of the builder's own, so the same code always gives the same mesh.
/// </summary>
public sealed class MeshBuilder
{
    public MeshBuilder(ulong seed = 1)
    {
    }

    /// <summary>Colour of what follows.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>How much brightness varies between triangles.</summary>
    public float Variation { get; set; } = 0.07f;

    /// <summary>Material slot of what follows.</summary>
    public int Slot { get; set; }

    /// <summary>Joint that what follows is bound to; -1: none.</summary>
    public int Joint { get; set; } = -1;

    public int TriangleCount => 0;

    /// <summary>Saves the current place; <see cref="Pop"/> returns to it.</summary>
    public MeshBuilder Push() => this;

    public MeshBuilder Pop() => this;

    public MeshBuilder Move(float x, float y, float z) => this;

    public MeshBuilder Move(Vector3 by) => this;

    public MeshBuilder Turn(float x, float y, float z) => this;

    public MeshBuilder Scale(float x, float y, float z) => this;

    public MeshBuilder Scale(float by) => this;

    /// <summary>Corners clockwise seen from the front.</summary>
    public MeshBuilder Triangle(Vector3 a, Vector3 b, Vector3 c) => this;

    public MeshBuilder Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d) => this;

    public MeshBuilder Box(Vector3 center, Vector3 size, float bevel = 0) => this;

    /// <summary>Stands on the given point, along y. Different radii make a cone.</summary>
    public MeshBuilder Cylinder(Vector3 foot, float radius, float height, int sides = 8, float? topRadius = null) => this;

    public MeshBuilder Cone(Vector3 foot, float radius, float height, int sides = 8) => this;

    /// <summary>A ball of triangles with uneven corners: leaves, rocks, clouds.</summary>
    public MeshBuilder Blob(Vector3 center, Vector3 radius, float jitter = 0.12f, int detail = 1) => this;

    /// <summary>A bar between two points.</summary>
    public MeshBuilder Beam(Vector3 from, Vector3 to, float width, float? height = null) => this;

    /// <summary>A band along a line; up may change from point to point.</summary>
    public MeshBuilder Ribbon(ReadOnlySpan<Vector3> line, float width, float thickness = 0) => this;

    /// <summary>A skin over closed cross-sections of equal corner count.</summary>
    public MeshBuilder Loft(IReadOnlyList<Vector3[]> sections, bool closeEnds = true) => this;

    /// <summary>Turns a profile of (radius, height) about the y axis: wheels, balloons, posts.</summary>
    public MeshBuilder Lathe(ReadOnlySpan<Vector2> profile, int sides = 12) => this;

    /// <summary>A flat outline in the xy plane, given clockwise seen from -z, with a thickness along z.</summary>
    public MeshBuilder Plate(ReadOnlySpan<Vector2> outline, float thickness, float bevel = 0) => this;

    /// <summary>Another mesh at the current place.</summary>
    public MeshBuilder Add(Mesh mesh) => this;

    /// <summary>Another form: how far the point moves at weight 100.</summary>
    public MeshBuilder Shape(string name, Func<Vector3, Vector3> move) => this;

    public Mesh Build(string name) => new(name);
}
