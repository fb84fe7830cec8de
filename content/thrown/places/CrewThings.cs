namespace GameContent;

/// <summary>The film crew's things around the place where characters land: cameras, lamps, chairs and cables.</summary>
internal static class CrewThings
{
    /// <summary>Distance between two groups of the film crew's equipment along the course, in metres.</summary>
    private const float GroupSpacing = 12;

    /// <summary>Distance of the film crew's equipment from the middle of the course, in metres.</summary>
    private const float Offset = 9.4f;

    public static void Put(SceneBuilder s, SceneObject scenery, float distance)
    {
        s.Put("Cables", s.Shared($"mesh film cables {distance}", () => Cables(distance)), Paints.Matte, scenery).WithoutShadow();
        Mesh[] things = [Camera, Chair, Lamp, Chair];
        for (var (i, z) = (0, 18f); z < distance - 8; i++, z += GroupSpacing)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                s.Put(
                    "Crew",
                    things[(i + side + 1) % things.Length],
                    Paints.Matte,
                    scenery,
                    new Vector3(side * (Offset + i % 3 * 0.7f), 0, z + side * 1.5f),
                    new Vector3(0, side * -70, 0)
                );
    }

    /// <summary>Winding cables on the ground, held down by yellow tape.</summary>
    private static Mesh Cables(float distance)
    {
        const float step = 1.5f;
        var mesh = new MeshBuilder(941) { Variation = 0 };
        for (var cable = 0; cable < 2; cable++)
            for (var z = 12f; z < distance; z += step)
            {
                mesh.Paint(Palette.Dark).Beam(At(cable, z), At(cable, z + step), 0.16f, 0.08f);
                if ((int)(z / step) % 6 == cable * 2)
                    mesh.Paint(Palette.Yellow)
                        .Push().Move(At(cable, z)).Turn(0, cable * 25 - 20, 0)
                        .Box(default, new(0.8f, 0.1f, 0.24f))
                        .Pop();
            }
        return mesh.Build("film cables");

        static Vector3 At(int cable, float z) =>
            new((cable == 1 ? -1 : 1) * (10.6f + cable * 0.5f) + 0.7f * MathF.Sin(z * 0.21f + cable * 2), 0.05f, z);
    }

    private static Mesh Camera => ContentStore.Shared("mesh crew camera", static () =>
    {
        var mesh = new MeshBuilder(942) { Variation = 0.02f }.Paint(Palette.Yellow);
        foreach (var foot in (ReadOnlySpan<Vector3>)[new(-0.8f, 0, 0.6f), new(0.8f, 0, 0.6f), new(0, 0, -0.9f)])
            mesh.Rod(foot, new(0, 1.6f, 0), 0.07f, 6);
        return mesh.Push().Move(0, 2, 0).Scale(1.2f).Add(FilmTrolley.FilmCamera).Pop().Build("crew camera");
    });

    /// <summary>A director's chair.</summary>
    private static Mesh Chair => ContentStore.Shared("mesh crew chair", static () =>
    {
        var mesh = new MeshBuilder(945) { Variation = 0.02f }.Paint(Palette.WoodLight);
        foreach (var z in (ReadOnlySpan<float>)[-0.45f, 0.45f])
            mesh.Beam(new(-0.5f, 0, z), new(0.5f, 0.9f, z), 0.09f).Beam(new(0.5f, 0, z), new(-0.5f, 0.9f, z), 0.09f);
        foreach (var x in (ReadOnlySpan<float>)[-0.5f, 0.5f])
            mesh.Beam(new(x, 0.9f, -0.45f), new(x, 1.9f, -0.45f), 0.09f).Beam(new(x, 1.2f, -0.5f), new(x, 1.2f, 0.5f), 0.12f, 0.06f);
        return mesh.Paint(Palette.CarRed)
            .Box(new(0, 0.92f, 0), new(1, 0.06f, 0.95f))
            .Box(new(0, 1.65f, -0.45f), new(1.1f, 0.5f, 0.08f), 0.02f)
            .Build("crew chair");
    });

    private static Mesh Lamp => ContentStore.Shared("mesh crew lamp", static () =>
    {
        var mesh = new MeshBuilder(946) { Variation = 0.02f }.Paint(Palette.Dark);
        foreach (var foot in (ReadOnlySpan<Vector3>)[new(-0.7f, 0, 0.5f), new(0.7f, 0, 0.5f), new(0, 0, -0.8f)])
            mesh.Rod(foot, new(0, 1.4f, 0), 0.06f, 6);
        return mesh.Rod(new(0, 1.3f, 0), new(0, 2.5f, 0), 0.06f, 6)
            .Box(new(0, 2.8f, 0), new(1.2f, 0.9f, 0.5f), 0.08f)
            .Paint("FFF3C4")
            .Box(new(0, 2.8f, 0.27f), new(1, 0.7f, 0.05f))
            .Build("crew lamp");
    });
}
