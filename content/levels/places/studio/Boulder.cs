namespace GameContent;

/// <summary>A rock from an adventure film. It rolls along the field while the player holds a finger down.</summary>
internal static class Boulder
{
    private const float Radius = 2.1f;

    public static void Build(SceneBuilder s, SceneObject scenery)
    {
        var drive = s.Object("BoulderDrive", scenery);
        var rock = s.Put(
            "Boulder",
            s.Shared(
                "mesh boulder",
                static () =>
                    new MeshBuilder(425) { Variation = 0.08f }
                        .Paint(Palette.Rock)
                        .Blob(default, Radius, 0.05f, 2)
                        .Build("boulder")
            ),
            Paints.Matte,
            drive,
            new Vector3(-12.5f, Radius, 6)
        );
        rock.Add<SphereCollider>().Radius = Radius;
        var body = rock.AddBody(400);
        var roll = drive.Add<TorqueOnInput>();
        roll.canUse = true;
        roll.wheels = [body];
        roll.wheelMaxAngularVelocity = 9;
        roll.forwardForce = 0;
        roll.addTorque = new Vector3(14, 0, 0);
        // Push the rock along the world's axes. Its own axes turn as it rolls.
        roll.useCustomForce = false;
    }
}
