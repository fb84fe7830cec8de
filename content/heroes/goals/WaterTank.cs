namespace GameContent;

/// <summary>As they stand on roofs, but as high as a house, and full.</summary>
internal static class WaterTank
{
    /// <summary>Metres from where it is hit to its middle.</summary>
    private const float Behind = 4.6f;

    private static readonly Color Blue = Color.Hex("19B5D6");
    private static readonly Color DeepBlue = Color.Hex("1496BC");

    // From below: two rows of boards with a hoop around each, and the roof.
    private static readonly Staves[] Rows =
    [
        new(new(-6, 6), new(-5.2f, 6), Palette.Steel),
        new(new(-5.2f, 5.8f), new(-0.6f, 5.8f), Blue, DeepBlue),
        new(new(-0.6f, 6), new(0.2f, 6), Palette.White),
        new(new(0.2f, 5.8f), new(4.6f, 5.8f), Blue, DeepBlue),
        new(new(4.6f, 6.9f), new(8.4f, 0.7f), Palette.Yellow, Palette.ConeOrange),
    ];

    public static Landmark OnLegs => new(AddPieces)
    {
        Stand = ContentStore.Shared("mesh water tank legs", Legs),
        Shout = "splash",
        Sound = ClipType.waterSplash,
        Inside = WaterLooks.Deluge,
    };

    private static void AddPieces(SceneBuilder s, SceneObject pieces)
    {
        foreach (var row in Rows)
            row.Put(s, pieces, "water tank", new Vector3(0, 0, Behind));
        Landmark.Put(s, pieces, ContentStore.Shared("mesh water tank drop", static () => new MeshBuilder(1621) { Variation = 0 }.Build("water tank drop", static mesh =>
            mesh.Paint(Palette.White.WithAlpha(0.5f)).Scale(2.7f, 2.7f, 1).Plate(GiantPump.Drop, 0.5f))), new Vector3(0, -0.7f, Behind - 6.4f), default, Paints.Shining);
    }

    private static Mesh Legs()
    {
        const float top = Bullseye.Middle - 6;
        var mesh = new MeshBuilder(1622) { Variation = 0.02f }.Paint(Palette.ConeOrange);
        mesh.Cylinder(new(0, top - 0.5f, Behind), 6.4f, 0.5f, 16);
        foreach (var x in (ReadOnlySpan<int>)[-1, 1])
            foreach (var z in (ReadOnlySpan<int>)[-1, 1])
                mesh.Beam(new(x * 5.4f, -0.5f, Behind + z * 4), new(x * 4.2f, top - 0.4f, Behind + z * 3.4f), 0.6f).Beam(new(x * 5.2f, 0.6f, Behind + z * 4), new(-x * 4.2f, top - 0.8f, Behind + z * 3.4f), 0.25f);
        return mesh.Build("water tank legs");
    }
}
