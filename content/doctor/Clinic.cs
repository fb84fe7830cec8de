namespace GameContent;

/// <summary>
/// Where crashed dummies are mended. Everything is seen from above: the floor lies across the way of the eye, and what
/// stands on it comes toward the viewer.
/// </summary>
internal static class Clinic
{
    public const string Name = "Clinic";

    /// <summary>The same room as a level of the game.</summary>
    public const string LevelName = "ClinicLevel";

    private const float Height = 40;

    private static readonly Vector3 LightWay = new(0.5f, -0.42f, 0.9f);

    /// <summary>Each has its own game.</summary>
    private static readonly Func<SceneBuilder, Eye, MiniGameBase>[] Cases =
        [SplinterCase.Build, TyreMarkCase.Build, HeartCase.BuildShocks, BellyCase.Build, CrackCase.Build, HeartCase.BuildJumpStart];

    public static void Register(ContentRegistry c)
    {
        c.Scene(Name, Build);
        c.Scene(LevelName, BuildLevel);
    }

    /// <summary>All patients one after the other, without the rest of the game.</summary>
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
        // The vehicle waits outside.
        var garage = s.Object("Garage", at: new Vector3(0, -80, 60));
        garage.Add<BoxCollider>().Size = new Vector3(40, 1, 40);
        s.Object("Start", garage, new Vector3(0, 0.6f, 0)).Add<StartingPlayerLocation>();
    }

    private static Rounds BuildRoom(SceneBuilder s, bool inGame)
    {
        var room = s.Object("Room");
        s.Put("Floor", ClinicArt.Floor, Paints.Matte, room, new Vector3(0, 0, 7));
        s.Put("Bed", ClinicArt.Bed, Paints.Matte, room, new Vector3(0, 0, 1.6f));
        var eye = new Eye(s, Height);
        var rounds = s.Object("Rounds").Add<Rounds>();
        rounds.isVisit = inGame;
        rounds.tools = ClinicScreen.BuildTools(needsVideos: inGame);
        rounds.eye = eye.Camera;
        rounds.lamp = s.Object("Lamp", room).Add<Light>().BecomeSun();
        rounds.lamp.Transform.Rotation = Maths.LookRotation(LightWay);
        rounds.treatments = Array.ConvertAll(Cases, build => build(s, eye));
        return rounds;
    }

    /// <summary>Looks down on the patient.</summary>
    internal sealed class Eye
    {
        private readonly SceneBuilder _s;

        public Eye(SceneBuilder s, float height)
        {
            _s = s;
            Camera = s.Object("Eye", at: new Vector3(0, 0, -height)).Add<Camera>();
            Camera.FieldOfView = 30;
            Camera.Far = 200;
        }

        public Camera Camera { get; }

        /// <summary>As far from the eye as that plane.</summary>
        public Transform Depth(float plane) =>
            _s.Object("Depth", Camera.Object, new Vector3(0, 0, plane - Camera.Transform.LocalPosition.Z)).Transform;
    }
}
