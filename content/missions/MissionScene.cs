namespace GameContent;

/// <summary>
/// The scene of the missions: islands in the evening sky, a slope that ends in the air, and targets that vehicles only reach if the player
/// draws the right ramp.
/// </summary>
internal static class MissionScene
{
    public const string Name = "Missions";

    private const float Lip = 10;

    /// <summary>
    /// How much farther than in other scenes a vehicle falls until the run ends, in metres. Meanwhile the player reads by how much it
    /// missed.
    /// </summary>
    private const float FallTextRoom = 40;

    /// <summary>
    /// The camera turns behind the vehicle after this distance, in metres. If it turned later, far targets would leave the frame.
    /// </summary>
    private const float CameraTurnDistance = 25;

    private static readonly Daylight Light = Daylight.Dusk;

    private static readonly RampLine Line = new() { Pad = 16, Length = 62, Drop = 21, Kicker = 26, KickerAngle = 0, Lip = Lip };

    /// <param name="s">The main scene, which contains the light.</param>
    public static LevelSelectController.LevelSettings Settings(SceneBuilder s) =>
        Light.ShineOn(
            new()
            {
                sceneName = Name,
                prefsID = 100,
                disableAutorotationCameraFactor = CameraTurnDistance / Levels.LengthUnit,
            },
            Light.AddSun(s)
        );

    public static void Build(SceneBuilder s)
    {
        AddStart(s);
        AddSky(s, s.Object("Scenery"));
        Course.AddWorldEnd(s, FallTextRoom);
        DrawnRamp.Build(s, new Vector3(0, Lip, 0), CourseLook.Bright);
        AddMissions(s);
        s.Object("DrawingCamera").Add<DrawingCamera>();
        // The text that tells players the aim of the missions. It replaces the text of the level from which they come.
        s.Object("Aim").Add<LevelAim>().key = "aim_target";
        DrawingTablet.Build(DrawingTablet.Example).Tablet.Add<CommonBoardElement>().showOnBoards = [Board.liveOps_playMenu];
    }

    private static void AddStart(SceneBuilder s)
    {
        var island = s.Put("Island", SkyThings.Island(0, 42), Paints.Matte, null, new Vector3(0, 0, -44));
        island.Add<MeshCollider>().Mesh = SkyThings.Island(0, 42);
        for (var i = 0; i < 22; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var x = cos * (14 + i % 5 * 4.5f);
            var z = sin * (14 + i % 5 * 4.5f);
            if (Math.Abs(x) > 9)
                s.Put(
                    "Plant",
                    i % 3 == 0 ? Plants.Bush(i % 3) : Plants.Round(i % 3),
                    Paints.Matte,
                    island,
                    new Vector3(x, 0, z),
                    new Vector3(0, i * 77, 0),
                    1 + i % 3 * 0.2f
                );
        }
        var ramp = new RampArt(Line, static (_, _) => 0);
        var track = s.Put("Ramp", s.Shared("mission deck", () => ramp.Deck("mission")), Paints.Matte);
        s.Put("Legs", s.Shared("mission legs", () => ramp.Legs("mission")), Paints.Matte, track);
        s.Put("Gate", s.Shared("mission gate", () => ramp.Gate("mission")), Paints.Matte, track);
        track.Add<MeshCollider>().Mesh = s.Shared("mission solid", () => ramp.Solid("mission"));
        s.Object("Start", at: ramp.Start + new Vector3(0, 0.02f, 0)).Add<StartingPlayerLocation>();
        var points = Line.Points();
        Course.AddVolume<SetParametersTrigger>(s, ramp.Push);
        // This area detects where the vehicle leaves the ramp. Players draw the ramp, so the area is large enough for the highest and the
        // lowest ramp. The code for drawn ramps reads the depth of this area from the object's scale.
        var end = s.Object("RampEnd", null, new Vector3(0, Lip, 0), default, new Vector3(40, 160, 3));
        end.Add<BoxCollider>().IsTrigger = true;
        end.Add<JumpTrigger>();
        SceneEffects.AddRampConfetti(s, points[^1], Line.Width);
    }

    private static void AddSky(SceneBuilder s, SceneObject scenery)
    {
        Dressing.Clouds(s, scenery, new Vector3(0, -40, 60), 44);
        Dressing.Balloons(s, scenery, (30, 26, 40, 0.7f), (-34, 34, 90, 0.85f), (46, 40, 170, 1), (-40, 12, 190, 0.7f));
    }

    private static void AddMissions(SceneBuilder s)
    {
        var root = s.Object("Missions");
        root.Add<LiveOpsSceneManager>().variantParent = root.Transform;
        root.Add<WheelsOnlyOnRamp>();
        foreach (var row in Missions.Targets)
        {
            var variant = s.Object("Variant", root);
            foreach (var at in row)
                MissionTarget.Build(s, s.Object("Mission", variant, at + new Vector3(0, Lip, 0)));
        }
    }
}
