namespace GameContent;

/// <summary>A villain's drone. It explodes when a hero flies into it, and throws him upward.</summary>
internal static class Drone
{
    private const int Coins = 60;

    /// <summary>Radius of the ring of light around the drone, in metres.</summary>
    private const float Radius = 3.7f;

    /// <summary>Drones closer to the camera than this, in metres, are hidden.</summary>
    private const float HideDistance = 13;

    private static readonly Color Coat = Color.Hex("A35CF5");

    public static void Build(SceneBuilder s, SceneObject stop, int side)
    {
        var drone = s.Object("Drone", stop);
        var seen = PutModel(s, drone, default);
        s.Put("Ring", NightThings.Hoop(Radius, 0.3f), NightThings.Neon(Palette.Cyan), seen).WithoutShadow();
        var pass = AirThrow.Put(s, drone, new Vector3(2 * Radius, 2 * Radius, 3));
        pass.lift = 6;
        pass.push = 0;
        pass.min = 7;
        pass.rim = seen;
        pass.sound = ClipType.hitmetal;
        pass.AddRush(s, Palette.ConeOrange, 3);
        var gain = pass.Object.Add<CoinsTriggerAdd>();
        gain.pointsToAdd = new PointsRange(Coins, Coins);
        gain.showOnCollect =
        [
            FireLooks.Blast(s.Object("Blast", drone)).Object.Add<ParticlesEnabler>(),
            DebrisLooks.Debris(s.Object("Debris", drone), Coat, 26).Object.Add<ParticlesEnabler>(),
        ];
        seen.Add<ClearView>().near = HideDistance;
        var swing = drone.Add<Swaying>();
        swing.reach = new Vector3(side * 2, 0.8f, 0);
        swing.period = 2.4f;
        swing.phase = Chance.Value;
    }

    public static SceneObject PutModel(SceneBuilder s, SceneObject parent, Vector3 at, float size = 1)
    {
        var model = s.Put("Model", s.Shared("mesh villain drone", Art), Paints.Gloss, parent, at, default, size);
        var rotors = s.Put("Rotors", s.Shared("mesh villain drone rotors", Rotors), Paints.Matte, model, new Vector3(0, 1.5f, 0));
        var turn = rotors.Add<RotateConstant>();
        turn.axis1 = Vector3.UnitY;
        turn.angleSpeed = 14;
        return model;
    }

    /// <summary>The drone's mesh. Its eye faces the hero.</summary>
    private static Mesh Art()
    {
        var mesh = new MeshBuilder(942) { Variation = 0.02f };
        mesh.Paint(Coat).Blob(default, new Vector3(1.7f, 1.45f, 1.5f), 0, 2);
        mesh.Paint(Palette.Dark).Rod(new(-2.6f, 0.2f, 0), new(2.6f, 0.2f, 0), 0.3f, 8);
        mesh.Paint(Palette.White).Blob(new(0, 0.2f, -1.15f), new Vector3(0.85f, 0.85f, 0.5f), 0, 2);
        mesh.Paint(Palette.RailRed).Blob(new(0, 0.2f, -1.6f), new Vector3(0.4f, 0.4f, 0.2f), 0);
        mesh.Paint(Palette.Dark)
            .Beam(new(-0.95f, 1.25f, -1.2f), new(-0.1f, 0.85f, -1.55f), 0.3f)
            .Beam(new(0.95f, 1.25f, -1.2f), new(0.1f, 0.85f, -1.55f), 0.3f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.Yellow)
                .Blob(new(side * 2.6f, 0.2f, 0), 0.65f, 0)
                .Paint(Palette.Dark)
                .Rod(new(side * 2.6f, 0.2f, -0.4f), new(side * 2.6f, 0.2f, -1.2f), 0.22f, 8);
        mesh.Paint(Palette.Steel).Rod(new(0, 1.3f, 0), new(0, 1.6f, 0), 0.14f);
        return mesh.Build("villain drone");
    }

    private static Mesh Rotors()
    {
        var mesh = new MeshBuilder { Variation = 0 };
        foreach (var turn in (ReadOnlySpan<int>)[0, 90])
            mesh.Push().Turn(0, turn, 0).Paint(Palette.Steel).Box(default, new(4.4f, 0.08f, 0.4f)).Pop();
        return mesh.Build("villain drone rotors");
    }
}
