/*
 * Builds the tools that the player holds and the equipment for the heart cases. Tools with grades
 * go through Make, which picks the colour of the grade, runs the tool's own drawing callback and
 * shares the result by name and grade. Ungraded parts call ContentStore.Shared themselves. Bolt is
 * both a mesh of its own and a part of Electrode and Device.
 */
namespace GameContent;

/// <summary>
/// Meshes of the doctor's tools, each in three grades of quality. The tip is at the origin, and the handle leads down to the hand.
/// </summary>
internal static class ToolArt
{
    /// <summary>
    /// Number of entries in GradeColors; valid grades run from 0 to 2. HeartCase sizes its row of
    /// flashes with it but lists the three groups by hand, so a new grade needs changes there too.
    /// </summary>
    public const int Grades = 3;

    private static readonly Color[] GradeColors = [Palette.SteelBlue, Palette.RailRed, Palette.Gold];

    /// <summary>Where the two legs of the tweezers meet.</summary>
    public static readonly Vector3 TweezersJoint = new(1, -4.6f, -0.7f);

    /// <summary>
    /// The key is made of name and grade alone, so whatever else the callback depends on must be
    /// part of the name. TweezersLeg does this with its side, which gives keys such as "mesh
    /// tweezers leg -1 0". A grade outside 0 to 2 fails at the colour lookup.
    /// </summary>
    private static Mesh Make(string name, int grade, Action<MeshBuilder, Color> build) => ContentStore.Shared($"mesh {name} {grade}", () =>
    {
        var mesh = new MeshBuilder(761) { Variation = 0.02f };
        build(mesh, GradeColors[grade]);
        return mesh.Build($"{name} {grade}");
    });

    /// <summary>One leg of the tweezers, starting at the joint.</summary>
    public static Mesh TweezersLeg(int grade, int side) => Make($"tweezers leg {side}", grade, (mesh, color) =>
    {
        // The leg is drawn with the joint as its origin, so the tip of the tool, at the tool's
        // origin, is found at minus TweezersJoint. The side, -1 or 1, moves the two tips 0.07
        // apart from the middle.
        var tip = -TweezersJoint + new Vector3(side * 0.07f, 0, 0);
        // The knee is at x = -0.84 for side -1 and at x = 0 for side 1. The straight way to the
        // tip passes between them, so the legs bow apart.
        var knee = new Vector3(-0.42f + side * 0.42f, 2.4f, 0.35f);
        mesh.Paint(color).Beam(default, knee, 0.44f, 0.3f, 0.08f);
        // Starts 0.1 below the knee so that the steel part overlaps the coloured one.
        mesh.Paint(Palette.Steel).Beam(knee - new Vector3(0, 0.1f, 0), tip, 0.26f, 0.26f, 0.05f);
        mesh.Paint(color).Blob(default, 0.34f, 0, 1);
    });

    public static Mesh Sponge(int grade) => Make("sponge", grade, static (mesh, color) =>
    {
        mesh.Paint(Palette.White);
        // Eleven blobs on an ellipse form the foam. Their radii repeat as 0.3, 0.38 and 0.46,
        // which makes the edge uneven. They sit at z = 0.1, where the back of the coloured block
        // ends.
        for (var i = 0; i < 11; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 11);
            mesh.Blob(new(cos * 1.25f, sin * 0.95f, 0.1f), 0.3f + i % 3 * 0.08f, 0, 1);
        }
        mesh.Card(color, new(0, 0, -0.8f), new(2.4f, 1.7f), 0.45f, 0.9f, 0.15f);
        foreach (
            var (x, y, size) in (ReadOnlySpan<(float, float, float)>)
                [
                    (-0.7f, 0.35f, 0.16f),
                    (0.1f, 0.5f, 0.1f),
                    (0.65f, 0.2f, 0.18f),
                    (-0.35f, -0.25f, 0.12f),
                    (0.35f, -0.45f, 0.15f),
                    (-0.85f, -0.45f, 0.1f),
                ]
        )
            mesh.Disc(Color.Lerp(color, Palette.Navy, 0.45f), new(x, y, -0.83f), size, 0.06f);
    });

    /// <summary>A horseshoe magnet with its poles at the tip.</summary>
    public static Mesh Magnet(int grade) => Make("magnet", grade, static (mesh, color) =>
    {
        const float radius = 0.85f;
        // Shapes up to the Pop are drawn around the centre of the bow. The poles end 1.2 above it,
        // at y = -0.3, just below the tip of the tool.
        mesh.Push().Move(0, -1.5f, -0.6f);
        var before = new Vector3(radius, 0, 0);
        for (var i = 1; i <= 10; i++)
        {
            // The minus sign on sin sends the half circle downward, from the right leg through the
            // bottom to the left leg.
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 10);
            var at = new Vector3(cos * radius, -sin * radius, 0);
            mesh.Paint(color).Rod(before, at, 0.36f, 10);
            before = at;
        }
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(color).Rod(new(side * radius, 0, 0), new(side * radius, 0.6f, 0), 0.36f, 10);
            mesh.Paint(Palette.White).Rod(new(side * radius, 0.6f, 0), new(side * radius, 1.2f, 0), 0.37f, 10);
        }
        mesh.Paint(Palette.Dark).Rod(new(0, -radius, 0), new(0.7f, -4.2f, 0), 0.26f, 10, 0.34f).Pop();
    });

    /// <summary>A roll of plaster on a handle.</summary>
    public static Mesh Roll(int grade) => Make("plaster roll", grade, static (mesh, color) =>
    {
        // The loose end of the plaster reaches up to y = 0.7, past the tip, while the roll itself
        // stays below y = 0.
        mesh.Card(Color.Hex("FF9DB0"), new(0, 0.1f, -0.1f), new(0.9f, 1.2f), 0.1f, 0.12f);
        mesh.Paint("FF9DB0").Rod(new(-0.5f, -0.9f, -0.8f), new(0.5f, -0.9f, -0.8f), 0.85f, 18);
        mesh.Paint(color);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Rod(new(side * 0.5f, -0.9f, -0.8f), new(side * 0.72f, -0.9f, -0.8f), 0.98f, 18);
            // Two arms run from the sides of the roll to one point at y = -2.6. The handle starts
            // at -2.5, inside their ends.
            mesh.Rod(new(side * 0.62f, -0.9f, -0.8f), new(0.3f, -2.6f, -0.8f), 0.2f, 8);
        }
        mesh.Rod(new(0.3f, -2.5f, -0.8f), new(0.8f, -5, -0.8f), 0.3f, 10, 0.38f);
    });

    /// <summary>A paddle of the defibrillator, seen from behind.</summary>
    public static Mesh Electrode => ContentStore.Shared("mesh electrode", static () =>
    {
        var mesh = new MeshBuilder(762) { Variation = 0.015f };
        mesh.Disc(Palette.Steel, new(0, 0, 0.1f), 1.1f, 0.2f);
        // The grip is 0.86 wide at its front and 1 at its back, measured as radii, and its back is
        // sunk into the steel plate.
        mesh.Disc(Palette.SteelBlue, new(0, 0, -0.25f), 0.86f, 0.4f, 1);
        mesh.Disc(Palette.White, new(0, 0, -0.33f), 0.56f, 0.15f);
        // Reading Bolt calls ContentStore.Shared from inside the factory of another shared mesh,
        // so the store has to allow nested requests. Device does the same.
        mesh.Push().Move(0, 0, -0.36f).Scale(0.34f).Add(Bolt).Pop();
        return mesh.Build("electrode");
    });

    /// <summary>A clamp of a jump lead, pointing upward.</summary>
    public static Mesh Clamp(bool isRed) => ContentStore.Shared($"mesh clamp {isRed}", () =>
    {
        var color = isRed ? Palette.RailRed : Palette.Dark;
        var mesh = new MeshBuilder(763) { Variation = 0.02f };
        mesh.Scale(0.85f);
        // The jaws lean together toward the top, and the coloured grips continue them downward
        // with some overlap at the pivot.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(Palette.GoldDark).Beam(new(side * 0.2f, 0.95f, -0.2f), new(side * 0.62f, -0.1f, -0.2f), 0.34f, 0.5f, 0.08f);
            mesh.Paint(color).Beam(new(side * 0.5f, 0.1f, -0.25f), new(side * 0.62f, -1.5f, -0.25f), 0.5f, 0.6f, 0.14f);
        }
        mesh.Disc(Palette.Steel, new(0, -0.1f, -0.65f), 0.36f, 0.5f);
        return mesh.Build("clamp");
    });

    public static Mesh Bolt => ContentStore.Shared("mesh flash", static () => MakeBolt(Palette.Yellow));

    public static Mesh DarkBolt => ContentStore.Shared("mesh dark flash", static () => MakeBolt(Color.Hex("C3CCDA")));

    /// <summary>
    /// Both colours use the same outline, so a yellow flash can cover a dark one in HeartCase. The
    /// built name is the same too; the store keys are what keep them apart.
    /// </summary>
    private static Mesh MakeBolt(Color color) =>
        new MeshBuilder(764) { Variation = 0 }
            .Paint(color)
            .Plate([new(0.35f, 1.3f), new(-0.75f, -0.2f), new(-0.05f, -0.1f), new(-0.35f, -1.3f), new(0.75f, 0.3f), new(0.05f, 0.2f)], 0.2f)
            .Build("flash");

    /// <summary>The case to which the electrodes are connected.</summary>
    public static Mesh Device => ContentStore.Shared("mesh defibrillator", static () =>
    {
        var mesh = new MeshBuilder(765) { Variation = 0.015f };
        mesh.Card(Palette.RailRed, default, new(10.4f, 4.4f), 1, 1.2f, 0.3f);
        // The panel is 4.6 wide, which leaves room for the three flashes that HeartCase puts on it
        // at x = -1.35, 0 and 1.35.
        mesh.Card(Palette.White, new(0, 0.1f, -0.06f), new(4.6f, 3.2f), 0.6f, 0.2f, 0.05f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // HeartCase starts its electrodes at (3.7, 0.3), the centre of the right disc, so the
            // two have to move together.
            mesh.Disc(Palette.Dark, new(side * 3.7f, 0.3f, -0.1f), 0.95f, 0.3f);
            mesh.Push().Move(side * 3.7f, 0.3f, -0.2f).Scale(0.5f).Add(Bolt).Pop();
        }
        return mesh.Build("defibrillator");
    });
}
