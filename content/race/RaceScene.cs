/*
 * Assembles the racing scene: camera, light, track, vehicles, opponent and screens. Register hands
 * Build to the content registry under the scene's name, and Build then creates the parts in an
 * order that lets later ones refer to earlier ones. The opponent's lane links several of them,
 * because both the camera and the race need it. CameraAngles and CameraOffset are also used by
 * RaceView, which steers the camera while the scene runs.
 */
namespace GameContent;

/// <summary>The main scene of the racing edition, in which players switch to the vehicle that suits the ground.</summary>
internal static class RaceScene
{
    /// <summary>Rotation of the camera during the race, in degrees.</summary>
    public static readonly Vector3 CameraAngles = new(10, 58, -4);

    public static void Register(ContentRegistry c)
    {
        c.Scene("Main", Build);
        SplashScreen.Register(c, static () => RaceBodies.Poster);
    }

    /// <summary>Sets the next race. Races count from 0, and each won race leads to the next.</summary>
    public static void Choose(int index) => Preferences.Set(CarTypeController.LevelKey, Math.Max(index, 0));

    public static void Build(SceneBuilder s)
    {
        var common = new MainBase(s);
        var game = common.Game;
        s.Object("RaceReporter").Add<RaceReporter>();
        s.Object("ShadowDistance").Add<ShadowDistanceController>();
        // Created before the camera and the race. RaceView reads from it how far the opponent has
        // moved aside, and the opponent's vehicles are placed below it.
        var lane = s.Object("OpponentLane").Add<OpponentLane>();
        game.cam = AddCamera(s, lane);
        AddLight(s);

        var track = s.Object("Track").Add<ChunkTypeController>();
        RaceTrack.Build(s, track);
        var race = s.Object("Race").Add<CarTypeController>();
        RaceVehicles.Build(s, race);
        race.opponentParent = lane.Transform;
        WinnersConfetti.Put(s);
        var names = s.Object("OpponentNames").Add<OpponentNames>();
        Opponents.Fill(names);

        BuildBoards(s, common);
        // Order 15 lies between the picker at 12 and the popups at 20.
        var top = Ui.Canvas("Canvas-Dynamic", order: 15);
        TopBar.AddCoins(top, common.Wallets);
        TopBar.AddLevel(top).Object.Add<MatchRacerLevelTitle>();
    }

    private static Camera AddCamera(SceneBuilder s, OpponentLane lane)
    {
        // Following and turning act on this outer object, and the camera itself is a child that
        // moves along with it.
        var rig = s.Object("Camera", euler: CameraAngles);
        var follow = rig.Add<CameraFollow>();
        follow.useSmoothDamp3D = true;
        follow.smoothDamp3D = new Vector3(0.05f, 0.35f, 0.2f);
        var view = rig.Add<RaceView>();
        view.follow = follow;
        view.lane = lane;
        // A starting value for an opponent level with the player. RaceView sets a new offset in
        // each frame while the player has a vehicle.
        follow.targetDelta = RaceView.WaitingOffset(behind: 0);
        follow.targetDeltaSpeed = 3.5f;
        // Offsets for each board. The racing one assumes an opponent 3 metres behind, which moves
        // the camera back from 15.7 to 18.7 metres.
        follow.boardParams =
        [
            new() { board = Board.playMenu, cameraDelta = follow.targetDelta },
            new() { board = Board.gamePlay, cameraDelta = RaceView.RacingOffset(behind: 3, inAir: 0) },
        ];
        // Puts the camera at its target at once, so this must come after targetDelta is set.
        rig.Transform.Position = follow.targetDelta;
        var cameraObject = s.Object("Camera", rig);
        cameraObject.Tag = Camera.MainTag;
        var camera = cameraObject.Add<Camera>();
        camera.Far = 1600;
        camera.FieldOfView = 46;
        // A point 14 metres ahead in the camera's view, close to the vehicle, which is about 15
        // metres away. As a child of the rig, it follows each turn of the camera.
        s.Scene.Lighting.ShadowFocus = s.Object("ShadowFocus", rig, new Vector3(0, 0, 14)).Transform;
        return camera;
    }

    /// <summary>Offset from a vehicle to a camera at the given distance.</summary>
    /// <param name="view">Rotation of the camera in degrees. Null uses the rotation of the race.</param>
    public static Vector3 CameraOffset(float from, float ahead, float up, Vector3? view = null) =>
        Vector3.Transform(new Vector3(0, 0, -from), Maths.FromEuler(view ?? CameraAngles)) + new Vector3(ahead, up, 0);

    private static void AddLight(SceneBuilder s)
    {
        var day = Daylight.Noon;
        var lighting = s.Scene.Lighting;
        lighting.Sky = day.Sky;
        lighting.Ambient = day.Ambient;
        lighting.Fog = true;
        lighting.FogStart = 130;
        lighting.FogEnd = day.HazeEnd;
        var sun = s.Object("Sun").Add<Light>().BecomeSun();
        // The vector is the direction in which the light travels, so its negative y makes the sun
        // shine down.
        sun.Transform.Rotation = Maths.LookRotation(new Vector3(0.5f, -0.82f, 0.45f));
    }

    private static void BuildBoards(SceneBuilder s, MainBase common)
    {
        var tags = Ui.Canvas("Canvas-Names");
        var gameplay = Ui.Canvas("Canvas-Gameplay", order: 5);
        // The gameplay board gets its own canvas at order 5, below the other boards at 10. The
        // function returns null for the others.
        var boards = MainBase.AddBoards(
            s,
            common.Game,
            Ui.Canvas("Canvas-Boards", order: 10),
            board => board == Board.gamePlay ? gameplay : null
        );

        RaceHud.BuildTags(tags);
        // The menu and the race display share this one picker, so it must exist before either is
        // built.
        var picker = RacePicker.Build(Ui.Canvas("Canvas-Picker", order: 12));
        // The boards are indexed by the numeric value of Board, so each screen must be given the
        // entry of its own board.
        RaceMenuScreen.Build(boards.boards[(int)Board.playMenu]!, picker);
        RaceHud.Build(s, boards.boards[(int)Board.gamePlay]!, picker);
        RaceResultScreen.Build(boards.boards[(int)Board.resultPage]!);
        RaceSelectScreen.Build(boards.boards[(int)Board.carSelect]!);
        common.FillCommonBoards(boards.boards);
        var top = Ui.Canvas("Canvas-Popups", order: 20);
        QuestionScreen.Build(top);
        SplashScreen.Build(top);
    }
}
