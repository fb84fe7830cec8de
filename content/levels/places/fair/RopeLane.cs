namespace GameContent;

/// <summary>A lane between ropes on posts, as at a ticket counter. There is little room to steer until the ropes part.</summary>
internal static class RopeLane
{
    private const float SteeringRoom = 1.6f;
    private const float NarrowHalfWidth = 3.1f;
    private const float WideHalfWidth = 6.9f;

    /// <summary>The ropes have a post at every fourth point of the lane's path.</summary>
    private const int PostInterval = 4;

    private static readonly Color[] Pennants = [Palette.RailRed, Palette.Yellow, Palette.Cyan, Palette.White, Palette.Pink];

    /// <param name="parting">
    /// Indexes of two points of the path. At the first point, the space between the ropes begins to get wider. At the second one, the ropes
    /// end.
    /// </param>
    public static void Build(SceneBuilder s, SceneObject scenery, Vector3[] path, int start, (int From, int To) parting)
    {
        s.Put("Ropes", s.Shared("mesh rope lane", () => Ropes(path, start, parting)), Paints.Matte, scenery);
        var lane = s.Object("Lane", scenery);
        lane.Add<RigidMoveCustomPerLevel>().moveRangeMinMax = SteeringRoom;
        var opening = lane.Add<RigidMoveCustomArea>();
        opening.startRangeArea = s.Object("Parts", lane, path[parting.From]).Transform;
        opening.endRangeArea = s.Object("Open", lane, path[parting.To]).Transform;
        opening.endMoveRangeMinMax = SlopeCourse.Reach;
    }

    private static Mesh Ropes(Vector3[] path, int start, (int From, int To) parting)
    {
        var mesh = new MeshBuilder(841) { Variation = 0.02f };
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            for (var i = start; i <= parting.To; i += PostInterval)
            {
                Post(mesh, At(i, side));
                if (i + PostInterval <= parting.To)
                    Rope(mesh, At(i, side), At(i + PostInterval, side), i / 2 * 3);
            }
        }
        return mesh.Build("rope lane");

        Vector3 At(int i, int side)
        {
            var open = Maths.Clamp01((i - parting.From) / (float)(parting.To - parting.From));
            return path[i] + new Vector3(side * Maths.Lerp(NarrowHalfWidth, WideHalfWidth, Maths.Soften(open)), 0, 0);
        }
    }

    private static void Post(MeshBuilder mesh, Vector3 foot)
    {
        mesh.Paint(Palette.Dark).Cylinder(foot, 0.24f, 0.1f, 8);
        for (var i = 0; i < 4; i++)
            mesh.Paint(i % 2 == 0 ? Palette.White : Palette.RailRed).Cylinder(foot + new Vector3(0, 0.1f + i * 0.3f, 0), 0.09f, 0.3f, 8);
        mesh.Paint(Palette.Gold).Blob(foot + new Vector3(0, 1.4f, 0), 0.17f, 0, 2);
    }

    /// <summary>A sagging rope with pennants.</summary>
    private static void Rope(MeshBuilder mesh, Vector3 from, Vector3 to, int number)
    {
        const int pieces = 3;
        for (var i = 0; i < pieces; i++)
        {
            var a = On(i);
            var b = On(i + 1);
            mesh.Paint(Palette.Gold).Rod(a, b, 0.045f, 5);
            var left = Vector3.Lerp(a, b, 0.2f);
            var right = Vector3.Lerp(a, b, 0.8f);
            var tip = (a + b) / 2 - new Vector3(0, 0.55f, 0);
            mesh.Paint(Pennants[(number + i) % Pennants.Length]).Triangle(left, right, tip).Triangle(right, left, tip);
        }

        Vector3 On(int i)
        {
            var t = i / (float)pieces;
            return Vector3.Lerp(from, to, t) + new Vector3(0, 1.25f - t * (1 - t), 0);
        }
    }
}
