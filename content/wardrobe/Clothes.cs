/*
 * Builds the meshes of the wearable items, lists them for the outfit store and puts them on a
 * driver. One table drives it all: Catalogue turns each entry into a store item with price and
 * icon, and Put creates an object for each limb that an entry names. Both get the mesh from the
 * entry, which runs its shape method on a fresh MeshBuilder. The shapes are in metres around the
 * limb's origin, with Y up and the wearer's front towards positive Z.
 */
using Game.Character.Outfit;
using static Game.Character.Outfit.OutfitEnums;

namespace GameContent;

/// <summary>The clothes that a driver can wear over his suit. Each hangs on one or two of his limbs.</summary>
internal static class Clothes
{
    /// <summary>
    /// Shape draws the item into a builder, and Limbs holds the names of the bone objects that
    /// carry a copy of it.
    /// </summary>
    private sealed record Piece(OutfitItemEnum Type, OutfitGroupEnum Group, int Price, Action<MeshBuilder> Shape, params string[] Limbs)
    {
        /// <summary>
        /// Entries that leave this out get the enum's zero value; those priced in gems set it.
        /// </summary>
        public OutfitCurrencyEnum Currency { get; init; }

        /// <summary>
        /// The key contains only Type, so two entries of the same type would ask for the same
        /// shared mesh although their shapes differ.
        /// </summary>
        public Mesh Mesh => ContentStore.Shared($"mesh outfit {Type}", () =>
        {
            var mesh = new MeshBuilder((ulong)(700 + (int)Type)) { Variation = 0.02f };
            Shape(mesh);
            return mesh.Build($"outfit {Type}");
        });
    }

    /// <summary>
    /// The order here is the order of the catalogue. Limb names must match the bones' object names
    /// exactly, because Put searches by them.
    /// </summary>
    private static readonly Piece[] All =
    [
        new(OutfitItemEnum.baseballCap, OutfitGroupEnum.head, 400, Cap, "Head"),
        new(OutfitItemEnum.winterHat, OutfitGroupEnum.head, 1200, WinterHat, "Head"),
        new(OutfitItemEnum.crown, OutfitGroupEnum.head, 20, Crown, "Head") { Currency = OutfitCurrencyEnum.gems },
        new(OutfitItemEnum.swimmingRing, OutfitGroupEnum.chest, 900, SwimmingRing, "Hips"),
        new(OutfitItemEnum.barrel, OutfitGroupEnum.chest, 2500, Barrel, "Hips"),
        new(OutfitItemEnum.capeRed, OutfitGroupEnum.back, 800, Cape, "Chest"),
        new(OutfitItemEnum.dragonTail, OutfitGroupEnum.back, 15, Tail, "Hips") { Currency = OutfitCurrencyEnum.gems },
        new(OutfitItemEnum.swimmingArmRing, OutfitGroupEnum.elbow, 500, ArmRing, "LeftArm", "RightArm"),
        new(OutfitItemEnum.kneeProtector, OutfitGroupEnum.knee, 600, KneeProtector, "LeftTibia", "RightTibia"),
    ];

    public static OutfitManager.OutfitItemParameters[] Catalogue() =>
        Array.ConvertAll(
            All,
            static piece => new OutfitManager.OutfitItemParameters
            {
                name = piece.Type.ToString(),
                groupType = piece.Group,
                itemType = piece.Type,
                currency = piece.Currency,
                price = piece.Price,
                icon = Portrait.Of("outfit " + piece.Type, new Vector3(-14, 150, 0), mesh => mesh.Add(piece.Mesh)),
            }
        );

    /// <summary>
    /// Creates the objects for the whole table, whatever the player has selected: nine entries give
    /// eleven objects, as arm rings and knee protectors come in pairs. Each object carries its item
    /// type in an OutfitItem.
    /// </summary>
    public static void Put(SceneBuilder s, Transform[] bones)
    {
        // The objects hang beside the hips under their common parent, not under the limbs, so the
        // hips must have a parent.
        var body = bones[DriverBody.Hips].Parent!.Object;
        foreach (var piece in All)
        {
            foreach (var limb in piece.Limbs)
            {
                var part = s.Put(piece.Type.ToString(), piece.Mesh, Paints.Matte, body);
                part.Layer = body.Layer;
                // Find gives null when no bone has that name, so a misspelt limb raises no error
                // on this line.
                part.Add<FollowsLimb>().limb = Array.Find(bones, bone => bone.Object.Name == limb);
                part.Add<OutfitItem>().itemType = piece.Type;
            }
        }
    }

    /// <summary>Adds a cape that is always worn, whatever clothes the player has selected.</summary>
    public static void HangCape(SceneBuilder s, Transform[] bones)
    {
        // This cape is a direct child of the chest and moves with it, without FollowsLimb or
        // OutfitItem. It borrows the mesh of the capeRed entry, which therefore has to stay in the
        // table.
        var chest = bones[DriverBody.Chest].Object;
        s.Put("Cape", Array.Find(All, static piece => piece.Type == OutfitItemEnum.capeRed)!.Mesh, Paints.Matte, chest).Layer = chest.Layer;
    }

    private static void Cap(MeshBuilder mesh)
    {
        // Points of a lathe profile are radius and height. The dome closes at the top with a
        // radius of 0.01.
        Vector2[] dome = [new(0.225f, 0.24f), new(0.215f, 0.33f), new(0.15f, 0.41f), new(0.01f, 0.435f)];
        mesh.Paint(Palette.SteelBlue).Lathe(dome, 14);
        mesh.Box(new(0, 0.25f, 0.29f), new(0.3f, 0.03f, 0.24f), 0.012f);
        mesh.Paint(Palette.White).Box(new(0, 0.32f, 0.205f), new(0.12f, 0.08f, 0.03f));
    }

    private static void WinterHat(MeshBuilder mesh)
    {
        Vector2[] dome = [new(0.235f, 0.21f), new(0.24f, 0.3f), new(0.19f, 0.42f), new(0.06f, 0.5f), new(0.01f, 0.51f)];
        // Halving the side number makes stripes two sides wide: sides 0 and 1 are red, 2 and 3
        // white.
        mesh.Lathe(dome, 14, static (_, side) => side / 2 % 2 == 0 ? Palette.RailRed : Palette.White);
        // The hem is wider than the dome, 0.25 against 0.235, and starts lower, so it covers the
        // dome's edge.
        Vector2[] hem = [new(0.25f, 0.18f), new(0.265f, 0.22f), new(0.25f, 0.27f)];
        mesh.Paint(Palette.White).Lathe(hem, 14).Blob(new Vector3(0, 0.54f, 0), 0.075f);
    }

    private static void Crown(MeshBuilder mesh)
    {
        mesh.Paint(Palette.Gold);
        Vector2[] ring = [new(0.215f, 0.27f), new(0.235f, 0.27f), new(0.245f, 0.37f), new(0.225f, 0.37f)];
        mesh.Lathe(ring, 16);
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            // Gold is set again on each turn, because the jewel of the turn before left its own
            // colour in the builder.
            mesh.Paint(Palette.Gold).Cone(new(cos * 0.235f, 0.35f, sin * 0.235f), 0.06f, 0.14f, 6);
            mesh.Paint(i % 2 == 0 ? Palette.RailRed : Palette.Cyan).Blob(new Vector3(cos * 0.245f, 0.32f, sin * 0.245f), 0.025f, 0);
        }
    }

    private static void SwimmingRing(MeshBuilder mesh) =>
        Ring(mesh, 0.06f, 0.28f, 0.095f, static side => side / 2 % 2 == 0 ? Palette.RailRed : Palette.White);

    private static void ArmRing(MeshBuilder mesh) => Ring(mesh, -0.13f, 0.095f, 0.055f, static _ => Palette.ConeOrange);

    /// <summary>
    /// Turns a circle around the limb's axis into a tube. Thickness is the tube's radius, not its
    /// diameter: the swimming ring reaches from 0.28 - 0.095 = 0.185 to 0.375.
    /// </summary>
    private static void Ring(MeshBuilder mesh, float y, float radius, float thickness, Func<int, Color> colors)
    {
        // Nine points for eight steps: the last one repeats the first and closes the circle.
        var section = new Vector2[9];
        for (var i = 0; i < section.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            section[i] = new Vector2(radius + cos * thickness, y + sin * thickness);
        }
        mesh.Lathe(section, 16, (_, side) => colors(side));
    }

    private static void Barrel(MeshBuilder mesh)
    {
        Vector2[] staves = [new(0.24f, -0.24f), new(0.29f, 0), new(0.29f, 0.1f), new(0.25f, 0.34f)];
        mesh.Lathe(staves, 14, static (_, side) => side % 2 == 0 ? Palette.WoodLight : Palette.Wood);
        foreach (var y in (ReadOnlySpan<float>)[-0.14f, 0.22f])
        {
            // The hoops stand out from the wood, which has a radius of about 0.26 at the lower one
            // and 0.27 at the upper one.
            Vector2[] hoop = [new(0.285f, y), new(0.295f, y + 0.025f), new(0.285f, y + 0.05f)];
            mesh.Paint(Palette.Steel).Lathe(hoop, 14);
        }
    }

    private static void Cape(MeshBuilder mesh)
    {
        mesh.Paint(Palette.CarRed);
        Vector3[] middle = [new(0, 0.37f, -0.12f), new(0, 0.1f, -0.19f), new(0, -0.2f, -0.24f), new(0, -0.52f, -0.36f)];
        // Half the width at each point of the middle line, so both arrays need the same length.
        // The cape widens from 0.32 to 0.68.
        float[] wide = [0.16f, 0.22f, 0.27f, 0.34f];
        for (var i = 0; i + 1 < middle.Length; i++)
        {
            var a = new Vector3(wide[i], 0, 0);
            var b = new Vector3(wide[i + 1], 0, 0);
            mesh.Quad(middle[i] - a, middle[i] + a, middle[i + 1] + b, middle[i + 1] - b);
            // The same four corners in reverse order give a face towards the other side, so the
            // cloth shows from the front and from behind.
            mesh.Quad(middle[i + 1] - b, middle[i + 1] + b, middle[i] + a, middle[i] - a);
        }
        mesh.Paint(Palette.Gold).Blob(new Vector3(0, 0.36f, -0.13f), 0.045f, 0);
    }

    private static void Tail(MeshBuilder mesh)
    {
        Vector3[] line = [new(0, 0, -0.1f), new(0, -0.1f, -0.28f), new(0, -0.12f, -0.46f), new(0, -0.02f, -0.62f), new(0, 0.14f, -0.7f)];
        for (var i = 0; i + 1 < line.Length; i++)
        {
            // Each rod starts with the radius at which the last one ended: 0.1 to 0.078, then
            // 0.078 to 0.056, down to 0.012. A sixth point in the line would make the radius
            // negative.
            mesh.Paint(Palette.Green).Rod(line[i], line[i + 1], 0.1f - i * 0.022f, 8, 0.1f - (i + 1) * 0.022f);
            mesh.Paint(Palette.Yellow).Cone(line[i] + new Vector3(0, 0.07f - i * 0.015f, 0), 0.04f, 0.1f, 5);
        }
    }

    /// <summary>
    /// The shape is centred on X, so one mesh fits both knees.
    /// </summary>
    private static void KneeProtector(MeshBuilder mesh) =>
        mesh.Paint(Palette.Dark)
            .Box(new(0, -0.03f, 0.08f), new(0.17f, 0.18f, 0.08f), 0.03f)
            .Paint(Palette.Yellow)
            .Box(new(0, -0.03f, 0.125f), new(0.1f, 0.1f, 0.03f), 0.01f);
}
