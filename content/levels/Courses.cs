namespace GameContent;

/// <summary>Plain courses: a ramp, ground to land on and a target to hit.</summary>
internal static class Courses
{
    public const string Meadow = "Meadow";
    public const string Desert = "Desert";
    public const string Snow = "Snow";

    public static void Register(ContentRegistry c)
    {
        c.Scene(Meadow, static s => Build(s, "#6CC644", "#F28C1B", [150, 190]));
        c.Scene(Desert, static s => Build(s, "#E3B866", "#D9483B", [190]));
        c.Scene(Snow, static s => Build(s, "#E8F1F7", "#3D7BD9", [240]));
    }

    /// <param name="targets">Distance of the target in each version of the level.</param>
    private static void Build(SceneBuilder s, string ground, string ramp, float[] targets)
    {
        var paint = s.Shared("Paint", static () => Surface.Paint("Paint"));
        var land = s.Object("Ground");
        land.Add<MeshRenderer>().Show(s.Shared("Ground" + ground, () => GroundMesh(ground)), paint);
        var floor = land.Add<BoxCollider>();
        floor.Center = new Vector3(0, -5, 400);
        floor.Size = new Vector3(400, 10, 1200);

        var track = s.Object("Ramp");
        var shape = s.Shared("Ramp" + ramp, () => Ramp.Make(ramp));
        track.Add<MeshRenderer>().Show(shape, paint);
        track.Add<MeshCollider>().Mesh = shape;
    }

    private static Mesh GroundMesh(string color) => new MeshBuilder().Paint(color).Box(new Vector3(0, -0.5f, 400), new Vector3(400, 1, 1200)).Build("Ground");
}
