/*
 * Sets up the game in which cracks are covered with plasters. Build places a pillow and a body,
 * then AddCrack makes one target for each entry of Places, and finally the roll and the ring are
 * added. Targets are children of the body, so their positions and sizes are in its units and
 * shrink with BodyScale: y = 11.9 lies 5.95 above the body's origin.
 */
namespace GameContent;

/// <summary>A dummy with cracks from head to foot.</summary>
internal static class CrackCase
{
    private const float BodyScale = 0.5f;

    // The cracks: the position of each on the body, and its angle in degrees.
    private static readonly (Vector3 At, float Turn)[] Places =
    [
        (new(0.8f, 11.9f, -1.6f), 20), (new(-1.7f, 2.4f, -1.55f), 35), (new(1.5f, -1.6f, -1.55f), -20), (new(5.2f, 0.8f, -0.9f), 75),
        (new(-5.8f, -4.4f, -0.7f), 85), (new(-2.1f, -10, -1.5f), 10), (new(2.25f, -16.4f, -1.15f), -15),
    ];

    public static MiniGameBase Build(SceneBuilder s, Clinic.ClinicCamera camera)
    {
        var treatment = new Treatment(s, camera, "Cracks");
        var game = treatment.Game<DoctorMiniGame>(patience: 15, work: 0.6f, reach: 1.2f);
        // The order of Places therefore does not set the order of treatment.
        game.shuffleTargetsOrder = true;
        s.Put("Pillow", ClinicArt.Pillow, Paints.Matte, treatment.Root, new Vector3(0, 6.6f, 0.9f), default, 0.66f);
        var body = treatment.AddBody(game, new Vector3(0, 1.8f, 0.2f), BodyScale);
        foreach (var (at, turn) in Places)
            AddCrack(s, treatment, game, body, at, turn);
        treatment.AddGrades(game, (tool, grade) => s.Put("Roll", ToolArt.Roll(grade), Paints.Gloss, tool));
        treatment.AddRing(game, new Vector3(0, 0, -2), 1.25f);
        return game;
    }

    private static void AddCrack(SceneBuilder s, Treatment treatment, MiniGameBase game, SceneObject body, Vector3 at, float turn)
    {
        // The angle is given to the target, so crack, plaster and sparkle turn together.
        var target = treatment.AddTarget(game, "Crack", body, at, new Vector3(0, 0, turn));
        s.Put("Thing", InjuryArt.Crack, Paints.Matte, target.Object, size: 1.25f);
        // The plaster lies 0.25 in front of the crack and starts hidden; objectsToEnable holds it
        // for later. At this size it is about 3.1 long and covers the crack's length of 2.5.
        var plaster = s.Put("Plaster", InjuryArt.Plaster, Paints.Matte, target.Object, new Vector3(0, 0, -0.25f), default, 1.35f);
        plaster.SetActive(false);
        target.objectsToEnable = [plaster, treatment.AddSparkle(target.Object, new Vector3(0, 0, -1), 2.2f)];
    }
}
