/*
 * Defines three seasons that share one set of ramp colours, trees and straw bales. Fields holds
 * the full description, and Town and Coast copy it and replace only what differs.
 */
namespace GameContent;

/// <summary>The look of the landscape in the editions with flying drivers: evening skies, olive trees, and pink ramps.</summary>
internal static class WashingDay
{
    public static readonly Season Fields = new(
        Daylight.Evening,
        new()
        {
            Deck = Color.Hex("F0407C"),
            DeckLight = Color.Hex("FF6494"),
            Arrow = Color.Hex("FFE15A"),
            Rail = Color.Hex("12A5A0"),
            Post = Palette.WoodLight,
            Brace = Color.Hex("F0567E"),
            Heart = Palette.Pink,
        })
    {
        Leaves = new("olive trees", (Color.Hex("4E7A6A"), Color.Hex("A8CFA8"))),
        Giant = static number => Things.House(number % 3),
        GiantSize = 1.8f,
        OnlyHeap = Heap.Bales with { Look = static _ => Bundle, Pieces = [Palette.StrawLight, Palette.WoodLight] },
    };

    /// <summary>
    /// Static fields are initialized from top to bottom, so Fields must stay above the seasons that
    /// copy it.
    /// </summary>
    public static readonly Season Town = Fields with { Weather = Daylight.Rose };

    /// <summary>
    /// The balloons keep the GiantSize of 1.8 that Fields sets for its houses.
    /// </summary>
    public static readonly Season Coast = Fields with { Weather = Daylight.Dusk, Giant = static number => SkyThings.Balloon(number) };

    /// <summary>A straw bale with a ribbon.</summary>
    private static Mesh Bundle =>
        ContentStore.Shared(
            "mesh washing day bale",
            static () =>
                new MeshBuilder(1732) { Variation = 0.05f }.Build(
                    "washing day bale",
                    static mesh =>
                    {
                        // The middle at half the height puts the bale's underside at 0. The ribbon
                        // is 0.04 higher and deeper, so it stands out by 0.02 on each side instead
                        // of sharing the bale's faces; a coarse mesh omits it.
                        mesh.Paint(Palette.StrawLight).Box(new(0, 0.45f, 0), new(1.9f, 0.9f, 1.05f), mesh.Coarse ? 0 : 0.16f);
                        if (!mesh.Coarse)
                            mesh.Paint(Palette.Pink).Box(new(0, 0.45f, 0), new(0.22f, 0.94f, 1.09f), 0.04f);
                    }
                )
        );
}
