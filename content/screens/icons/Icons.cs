namespace GameContent;

/// <summary>Pictures for buttons and counters.</summary>
internal static class Icons
{
    public static Sprite Coin => Portrait.Of("coin", Vector3.Zero, static mesh => mesh.Add(Things.Coin));

    /// <summary>A cylinder head with its pipes, and a belt wheel in front.</summary>
    public static Sprite Engine => Portrait.Of("engine", new Vector3(-24, 32, 0), static mesh =>
    {
        mesh.Paint(Palette.CarRed).Box(new(0, 0.35f, 0), new(1, 0.24f, 1.3f), 0.06f);
        mesh.Paint(Palette.Steel).Box(new(0, 0, 0), new(0.84f, 0.5f, 1.2f), 0.05f);
        mesh.Paint(Color.Hex("6E7686")).Box(new(0, -0.38f, 0), new(0.66f, 0.3f, 1.05f), 0.05f);
        mesh.Paint(Palette.Gold);
        for (var z = -0.42f; z < 0.5f; z += 0.28f)
            mesh.Rod(new(0.4f, 0.12f, z), new(0.78f, 0.3f, z), 0.09f, 8);
        mesh.Paint(Palette.Dark).Push().Turn(-90, 0, 0).Cylinder(new(0, 0.62f, 0.02f), 0.3f, 0.14f, 14).Pop();
        mesh.Paint(Palette.Gold).Push().Turn(-90, 0, 0).Cylinder(new(0, 0.76f, 0.02f), 0.12f, 0.06f, 10).Pop();
    });

    /// <summary>A rocket, because the upgrade also gives a boost in the air.</summary>
    public static Sprite Boost => Portrait.Of("boost", new Vector3(0, 0, -38), static mesh =>
    {
        mesh.Paint(Color.Hex("FF8A1F")).Cone(new(0, -0.72f, 0), 0.26f, -0.62f, 12);
        mesh.Paint(Palette.Yellow).Cone(new(0, -0.72f, -0.2f), 0.15f, -0.4f, 12);
        mesh.Paint(Palette.Dark).Cylinder(new(0, -0.78f, 0), 0.2f, 0.14f, 14);
        Vector2[] hull = [new(0.26f, -0.66f), new(0.38f, -0.3f), new(0.4f, 0.1f), new(0.33f, 0.45f)];
        mesh.Paint(Palette.White).Lathe(hull, 16);
        Vector2[] nose = [new(0.33f, 0.45f), new(0.2f, 0.75f), new(0.01f, 0.98f)];
        mesh.Paint(Palette.CarRed).Lathe(nose, 16);
        foreach (var side in new[] { -1, 1 })
            mesh.Triangle(new(side * 0.3f, -0.05f, 0), new(side * 0.78f, -0.72f, 0), new(side * 0.26f, -0.62f, 0));
        mesh.Paint(Palette.SteelBlue).Push().Turn(-90, 0, 0).Cylinder(new(0, 0.3f, -0.16f), 0.17f, 0.14f, 14).Pop();
    });

    /// <summary>A pile of coins.</summary>
    public static Sprite Earnings => Portrait.Of("earnings", new Vector3(-28, 0, 0), static mesh =>
    {
        foreach (var (x, z, count) in new[] { (-0.52f, 0.1f, 3), (0.5f, 0.2f, 5), (0, -0.5f, 2) })
        {
            for (var i = 0; i < count; i++)
            {
                var foot = new Vector3(x + (i % 2 == 0 ? 0.03f : -0.03f), i * 0.2f, z);
                mesh.Paint(Palette.GoldDark).Cylinder(foot, 0.46f, 0.16f, 18);
                mesh.Paint(Palette.Gold).Cylinder(foot + new Vector3(0, 0.16f, 0), 0.44f, 0.04f, 18);
            }
        }
    });

    /// <summary>A car seen from the front and the side.</summary>
    public static Sprite Car(CarShape shape) => Portrait.Of("car " + shape.Name, new Vector3(16, 142, 0), mesh => AddCar(mesh, shape));

    public static void AddCar(MeshBuilder mesh, CarShape shape)
    {
        var art = shape.Art;
        mesh.Add(art.Body)
            .Add(art.Bonnet)
            .Add(art.Door(true))
            .Add(art.Door(false))
            .Add(art.FrontBumper)
            .Add(art.RearBumper)
            .Add(art.HeadLamps)
            .Add(art.TailLamps);
        if (shape.Spoiler)
            mesh.Add(art.Wing);
        foreach (var left in shape.Sides)
            foreach (var front in new[] { true, false })
                mesh.Push().Move(shape.Wheel(left, front)).Turn(0, left ? 180 : 0, 0).Add(art.Wheel).Pop();
    }
}
