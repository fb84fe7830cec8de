/*
 * Builds one roadside billboard out of scene objects, a painted mesh and the components that show
 * and click a promotion. Put is the entry point: it creates a root that holds a shrinking "Look"
 * and a separate collision box, then hangs the advertising surface and the game offer on the Look.
 * Board supplies the mesh, shared by key, and AddTitle the text. Positions are in the root's
 * units, before its scale of 1.35, and the front is the side toward -z.
 */
using Palvane.Localization;
using Zentrik.HyperCasual;

namespace GameContent;

/// <summary>A large board beside a course, with an advertiser's picture or one of the publisher's games. It faces -z.</summary>
internal static class Billboard
{
    private const float Width = 11;
    private const float Height = 5.6f;
    private const float PostHeight = 4.2f;
    /// <summary>
    /// Height of the board's centre: 4.2 + 5.6 / 2 = 7, so the board spans 4.2 to 9.8 above the
    /// ground.
    /// </summary>
    private const float Middle = PostHeight + Height / 2;
    /// <summary>
    /// Just in front of the painted front face, which lies at -0.1 - 0.46 / 2 = -0.33. Moving that
    /// face without this value would bury the stars and the advertisement.
    /// </summary>
    private const float Front = -0.34f;
    private const float IconSize = 4.5f;
    private const float TextWidth = 5;

    /// <summary>Sideways distance from the middle of the board to the title and the stars, in metres.</summary>
    private const float TextMiddle = 2.35f;

    /// <summary>
    /// The number of colours is also the number of different boards. The back takes the colour
    /// after the front's, and the last one wraps to the first.
    /// </summary>
    private static readonly Color[] Grounds = [Palette.SteelBlue, Color.Hex("7B3FD0"), Palette.RailRed, Color.Hex("0E8F7E")];

    /// <summary>
    /// The kind must not be negative, because its remainder is used as an index into Grounds.
    /// </summary>
    public static void Put(SceneBuilder s, SceneObject parent, int kind, Vector3 at, float turn)
    {
        var root = s.Object("Billboard", parent, at, new Vector3(0, turn, 0), new Vector3(1.35f));
        root.Add<CameraMirrorObjectScaler>().mirrorVerticallyObjects = [root.Transform];
        // HiddenWhenCut scales this object and measures the cut at its parent, so the root must
        // stay the direct parent. The half width stays unscaled, because the conversion from the
        // root's space applies the 1.35.
        var look = s.Put("Look", Board(kind), Paints.Matte, root);
        look.Add<HiddenWhenCut>().half = Width / 2;
        // This hangs on the root and not on the Look, so the obstacle keeps its size while the
        // picture shrinks. It reaches from the ground to 9.8 and also fills the gap between the
        // posts.
        var solid = s.Object("Solid", root, new Vector3(0, (PostHeight + Height) / 2, 0))
            .AddSolid(new Vector3(Width, PostHeight + Height, 0.6f));
        solid.Object.Layer = GadsmeBinding.GadsmeLayer;

        var surface = s.Object("Placement", look, new Vector3(0, Middle, Front)).Add<BillboardPlacement>();
        AddTarget(surface.Object);

        // Lies 0.05 in front of the advertising surface, so a ray from the front meets this click
        // zone before the one behind it.
        var offer = s.Object("Game", look, new Vector3(0, Middle, Front - 0.05f)).Add<GadsmeCrossPromoObject>();
        offer.crossPromoCollider = AddTarget(offer.Object);
        // The icon and the title of the offered game are on this object.
        offer.crossPromoContent = s.Object("Content", offer.Object);
        // A sprite of AppIcon.Size pixels is that many pixels divided by PixelsPerUnit wide, so
        // this scale makes the icon 4.5 wide. Centred at -2.75, it covers -5 to -0.5 and leaves
        // the right half to the title.
        offer.icon = s.Object(
                "Icon",
                offer.crossPromoContent,
                new Vector3(-2.75f, 0, 0),
                scale: new Vector3(IconSize * Sprite.PixelsPerUnit / AppIcon.Size)
            )
            .Add<SpriteRenderer>();
        offer.title = AddTitle(s, offer.crossPromoContent);

        var billboard = root.Add<GadsmeSceneObject>();
        billboard.crossPromoObject = offer;
        if (Levels.IsProduct)
            root.Add<FreeSky>();
        offer.Object.Add<ColliderButton>().OnButtonUpAsButton.Bind(billboard, static b => b.CrossPromoClicked());
    }

    /// <summary>
    /// Gives the advertisement and the offer click zones of the same size, covering the whole
    /// board.
    /// </summary>
    private static BoxCollider AddTarget(SceneObject surface) => surface.AddZone(new Vector3(Width, Height, 0.1f));

    private static LocalizedTextMesh AddTitle(SceneBuilder s, SceneObject content)
    {
        var text = s.Object("Title", content, new Vector3(TextMiddle, 0.75f, 0)).Add<TextMesh>();
        text.Font = GameFonts.Screen;
        text.FontSize = 40;
        text.CharacterSize = 0.34f;
        text.Anchor = Alignment.MiddleCenter;
        var title = text.Object.Add<LocalizedTextMesh>();
        title.MaxWidth = TextWidth;
        title.MaxHeight = 2;
        return title;
    }

    /// <summary>
    /// The key uses the remainder, so kinds 1 and 5 share one mesh.
    /// </summary>
    private static Mesh Board(int kind) => ContentStore.Shared($"mesh billboard {kind % Grounds.Length}", () =>
    {
        return new MeshBuilder((ulong)(281 + kind)) { Variation = 0.02f }.Build("billboard", mesh =>
        {
            mesh.Paint(Palette.Steel);
            foreach (var x in (ReadOnlySpan<float>)[-Width * 0.3f, Width * 0.3f])
            {
                mesh.Box(new Vector3(x, (PostHeight + Height) / 2, 0.3f), new Vector3(0.5f, PostHeight + Height, 0.5f), 0.08f);
                // The foot reaches from -0.05 to 0.45, slightly into the ground. Steel is set
                // again because the next post is drawn with the current paint.
                mesh.Paint(Palette.Dark).Box(new Vector3(x, 0.2f, 0.3f), new Vector3(1.3f, 0.5f, 1.3f), 0.1f).Paint(Palette.Steel);
            }
            mesh.Paint(Palette.White).Box(new Vector3(0, Middle, 0), new Vector3(Width + 0.5f, Height + 0.5f, 0.5f), 0.14f);
            mesh.Paint(Grounds[kind % Grounds.Length]).Box(new Vector3(0, Middle, -0.1f), new Vector3(Width, Height, 0.46f), 0.04f);
            // The back of the billboard is painted, too, because players often see it when they crash.
            mesh.Paint(Grounds[(kind + 1) % Grounds.Length]).Box(new Vector3(0, Middle, 0.1f), new Vector3(Width, Height, 0.4f), 0.04f);
            mesh.Paint(Palette.White);
            // The stripes end at 0.12 + 0.2 = 0.32, just behind the back face at 0.3, so they stay
            // visible on it.
            foreach (var x in (ReadOnlySpan<float>)[-Width * 0.42f, 0, Width * 0.42f])
                mesh.Box(new Vector3(x, Middle, 0.12f), new Vector3(Width * 0.09f, Height, 0.4f), 0.02f);
            for (var i = -2; i <= 2; i++)
            {
                // Five stars, centred under the title, from 0.31 to 4.39 sideways. Push and Pop
                // keep each star's move and scale from adding to the next.
                mesh.Push().Move(TextMiddle + i * 1.02f, Middle - 1.15f, Front).Scale(0.5f);
                MenuIcons.AddStar(mesh);
                mesh.Pop();
            }
            // Lamps on arms above the upper edge.
            foreach (var x in mesh.Coarse ? [] : (ReadOnlySpan<float>)[-3.6f, 0, 3.6f])
            {
                // The arm starts just inside the white frame, whose top is at 10.05, and ends
                // inside the lamp, so no gap shows at either end.
                mesh.Paint(Palette.Dark)
                    .Beam(new Vector3(x, PostHeight + Height + 0.2f, 0), new Vector3(x, PostHeight + Height + 0.75f, -1.3f), 0.12f);
                mesh.Paint(Palette.Yellow).Box(new Vector3(x, PostHeight + Height + 0.68f, -1.4f), new Vector3(0.9f, 0.24f, 0.42f), 0.08f);
            }
        });
    });
}
