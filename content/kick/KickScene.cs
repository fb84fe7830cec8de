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
            // One that flies too high would be kicked over the goal again and again.
            Hits = new([.. balls.Select(static kind => (Balls.NameOf(kind), (Func<Sprite>)(() => Balls.Icon(kind))))])
            {
                IsForOneTry = true,
            },
            Ball = () => Balls.Of(balls[0]),
            Start = place.Dribbles ? "tap_and_hold" : "hold_to_aim",
            Aim = place.Dribbles ? "run_through_gaps" : "let_go_to_shoot",
            Targets = place.Targets > 1 ? place.Targets : 0,
            MetreWorth = place.Dribbles ? 1 : 4,
            Eye = s => BuildEye(s, place.Dribbles),
            Character = (s, name, suit) => Kicker.Build(s, name, suit, balls, place.RollingDrag, place.Dribbles),
            Equip = place.Dribbles ? Dribble.AddTo : null,
            Add = _ => AddBadge(balls, place.Dribbles),
        };

    /// <summary>Degrees: who runs is low in the picture then, and the goal below what is counted.</summary>
    private const float Raised = 4;

    /// <summary>Degrees: who stands beside the ball is in the middle with it. One who runs leaves that free for his way.</summary>
    private const float Inward = 5.2f;
    private const float InRun = 2;

    /// <summary>Degrees.</summary>
    private const float Tilt = -3;

    private static Camera BuildEye(SceneBuilder s, bool dribbles)
    {
        var eye = s.Object("Camera", at: new Vector3(2, 3, -6.2f));
        var lens = s.Object("Lens", eye, default, new Vector3(-Raised, dribbles ? -InRun : -Inward, Tilt));
        lens.Tag = Camera.MainTag;
        var camera = lens.Add<Camera>();
        camera.Near = 1.5f;
        camera.Far = 3000;
        camera.FieldOfView = dribbles ? 58 : 60;
        var view = eye.Add<CameraController>();
        view.usePos = true;
        view.useRot = true;
        // Only knows how far the run has come.
        var phases = s.Object("Phases");
        phases.Add<CameraMove>();
        s.Object("Eye", phases).Add<Camera>().Enabled = false;
        eye.Add<BallShadow>().hasRunner = dribbles;
        eye.Add<LandingView>();
        var kick = eye.Add<KickView>();
        kick.burst = EffectLooks.Impact(s.Object("Blow"), Palette.Yellow, 1.5f);
        kick.lens = camera;
        kick.onlyWatched = !dribbles;
        kick.behind = new Vector3(-11, dribbles ? 5 : 8, Tilt);
        return camera;
    }

    /// <summary>During the run: which ball is on its way.</summary>
    private static void AddBadge(int[] balls, bool dribbles)
    {
        var canvas = Ui.Canvas("Canvas-Ball");
        if (dribbles)
            Dribble.AddHints(canvas);
        SavedCall.Put(canvas);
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
