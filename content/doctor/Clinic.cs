namespace GameContent;

/// <summary>
/// The room in which crashed dummies are treated. The camera looks down on everything: the floor is the x-y plane, and things
/// on it rise toward -z.
/// </summary>
internal static class Clinic
{
    public const string Name = "Clinic";

    /// <summary>Scene name of the clinic when it is a bonus level of the game.</summary>
    public const string LevelName = "ClinicLevel";

    private const float Height = 40;

    private static readonly Vector3 LightDirection = new(0.5f, -0.42f, 0.9f);

    /// <summary>One function for each patient. It builds the patient's treatment.</summary>
    private static readonly Func<SceneBuilder, ClinicCamera, MiniGameBase>[] CaseBuilders =
        [SplinterCase.Build, TyreMarkCase.Build, HeartCase.BuildShocks, BellyCase.Build, CrackCase.Build, HeartCase.BuildJumpStart];

    public static void Register(ContentRegistry c)
    {
        c.Scene(Name, Build);
        c.Scene(LevelName, BuildLevel);
    }

    /// <summary>Builds a scene of its own with all patients one after the other, without the rest of the game.</summary>
    private static void Build(SceneBuilder s)
    {
        VehicleParameters.Fill(s.Object("Parameters").Add<CarParameterManager>());
        s.Object("SfxManager").Add<SfxManager>().clips = GameSounds.Clips();
        ClinicScreen.Build();
        ClinicScreen.BuildReport(BuildRoom(s, inGame: false));
    }

    private static void BuildLevel(SceneBuilder s)
    {
        BuildRoom(s, inGame: true);
        // The game always needs a vehicle, so one stands below the room, where it is invisible.
        var garage = s.Object("Garage", at: new Vector3(0, -80, 60));
        garage.Add<BoxCollider>().Size = new Vector3(40, 1, 40);
        s.Object("Start", garage, new Vector3(0, 0.6f, 0)).Add<StartingPlayerLocation>();
    }

    private static Rounds BuildRoom(SceneBuilder s, bool inGame)
    {
        var room = s.Object("Room");
        s.Put("Floor", ClinicArt.Floor, Paints.Matte, room, new Vector3(0, 0, 7));
        s.Put("Bed", ClinicArt.Bed, Paints.Matte, room, new Vector3(0, 0, 1.6f));
        var camera = new ClinicCamera(s, Height);
        var rounds = s.Object("Rounds").Add<Rounds>();
        rounds.isVisit = inGame;
        rounds.tools = ClinicScreen.BuildTools(needsVideos: inGame);
        rounds.camera = camera.Camera;
        rounds.lamp = s.Object("Lamp", room).Add<Light>().BecomeSun();
        rounds.lamp.Transform.Rotation = Maths.LookRotation(LightDirection);
        rounds.treatments = Array.ConvertAll(CaseBuilders, build => build(s, camera));
        return rounds;
    }

    /// <summary>The camera that looks down on the patient.</summary>
    internal sealed class ClinicCamera
    {
        private readonly SceneBuilder _s;

        public ClinicCamera(SceneBuilder s, float height)
        {
            _s = s;
            Camera = s.Object("Camera", at: new Vector3(0, 0, -height)).Add<Camera>();
            Camera.FieldOfView = 30;
            Camera.Far = 200;
        }

        public Camera Camera { get; }

        /// <summary>Adds an object to the camera, at the given z coordinate of the room.</summary>
        public Transform Depth(float plane) =>
            _s.Object("Depth", Camera.Object, new Vector3(0, 0, plane - Camera.Transform.LocalPosition.Z)).Transform;
    }
}
