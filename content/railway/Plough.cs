namespace GameContent;

/// <summary>
/// A cowcatcher (a metal grille that clears the track) at the front of the locomotive. After take-off, it pushes things away or flattens
/// them.
/// </summary>
internal static class Plough
{
    private static readonly Vector3 Offset = new(0, 0.1f, LocomotiveArt.Shape.Length / 2 + 0.1f);

    public static void Mount(SceneBuilder s, RearWheelDrive engine)
    {
        var plough = s.Put("Plough", s.Shared("mesh plough", Make), Paints.Gloss, engine.Object, Offset);
        plough.AddZone(new Vector3(0, 0.45f, 0.3f), new Vector3(2, 0.9f, 0.8f));
        plough.Layer = RearWheelDrive.CarLayerValue;
        // Only things up to this size are flattened. Railcars are larger.
        plough.Add<RollerTrigger>().maxBoundSize = new Vector3(2.4f);
        // Keeps a heavy locomotive from rolling over again and again.
        engine.carDamageController!.collidersTrans[0]!.Object.Add<SlowRigidbodyRotate>();
    }

    private static Mesh Make()
    {
        var mesh = new MeshBuilder(827) { Variation = 0.02f };
        mesh.Paint(LocomotiveArt.Shape.Paint)
            .Beam(new(-0.95f, 0.08f, 0), new(0, 0.08f, 0.62f), 0.14f)
            .Beam(new(0.95f, 0.08f, 0), new(0, 0.08f, 0.62f), 0.14f);
        mesh.Paint(Palette.Gold);
        for (var i = -3; i <= 3; i++)
        {
            var foot = new Vector3(i * 0.28f, 0.08f, 0.62f * (1 - Math.Abs(i) * 0.28f / 0.95f));
            mesh.Rod(foot, new Vector3(i * 0.2f, 0.56f, 0.02f), 0.05f, 6);
        }
        return mesh.Build("plough");
    }
}
