using Game.Character.Outfit;

namespace GameContent;

/// <summary>Puts drivers into vehicles. All positions are those of the driver's hips.</summary>
internal static class DriverSeat
{
    /// <summary>Distance from a seat to the roof above it, in metres.</summary>
    private const float RoofHeight = 1.1f;

    /// <summary>Height above a seat at which the roof no longer hides the driver, in metres.</summary>
    private const float AboveRoof = 1.9f;

    /// <summary>
    /// Velocity that a driver gets when he is thrown out, in metres per second. He flies mostly upward, because he would be hard to see in
    /// front of the target.
    /// </summary>
    private static readonly Vector3 HighPush = new(0, 7, 4);

    public static int CharacterLayer => RearWheelDrive.Ragdoll0LayerValue;

    /// <summary>
    /// Adds the player's character. He moves with the vehicle until he is thrown off. From then on, the game follows him instead of the
    /// vehicle.
    /// </summary>
    public static RagdollController AddCharacter(SceneBuilder s, RearWheelDrive car, Vector3 at, RiderLook look) =>
        AddCharacter(s, car, at, look.Suit, look.Pose, look.AddClips, look.Dress);

    /// <summary>Adds a character who has a pose and animations of his own.</summary>
    /// <param name="dress">
    /// Attaches clothes and other worn things to the character's bones. It is called for the animated body and for the ragdoll.
    /// </param>
    public static RagdollController AddCharacter(
        SceneBuilder s,
        RearWheelDrive car,
        Vector3 at,
        Suit suit,
        Vector3[] pose,
        Action<ClipPlayer> addClips,
        Action<SceneBuilder, Transform[]>? dress = null
    )
    {
        var character = AddActor(s, car, at, suit, pose, addClips, dress);
        var ragdoll = s.Object("Ragdoll", character.Object, character.anim!.Transform.LocalPosition);
        ragdoll.Layer = CharacterLayer;
        var bones = DriverBody.Build(s, ragdoll, suit);
        dress?.Invoke(s, bones);
        var bodies = DriverBody.AddBodies(bones);
        character.ragdollObject = ragdoll;
        character.ragdollMainRigid = bodies[DriverBody.Hips];
        character.ragdollChest = bodies[DriverBody.Chest];
        character.ragdollHead = bodies[DriverBody.Head];
        return character;
    }

    /// <summary>Adds a character who stays where he is, because something else flies in his place.</summary>
    public static RagdollController AddActor(
        SceneBuilder s,
        RearWheelDrive car,
        Vector3 at,
        Suit suit,
        Vector3[] pose,
        Action<ClipPlayer> addClips,
        Action<SceneBuilder, Transform[]>? dress = null
    )
    {
        var character = AddRider(s, car, at, addClips, out var animated);
        var seen = DriverBody.Build(s, animated, suit);
        dress?.Invoke(s, seen);
        DriverPose.Take(seen, pose);
        return character;
    }

    /// <param name="animated">Returns the body that is moved by animation clips, not the ragdoll.</param>
    private static RagdollController AddRider(
        SceneBuilder s,
        RearWheelDrive car,
        Vector3 at,
        Action<ClipPlayer> addClips,
        out SceneObject animated
    )
    {
        var rider = s.Object("Rider", car.Object, at);
        rider.Layer = CharacterLayer;
        rider.Add<Body>().Kinematic = true;
        rider.AddSolid(new Vector3(0, 0.35f, 0), new Vector3(0.5f, 0.9f, 0.5f));
        // Put the origin of the animated body at the hips, about which the driver turns.
        animated = s.Object("Animated", rider, -DriverBody.Limbs[DriverBody.Hips].Joint);
        animated.Layer = rider.Layer;
        var clips = animated.Add<ClipPlayer>();
        addClips(clips);
        var character = rider.Add<RagdollController>();
        character.anim = clips;
        character.rearWheelDrive = car;
        character.vehicleRigid = car.Get<Body>();
        car.ragdollController = character;
        return character;
    }

    /// <summary>Adds the character that the player has chosen. It is loaded after the vehicle.</summary>
    public static void AddChosenCharacter(SceneBuilder s, RearWheelDrive car, Vector3 at)
    {
        var character = AddRider(s, car, at, DriverClips.AddWaving, out var animated);
        character.useCharacterManager = true;
        var loader = character.Object.Add<CharacterLoader>();
        loader.ragdollController = character;
        loader.animationContaigner = animated.Transform;
        character.Object.Add<OutfitLoader>();
    }

    /// <summary>Adds a driver who is always visible. The first thing that touches him after take-off throws him out.</summary>
    public static void AddPassenger(SceneBuilder s, SceneObject car, Vector3 at, RiderLook look)
    {
        var driver = Seat(s, car, at);
        var bodies = AddRagdoll(s, driver, car, look);
        var passenger = driver.Add<RagdollSimpleController>();
        passenger.canTriggerWin = true;
        passenger.mainRigid = bodies[DriverBody.Hips];
        passenger.myVehicleRigid = car.Get<Body>();
    }

    /// <summary>Adds a driver behind dark windows. He becomes visible when the first hit throws him out.</summary>
    public static void AddHidden(SceneBuilder s, SceneObject car, Vector3 at, RiderLook look)
    {
        var driver = Seat(s, car, at);
        var bodies = AddRagdoll(s, driver, car, look);
        var ejection = driver.Get<Ejection>()!;
        ejection.lift = RoofHeight;
        if (Levels.IsProduct)
        {
            ejection.lift = AboveRoof;
            ejection.push = HighPush;
        }
        foreach (var body in bodies)
            body.Kinematic = false;
        var passenger = driver.Add<RagdollVerySimpleController>();
        passenger.mainRigid = bodies[DriverBody.Hips];
        passenger.myVehicleRigid = car.Get<Body>();
    }

    /// <summary>Adds a driver who only sits in the vehicle. He has no ragdoll and is never thrown out.</summary>
    public static void AddFigure(SceneBuilder s, SceneObject car, Vector3 at, RiderLook look) =>
        DriverPose.Take(DriverBody.Build(s, Seat(s, car, at), look.Suit), look.Pose);

    private static SceneObject Seat(SceneBuilder s, SceneObject car, Vector3 at)
    {
        var driver = s.Object("Driver", car, at - DriverBody.Limbs[DriverBody.Hips].Joint);
        driver.Layer = RearWheelDrive.Ragdoll1LayerValue;
        return driver;
    }

    private static Body[] AddRagdoll(SceneBuilder s, SceneObject driver, SceneObject car, RiderLook look)
    {
        var bones = DriverBody.Build(s, driver, look.Suit);
        var bodies = DriverBody.AddBodies(bones);
        DriverPose.Take(bones, look.Pose);
        var ejection = driver.Add<Ejection>();
        ejection.push = new(0, 7.5f, 4);
        ejection.isAstride = look.IsAstride;
        return bodies;
    }
}
