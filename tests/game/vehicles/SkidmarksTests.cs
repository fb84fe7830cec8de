namespace Game.Tests.Vehicles;

public class SkidmarksTests
{
    private static Skidmarks Make(GameRun run, int maxMarks = 1024)
    {
        Skidmarks marks = null!;
        run.Load(s =>
        {
            marks = s.Object("Marks").Add<MeshRenderer>().Object.Add<Skidmarks>();
            marks.maxMarks = maxMarks;
            marks.defaultUp = Vector3.UnitY;
        });
        return marks;
    }

    [Theory]
    [InlineData(0.05f, 1, 0)]
    [InlineData(0.15f, 1, 1)]
    [InlineData(0.15f, 0, 1)]
    [InlineData(0.15f, -0.1f, -1)]
    public void Skid_mark_gets_a_new_point_only_after_some_distance(float distance, float intensity, int index)
    {
        using var run = FreshRun.Start();
        var marks = Make(run);
        var first = marks.AddSkidMark(Vector3.Zero, 1, -1);
        Assert.Equal(index, marks.AddSkidMark(new Vector3(0, 0, distance), intensity, first));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 0)]
    [InlineData(-1, -1)]
    public void Skid_marks_lie_on_the_road_and_face_up(float x, float z)
    {
        using var run = FreshRun.Start();
        var marks = Make(run);
        var last = -1;
        for (var i = 0; i < 3; i++)
            last = marks.AddSkidMark(new Vector3(x, 0, z) * i, 1, last);
        run.Step();
        var mesh = marks.Get<MeshRenderer>()!.Mesh!;
        // The first piece of a skid mark has no length, so skip it.
        for (var i = 6; i < 12; i += 3)
        {
            var a = mesh.Vertices[mesh.Triangles[i]];
            var b = mesh.Vertices[mesh.Triangles[i + 1]];
            var c = mesh.Vertices[mesh.Triangles[i + 2]];
            Assert.Equal(0.02f, a.Y, 0.0001f);
            Assert.True(Vector3.Cross(b - a, c - a).Y > 0);
        }
    }

    [Fact]
    public void Old_skid_marks_are_replaced_and_stay_away_after_a_clear()
    {
        using var run = FreshRun.Start();
        var marks = Make(run, maxMarks: 8);
        var mesh = marks.Get<MeshRenderer>()!.Mesh!;
        var last = -1;
        for (var i = 0; i < 20; i++)
            last = marks.AddSkidMark(new Vector3(0, 0, i), 1, last);
        run.Step();
        Assert.Equal(6, Drawn());
        Assert.All(mesh.Vertices.Take(24), static v => Assert.InRange(v.Z, 12, 19));
        marks.ClearSkidmarks();
        last = marks.AddSkidMark(new Vector3(5, 0, 0), 1, last);
        marks.AddSkidMark(new Vector3(5, 0, 1), 1, last);
        run.Step();
        Assert.Equal(1, Drawn());

        int Drawn() => mesh.Triangles.Chunk(6).Count(static quad => quad.Distinct().Count() == 4);
    }
}
