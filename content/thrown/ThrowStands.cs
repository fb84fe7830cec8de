/*
 * Models the stands that raise a character before a throw, one static property for each mesh.
 * Reading a property asks ContentStore.Shared for a key, with a lambda that makes the mesh, so the
 * keys must differ. The ground is at y = 0 and the bodies end at or close to Height, while a
 * pillow, a plate and some prongs rise above it. A Paint holds for the shapes after it, and Push
 * and Pop enclose each Turn so that turns do not add up.
 */
namespace GameContent;

/// <summary>What somebody stands on before he is thrown, all of one height.</summary>
internal static class ThrowStands
{
    /// <summary>Metres.</summary>
    public const float Height = 0.7f;

    /// <summary>Of what carries him: on a puck it is not to be seen.</summary>
    private const float PlateHeight = 0.125f;

    /// <summary>Of a circus.</summary>
    public static Mesh Drum => ContentStore.Shared("mesh stand drum", static () =>
    {
        // An even number, so that dark and yellow still alternate where the ring closes. At their
        // outer face, 0.78 m from the axis, twelve panels need 0.418 m each, which the width of
        // 0.42 just covers. Fewer fields would need wider panels.
        const int fields = 12;
        var mesh = new MeshBuilder(391) { Variation = 0.02f };
        for (var i = 0; i < fields; i++)
            mesh.Push().Turn(0, i * 360f / fields, 0).Paint(i % 2 == 0 ? Palette.Dark : Palette.Yellow).Box(new(0, 0.34f, 0.72f), new(0.42f, 0.68f, 0.12f)).Pop();
        return mesh.Paint(Palette.RailRed).Cylinder(default, 0.7f, 0.68f, fields).Build("stand drum");
    });

    /// <summary>Of a temple: a stone with a golden sun on each side.</summary>
    public static Mesh Altar => ContentStore.Shared("mesh stand altar", static () =>
    {
        var mesh = new MeshBuilder(392) { Variation = 0.03f };
        mesh.Paint("B98A62").Box(new(0, 0.1f, 0), new(2.3f, 0.2f, 2.3f), 0.05f).Paint("F0D2A6").Box(new(0, 0.36f, 0), new(1.8f, 0.36f, 1.8f)).Paint("FBF0D8").Box(new(0, 0.6f, 0), new(2.1f, 0.2f, 2.1f), 0.05f);
        for (var side = 0; side < 4; side++)
        {
            mesh.Push().Turn(0, side * 90, 0).Move(0, 0.36f, -0.92f).Paint(Palette.Gold).Blob(default, new Vector3(0.17f, 0.17f, 0.05f), 0);
            // Three rays go on either side of the sun, and x = 0 is skipped because the blob is
            // there. The outermost ray ends at 0.86 m, within the stone's half width of 0.9.
            for (var x = -3; x <= 3; x++)
                if (x != 0)
                    mesh.Box(new(x * 0.27f, 0, 0), new(0.1f, 0.26f, 0.04f));
            mesh.Pop();
        }
        return mesh.Build("stand altar");
    });

    /// <summary>Of a film crew: a case with steel edges and a star.</summary>
    public static Mesh FlightCase => ContentStore.Shared("mesh stand case", static () =>
    {
        const float half = 0.85f;
        var mesh = new MeshBuilder(393) { Variation = 0.02f };
        mesh.Paint(Palette.Dark).Box(new(0, Height / 2, 0), new(2 * half, Height - 0.04f, 2 * half)).Paint(Palette.Steel);
        foreach (var (x, z) in (ReadOnlySpan<(int, int)>)[(-1, -1), (1, -1), (-1, 1), (1, 1)])
            mesh.Box(new(x * half, Height / 2, z * half), new(0.14f, Height, 0.14f), 0.03f);
        foreach (var y in (ReadOnlySpan<float>)[0.05f, Height - 0.05f])
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Box(new(side * half, y, 0), new(0.1f, 0.1f, 2 * half)).Box(new(0, y, side * half), new(2 * half, 0.1f, 0.1f));
        mesh.Paint(Palette.Yellow);
        for (var i = 0; i < 5; i++)
        {
            // Each pass adds one point of the star: a triangle whose base runs through the centre.
            // For i = 0 the tip is at y = 0.6 and the base spans x = -0.09 to 0.09 at y = 0.35.
            // The star is 2 cm in front of the case to stay clear of its surface.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
            mesh.Face(new(0, Height / 2, 0), new(sin * 0.25f, Height / 2 + cos * 0.25f, -half - 0.02f), new(cos * 0.09f, Height / 2 - sin * 0.09f, -half - 0.02f), new(-cos * 0.09f, Height / 2 + sin * 0.09f, -half - 0.02f));
        }
        return mesh.Build("stand case");
    });

    /// <summary>Of a clinic: a bed on wheels.</summary>
    public static Mesh Stretcher => ContentStore.Shared("mesh stand stretcher", static () =>
    {
        var mesh = new MeshBuilder(394) { Variation = 0.01f };
        // The mattress ends at 0.7 m, exactly Height, but the pillow at the +z end goes up to 0.81
        // m.
        mesh.Paint("3CB9B2").Box(new(0, Height - 0.2f, 0), new(1.3f, 0.1f, 2.9f), 0.03f).Paint(Palette.White).Box(new(0, Height - 0.08f, 0), new(1.2f, 0.16f, 2.8f), 0.06f).Box(new(0, Height + 0.03f, 1.1f), new(0.9f, 0.16f, 0.5f), 0.07f);
        foreach (var x in (ReadOnlySpan<float>)[-0.55f, 0.55f])
        {
            mesh.Paint(Palette.Steel).Rod(new(x, 0.15f, -1.1f), new(x, Height - 0.2f, 0.9f), 0.05f, 6).Rod(new(x, 0.15f, 1.1f), new(x, Height - 0.2f, -0.9f), 0.05f, 6);
            foreach (var z in (ReadOnlySpan<float>)[-1.1f, 1.1f])
                mesh.Paint(Palette.Tyre).Rod(new(x - 0.05f, 0.15f, z), new(x + 0.05f, 0.15f, z), 0.15f, 10);
        }
        PusherArt.AddCross(mesh, new(0, Height - 0.1f, -1.42f), Vector3.UnitX, 0.2f);
        return mesh.Build("stand stretcher");
    });

    /// <summary>Of hockey: the puck, as large as a table.</summary>
    public static Mesh Puck => ContentStore.Shared("mesh stand puck", static () =>
    {
        Vector2[] profile = [new(0.95f, 0), new(1.1f, 0.08f), new(1.1f, 0.28f), new(1.1f, 0.42f), new(1.1f, 0.62f), new(1, Height), new(0.9f, Height + 0.01f), new(0.8f, Height + 0.01f), new(0.01f, Height)];
        // Ring n is the band between points n and n + 1 of the profile: 2 is the yellow stripe, 6
        // and 7 are the white top. Bands 1 and 3 change colour after two sides, which closes
        // evenly because 24 is a multiple of 4.
        var mesh = new MeshBuilder(395) { Variation = 0.01f }.Lathe(profile, 24, static (ring, side) => ring is 2 ? Palette.Yellow : ring > 5 ? Palette.White : ring is 1 or 3 && side % 4 < 2 ? Palette.Navy : Palette.Dark);
        // Move comes after the plate because it shifts only what is added later. The star lies 1
        // cm above the plate's top at 0.825 m, so the two surfaces do not coincide.
        return mesh.Paint(Palette.White).Cylinder(new(0, Height, 0), 0.84f, PlateHeight, 24).Move(0, Height + PlateHeight + 0.01f, 0).Add(IceThings.Star(0.78f)).Build("stand puck");
    });

    /// <summary>Of football: what a ball is kicked from.</summary>
    public static Mesh Tee => ContentStore.Shared("mesh stand tee", static () =>
    {
        Vector2[] profile = [new(1.25f, 0), new(1.25f, 0.12f), new(0.6f, 0.3f), new(0.5f, 0.45f), new(0.85f, Height), new(0.01f, Height)];
        var mesh = new MeshBuilder(396) { Variation = 0.01f }.Lathe(profile, 18, static (ring, _) => ring is 1 ? Palette.Yellow : Palette.ConeOrange).Paint(Palette.ConeOrange);
        for (var i = 0; i < 4; i++)
            mesh.Push().Turn(0, 45 + i * 90, 0).Box(new(0, Height, 0.8f), new(0.3f, 0.3f, 0.16f), 0.05f).Pop();
        return mesh.Build("stand tee");
    });

    /// <summary>Of a ship: a barrel.</summary>
    public static Mesh Barrel => ContentStore.Shared("mesh stand barrel", static () =>
    {
        // The last point is 4 cm lower than the rim, so the lid sinks towards the middle.
        Vector2[] profile = [new(0.72f, 0), new(0.82f, 0.14f), new(0.85f, 0.22f), new(0.88f, 0.46f), new(0.85f, 0.54f), new(0.74f, Height), new(0.66f, Height), new(0.01f, Height - 0.04f)];
        return new MeshBuilder(397) { Variation = 0.02f }.Lathe(profile, 14, static (ring, side) => ring is 1 or 3 ? Palette.Dark : side % 2 == 0 ? Palette.Wood : Palette.WoodLight).Build("stand barrel");
    });

    /// <summary>Of a roof: a chimney of bricks.</summary>
    public static Mesh Chimney => ContentStore.Shared("mesh stand chimney", static () =>
    {
        // Four rows of 0.13 m reach 0.52 m. There the slab of 0.18 m begins, and it ends at
        // Height, so a change to rows or high needs a change to the slab.
        const int rows = 4;
        const float half = 0.72f, high = 0.13f;
        var mesh = new MeshBuilder(398) { Variation = 0.04f }.Paint("F2D3A8").Box(new(0, rows * high / 2, 0), new(2 * half - 0.06f, rows * high, 2 * half - 0.06f));
        for (var row = 0; row < rows; row++)
            for (var side = 0; side < 4; side++)
            {
                mesh.Push().Turn(0, side * 90, 0).Paint((row + side) % 2 == 0 ? "B4483C" : "CC5C48");
                // Bricks of 0.45 m in steps of 0.49 m leave joints of 4 cm. Even rows shift by -5
                // cm and odd rows by +5 cm, so the upright joints do not line up.
                for (var i = 0; i < 3; i++)
                    mesh.Box(new((i - 1) * 0.49f + (row % 2 - 0.5f) * 0.1f, (row + 0.5f) * high, -half), new(0.45f, high - 0.03f, 0.1f));
                mesh.Pop();
            }
        return mesh.Paint("F2D3A8").Box(new(0, Height - 0.09f, 0), new(1.9f, 0.18f, 1.9f), 0.04f).Build("stand chimney");
    });
}
