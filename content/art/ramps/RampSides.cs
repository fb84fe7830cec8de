/*
 * Makes the meshes of decorations for ramps, which stand near y = 0 and grow along +y. Each is
 * requested from ContentStore.Shared with a key and a function that builds it. Where there are
 * variants, the key holds the kind, reduced to the number of looks, and the function must not
 * depend on anything else about the kind. All but the slalom pole are built through Many, whose
 * callback draws a simpler shape if Coarse is set.
 */
namespace GameContent;

/// <summary>Things that stand on the rails of ramps. The deck is toward -x.</summary>
internal static class RampSides
{
    /// <summary>
    /// Builds a mesh of which many copies are shown. In low graphics quality, its simplest form is therefore used at any distance.
    /// </summary>
    private static Mesh Many(ulong seed, string name, Action<MeshBuilder> add)
    {
        var mesh = new MeshBuilder(seed) { Variation = 0.02f, Unseen = -Vector3.UnitY }.Build(name, add);
        // The flag belongs to the finished mesh, so it can only be set after Build.
        mesh.IsFarWhenPlain = true;
        return mesh;
    }

    /// <summary>A warning light.</summary>
    public static Mesh Beacon(int kind) => ContentStore.Shared($"mesh ramp beacon {kind % 2}", () => Many(921, "ramp beacon", mesh =>
    {
        // One box replaces the five striped ones. Both forms fill the height from 0 to 2 m, where
        // the lamp begins.
        if (mesh.Coarse)
            mesh.Paint(Palette.ConeOrange).Box(new Vector3(0, 1, 0), new Vector3(0.14f, 2, 0.14f));
        for (var i = 0; i < 5 && !mesh.Coarse; i++)
            mesh.Paint(i % 2 == 0 ? Palette.ConeOrange : Palette.White)
                .Box(new Vector3(0, 0.2f + i * 0.4f, 0), new Vector3(0.14f, 0.4f, 0.14f));
        mesh.Paint((kind % 2 == 0 ? Palette.ConeOrange : Palette.Yellow).WithAlpha(0))
            .Cylinder(new Vector3(0, 2, 0), 0.24f, 0.4f, 6, 0.18f);
    }));

    public static Mesh Surfboard(int kind) =>
        ContentStore.Shared(
            $"mesh ramp surfboard {kind % 4}",
            () =>
                Many(
                    922,
                    "ramp surfboard",
                    mesh =>
                    {
                        (Color Board, Color Stripe) colors = (kind % 4) switch
                        {
                            0 => (Palette.Yellow, Palette.RailRed),
                            1 => (Palette.White, Palette.Cyan),
                            2 => (Palette.Pink, Palette.White),
                            _ => (Palette.Green, Palette.Yellow),
                        };
                        // The outline lies in the x-y plane. The quarter turn makes the board's
                        // flat sides face the deck and the outside.
                        mesh.Push().Turn(0, 90, 0);
                        ReadOnlySpan<Vector2> outline =
                        [
                            new(-0.2f, -0.3f),
                            new(0.2f, -0.3f),
                            new(0.36f, 0.5f),
                            new(0.36f, 1.3f),
                            new(0.2f, 2),
                            new(0, 2.4f),
                            new(-0.2f, 2),
                            new(-0.36f, 1.3f),
                            new(-0.36f, 0.5f),
                        ];
                        mesh.Paint(colors.Board).Plate(outline, 0.1f);
                        if (!mesh.Coarse)
                            mesh.Paint(colors.Stripe).Box(new Vector3(0, 0.95f, 0), new Vector3(0.12f, 2.3f, 0.13f));
                        mesh.Pop();
                    }
                )
        );

    /// <summary>A street lamp whose arm reaches over the deck.</summary>
    public static Mesh StreetLamp => ContentStore.Shared("mesh ramp street lamp", static () => Many(923, "ramp street lamp", static mesh =>
    {
        mesh.Paint("3E8E62");
        if (!mesh.Coarse)
            mesh.Box(new Vector3(0, 0.3f, 0), new Vector3(0.34f, 0.6f, 0.34f));
        mesh.Cylinder(new Vector3(0, 0.5f, 0), 0.09f, 3.2f, 5, 0.07f);
        mesh.Beam(new(0, 3.65f, 0), new(-0.9f, 4, 0), 0.11f).Box(new Vector3(-1.15f, 4.02f, 0), new Vector3(0.7f, 0.16f, 0.4f));
        // The pane spans 3.84 to 3.96 m and the lamp's head starts at 3.94 m, so the pane is held
        // by the head and sticks out 10 cm below it.
        mesh.Paint(Color.Hex("FFE9B0").WithAlpha(0)).Box(new Vector3(-1.15f, 3.9f, 0), new Vector3(0.56f, 0.12f, 0.3f));
    }));

    /// <summary>
    /// Two successive kinds share a colour: 0 and 1 are red, 2 and 3 blue, 4 and 5 red again.
    /// </summary>
    public static Mesh SlalomPole(int kind) => ContentStore.Shared($"mesh ramp slalom pole {kind / 2 % 2}", () =>
    {
        var color = kind / 2 % 2 == 0 ? Palette.RailRed : Palette.SteelBlue;
        var mesh = new MeshBuilder(924) { Variation = 0.02f };
        mesh.Paint(color).Cylinder(new Vector3(0, -0.2f, 0), 0.05f, 2.7f, 5);
        // The texture coordinate tells how far the wind moves a point, in metres. The edge of the flag at the pole stays in place.
        mesh.TextureMap = static at => new Vector2(at.X * at.X * 0.1f, 0);
        // The same four corners are drawn once for each direction, so that the flag is visible
        // from both sides. Its outer edge at x = 0.85 can move by 0.85 * 0.85 * 0.1, about 0.07 m.
        mesh.Face(-Vector3.UnitZ, new(0, 1.2f, 0), new(0, 2.4f, 0), new(0.85f, 2.4f, 0), new(0.85f, 1.2f, 0));
        mesh.Face(Vector3.UnitZ, new(0, 1.2f, 0), new(0, 2.4f, 0), new(0.85f, 2.4f, 0), new(0.85f, 1.2f, 0));
        return mesh.Build("ramp slalom pole");
    });

    public static Mesh Spotlight => ContentStore.Shared("mesh ramp spotlight", static () => Many(925, "ramp spotlight", static mesh =>
    {
        mesh.Paint(Palette.Dark);
        for (var i = 0; i < 3 && !mesh.Coarse; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 3);
            mesh.Beam(new(sin * 0.4f, 0, cos * 0.4f), new(0, 1.3f, 0), 0.06f);
        }
        // Without the tripod, the coarse post has to reach the ground itself. Otherwise it starts
        // just below the point where the legs meet.
        mesh.Beam(new(0, mesh.Coarse ? 0 : 1.2f, 0), new(0, 2.1f, 0), 0.08f);
        // Turning +y by 112 degrees around z points the lamp toward -x, over the deck, and 22
        // degrees downward. The pane in the next statement needs the same transform, so Pop comes
        // only after it.
        mesh.Push().Move(0, 2.3f, 0).Turn(0, 0, 112).Cylinder(new Vector3(0, -0.3f, 0), 0.2f, 0.6f, 7, 0.34f);
        mesh.Paint(Color.Hex("FFF2CC").WithAlpha(0)).Cylinder(new Vector3(0, 0.3f, 0), 0.3f, 0.05f, 7).Pop();
    }));
}
