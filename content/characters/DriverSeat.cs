using Game.Character.Outfit;

namespace GameContent;

/// <summary>Puts the driver into a vehicle. His hips are where he is put.</summary>
internal static class DriverSeat
{
    /// <summary>Metres from a seat to the roof above it.</summary>
    private const float Hatch = 1.1f;

    /// <summary>The same where he is to be seen before the vehicle's roof hides him.</summary>
    private const float OverRoof = 1.9f;

    /// <summary>Metres a second: before what the vehicle has hit he would not be seen.</summary>
    private static readonly Vector3 HighPush = new(0, 7, 4);

    public static int CharacterLayer => RearWheelDrive.Ragdoll0LayerValue;

    /// <summary>The player's character: follows the vehicle until it is thrown off, and then the game follows it.</summary>
    public static RagdollController AddCharacter(SceneBuilder s, RearWheelDrive car, Vector3 at, RiderLook look) =>
        AddCharacter(s, car, at, look.Suit, look.Pose, look.AddClips, look.Dress);

    /// <summary>One who does other things than sit.</summary>
    /// <param name="dress">Hangs things on the bones of each of the two bodies.</param>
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

    /// <summary>One who stays where he is: something else flies in his place.</summary>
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

    /// <param name="animated">For the body that clips move.</param>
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
        // He turns about his hips.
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

    /// <summary>The same for a character that is chosen, and loaded when the vehicle is there.</summary>
    public static void AddChosenCharacter(SceneBuilder s, RearWheelDrive car, Vector3 at)
    {
        var character = AddRider(s, car, at, DriverClips.AddWaving, out var animated);
        character.useCharacterManager = true;
        var loader = character.Object.Add<CharacterLoader>();
        loader.ragdollController = character;
        loader.animationContaigner = animated.Transform;
        character.Object.Add<OutfitLoader>();
    }

    /// <summary>Seen all the time; thrown out by the first thing that touches him after the jump.</summary>
    public static void AddPassenger(SceneBuilder s, SceneObject car, Vector3 at, RiderLook look)
    {
        var driver = Seat(s, car, at);
        var bodies = AddRagdoll(s, driver, car, look);
        var passenger = driver.Add<RagdollSimpleController>();
        passenger.canTriggerWin = true;
        passenger.mainRigid = bodies[DriverBody.Hips];
        passenger.myVehicleRigid = car.Get<Body>();
    }

    /// <summary>Behind dark windows nobody sees him until the first hit throws him out.</summary>
    public static void AddHidden(SceneBuilder s, SceneObject car, Vector3 at, RiderLook look)
    {
        var driver = Seat(s, car, at);
        var bodies = AddRagdoll(s, driver, car, look);
        var ejection = driver.Get<Ejection>()!;
        ejection.lift = Hatch;
        if (Levels.IsHere)
        {
            ejection.lift = OverRoof;
            ejection.push = HighPush;
        }
        foreach (var body in bodies)
            body.Kinematic = false;
        var passenger = driver.Add<RagdollVerySimpleController>();
        passenger.mainRigid = bodies[DriverBody.Hips];
        passenger.myVehicleRigid = car.Get<Body>();
    }

    /// <summary>Only to be looked at.</summary>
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
        if (Levels.IsHere)
            ejection.over = car.Get<Body>();
        return bodies;
    }
}
