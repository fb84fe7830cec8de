namespace GameContent;

/// <summary>Leads up to a target that is high above the ground: whoever gets as far as this, even sliding, is thrown up to it.</summary>
internal static class Springboard
{
    public const float Width = 15;

    private const float Thick = 2.8f;
    private const float Before = 3;

    /// <param name="foot">Where it begins, seen from the target. Its scale is that of the goal.</param>
    /// <param name="top">Where it ends.</param>
    /// <param name="aim">How high above the ground he meets the target.</param>
    public static SceneObject Put(
        SceneBuilder s,
        SceneObject goal,
        Vector3 foot,
        Vector3 top,
        float aim,
        float size,
        Color color,
        Color light
    )
    {
        var board = s.Put(
            "Springboard",
            s.Shared($"mesh springboard {foot} {top}", () => Build(foot, top, color, light)),
            Paints.Gloss,
            goal
        );
        var way = top - foot;
        var slope = s.Object("Spring", goal, (foot + top) / 2, new Vector3(-MathF.Atan2(way.Y, way.Z) * Maths.ToDegrees, 0, 0));
        // It begins a little before its foot.
        slope.AddZone(new Vector3(0, 0, -Before / 2), new Vector3(Width, Thick, way.Length() + Before));
        // Who comes to its foot is at the top of his flight when he is at the target.
        var up = MathF.Sqrt(2 * -PhysicsWorld.Gravity.Y * aim * size);
        var seconds = up / -PhysicsWorld.Gravity.Y;
        var spring = slope.Add<TrampolineTrigger>();
        spring.ragdollVelocityAfterBounce = new Vector3(0, up, -foot.Z * size / seconds);
        spring.ragdollAngularVelocityMultiplierFactor = 1;
        spring.clipsOnTrigger = [ClipType.bounceCartoon];
        return board;
    }

    /// <summary>Boards between two rails, with a lane of arrows up to the target and lamps beside it, on springs.</summary>
    private static Mesh Build(Vector3 foot, Vector3 top, Color color, Color light)
    {
        var mesh = new MeshBuilder(992) { Variation = 0.02f };
        const int rows = 12;
        const float lane = 8.4f;
        var line = new Vector3[rows + 1];
        for (var i = 0; i <= rows; i++)
            line[i] = Vector3.Lerp(foot, top, i / (float)rows);
        for (var i = 0; i < rows; i++)
        {
            mesh.Paint(i % 2 == 0 ? color : Color.Lerp(color, light, 0.22f)).Beam(line[i], line[i + 1], Width - 0.8f, 0.25f);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                mesh.Paint(i % 2 == 0 ? Palette.Yellow : Palette.RailRed)
                    .Blob(line[i] + new Vector3(side * (lane / 2 + 0.5f), 0.25f, 0), 0.2f, 0, 0);
        }
        // Few and large: they lead to the target, and pass right below him.
        var marks = new Vector3[8];
        for (var i = 0; i < marks.Length; i++)
            marks[i] = Vector3.Lerp(foot, top, i / (marks.Length - 1f));
        mesh.Move(0, 0.14f, 0)
            .Paint(Palette.RailRed)
            .Beam(foot, top, lane, 0.06f)
            .Move(0, 0.06f, 0)
            .Paint(light)
            .Chevron(marks, lane * 0.4f)
            .Move(0, -0.2f, 0);
        foreach (var side in (ReadOnlySpan<float>)[-Width / 2, Width / 2])
        {
            var aside = new Vector3(side, 0, 0);
            mesh.Paint(Palette.RailRed).Rod(foot + aside, top + aside, 0.35f, 8);
            for (var i = 1; i <= 3; i++)
            {
                var at = Vector3.Lerp(foot, top, i / 3f) + aside;
                mesh.Paint(Palette.Steel).Rod(at with { Y = 0 }, at, 0.2f, 6);
            }
        }
        return mesh.Build("springboard");
    }
}
