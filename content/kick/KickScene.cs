namespace GameContent;

/// <summary>The main scene of the edition in which a character kicks a ball.</summary>
internal static class KickScene
{
    private const int FirstLevelId = 1;

    public static void RegisterMain(ContentRegistry c)
    {
        c.Scene(Stadium.Name, Stadium.Build);
        c.Template("Cars/" + Kicker.Name, Kicker.Build);
        c.Scene("Main", static s =>
        {
            var menu = LaunchScene.Build(s, Kicker.Name, Stadium.Name, FirstLevelId, Stadium.All, Balls.All);
            menu.powerValues = [1, 1.24f, 1.55f];
            AddCamera(s);
            AddBadge();
        });
    }

    private static void AddCamera(SceneBuilder s)
    {
        var eye = s.Object("Camera", at: new Vector3(2.4f, 2.4f, -5));
        eye.Tag = Camera.MainTag;
        var camera = eye.Add<Camera>();
        (camera.Far, camera.FieldOfView) = (3000, 58);
        var view = eye.Add<CameraController>();
        (view.usePos, view.useRot) = (true, true);
        eye.Add<BallShadow>();
    }

    /// <summary>During the run: which ball is on its way.</summary>
    private static void AddBadge()
    {
        var place = Ui.Group(Ui.Canvas("Canvas-Ball"), "Ball", Place.TopLeft(45, 275, 140, 140));
        ScreenLook.Slide(place, GuiRectAnim.AnimDirection.left).hideImmediatelyAtAwake = true;
        place.Add<CommonBoardElement>().showOnBoards = [Board.gamePlay];
        var badge = place.Add<UIBallActivator>();
        foreach (var (name, picture) in Balls.All)
        {
            var icon = Ui.Group(place, name, Place.Fill());
            Sheet.Picture(icon, "Picture", Place.Fill(), picture());
            badge.listObjects.Add(icon);
        }
    }
}
