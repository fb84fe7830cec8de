/*
 * Builds the scene of a patient with splinters in the face and returns the game that runs on it.
 * Build first makes a Treatment, whose root starts hidden, and then the game, because the later
 * steps connect their objects to that game. Eyes, mouth and splinters hang from the head, while
 * tweezers and ring hang from the game's tool and move with it.
 */
namespace GameContent;

/// <summary>A face full of splinters.</summary>
internal static class SplinterCase
{
    // The splinters: the position of each on the face, and its angle in degrees.
    private static readonly (float X, float Y, float Lean)[] Places =
    [
        (-2.6f, 2.9f, 35),
        (1.5f, 3.7f, -20),
        (3.4f, -0.5f, -60),
        (-3.3f, -1, 70),
        (1.1f, -1.1f, -95),
        (2.3f, -3, -130),
        (-1.9f, -3.4f, 140),
    ];

    public static MiniGameBase Build(SceneBuilder s, Clinic.ClinicCamera camera)
    {
        var treatment = new Treatment(s, camera, "Splinters");
        // Creates game.tool too, so this must come before AddTweezers and AddRing. Without
        // upgrades, seven splinters at 0.7 seconds take 4.9 of the 15 seconds of patience.
        var game = treatment.Game<DoctorMGPicking>(patience: 15, work: 0.7f, reach: 1.15f);
        s.Put("Pillow", ClinicArt.Pillow, Paints.Matte, treatment.Root, new Vector3(0, 1, 0.4f));
        var head = s.Put("Head", DummyArt.Head, Paints.Matte, treatment.Root, new Vector3(0, 0.5f, -0.6f));
        AddEyes(s, game, head);
        treatment.AddMouth(game, head, DummyArt.OnHead(0, -2.35f) - new Vector3(0, 0, 0.25f));
        for (var i = 0; i < Places.Length; i++)
            AddSplinter(s, treatment, game, head, i);
        AddTweezers(s, treatment, game);
        treatment.AddRing(game, new Vector3(0, 0, -0.6f), 1.25f);
        return game;
    }

    private static void AddEyes(SceneBuilder s, DoctorMGPicking game, SceneObject head)
    {
        // The depth is taken from the head's surface at an eye, before X is set to 0 to centre the
        // parent of pupils and lids.
        var sockets = s.Object("Eyes", head, DummyArt.OnHead(DummyArt.EyeX, DummyArt.EyeY) with { X = 0 } - new Vector3(0, 0, 0.42f));
        var pupils = s.Put("Pupils", DummyArt.Pupils, Paints.Matte, sockets);
        var lids = s.Put("Lids", DummyArt.Eyelids, Paints.Matte, sockets, new Vector3(0, 0, -0.1f));
        game.eyes = pupils.Transform;
        game.eyelids = lids;
        game.eyeMovementFactor = 0.48f;
        lids.SetActive(false);
    }

    private static void AddSplinter(SceneBuilder s, Treatment treatment, MiniGameBase game, SceneObject head, int number)
    {
        var (x, y, lean) = Places[number];
        var at = DummyArt.OnHead(x, y);
        var skin = s.Object("Skin", head, at - new Vector3(0, 0, 0.04f));
        // Turns -Z outward along the head's normal, so that a negative z below this object means
        // away from the face.
        skin.Transform.LocalRotation = Maths.FromTo(-Vector3.UnitZ, DummyArt.HeadNormal(at));
        var target = treatment.AddTarget(game, "Splinter", skin, default, new Vector3(0, 0, lean));
        s.Put("Thing", InjuryArt.Splinter(number), Paints.Gloss, target.Object);
        // The splinters share this clip, so it can't depend on the number. It moves the child
        // named "Thing" along the target's leaning axes.
        Treatment.AddClip(target, s.Shared("splinter comes out", static () => new AnimationClip("Anim")
            .Move("Thing", (0, default), (0.8f, new Vector3(0, 1, -1.1f)), (1, new Vector3(0, 3.4f, -3)))
            .Grow("Thing", (0, Vector3.One), (0.8f, Vector3.One * 1.1f), (1, Vector3.Zero))));
        target.animByProgress = true;
        target.disableAfterAnimationEnd = true;
        target.marker = s.Put("Sore", InjuryArt.SoreSpot, Paints.Matte, skin);
        // Hangs from the skin, like the sparkle, so that it doesn't disappear with the target. A
        // splinter at 35 degrees gets a plaster at 95.
        var plaster = s.Put("Plaster", InjuryArt.Plaster, Paints.Matte, skin, new Vector3(0, 0, -0.12f), new Vector3(0, 0, lean + 60));
        plaster.SetActive(false);
        target.objectsToEnable = [plaster, treatment.AddSparkle(skin, default, 1.3f)];
    }

    private static void AddTweezers(SceneBuilder s, Treatment treatment, MiniGameBase game)
    {
        const float open = 4;
        var legs = game.tool.Add<DoctorToolAnimation>();
        treatment.AddGrades(game, (tool, grade) =>
        {
            var look = s.Object("Tweezers", tool, ToolArt.TweezersJoint);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                // The legs of all grades join one animation. Side -1 starts at 4 degrees, side 1
                // at -4.
                legs.animatedObjects.Add(new AnimationParams
                {
                    transform = s.Put("Leg", ToolArt.TweezersLeg(grade, side), Paints.Gloss, look).Transform,
                    useLocRotation = true,
                    startLocRotation = Maths.FromEuler(0, 0, -side * open),
                    useAnimCurve = true,
                    // The tweezers close as soon as they touch a splinter.
                    animCurve = Curve.Lines((0, 0), (0.12f, 1), (1, 1)),
                });
            }
            return look;
        });
    }
}
