namespace GameContent;

/// <summary>
/// A ramp to a target high above the ground. It launches every character who reaches its foot, even if he is sliding.
/// </summary>
internal static class Springboard
{
    public const float Width = 15;

    private const float ZoneHeight = 2.8f;
    private const float ZoneFront = 3;

    /// <param name="foot">Start of the ramp, relative to the target and before scaling.</param>
    /// <param name="top">Upper end of the ramp, relative to the target and before scaling.</param>
    /// <param name="targetHeight">Height above the ground at which the character hits the target.</param>
    public static SceneObject Put(
        SceneBuilder s,
        SceneObject goal,
        Vector3 foot,
        Vector3 top,
        float targetHeight,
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
        var rise = top - foot;
        var zone = s.Object("Spring", goal, (foot + top) / 2, new Vector3(-MathF.Atan2(rise.Y, rise.Z) * Maths.ToDegrees, 0, 0));
        // The zone that launches characters begins a little in front of the ramp.
        zone.AddZone(new Vector3(0, 0, -ZoneFront / 2), new Vector3(Width, ZoneHeight, rise.Length() + ZoneFront));
        // Choose the speed so that a character who is launched at the foot of the ramp is at his highest point when he reaches the
        // target.
        var up = MathF.Sqrt(2 * -PhysicsWorld.Gravity.Y * targetHeight * size);
        var seconds = up / -PhysicsWorld.Gravity.Y;
        var spring = zone.Add<TrampolineTrigger>();
        spring.ragdollVelocityAfterBounce = new Vector3(0, up, -foot.Z * size / seconds);
        spring.ragdollAngularVelocityMultiplierFactor = 1;
        spring.clipsOnTrigger = [ClipType.bounceCartoon];
        return board;
    }

    /// <summary>A ramp of boards between two rails. On it, arrows point up to the target between two rows of lamps.</summary>
    private static Mesh Build(Vector3 foot, Vector3 top, Color color, Color light)
    {
        var mesh = new MeshBuilder(992) { Variation = 0.02f };
        const int rows = 12;
        const float laneWidth = 8.4f;
        var line = new Vector3[rows + 1];
        for (var i = 0; i <= rows; i++)
            line[i] = Vector3.Lerp(foot, top, i / (float)rows);
        for (var i = 0; i < rows; i++)
        {
            mesh.Paint(i % 2 == 0 ? color : Color.Lerp(color, light, 0.22f)).Beam(line[i], line[i + 1], Width - 0.8f, 0.25f);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                mesh.Paint(i % 2 == 0 ? Palette.Yellow : Palette.RailRed)
                    .Blob(line[i] + new Vector3(side * (laneWidth / 2 + 0.5f), 0.25f, 0), 0.2f, 0, 0);
        }
        // A few large arrows lead to the target.
        var marks = new Vector3[8];
        for (var i = 0; i < marks.Length; i++)
            marks[i] = Vector3.Lerp(foot, top, i / (marks.Length - 1f));
        mesh.Move(0, 0.14f, 0)
            .Paint(Palette.RailRed)
            .Beam(foot, top, laneWidth, 0.06f)
            .Move(0, 0.06f, 0)
            .Paint(light)
            .Chevron(marks, laneWidth * 0.4f)
            .Move(0, -0.2f, 0);
        foreach (var side in (ReadOnlySpan<float>)[-Width / 2, Width / 2])
        {
            var edge = new Vector3(side, 0, 0);
            mesh.Paint(Palette.RailRed).Rod(foot + edge, top + edge, 0.35f, 8);
            for (var i = 1; i <= 3; i++)
            {
                var at = Vector3.Lerp(foot, top, i / 3f) + edge;
                mesh.Paint(Palette.Steel).Rod(at with { Y = 0 }, at, 0.2f, 6);
            }
        }
        return mesh.Build("springboard");
    }
}
