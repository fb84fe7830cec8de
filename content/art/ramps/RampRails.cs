/*
 * Gives a ramp's two edges their rails, in several styles. Each style hands a cross-section and a
 * colour function to RampPen.Edge, which sweeps the section along both edges. In a section, x is
 * therefore measured from the middle of the rail and y from the deck. The sections run
 * counterclockwise, from +x over the top to -x. Tubes and bulbs are set piece by piece onto a kerb
 * that is swept first.
 */
namespace GameContent;

/// <summary>
/// Rails that keep vehicles on ramps. All have about the same height, because vehicles collide with the same invisible shape on all
/// ramps.
/// </summary>
internal static class RampRails
{
    private const float HalfWidth = RampPen.RailWidth / 2;

    private static readonly Vector2[] Kerb = Section(RampPen.RailHeight);
    /// <summary>
    /// At 0.1 m above the deck, the bank reaches 1 m to each side of the rail's middle. The deck's
    /// edge is only 0.275 m from there, so the bank covers about 0.7 m of the deck.
    /// </summary>
    private static readonly Vector2[] Bank =
    [
        new(2.4f, -2),
        new(1, 0.1f),
        new(0.4f, RampPen.RailHeight),
        new(-0.3f, RampPen.RailHeight - 0.1f),
        new(-1, 0.1f),
        new(-2.4f, -2),
    ];
    private static readonly Vector2[] Snowbank =
    [
        new(0.75f, -0.55f),
        new(0.62f, 0.3f),
        new(0.2f, 0.85f),
        new(-0.25f, 0.8f),
        new(-0.66f, 0.2f),
        new(-0.75f, -0.55f),
    ];
    private static readonly Vector2[] Hose =
    [
        new(0.5f, 0.1f),
        new(0.36f, 0.66f),
        new(0, 0.88f),
        new(-0.36f, 0.66f),
        new(-0.5f, 0.1f),
        new(-0.3f, -0.5f),
        new(0.3f, -0.5f),
    ];

    public static Vector2[] Section(float height) =>
        [
            new(HalfWidth, -0.55f),
            new(HalfWidth, height - 0.12f),
            new(HalfWidth - 0.12f, height),
            new(-HalfWidth + 0.12f, height),
            new(-HalfWidth, height - 0.12f),
            new(-HalfWidth, -0.55f),
        ];

    public static void Kerbs(RampPen pen) => pen.Edge(Kerb, Stripes(pen));

    public static void Banks(RampPen pen) => pen.Edge(Bank, i => i % 2 == 0 ? pen.Look.Deck : pen.Look.DeckLight);

    public static void Snowbanks(RampPen pen) => pen.Edge(Snowbank, i => i % 3 == 0 ? pen.Look.DeckLight : Palette.Snow);

    /// <summary>Inflated hoses.</summary>
    public static void Hoses(RampPen pen) => pen.Edge(Hose, i => i / 2 % 2 == 0 ? pen.Look.Rail : pen.Look.RailLight);

    /// <summary>A bar that is open at both ends, because the posts hide them.</summary>
    private static void Bar(MeshBuilder mesh, Vector3 from, Vector3 to, float thick) =>
        mesh.Sweep(
            [from, to],
            [new(0, thick * 0.6f), new(-thick * 0.5f, -thick * 0.3f), new(thick * 0.5f, -thick * 0.3f), new(0, thick * 0.6f)],
            closed: false
        );

    /// <summary>Glowing tubes on dark kerbs.</summary>
    public static void Tubes(RampPen pen)
    {
        pen.Edge(Kerb, _ => pen.Look.Post);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            for (var i = 0; i < pen.Pieces; i++)
            {
                pen.Mesh.Paint((i / 2 % 2 == 0 ? pen.Look.Rail : pen.Look.RailLight).WithAlpha(0));
                // The bar's lowest points are 0.3 * 0.3 = 0.09 m below its line at 0.81 m, which
                // sinks it 3 cm into the kerb, whose top is at 0.75 m. A gap of 0.12 pieces stays
                // between bars.
                Bar(
                    pen.Mesh,
                    pen.OnRail(side, i + 0.06f, RampPen.RailHeight + 0.06f),
                    pen.OnRail(side, i + 0.94f, RampPen.RailHeight + 0.06f),
                    0.3f
                );
            }
    }

    public static void Bulbs(RampPen pen)
    {
        Kerbs(pen);
        // Each bulb starts 2 cm below the kerb's top, so that no gap shows under it.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            for (var i = 0; i < pen.Pieces; i++)
                pen.Mesh.Paint((i % 2 == 0 ? Palette.Gold : pen.Look.Arrow).WithAlpha(0))
                    .Cylinder(pen.OnRail(side, i + 0.5f, RampPen.RailHeight - 0.02f), 0.17f, 0.3f, 5, 0.1f);
    }

    private static Func<int, Color> Stripes(RampPen pen) => i => i % 2 == 0 ? pen.Look.Rail : pen.Look.RailLight;
}
