/*
 * Builds two optional cameras as scene objects, each with the interface that belongs to it, by
 * creating components and filling in their public fields. Build makes the television camera and a
 * menu panel whose controller receives that camera, a button that switches views and a toggle.
 * BuildRecorder makes a second camera with a recorder's display over it and returns the component
 * that holds the references to that display. The two methods share no state. Both leave their
 * camera disabled, so neither draws until other code enables it.
 */
namespace GameContent;

/// <summary>Other eyes on the run: television views to choose from before it, and the recorder that films a hit.</summary>
internal static class FilmViews
{
    private const float Size = MenuWays.Size;

    public static void Build()
    {
        var eye = new SceneObject("TVCamera");
        var camera = eye.Add<Camera>();
        (camera.Far, camera.FieldOfView, camera.Enabled) = (3000, 60, false);
        var television = eye.Add<TVCamera>();
        (television.trans, television.cam) = (eye.Transform, camera);
        // Comes after the components are added and linked: the controller below keeps its
        // reference to the television although the object is inactive.
        eye.SetActive(false);

        var canvas = Ui.Canvas("Canvas-Views", order: 11);
        var panel = Ui.Group(canvas, "Television", Place.TopRight(45, MenuWays.Top + Size + 30, Size, 250));
        ScreenLook.Slide(panel, GuiRectAnim.AnimDirection.right).hideImmediatelyAtAwake = true;
        panel.Add<CommonBoardElement>().showOnBoards = [Board.playMenu];
        // The four arrays below run in parallel: index 1, for example, is the view at offset (-9,
        // 9, -3) with speed 5 and the name "2". A new view needs an entry in each of them.
        var views = panel.Add<TVCamerasController>();
        views.tvCamera = television;
        // Beside the door, from a helicopter, ahead of the bonnet.
        views.cameraDeltaPos = [new(4.5f, 1.6f, -5), new(-9, 9, -3), new(0, 2.4f, 9)];
        views.lerp = [true, true, true];
        views.lerpSpeed = [12, 5, 14];
        views.cameraName = ["1", "2", "3"];
        var next = Ui.Button(panel, "Next", Place.Top(0, 0, Size, Size), ScreenLook.Key(ScreenLook.Blue) with { Shine = Color.Clear });
        Sheet.Picture(next.Object, "Picture", Place.Middle(0, 6, 124, 124), Television);
        // The controller is handed over as an argument, so the static lambda captures nothing.
        next.OnClick.Bind(views, static v => v.SwitchCamera());
        views.cameraNameText = ScreenLook.Number(next.Object, "Name", Place.Middle(-8, -4, 80, 80), 56, outline: 6);
        views.toggle = Ui.Toggle(
            panel,
            "Use",
            Place.Bottom(0, 0, 80, 80),
            new BoxStyle { Fill = ScreenLook.Track, Border = ScreenLook.Ink, BorderWidth = 8, Radius = 24 },
            new BoxStyle { Fill = ScreenLook.Sun, Radius = 12 },
            inset: 18);
        views.toggle.Value = false;
    }

    private static Sprite Television => Portrait.Of("television", new Vector3(-8, 160, 0), static mesh =>
    {
        mesh.Paint(Palette.ConeOrange).Box(default, new(2, 1.5f, 0.8f), 0.16f);
        // The screen sits 0.12 off the middle, so its edge at -0.12 + 0.75 = 0.63 leaves room for
        // the knobs at 0.82. Its front at 0.44 stands just proud of the body's at 0.4.
        mesh.Paint(Palette.Navy).Box(new(-0.12f, 0, 0.38f), new(1.5f, 1.16f, 0.12f), 0.06f);
        mesh.Paint(Palette.White).Cylinder(new(0.82f, 0.2f, 0.36f), 0.1f, 0.1f, 8).Cylinder(new(0.82f, -0.2f, 0.36f), 0.1f, 0.1f, 8);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.Steel).Rod(new(0, 0.7f, 0), new(side * 0.6f, 1.35f, 0), 0.06f, 6);
    });

    /// <summary>A second camera, and over its picture what a recorder shows.</summary>
    public static SlowMotionCamera BuildRecorder(SceneBuilder s)
    {
        var recorder = s.Object("Recorder").Add<SlowMotionCamera>();
        recorder.cameraDeltaDistance = 13;
        var eye = s.Object("Eye", recorder.Object).Add<Camera>();
        (eye.Far, eye.FieldOfView, eye.Enabled) = (3000, 42, false);

        var canvas = Ui.Canvas("Canvas-Recorder", order: 3);
        var hud = Ui.Group(canvas, "Recording", Place.Fill(40));
        recorder.slowMotionCameraHud = hud;
        foreach (var (x, y) in (ReadOnlySpan<(int, int)>)[(0, 0), (1, 0), (0, 1), (1, 1)])
        {
            // The same point serves as all three corner arguments, so both bars start in that
            // corner and overlap there as an L, 110 long and 12 thick.
            var corner = new Vector2(x, y);
            foreach (var size in (ReadOnlySpan<Vector2>)[new(110, 12), new(12, 110)])
                Ui.Box(hud, "Corner", new Place(corner, corner, corner, Vector2.Zero, size), Color.White.WithAlpha(0.85f)).TakesPointer = false;
        }
        recorder.slowMotionCameraRecIcon = Ui.Box(hud, "Rec", Place.TopLeft(50, 360, 60, 60), ScreenLook.Red, BoxStyle.Round);
        recorder.slowMotionCameraTimerTxt = ScreenLook.Number(hud, "Time", Place.TopLeft(130, 345, 360, 90), 64, outline: 8);
        recorder.slowMotionCameraDateTxt = ScreenLook.Number(hud, "Date", Place.TopRight(40, 345, 360, 90), 50, outline: 7);
        var battery = Ui.Box(hud, "Battery", Place.TopRight(40, 450, 190, 74), new BoxStyle { Fill = ScreenLook.Ink.WithAlpha(0.4f), Border = Color.White, BorderWidth = 8, Radius = 14 }).Object;
        recorder.slowMotionCameraBatteryChunks = new Image[3];
        // Bars are 44 wide in steps of 54, which leaves gaps of 10: they start at 18, 72 and 126,
        // and the last ends at 170 within the frame's 190.
        for (var i = 0; i < 3; i++)
            recorder.slowMotionCameraBatteryChunks[i] = Ui.Box(battery, "Bar", Place.Left(18 + i * 54, 0, 44, 40), Color.White, 4);
        // Shares its left edge at 18 with the first bar, so the two overlap if both are visible.
        recorder.batteryEmpty = Ui.Box(battery, "Empty", Place.Left(18, 0, 26, 40), ScreenLook.Red, 4);
        return recorder;
    }
}
