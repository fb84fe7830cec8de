namespace GameContent;

/// <summary>The editions in which a character kicks a ball.</summary>
internal static class KickScene
{
    private static readonly ThrownGame Football = Make(
        new Stadium(),
        [
            new("striker", Palette.SteelBlue, Palette.White, Palette.Yellow, Palette.White),
            new("winger", Palette.CarRed, Palette.White, Palette.White, Palette.CarRed),
            new("captain", Palette.Yellow, Palette.Green, Palette.Green, Palette.Yellow),
        ],
        Balls.OfStadium);

    private static readonly ThrownGame BeachFootball = Make(
        new BeachPitch(),
        [
            new("surfer", Palette.Cyan, Palette.Pink, Palette.Yellow, Palette.Pink),
            new("diver", Palette.Dark, Palette.Yellow, Palette.Yellow, Palette.Dark),
            new("tourist", Palette.Green, Palette.White, Palette.Sand, Palette.Green),
        ],
        Balls.OfBeach);

    public static void RegisterFootball(ContentRegistry c) => Thrown.Register(c, Football);

    public static void RegisterBeach(ContentRegistry c) => Thrown.Register(c, BeachFootball);

    private static ThrownGame Make(Pitch place, Suit[] suits, int[] balls) =>
        new(place, suits, [("kick", static () => FightIcons.Boot), ("run_up", static () => SkillIcons.RunUp)])
        {
            // The choice of ball is only for one try. Otherwise, players whose strong ball flew over the goal would miss with it again.
            Hits = new([.. balls.Select(static kind => (Balls.NameOf(kind), (Func<Sprite>)(() => Balls.Icon(kind))))])
            {
                IsForOneTry = true,
            },
            Ball = () => Balls.MeshOf(balls[0]),
            Start = place.Dribbles ? "tap_and_hold" : "hold_to_aim",
            Aim = place.Dribbles ? "run_through_gaps" : "let_go_to_shoot",
            Targets = place.TargetCount > 1 ? place.TargetCount : 0,
            MetreWorth = place.Dribbles ? 1 : 5,
            BuildCamera = s => BuildCamera(s, place.Dribbles),
            Character = (s, name, suit) => Kicker.Build(s, name, suit, balls, place.RollingDrag, place.Dribbles),
            Equip = place.Dribbles ? Dribble.AddTo : null,
            Add = _ => AddBadge(balls, place.Dribbles),
        };

    /// <summary>
    /// Upward angle of the camera, in degrees. It puts the runner into the lower part of the frame, and the goal below the coin counter.
    /// </summary>
    private const float LookUpAngle = 4;

    /// <summary>Sideways angle of the camera, in degrees. It puts the ball and the kicker beside it into the middle of the frame.</summary>
    private const float SideAngle = 5.2f;

    /// <summary>
    /// Sideways angle of the camera behind a running kicker, in degrees. With it, the kicker doesn't cover the middle of the frame.
    /// </summary>
    private const float SideAngleInRun = 2;

    /// <summary>Sideways tilt of the camera, in degrees.</summary>
    private const float Tilt = -3;

    private static Camera BuildCamera(SceneBuilder s, bool dribbles)
    {
        var rig = s.Object("Camera", at: new Vector3(2, 3, -6.2f));
        var place = s.Object("Lens", rig, default, new Vector3(-LookUpAngle, dribbles ? -SideAngleInRun : -SideAngle, Tilt));
        place.Tag = Camera.MainTag;
        var camera = place.Add<Camera>();
        camera.Near = 1.5f;
        camera.Far = 3000;
        camera.FieldOfView = dribbles ? 58 : 60;
        var view = rig.Add<CameraController>();
        view.usePos = true;
        view.useRot = true;
        // Add a camera rig whose camera is disabled. Other components read from the rig's state whether the run has started or ended.
        var phases = s.Object("Phases");
        phases.Add<CameraMove>();
        s.Object("Camera", phases).Add<Camera>().Enabled = false;
        rig.Add<ShadowAtBall>().hasRunner = dribbles;
        rig.Add<LandingView>();
        var kick = rig.Add<KickView>();
        kick.burst = EffectLooks.Impact(s.Object("Blow"), Palette.Yellow, 1.5f);
        kick.lens = camera;
        kick.isFreeKick = !dribbles;
        kick.flightAngles = new Vector3(-11, dribbles ? 5 : 8, Tilt);
        return camera;
    }

    /// <summary>Shows the chosen ball on the screen during a run.</summary>
    private static void AddBadge(int[] balls, bool dribbles)
    {
        var canvas = Ui.Canvas("Canvas-Ball");
        if (dribbles)
            Dribble.AddHints(canvas);
        SavedText.Put(canvas);
        var place = Ui.Group(canvas, "Ball", Place.TopLeft(45, 275, 140, 140));
        ScreenLook.Appear(place).hideImmediatelyAtAwake = true;
        place.Add<CommonBoardElement>().showOnBoards = [Board.gamePlay];
        var badge = place.Add<UIBallActivator>();
        foreach (var kind in balls)
        {
            var icon = Ui.Group(place, Balls.NameOf(kind), Place.Fill());
            Sheet.Picture(icon, "Picture", Place.Fill(), Balls.Icon(kind));
            badge.listObjects.Add(icon);
        }
    }
}
