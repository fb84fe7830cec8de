/*
 * Equip goes through the bodies of the car's ragdoll while the template is built and adds helpers
 * by body name, then puts on the loose cap that Cap models. The car must already have its ragdoll
 * controller, with the ragdoll object and head set.
 */
namespace GameContent;

/// <summary>
/// Equipment that only the driver in <see cref="CharacterYard"/> has: a cap that flies off, a voice, and arms that follow the finger.
/// </summary>
internal static class StuntDriver
{
    public static void Equip(SceneBuilder s, RearWheelDrive car)
    {
        var character = car.ragdollController!;
        var voice = car.Get<RagdollAudio>();
        // Inactive objects are included, so the bodies are found even if the ragdoll is switched
        // off.
        foreach (var body in character.ragdollObject!.AllBelow<Body>(inactive: true))
        {
            if (body.Name is "Hips" or "Head")
                body.Object.Add<RagdollAudioHelper>().ragdollAudio = voice;
            // The arms get mirrored angles, 20 and -20.
            if (body.Name is "LeftArm" or "RightArm")
                body.Object.Add<RagdollInputController>().inputTargetRotation = new Vector3(-165, 0, body.Name == "LeftArm" ? 20 : -20);
        }
        LooseHat.Loosen(character, LooseHat.Wear(s, character.ragdollHead!.Object, s.Shared("mesh propeller cap", Cap)));
    }

    private static Mesh Cap()
    {
        var mesh = new MeshBuilder(37) { Variation = 0.02f };
        mesh.Lathe(
            [new(0.24f, -0.08f), new(0.22f, 0.04f), new(0.13f, 0.13f), new(0.01f, 0.16f)],
            12,
            static (_, side) => side / 3 % 2 == 0 ? Palette.RailRed : Palette.SteelBlue
        );
        mesh.Paint(Palette.Steel)
            .Cylinder(new(0, 0.15f, 0), 0.02f, 0.1f, 5)
            .Paint(Palette.Yellow)
            .Box(new(0, 0.25f, 0), new(0.46f, 0.02f, 0.08f));
        return mesh.Build("propeller cap");
    }
}
