/*
 * Builds the scene of a patient with two rows of tyre marks and returns the game in which a sponge
 * removes them. Build creates the treatment, then the game with its tool, then the body that
 * carries the marks. Each mark is a target of the game, and is also linked to its row.
 */
namespace GameContent;

/// <summary>A patient with two rows of tyre marks.</summary>
internal static class TyreMarkCase
{
    private const int Marks = 4;

    // Starting point of each row of tyre marks, and the offset from one mark to the next.
    private static readonly (Vector2 From, Vector2 Step)[] Tracks =
    [
        (new(-2.9f, 3.9f), new(0.42f, -1.85f)),
        (new(2.5f, 4), new(-0.22f, -1.85f)),
    ];

    public static MiniGameBase Build(SceneBuilder s, Clinic.ClinicCamera camera)
    {
        var treatment = new Treatment(s, camera, "Tyre marks");
        var game = treatment.Game<DoctorMGRemoveMark>(patience: 14, work: 0.55f, reach: 1.35f);
        var body = treatment.AddBody(game, new Vector3(0, -2, 0), 0.96f);
        foreach (var (from, step) in Tracks)
        {
            // Marks are placed at From + Step * i, so the first row runs from (-2.9, 3.9) to
            // (-1.64, -1.65).
            var track = new List<DoctorMiniGameTarget>();
            for (var i = 0; i < Marks; i++)
                track.Add(AddMark(s, treatment, game, body, from + step * i, MathF.Atan2(-step.X, -step.Y) / Maths.ToRadians));
            foreach (var mark in track)
            {
                // The list holds the whole row, including this mark, but not the other row.
                mark.neigborTargets = track;
                mark.vibrationWhenAllNeigh = true;
            }
        }
        treatment.AddGrades(game, (tool, grade) => s.Put("Sponge", ToolArt.Sponge(grade), Paints.Matte, tool));
        treatment.AddRing(game, new Vector3(0, 0, -1.4f), 1.5f);
        return game;
    }

    private static DoctorMiniGameTarget AddMark(
        SceneBuilder s,
        Treatment treatment,
        MiniGameBase game,
        SceneObject body,
        Vector2 at,
        float turn
    )
    {
        var place = new Vector3(at, DummyArt.Skin - 0.03f);
        var target = treatment.AddTarget(game, "Mark", body, place, new Vector3(0, 0, turn));
        s.Put("Thing", InjuryArt.TyreMark, Paints.Matte, target.Object);
        // Without animByProgress, the clip plays only once the mark is treated, and shrinks it
        // away in 0.25 seconds.
        Treatment.AddClip(target, s.Shared("mark goes off", static () => new AnimationClip("Anim")
            .Grow("Thing", (0, Vector3.One), (0.25f, Vector3.Zero))));
        target.disableAfterAnimationEnd = true;
        // Hangs from the body, so that it can still shine when the mark is disabled.
        target.objectsToEnable = [treatment.AddSparkle(body, place, 1.5f)];
        return target;
    }
}
