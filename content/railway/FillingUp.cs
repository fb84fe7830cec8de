/*
 * Places a water crane and a petrol pump at the same spot beside the start and lets a
 * CustomCarAction show one of them according to the vehicle's name. Build creates both objects
 * under one parent, hides the crane and then fills in the rules. WaterCrane and Pump build the
 * meshes and are handed to Shared along with a name for each. Both meshes stand on y 0 of the
 * parent.
 */
namespace GameContent;

/// <summary>
/// An object beside the start that seems to refuel the vehicle: a water crane for the locomotive, a petrol pump for all other vehicles.
/// </summary>
internal static class FillingUp
{
    private static readonly Vector3 Offset = new(3.5f, 0, 5.4f);

    public static void Build(SceneBuilder s, SceneObject scenery, Vector3 start)
    {
        var spot = s.Object("FillingUp", scenery, start + Offset, new Vector3(0, 180, 0));
        var crane = s.Put("WaterCrane", s.Shared("mesh water crane", WaterCrane), Paints.Matte, spot);
        var pump = s.Put("Pump", s.Shared("mesh petrol pump", Pump), Paints.Matte, spot);
        // The pump is visible until a rule is applied, which matches the default rule below.
        crane.SetActive(false);
        var choice = spot.Add<CustomCarAction>();
        choice.customObjectActions =
        [
            new() { triggerOnCarNames = [Railway.Engine], enableObjects = [crane], disableObjects = [pump] },
            new() { itsDefault = true, enableObjects = [pump], disableObjects = [crane] },
        ];
        // Moves the pump sideways to make room for wide vehicles.
        choice.customActions =
        [
            new()
            {
                // The position is given in full, not as a shift, so it repeats start + Offset and
                // the rotation from the creation of spot. Sideways, the distance from start grows
                // from 3.5 to 3.9.
                triggerOnCarNames = ["Baron", "Brute"],
                customLocPos = start + Offset + new Vector3(0.4f, 0, 0),
                customLocRot = new Vector3(0, 180, 0),
            },
        ];
    }

    /// <summary>
    /// The arm reaches 2 along positive x. As the parent is turned by 180 degrees, it points back
    /// toward the start, and the spout ends 1.5 to the side of it instead of 3.5.
    /// </summary>
    private static Mesh WaterCrane()
    {
        var mesh = new MeshBuilder(831) { Variation = 0.02f };
        mesh.Paint(Palette.Dark)
            .Cylinder(default, 0.42f, 0.2f, 10)
            .Paint(Palette.SteelBlue)
            .Cylinder(new(0, 0.2f, 0), 0.2f, 3.6f, 10)
            .Paint(Palette.Gold)
            .Cylinder(new(0, 2.9f, 0), 0.28f, 0.18f, 10)
            .Blob(new Vector3(0, 3.95f, 0), 0.26f, 0, 2);
        mesh.Paint(Palette.SteelBlue)
            .Rod(new(0, 3.6f, 0), new(1.9f, 3.6f, 0), 0.15f, 8)
            .Rod(new(0, 2.95f, 0), new(1.1f, 3.55f, 0), 0.06f, 6);
        mesh.Paint(Palette.Dark)
            .Rod(new(1.9f, 3.65f, 0), new(2, 2.7f, 0.05f), 0.17f, 8, 0.12f)
            .Paint(Palette.RailRed)
            .Box(new(-0.35f, 1.4f, 0), new(0.1f, 0.5f, 0.5f), 0.04f);
        return mesh.Build("water crane");
    }

    private static Mesh Pump()
    {
        var mesh = new MeshBuilder(832) { Variation = 0.02f };
        mesh.Paint(Palette.White)
            .Box(new(0, 0.1f, 0), new(1, 0.2f, 0.8f), 0.04f)
            .Paint(Palette.RailRed)
            .Box(new(0, 1.1f, 0), new(0.8f, 1.8f, 0.6f), 0.1f);
        mesh.Paint(Palette.White)
            .Box(new(0.36f, 1.5f, 0), new(0.14f, 0.6f, 0.46f), 0.03f)
            .Cylinder(new(0, 2, 0), 0.09f, 0.3f, 8)
            .Paint(Palette.Yellow)
            .Blob(new Vector3(0, 2.5f, 0), new Vector3(0.38f, 0.34f, 0.38f), 0, 2);
        mesh.Paint(Palette.Dark);
        Vector3[] hose =
        [
            new(0.1f, 1.7f, 0.32f),
            new(0.2f, 1.2f, 0.62f),
            new(0.3f, 0.5f, 0.66f),
            new(0.38f, 0.45f, 0.5f),
            new(0.42f, 0.9f, 0.34f),
            new(0.42f, 1.15f, 0.3f),
        ];
        // Each rod joins a point to the next, so six points give five rods without gaps. The
        // condition i + 1 keeps the last access inside the array.
        for (var i = 0; i + 1 < hose.Length; i++)
            mesh.Rod(hose[i], hose[i + 1], 0.045f, 6);
        return mesh.Build("petrol pump");
    }
}
