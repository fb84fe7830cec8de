namespace GameContent;

/// <summary>Camera drones that hover over the road and rise above the cars that pass below.</summary>
internal static class Drones
{
    public static void Build(SceneBuilder s, SceneObject scenery)
    {
        // The first two drones hover above the road. The others are farther on, where vehicles land, and hover beside it.
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-8, 26), (8, 26), (-14, 138), (14, 138)])
        {
            var drone = s.Put("Drone", s.Shared("mesh drone", Drone), Paints.Gloss, scenery, new Vector3(x, 9, z));
            // Measure the height of the ground or car below the drone. The measurement starts above the highest car.
            var height = drone.Add<RaycastWheelPos>();
            height.distance = 2.2f;
            height.lerpSpeed = 5;
            foreach (
                var at in (ReadOnlySpan<Vector3>)
                    [new(-0.9f, 0.2f, 0.9f), new(0.9f, 0.2f, 0.9f), new(-0.9f, 0.2f, -0.9f), new(0.9f, 0.2f, -0.9f)]
            )
            {
                var blades = s.Put(
                        "Blades",
                        s.Shared(
                            "mesh drone blades",
                            static () =>
                                new MeshBuilder(442).Paint(Palette.Dark).Box(default, new(1.1f, 0.04f, 0.12f)).Build("drone blades")
                        ),
                        Paints.Matte,
                        drone,
                        at
                    )
                    .Add<RotateConstant>();
                blades.axis1 = Vector3.UnitY;
                blades.angleSpeed = 24;
            }
        }
    }

    private static Mesh Drone()
    {
        var mesh = new MeshBuilder(441) { Variation = 0.02f };
        mesh.Paint(Palette.White).Box(default, new(0.8f, 0.36f, 1), 0.1f);
        mesh.Paint(Palette.RailRed)
            .Beam(new(-0.9f, 0.1f, -0.9f), new(0.9f, 0.1f, 0.9f), 0.1f)
            .Beam(new(0.9f, 0.1f, -0.9f), new(-0.9f, 0.1f, 0.9f), 0.1f);
        mesh.Paint(Palette.Dark)
            .Rod(new(0, -0.3f, 0.1f), new(0, -0.3f, 0.55f), 0.18f, 10)
            .Paint(Palette.Cyan)
            .Rod(new(0, -0.3f, 0.54f), new(0, -0.3f, 0.58f), 0.13f, 10);
        return mesh.Build("drone");
    }
}
