/*
 * Builds hat meshes in code and hands them out through ContentStore.Shared, each under its own
 * key. PushedBack takes Explorer as its input, so a change to that shape or its origin shows in
 * both.
 */
namespace GameContent;

/// <summary>Hats of the explorers in the temple.</summary>
internal static class Hats
{
    /// <summary>
    /// The wooden band must stay just wider than the crown to be seen: at height -0.02 its radius
    /// is 0.225, the crown's about 0.218.
    /// </summary>
    public static Mesh Explorer =>
        ContentStore.Shared(
            "mesh explorer hat",
            static () =>
                new MeshBuilder(321) { Variation = 0.03f }
                    .Paint(Palette.Sand)
                    .Lathe(
                        [
                            new(0.2f, -0.12f),
                            new(0.4f, -0.15f),
                            new(0.4f, -0.12f),
                            new(0.23f, -0.07f),
                            new(0.2f, 0.06f),
                            new(0.11f, 0.12f),
                            new(0.01f, 0.1f),
                        ],
                        14
                    )
                    .Paint(Palette.Wood)
                    .Lathe([new(0.24f, -0.08f), new(0.225f, -0.02f)], 14)
                    .Build("explorer hat")
        );

    /// <summary>An explorer's hat, pushed back so that it doesn't hide the eyes.</summary>
    public static Mesh PushedBack => ContentStore.Shared("mesh hat pushed back", static () =>
        new MeshBuilder().Move(0, 0.06f, -0.03f).Turn(-16, 0, 0).Add(Explorer).Build("hat pushed back"));

    public static Mesh Crown => ContentStore.Shared("mesh crown", static () =>
    {
        // The red lining, 0.19 in radius, fits inside the gold rim of 0.2 and rises to 0.07, above
        // the rim's edge at 0.
        var mesh = new MeshBuilder(322) { Variation = 0.03f }
            .Paint(Palette.Gold)
            .Lathe([new(0.2f, -0.12f), new(0.23f, 0)], 12)
            .Paint(Palette.CarRed)
            .Blob(new(0, -0.06f, 0), new Vector3(0.19f, 0.13f, 0.19f), 0);
        // Six points, 60 degrees apart, close the circle, so count and angle must change together.
        // Push and Pop keep the turns from adding up to 0, 60, 180 and so on.
        for (var i = 0; i < 6; i++)
            mesh.Push().Turn(0, i * 60, 0).Paint(Palette.Gold).Cone(new(0, -0.01f, 0.215f), 0.05f, 0.13f, 4).Pop();
        return mesh.Build("crown");
    });
}
