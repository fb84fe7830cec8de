namespace GameContent;

/// <summary>Ten snowmen as high as houses that stand like bowling pins on a table of ice.</summary>
internal static class GiantPins
{
    private const int Rows = 4;

    /// <summary>Distance between two pins in a row, in metres.</summary>
    private const float PinSpacing = 3.7f;

    /// <summary>Distance between two rows of pins, in metres.</summary>
    private const float RowSpacing = 2.7f;

    private const float PinHeight = 13.4f;

    /// <summary>Height of the table's top, relative to the target's middle.</summary>
    private const float TableTop = Bullseye.Foot - Bullseye.Middle;

    public static Landmark Rack => new(AddPieces)
    {
        Stand = ContentStore.Shared("mesh giant pin pillars", Pillars),
        BeyondDisc = Bullseye.WideFoot,
        Shout = "strike",
        Sound = ClipType.wallCement,
        Inside = static place => EffectLooks.Dust(place, 60),
    };

    private static void AddPieces(SceneBuilder s, SceneObject pieces)
    {
        for (var row = 0; row < Rows; row++)
        {
            var z = (row - Rows + 1) * RowSpacing;
            for (var i = 0; i <= row; i++)
                Landmark.Put(
                    s,
                    pieces,
                    Pin,
                    new Vector3((i - row / 2f) * PinSpacing, TableTop + PinHeight / 2, z),
                    new Vector3(0, (i - row / 2f) * 8, 0)
                );
            for (var i = -1; i <= 1; i++)
                Landmark.Put(s, pieces, Slab, new Vector3(i * 5.6f, TableTop - 0.4f, z));
        }
    }

    /// <summary>A snowman as slender as a bowling pin.</summary>
    private static Mesh Pin =>
        ContentStore.Shared(
            "mesh giant pin",
            static () =>
                new MeshBuilder(1120) { Variation = 0.02f }.Build(
                    "giant pin",
                    static mesh =>
                    {
                        var fine = mesh.Coarse ? 1 : 2;
                        mesh.Push().Move(0, -PinHeight / 2, 0);
                        mesh.Paint(Palette.Snow)
                            .Blob(new(0, 3, 0), new Vector3(1.95f, 3.1f, 1.95f), 0.01f, fine)
                            .Blob(new(0, 6.6f, 0), new Vector3(1.5f, 2, 1.5f), 0.01f, fine)
                            .Blob(new(0, 9.6f, 0), new Vector3(1.4f, 1.5f, 1.4f), 0.01f, fine);
                        mesh.Paint(Palette.RailRed)
                            .Cylinder(new(0, 7.7f, 0), 1.4f, 0.75f, 14)
                            .Box(new(0.7f, 6.8f, -1.35f), new(0.6f, 2, 0.3f), 0.08f);
                        mesh.Paint(Palette.Dark)
                            .Cylinder(new(0, 10.7f, 0), 1.75f, 0.22f, 14)
                            .Cylinder(new(0, 10.9f, 0), 1.15f, 2.3f, 14)
                            .Paint(Palette.RailRed)
                            .Cylinder(new(0, 10.95f, 0), 1.2f, 0.5f, 14)
                            .Paint(Palette.Dark);
                        foreach (var x in (ReadOnlySpan<float>)[-0.52f, 0.52f])
                            mesh.Blob(new(x, 10, -1.22f), 0.24f, 0, 1);
                        for (var i = 0; i < 3; i++)
                            mesh.Blob(new(0, 3 + i * 1.4f, -1.93f + i * 0.12f), 0.26f, 0, 1);
                        mesh.Paint(Palette.ConeOrange)
                            .Push()
                            .Move(0, 9.5f, -1.2f)
                            .Turn(-90, 0, 0)
                            .Cone(default, 0.34f, 1.9f, 8)
                            .Pop()
                            .Pop();
                    }
                )
        );

    private static Mesh Slab =>
        ContentStore.Shared(
            "mesh giant pin slab",
            static () =>
                new MeshBuilder(1121) { Variation = 0.04f }
                    .Paint(WinterThings.Ice)
                    .Box(default, new(5.5f, 0.8f, RowSpacing), 0.1f)
                    .Paint(Palette.Snow)
                    .Box(new(0, 0.34f, 0), new(5.56f, 0.2f, RowSpacing), 0.06f)
                    .Build("giant pin slab")
        );

    private static Mesh Pillars()
    {
        var mesh = new MeshBuilder(1122) { Variation = 0.04f };
        foreach (var x in (ReadOnlySpan<float>)[-8.2f, 8.2f])
            foreach (var z in (ReadOnlySpan<float>)[-8, 0])
                mesh.Paint(WinterThings.Ice)
                    .Cylinder(new(x, -0.5f, z), 1.1f, Bullseye.Foot - 0.3f, 7, 0.7f)
                    .Paint(Palette.Snow)
                    .Blob(new(x, 0, z), new Vector3(1.9f, 0.8f, 1.9f), 0.05f, 1);
        return mesh.Build("giant pin pillars");
    }
}
