/*
 * Makes the sprites of the tool buttons by modelling each tool as a mesh and passing it to
 * Portrait.Of. All joins one run of ToolArt.Grades sprites per patient, so grade g of patient p is
 * at p * Grades + g, the index ToolButtons.Show computes.
 */
namespace GameContent;

/// <summary>Pictures for the tool buttons: three for each patient, in the order in which the patients are treated.</summary>
internal static class ToolPictures
{
    private static readonly Vector3 View = new(-14, 16, 0);

    public static Sprite[] All =>
    [
        .. Grades("tweezers", static (mesh, grade) =>
        {
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Push().Turn(0, 0, -side * 4).Add(ToolArt.TweezersLeg(grade, side)).Pop();
        }),
        .. Grades("sponge", static (mesh, grade) => mesh.Add(ToolArt.Sponge(grade))),
        .. Grades("shock", AddFlashes),
        .. Grades("magnet", static (mesh, grade) => mesh.Add(ToolArt.Magnet(grade))),
        .. Grades("roll", static (mesh, grade) => mesh.Add(ToolArt.Roll(grade))),
        .. Grades("shock", AddFlashes),
    ];

    private static void AddFlashes(MeshBuilder mesh, int grade)
    {
        // Better grades get more bolts, centred in a row: grade 2 puts them at -1.5, 0 and 1.5.
        for (var i = 0; i <= grade; i++)
            mesh.Push().Move((i - grade / 2f) * 1.5f, 0, 0).Add(ToolArt.Bolt).Pop();
    }

    private static IEnumerable<Sprite> Grades(string name, Action<MeshBuilder, int> build)
    {
        for (var grade = 0; grade < ToolArt.Grades; grade++)
        {
            // The lambda captures this copy because the loop variable itself changes with each
            // pass.
            var shown = grade;
            yield return Portrait.Of($"{name} {grade}", View, mesh => build(mesh, shown));
        }
    }
}
