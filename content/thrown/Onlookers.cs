namespace GameContent;

/// <summary>Cheering people behind a rope beside the track. They face -z and have no colliders.</summary>
internal static class Onlookers
{
    private const float RopeLength = 12;
    private const float Spacing = 1.05f;

    /// <summary>Puts people behind ropes along both sides of the track.</summary>
    /// <param name="distance">Distance from the middle of the track to the ropes, in metres.</param>
    public static void Line(SceneBuilder s, SceneObject scenery, float distance, float from, float to)
    {
        var number = 0;
        for (var z = from + RopeLength / 2; z < to; z += RopeLength + 1)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                Put(s, scenery, new Vector3(side * distance, 0, z), side * 90, number++ % 2);
    }

    public static void Put(SceneBuilder s, SceneObject parent, Vector3 at, float turn, int kind)
    {
        // The rope belongs to the people, so that it disappears with them when they cover the player's character.
        var people = s.Put("Onlookers", People(kind), Paints.Crowd, parent, at, new Vector3(0, turn, 0)).WithoutShadow();
        s.Put("Rope", Rope, Paints.Matte, people);
    }

    private static Mesh People(int kind) => ContentStore.Shared($"mesh onlookers {kind}", () =>
    {
        var seed = (ulong)(401 + kind);
        var source = new ChanceSource((ulong)(411 + kind));
        var mesh = new MeshBuilder(seed) { Variation = 0.05f, Unseen = -Vector3.UnitY };
        var far = new MeshBuilder(seed) { Variation = 0.05f, Unseen = -Vector3.UnitY };
        for (var row = 0; row < 2; row++)
            for (var x = (row - RopeLength) / 2 + 0.5f; x < RopeLength / 2 - 0.3f; x += Spacing)
            {
                mesh.Push()
                    .Move(x + source.Range(-0.15f, 0.15f), 0, 0.7f + row * 1.1f + source.Range(-0.1f, 0.1f))
                    .Scale(source.Range(0.95f, 1.2f));
                far.Place = mesh.Place;
                Stands.AddFan(mesh, far, source, stands: true);
                mesh.Pop();
            }
        var people = mesh.Build($"onlookers {kind}", far);
        people.FarFrom = 38;
        people.IsFarWhenPlain = true;
        return people;
    });

    private static Mesh Rope => ContentStore.Shared("mesh onlookers rope", static () =>
    {
        const int posts = 4;
        const float step = RopeLength / posts;
        const float high = 0.95f;
        var mesh = new MeshBuilder(421) { Variation = 0.02f };
        for (var i = 0; i <= posts; i++)
        {
            var x = i * step - RopeLength / 2;
            mesh.Paint(Palette.Gold).Cylinder(new(x, 0, 0), 0.08f, high + 0.1f, 6).Cylinder(new(x, 0, 0), 0.24f, 0.08f, 8);
            if (i < posts)
                mesh.Paint(Palette.RailRed)
                    .Rod(new(x, high, 0), new(x + step / 2, high - 0.25f, 0), 0.06f, 5)
                    .Rod(new(x + step / 2, high - 0.25f, 0), new(x + step, high, 0), 0.06f, 5);
        }
        return mesh.Build("onlookers rope");
    });
}
