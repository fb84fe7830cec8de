namespace Platform.Tests.Drawing;

public sealed class MeshBuilderTests
{
    private static readonly Vector2[] Arrow = [new(0, 1), new(1, 0), new(1, -0.5f), new(0, 0.5f), new(-1, -0.5f), new(-1, 0)];

    public static TheoryData<string, Action<MeshBuilder>, float> Solids =>
        new()
        {
            { "box", b => b.Box(new(3, 1, 2), new(2, 4, 1)), 8 },
            { "bevelled box", b => b.Box(new(3, 1, 2), new(2, 4, 1), 0.1f), 7.86f },
            { "cylinder", b => b.Cylinder(new(1, 1, 1), 1, 2, 64), 6.27f },
            { "cone", b => b.Cone(default, 1, 3, 64), 3.137f },
            { "upside-down cone", b => b.Cylinder(default, 0, 3, 64, 1), 3.137f },
            { "blob", b => b.Blob(new(5, 0, 0), 1, 0, 3), 4.13f },
            { "beam", b => b.Beam(new(0, 0, 0), new(0, 10, 0), 0.5f, 0.2f), 1 },
            { "rod", b => b.Rod(new(1, 0, 0), new(1, 2, 2), 0.5f, 32), 2.207f },
            { "band", b => b.Ribbon([new(0, 0, 0), new(0, 0, 5), new(0, 0, 10)], 2, 0.5f), 10 },
            { "lathe", b => b.Lathe([new(0, 0), new(1, 0), new(1, 2), new(0, 2)], 64), 6.27f },
            { "lathe from above", b => b.Lathe([new(0, 2), new(1, 2), new(1, 0), new(0, 0)], 64), 6.27f },
            { "arrow", b => b.Plate(Arrow, 2), 2 },
            { "mirrored arrow", b => b.Scale(-1, 1, 1).Plate(Arrow, 2), 2 },
            { "arrow with a slanted rim", b => b.Plate(Arrow, 2, 0.1f), 1.93f },
            {
                "mesh in another place",
                b => b.Move(1, 2, 3).Turn(10, 20, 30).Scale(1, -2, 1).Add(new MeshBuilder().Box(default, Vector3.One).Build("")),
                2
            },
        };

    [Theory]
    [MemberData(nameof(Solids))]
    public void Solids_are_closed_and_face_outward(string name, Action<MeshBuilder> make, float volume)
    {
        var builder = new MeshBuilder();
        make(builder);
        var mesh = builder.Build(name);
        var sum = 0f;
        var area = Vector3.Zero;
        var triangles = mesh.Triangles;
        for (var i = 0; i < triangles.Length; i += 3)
        {
            var a = mesh.Vertices[triangles[i]];
            var b = mesh.Vertices[triangles[i + 1]];
            var c = mesh.Vertices[triangles[i + 2]];
            sum += Vector3.Dot(a, Vector3.Cross(b, c)) / 6;
            area += Vector3.Cross(b - a, c - a);
            Assert.True(Vector3.Dot(mesh.Normals[triangles[i]], Vector3.Cross(b - a, c - a)) > 0);
        }
        Assert.Equal(volume, sum, volume * 0.01f);
        Assert.True(area.Length() < 0.001f, $"The surface has a gap of {area}");
    }

    [Fact]
    public void Building_a_mesh_is_repeatable_and_uses_none_of_the_game_s_random_numbers()
    {
        Chance.Seed(5);
        var before = Chance.Value;
        Chance.Seed(5);
        var a = new MeshBuilder(3).Blob(default, 1).Build("a");
        var b = new MeshBuilder(3).Blob(default, 1).Build("b");
        Assert.Equal(a.Vertices, b.Vertices);
        Assert.Equal(a.Colors, b.Colors);
        Assert.Equal(before, Chance.Value);
    }
}
