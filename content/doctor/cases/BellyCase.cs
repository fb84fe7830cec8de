/*
 * Sets up the game in which things are pulled out of an open belly with a magnet. Build places the
 * body, the hatch, a tray and a lid, then gives every mesh of SwallowedArt its own target through
 * AddThing. The tool, ring, sound and pulse are added last, and the configured game is returned.
 */
namespace GameContent;

/// <summary>A dummy that has swallowed half a car.</summary>
internal static class BellyCase
{
    private const float BodyScale = 1.16f;

    /// <summary>
    /// The depth of the skin grows with the body, so it is multiplied by BodyScale; the further 0.1
    /// brings the hatch nearer to the camera.
    /// </summary>
    private static readonly Vector3 HatchPlace = new(0, 0.4f, DummyArt.Skin * BodyScale - 0.1f);
    private static readonly Vector2[] Places = [new(-1.6f, 1.9f), new(1.5f, 2.1f), new(-1.5f, -1), new(1.6f, -0.6f), new(0.1f, -2.4f)];

    public static MiniGameBase Build(SceneBuilder s, Clinic.ClinicCamera camera)
    {
        var treatment = new Treatment(s, camera, "Belly");
        var game = treatment.Game<DoctorMGSurgery>(patience: 14, work: 0.8f);
        treatment.AddBody(game, new Vector3(0, 2.2f, 0), BodyScale);
        var hatch = s.Put("Hatch", InjuryArt.Hatch, Paints.Matte, treatment.Root, HatchPlace, default, 0.88f);
        s.Put("Tray", ClinicArt.Tray, Paints.Gloss, treatment.Root, new Vector3(0, -8, -2.1f));
        // The two markers are opposite corners of an area of 6.8 by 0.8 around the middle of the
        // tray.
        game.minPosStuff = s.Object("Tray begins", treatment.Root, new Vector3(-3.4f, -8.4f, 0)).Transform;
        game.maxPosStuff = s.Object("Tray ends", treatment.Root, new Vector3(3.4f, -7.6f, 0)).Transform;
        // The lid waits 11 units to the right, and moveOnWinOffset takes back the same 11, so that
        // it ends over the hatch. Change both numbers together, and keep its scale equal to that
        // of the hatch.
        var lid = s.Put("Lid", InjuryArt.Lid, Paints.Matte, treatment.Root, HatchPlace + new Vector3(11, 0, -1.2f), default, 0.88f);
        game.moveOnWinTran = lid.Transform;
        game.moveOnWinOffset = new Vector3(-11, 0, 0);

        // Mesh and place are matched by index, so there must be at least as many Places as meshes,
        // or the loop runs out of range.
        var things = SwallowedArt.All;
        for (var i = 0; i < things.Length; i++)
            AddThing(s, treatment, game, HatchPlace + new Vector3(Places[i], -1), things[i]);
        treatment.AddGrades(game, (tool, grade) => s.Put("Magnet", ToolArt.Magnet(grade), Paints.Gloss, tool));
        treatment.AddRing(game, new Vector3(0, 0, -5), 1.4f, treatment.Root);
        game.takeThingsAudio = treatment.AddSound(ClinicSounds.Pick);
        // The curve holds real scales and not factors: it begins and ends at 0.88, the scale at
        // which the hatch is placed, so the pulse causes no jump.
        game.animatonsOnEndAction = [Treatment.Pulse(hatch, Curve.Lines((0, 0.88f), (0.08f, 0.93f), (0.25f, 0.88f)), 0.25f)];
        return game;
    }

    /// <summary>
    /// The mesh is the part that moves, while the yellow ring 1.5 in front of it marks where to
    /// aim. The sparkle belongs to the root and not to the target, so it stays at the place of the
    /// thing.
    /// </summary>
    private static void AddThing(SceneBuilder s, Treatment treatment, MiniGameBase game, Vector3 at, Mesh mesh)
    {
        var target = treatment.AddTarget(game, "Swallowed", treatment.Root, at);
        target.movableElement = s.Put("Thing", mesh, Paints.Gloss, target.Object).Transform;
        var mark = s.Object("Mark", target.Object, new Vector3(0, 0, -1.5f)).Add<SpriteRenderer>();
        mark.Sprite = RingPicture.Sprite;
        mark.Color = Palette.Yellow;
        var pulse = Treatment.Pulse(mark.Object, Curve.Lines((0, 1.05f), (0.35f, 1.25f), (0.7f, 1.05f)), 0.7f);
        pulse.loop = pulse.showOnEnableDisable = true;
        target.target = mark.Transform;
        target.objectsToEnable = [treatment.AddSparkle(treatment.Root, at, 1.6f)];
    }
}
