/*
 * Models the room around the patient: floor, bed, pillow and tray. Each property passes
 * ContentStore.Shared a unique key and a function that assembles the mesh in a MeshBuilder. The
 * viewer looks from negative z, so in each stack of cards the smaller z lies on top, and lower
 * cards are made larger to show as a rim.
 */
namespace GameContent;

/// <summary>Meshes of the room, seen from above.</summary>
internal static class ClinicArt
{
    private static readonly Color Tile = Color.Hex("8ADBCB");
    private static readonly Color TileLight = Color.Hex("A6E8DA");
    /// <summary>
    /// Inside this class, Sheet means this colour and hides the Sheet class that ClinicScreen uses.
    /// </summary>
    private static readonly Color Sheet = Color.Hex("CFE6F8");
    private static readonly Color Rose = Color.Hex("FFA9B8");
    private static readonly Color SheetShade = Color.Hex("9FC8EA");

    public static Mesh Floor => ContentStore.Shared("mesh clinic floor", static () =>
    {
        var mesh = new MeshBuilder(721) { Variation = 0.02f };
        const float size = 2.6f;
        // The 12 by 16 tiles cover 31.2 by 41.6 units around the origin. The test for an even sum
        // also works below zero, where an odd sum leaves -1 instead of 1.
        for (var x = -6; x < 6; x++)
            for (var y = -8; y < 8; y++)
                mesh.Paint((x + y) % 2 == 0 ? Tile : TileLight)
                    .Face(new Vector3(0, 0, 1), At(x, y), At(x + 1, y), At(x + 1, y + 1), At(x, y + 1));
        return mesh.Build("clinic floor");

        static Vector3 At(int x, int y) => new(x * size, y * size, 0);
    });

    /// <summary>The patient's bed, long enough to reach beyond the screen at both ends.</summary>
    public static Mesh Bed => ContentStore.Shared("mesh clinic bed", static () =>
    {
        var mesh = new MeshBuilder(722) { Variation = 0.015f };
        mesh.Card(Palette.Steel, new(0, 0, 0.7f), new(11.4f, 36), 1, 0.8f, 0.2f);
        mesh.Card(SheetShade, new(0, 0, 0.1f), new(10.6f, 35), 1.2f, 1, 0.4f);
        mesh.Card(Sheet, default, new(10, 34.4f), 1, 1, 0.35f);
        // A pattern of small hearts.
        for (var row = -8; row <= 8; row++)
            for (var column = -2; column <= 2; column++)
                if ((row + column) % 2 == 0)
                    mesh.Paint((row & 1) == 0 ? Rose : TileLight)
                        .Push()
                        .Move(column * 2, row * 2, 0)
                        .Plate(Heart.Outline(0.6f, 14), 0.06f)
                        .Pop();
        // Builds the rails at both sides. The posts stand at every 4 units from -14 to 14, eight
        // per side, and lean inward from 5.9 to 5.5 so that their feet end under the steel frame,
        // whose edge is at 5.7.
        for (var side = -1; side <= 1; side += 2)
        {
            mesh.Paint(Palette.SteelBlue).Rod(new(side * 5.9f, -14, -0.6f), new(side * 5.9f, 14, -0.6f), 0.24f, 8);
            for (var y = -14; y <= 14; y += 4)
                mesh.Paint(Palette.Steel).Rod(new(side * 5.9f, y, -0.6f), new(side * 5.5f, y, 1), 0.16f, 6);
        }
        return mesh.Build("clinic bed");
    });

    public static Mesh Pillow => ContentStore.Shared("mesh clinic pillow", static () =>
    {
        var mesh = new MeshBuilder(723) { Variation = 0.012f };
        mesh.Card(SheetShade, new(0, 0, 0.2f), new(10.6f, 11.4f), 2.2f, 1.2f, 0.5f);
        mesh.Card(Palette.White, default, new(9.8f, 10.6f), 2, 1.2f, 0.5f);
        return mesh.Build("clinic pillow");
    });

    public static Mesh Tray => ContentStore.Shared("mesh clinic tray", static () =>
    {
        var mesh = new MeshBuilder(724) { Variation = 0.015f };
        mesh.Card(Palette.Steel, default, new(10.4f, 4.2f), 0.9f, 0.5f, 0.15f);
        mesh.Card(Color.Hex("7E93AE"), new(0, 0, -0.04f), new(9.6f, 3.4f), 0.6f, 0.1f);
        // Shifted by -0.12, this card leaves a strip of 0.32 of the darker one visible at the +y
        // edge but only 0.08 at the opposite edge, which makes the tray look hollow.
        mesh.Card(Color.Hex("9FB4CC"), new(0, -0.12f, -0.08f), new(9.3f, 3), 0.5f, 0.1f);
        return mesh.Build("clinic tray");
    });
}
