namespace GameContent;

/// <summary>Meshes of the vehicles that push a character. Their fronts are toward +z.</summary>
internal static class PusherArt
{
    public static Mesh Car(CarShape shape) => ContentStore.Shared("mesh pusher " + shape.Name, () =>
    {
        var whole = new MeshBuilder();
        Icons.AddCar(whole, shape);
        return whole.Build(shape.Name);
    });

    /// <summary>The platform on which the pushing vehicle stands, to the right of the character.</summary>
    public static Mesh Stage(float high) => ContentStore.Shared("mesh pusher stage", () =>
    {
        const int fields = 8;
        const float left = 0.8f;
        const float wide = 0.33f;
        const float near = -0.5f;
        const float far = 1.9f;
        var mesh = new MeshBuilder(922) { Variation = 0.02f };
        mesh.Paint(Palette.RailRed).Box(new(left + fields * wide / 2, high / 2, (near + far) / 2), new(fields * wide, high, far - near));
        for (var i = 0; i < fields; i++)
            mesh.Paint(i % 2 == 0 ? Palette.Yellow : Palette.Dark)
                .Box(new(left + (i + 0.5f) * wide, high - 0.1f, near), new(wide, 0.24f, 0.1f));
        return mesh.Build("pusher stage");
    });

    public static Mesh Ambulance => ContentStore.Shared("mesh ambulance", static () =>
    {
        var mesh = new MeshBuilder(921) { Variation = 0.02f };
        mesh.Paint(Palette.White)
            .Box(new(0, 1.55f, -0.6f), new(2.1f, 2.1f, 3.4f), 0.14f)
            .Box(new(0, 1, 1.7f), new(2, 1, 1.4f), 0.16f)
            .Box(new(0, 1.75f, 1.15f), new(1.9f, 0.9f, 0.7f), 0.12f);
        mesh.Paint(Palette.CarRed).Box(new(0, 1.05f, -0.6f), new(2.14f, 0.3f, 3.42f)).Box(new(0, 0.95f, 1.7f), new(2.04f, 0.2f, 1.42f));
        mesh.Paint(Palette.Navy).Box(new(0, 1.85f, 1.48f), new(1.7f, 0.6f, 0.12f), 0.03f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            AddHeart(mesh, new(side * 1.07f, 1.95f, -0.7f), 90, 1.3f);
            mesh.Paint(side < 0 ? Palette.SteelBlue : Palette.CarRed).Box(new(side * 0.5f, 2.72f, 0.7f), new(0.6f, 0.24f, 0.36f), 0.08f);
            mesh.Paint("FFF0C0").Box(new(side * 0.7f, 0.95f, 2.42f), new(0.36f, 0.26f, 0.06f), 0.02f);
            foreach (var z in (ReadOnlySpan<float>)[-1.5f, 1.5f])
                mesh.Paint(Palette.Tyre)
                    .Rod(new(side * 0.75f, 0.42f, z), new(side * 1.08f, 0.42f, z), 0.42f, 12)
                    .Paint(Palette.Steel)
                    .Rod(new(side * 1.08f, 0.42f, z), new(side * 1.1f, 0.42f, z), 0.2f, 8);
        }
        AddHeart(mesh, new(0, 1.95f, -2.33f), 0, 1.3f);
        return mesh.Build("ambulance");
    });

    /// <summary>Adds the red heart that is the clinic's sign.</summary>
    /// <param name="turn">Rotation around the vertical axis, in degrees. 0 is for a wall that faces -z.</param>
    /// <param name="size">Width in metres.</param>
    public static void AddHeart(MeshBuilder mesh, Vector3 at, float turn, float size) =>
        mesh.Push().Move(at).Turn(0, turn, 0).Paint(Palette.CarRed).Plate(Heart.Outline(size / 2), 0.08f).Pop();
}
