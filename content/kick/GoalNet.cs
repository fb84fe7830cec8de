namespace GameContent;

/// <summary>A goal, open toward -z. Balls that fly in stay there.</summary>
internal static class GoalNet
{
    public const float HalfWidth = 6.5f;
    public const float Height = 4.4f;

    private const float Depth = 3.4f;

    /// <param name="posts">Colour of the posts. If null, there are no posts, because something else serves as the goal.</param>
    public static SceneTarget Put(SceneBuilder s, SceneObject place, Color? posts)
    {
        var goal = posts is { } color ? s.Put("Goal", Frame(color), Paints.Gloss, place) : s.Object("Goal", place);
        AddSide(new(0, Height / 2, Depth), new(2 * HalfWidth, Height, 0.2f));
        AddSide(new(0, Height, Depth / 2), new(2 * HalfWidth, 0.2f, Depth));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            AddSide(new(side * HalfWidth, Height / 2, Depth / 2), new(0.3f, Height, Depth));
        // Add the zone in which a ball counts as a goal. It begins one radius behind the goal line, so a ball touches it as soon as its
        // middle has crossed the line. Distant goals are enlarged, but balls are not.
        var start = Balls.Radius / place.Transform.Scale.Z;
        var inside = s.Object("Inside", goal, new Vector3(0, Height / 2, (Depth + start) / 2));
        inside.AddZone(new Vector3(2 * HalfWidth - 0.5f, Height, Depth - start));
        var target = inside.Add<SceneTarget>();
        target.dontDisableSceneObject = true;
        target.clampRigidVelocity = true;
        target.clampVelocityFactor = new Vector3(0.35f);
        target.overrideEndPos = s.Object("Line", goal, new Vector3(0, Height / 2, 0)).Transform;
        if (posts != null)
        {
            AddCannons(s, goal, target);
            target.OnHitEvent.Bind(s.Put("Web", Net, Paints.Gloss, goal).Add<NetSwing>(), static n => n.Begin());
        }
        target.OnHitEvent.Bind(goal, static _ => SfxManager.Instance?.PlaySound(ClipType.fanfare));
        return target;

        void AddSide(Vector3 middle, Vector3 size) => s.Object("Net", goal, middle).Add<BoxCollider>().Size = size;
    }

    /// <summary>Adds cannons on both sides of the goal that shoot confetti when it is hit.</summary>
    public static void AddCannons(SceneBuilder s, SceneObject place, SceneTarget target)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            target.OnHitEvent.Bind(
                PartyLooks.ConfettiCannon(
                    s.Object("Cannon", place, new Vector3(side * (HalfWidth + 1), 0, 0), new Vector3(-70, side * -30, 0)),
                    260
                ),
                static c => c.Play()
            );
    }

    public static Mesh WithNet(Color posts) => ContentStore.Shared($"mesh goal {posts}", () =>
    {
        var mesh = new MeshBuilder(865) { Variation = 0 };
        AddFrame(mesh, posts);
        AddNet(mesh);
        return mesh.Build("goal");
    });

    private static Mesh Frame(Color posts) => ContentStore.Shared($"mesh goal frame {posts}", () =>
    {
        var mesh = new MeshBuilder(865) { Variation = 0 };
        AddFrame(mesh, posts);
        return mesh.Build("goal frame");
    });

    private static Mesh Net => ContentStore.Shared("mesh goal web", static () =>
    {
        var mesh = new MeshBuilder(865) { Variation = 0 };
        AddNet(mesh);
        return mesh.Build("goal web");
    });

    private static void AddFrame(MeshBuilder mesh, Color posts)
    {
        mesh.Paint(posts).Rod(new(-HalfWidth, Height, 0), new(HalfWidth, Height, 0), 0.16f, 8);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Rod(new(side * HalfWidth, 0, 0), new(side * HalfWidth, Height, 0), 0.16f, 8)
                .Rod(new(side * HalfWidth, Height, 0), new(side * HalfWidth, 0, Depth), 0.07f, 6);
    }

    private static void AddNet(MeshBuilder mesh)
    {
        mesh.Paint(Palette.White);
        for (var i = 0; i <= 16; i++)
        {
            var x = (i / 8f - 1) * HalfWidth;
            mesh.Rod(new(x, Height, 0), new(x, Height * 0.94f, Depth * 0.7f), 0.025f, 4)
                .Rod(new(x, Height * 0.94f, Depth * 0.7f), new(x, 0, Depth), 0.025f, 4);
        }
        for (var i = 0; i < 6; i++)
        {
            var y = i * Height * 0.94f / 5;
            var z = Depth - i * Depth * 0.3f / 5;
            mesh.Rod(new(-HalfWidth, y, z), new(HalfWidth, y, z), 0.025f, 4);
        }
    }
}
