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
    public static void Put(SceneBuilder s, SceneObject goal, Vector3 foot, Vector3 top, float aim, float size, Color color, Color light)
    {
        s.Put("Springboard", s.Shared($"mesh springboard {foot} {top}", () => Build(foot, top, color, light)), Paints.Gloss, goal);
        var way = top - foot;
        var slope = s.Object("Spring", goal, (foot + top) / 2, new Vector3(-MathF.Atan2(way.Y, way.Z) * Maths.ToDegrees, 0, 0));
        // It begins a little before its foot.
        slope.AddZone(new Vector3(0, 0, -Before / 2), new Vector3(Width, Thick, way.Length() + Before));
        // Who comes to its foot is at the top of his flight when he is at the target.
        var up = MathF.Sqrt(2 * -PhysicsWorld.Gravity.Y * aim * size);
        var seconds = up / -PhysicsWorld.Gravity.Y;
        var spring = slope.Add<TrampolineTrigger>();
        (spring.ragdollVelocityAfterBounce, spring.ragdollAngularVelocityMultiplierFactor, spring.clipsOnTrigger) = (new Vector3(0, up, -foot.Z * size / seconds), 1, [ClipType.bounceCartoon]);
    }

    /// <summary>Cloth between two rails, with arrows up to the target, on springs.</summary>
    private static Mesh Build(Vector3 foot, Vector3 top, Color color, Color light)
    {
        var mesh = new MeshBuilder(992) { Variation = 0.02f };
        const int rows = 6;
        for (var i = 0; i < rows; i++)
        {
            var (from, to) = (Vector3.Lerp(foot, top, i / (float)rows), Vector3.Lerp(foot, top, (i + 1f) / rows));
            mesh.Paint(i % 2 == 0 ? color : light).Beam(from, to, Width - 0.8f, 0.25f);
            if (i % 2 == 1)
                continue;
            var (lift, side) = (new Vector3(0, 0.2f, 0), new Vector3(2.2f, 0, 0));
            mesh.Paint(Palette.Yellow);
            foreach (var x in (ReadOnlySpan<float>)[-4, 0, 4])
                mesh.Face(-Vector3.UnitY, new Vector3(x, 0, 0) + to + lift, new Vector3(x, 0, 0) + from + lift + side / 2, new Vector3(x, 0, 0) + from + lift - side / 2);
        }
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
