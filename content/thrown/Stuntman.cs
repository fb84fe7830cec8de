namespace GameContent;

/// <summary>The one who is thrown: he stands on a plate and waits for what comes from behind.</summary>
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

    /// <summary>He holds out his back to what will strike him, hands on his knees, and looks at the player.</summary>
    private static readonly BodyPose Offering = new()
    {
        Low = 0.05f,
        Hips = new(16, 24, 6),
        Chest = new(18, 0, 0),
        Head = new(-30, -44, 0),
        LeftArm = new(-58, 0, -26),
        LeftForeArm = new(-14, 0, 0),
        RightArm = new(-58, 0, -26),
        RightForeArm = new(-14, 0, 0),
        LeftLeg = new(-40, 0, -20),
        LeftTibia = new(44, 0, 0),
        RightLeg = new(-40, 0, -20),
        RightTibia = new(44, 0, 0),
    };

    /// <summary>He leaps on the spot, now on one leg and now on the other: is it coming?</summary>
    private static readonly BodyPose Leaping = new()
    {
        Low = -0.34f,
        Hips = new(4, 22, 8),
        Chest = new(6, 0, 8),
        Head = new(-16, -38, 0),
        LeftArm = new(-24, 0, -146),
        LeftForeArm = new(-24, 0, 0),
        RightArm = new(-30, 0, -100),
        RightForeArm = new(-40, 0, 0),
        LeftLeg = new(-62, 0, -30),
        LeftTibia = new(78, 0, 0),
        RightLeg = new(6, 0, -26),
        RightTibia = new(40, 0, 0),
    };

    private static readonly BodyPose LeapingOn = Leaping.Mirrored() with { Hips = new(4, 22, -8), Head = Leaping.Head };

    /// <summary>He has seen the weapon.</summary>
    private static readonly BodyPose Frightened = Standing with
    {
        Low = 0.1f,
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

    /// <summary>Him, from the throw until he has won or the run is over; none at other times.</summary>
    public static RagdollController? Thrown => GameManager.inGameplay && !GameManager.win && RagdollController.Ins is { physicRagdollEnabled: true } character ? character : null;

    /// <summary>Him, if this is a part of him and he has been thrown.</summary>
    public static RagdollController? Of(Collider part) =>
        RagdollController.Ins is { physicRagdollEnabled: true } character && part.Above<RagdollSoundController>()?.MyRagdollController == character ? character : null;

    public static RearWheelDrive Build(SceneBuilder s, string name, Suit suit)
    {
        var root = s.Object(name);
        root.Layer = RearWheelDrive.CarLayerValue;
        root.Add<Body>().UseGravity = false;
        var plate = root.Add<RearWheelDrive>();
        s.Put("Plate", Plate, Paints.Matte, root).Add<LeftBehind>();
        SceneObject? hat = null;
        var character = DriverSeat.AddCharacter(s, plate, DriverBody.Limbs[DriverBody.Hips].Joint + new Vector3(0, 0.12f, 0), suit, Standing.Limbs, AddClips, Dress);
        // The ragdoll was dressed last.
        if (hat != null)
            LooseHat.Loosen(character, hat);
        LooksBack.AddTo(s, character);
        root.Add<Somersault>();
        DriverVoice.AddTo(root);
        return plate;

        void Dress(SceneBuilder scene, Transform[] bones)
        {
            if (suit.Hat is { } mesh)
                hat = LooseHat.Wear(scene, bones[DriverBody.Head].Object, mesh());
        }
    }

    private static Mesh Plate => ContentStore.Shared("mesh stunt plate", static () =>
        new MeshBuilder(311) { Variation = 0.02f }.Paint(Palette.CarRed).Cylinder(default, 0.5f, 0.1f, 20).Paint(Palette.White).Cylinder(new(0, 0.1f, 0), 0.4f, 0.01f, 20).Paint(Palette.Yellow).Cylinder(new(0, 0.11f, 0), 0.24f, 0.01f, 16).Build("stunt plate"));

    /// <summary>Seconds from one leap to the next.</summary>
    private const float Leap = 0.52f;

    private const int Leaps = 6;

    private static void AddClips(ClipPlayer player)
    {
        Add("Idle", [.. Enumerable.Range(0, Leaps).SelectMany(static i => new[] { (i * Leap, Offering), (i * Leap + 0.14f, i % 2 == 0 ? Leaping : LeapingOn), (i * Leap + 0.43f, i % 2 == 0 ? Leaping : LeapingOn) }), (Leaps * Leap, Offering)]);
        Add("Start", (0, Frightened), (0.3f, Frightened));
        Add("RideLoop", (0, Frightened), (0.3f, Frightened));
        Add("Jump", (0, Standing), (0.16f, Frightened), (2, Frightened));

        void Add(string name, params (float Time, BodyPose Pose)[] keys) =>
            player.AddClip(PoseClips.Make("stunt " + name, ClipWrap.Once, keys), name);
    }
}
