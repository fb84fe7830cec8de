namespace GameContent;

/// <summary>Builds the character who waits to be thrown. He stands on a plate, which the game treats as the vehicle of the run.</summary>
internal static class Stuntman
{
    private static readonly BodyPose Standing = new()
    {
        Chest = new(-2, 0, 0),
        LeftArm = new(-8, 0, -10),
        LeftForeArm = new(-18, 0, 0),
        RightArm = new(-8, 0, -10),
        RightForeArm = new(-18, 0, 0),
        LeftLeg = new(0, 0, -7),
        RightLeg = new(0, 0, -7),
    };

    /// <summary>The waiting stuntman: knees bent, one fist raised and the other drawn back, looking at the player.</summary>
    private static readonly BodyPose Crouching = new()
    {
        HipsDown = 0.13f,
        Hips = new(10, 16, 0),
        Chest = new(14, 10, 0),
        Head = new(-22, -32, -6),
        LeftArm = new(30, 0, -66),
        LeftForeArm = new(-96, 0, 0),
        RightArm = new(-60, 0, -62),
        RightForeArm = new(-70, 0, 0),
        LeftLeg = new(-24, 0, -38),
        LeftTibia = new(56, 0, 10),
        RightLeg = new(-62, 0, -36),
        RightTibia = new(66, 0, 10),
    };

    private static readonly BodyPose Bouncing = Crouching with
    {
        HipsDown = 0.05f,
        Chest = new(8, 2, 0),
        LeftArm = new(16, 0, -80),
        RightArm = new(-60, 0, -84),
        LeftLeg = new(-14, 0, -32),
        LeftTibia = new(38, 0, 10),
        RightLeg = new(-48, 0, -30),
        RightTibia = new(50, 0, 10),
    };

    private static readonly BodyPose LookingAround = Crouching with { Chest = new(14, -4, 0), Head = new(-18, 14, 6) };

    /// <summary>The stuntman after he has seen what will hit him.</summary>
    private static readonly BodyPose Frightened = Standing with
    {
        HipsDown = 0.1f,
        Chest = new(16, 0, 0),
        Head = new(10, 0, 0),
        LeftArm = new(-130, 0, 20),
        LeftForeArm = new(-110, 0, 0),
        RightArm = new(-130, 0, 20),
        RightForeArm = new(-110, 0, 0),
        LeftLeg = new(-34, 0, 2),
        LeftTibia = new(58, 0, 0),
        RightLeg = new(-34, 0, 2),
        RightTibia = new(58, 0, 0),
    };

    /// <summary>The thrown character until he has won or the run is over. Null at other times.</summary>
    public static RagdollController? Thrown =>
        GameManager.inGameplay && !GameManager.win && RagdollController.Ins is { physicRagdollEnabled: true } character ? character : null;

    /// <summary>Returns the thrown character if the collider is a part of him, otherwise null.</summary>
    public static RagdollController? Of(Collider part) =>
        RagdollController.Ins is { physicRagdollEnabled: true } character
        && part.Above<RagdollSoundController>()?.MyRagdollController == character
            ? character
            : null;

    public static RearWheelDrive Build(SceneBuilder s, string name, Suit suit)
    {
        var root = s.Object(name);
        root.Layer = RearWheelDrive.CarLayerValue;
        root.Add<Body>().UseGravity = false;
        var plate = root.Add<RearWheelDrive>();
        s.Put("Plate", Plate, Paints.Matte, root).Add<DroppingStand>();
        SceneObject? hat = null;
        var character = DriverSeat.AddCharacter(
            s,
            plate,
            DriverBody.Limbs[DriverBody.Hips].Joint + new Vector3(0, 0.12f, 0),
            suit,
            Standing.Limbs,
            AddClips,
            Dress
        );
        // The character has two bodies, an animated one and a ragdoll, and each wears a hat. The ragdoll is built last, so this is its hat.
        if (hat != null)
            LooseHat.Loosen(character, hat);
        character.Object.Add<Headwind>();
        TurnedToPlayer.AddTo(s, character);
        root.Add<Somersault>();
        DriverVoice.AddTo(root);
        return plate;

        void Dress(SceneBuilder scene, Transform[] bones)
        {
            if (suit.Hat is { } mesh)
                hat = LooseHat.Wear(scene, bones[DriverBody.Head].Object, mesh());
        }
    }

    private static Mesh Plate =>
        ContentStore.Shared(
            "mesh stunt plate",
            static () =>
                new MeshBuilder(311) { Variation = 0.02f }
                    .Paint(Palette.CarRed)
                    .Cylinder(default, 0.5f, 0.1f, 20)
                    .Paint(Palette.White)
                    .Cylinder(new(0, 0.1f, 0), 0.4f, 0.01f, 20)
                    .Paint(Palette.Yellow)
                    .Cylinder(new(0, 0.11f, 0), 0.24f, 0.01f, 16)
                    .Build("stunt plate")
        );

    /// <summary>The waiting animation: the character bounces twice, looks around, and looks back at the player.</summary>
    private static readonly (float, BodyPose)[] IdleKeys =
    [
        (0, Crouching),
        (0.25f, Bouncing),
        (0.5f, Crouching),
        (0.75f, Bouncing),
        (1, Crouching),
        (1.9f, Crouching),
        (2.1f, LookingAround),
        (2.6f, LookingAround),
        (2.8f, Crouching),
    ];

    private static void AddClips(ClipPlayer player)
    {
        Add("Idle", IdleKeys);
        Add("Start", (0, Frightened), (0.3f, Frightened));
        Add("RideLoop", (0, Frightened), (0.3f, Frightened));
        Add("Jump", (0, Standing), (0.16f, Frightened), (2, Frightened));

        void Add(string name, params (float Time, BodyPose Pose)[] keys) =>
            player.AddClip(PoseClips.Make("stunt " + name, ClipWrap.Once, keys), name);
    }
}
