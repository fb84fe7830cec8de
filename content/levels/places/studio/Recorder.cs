namespace GameContent;

/// <summary>The slow-motion camera that films hits, with texts and corner lines like those of a video recorder.</summary>
internal static class Recorder
{
    /// <summary>Distance from the edges of the screen to the texts in the corners, in pixels.</summary>
    private const int ScreenMargin = 70;

    private const int LineHeight = 40;

    /// <summary>Length of the two lines at each corner of the frame, in pixels.</summary>
    private const float CornerLength = 64;

    /// <summary>Width of the two lines at each corner of the frame, in pixels.</summary>
    private const float CornerWidth = 5;

    /// <summary>
    /// Builds the camera and its texts. The texts are small, and lower on the screen than the distance and coin displays.
    /// </summary>
    public static SlowMotionCamera Build(SceneBuilder s)
    {
        var recorder = s.Object("Recorder").Add<SlowMotionCamera>();
        recorder.cameraDeltaDistance = 9;
        var camera = s.Object("Camera", recorder.Object).Add<Camera>();
        camera.Far = 3000;
        camera.FieldOfView = 54;
        camera.Enabled = false;
        // Move the image down, because the camera looks straight at the vehicle and the lower half of the frame would only show the ground.
        camera.ProjectionFactor = Matrix4x4.Identity with { M32 = -0.17f };

        var canvas = Ui.Canvas("Canvas-Recorder", order: 3);
        var hud = Ui.Group(canvas, "Recording", Place.Fill());
        recorder.slowMotionCameraHud = hud;
        // On wide screens, keep the texts and corner lines close to the middle of the screen.
        var shape = hud.Add<ImageRectClamp>();
        shape.maxSize = new Vector2(1500, 9999);
        shape.onlyWhenAspectBigger = true;
        AddCorners(Ui.Group(hud, "Frame", Place.Fill(new Padding { Left = 36, Right = 36, Top = 345, Bottom = 24 })));
        recorder.slowMotionCameraRecIcon = Ui.Box(hud, "Rec", Place.BottomLeft(ScreenMargin, 43, 26, 26), ScreenLook.Red, BoxStyle.Round);
        var timePlace = Place.BottomLeft(ScreenMargin + 34, 36, 170, LineHeight);
        var datePlace = Place.BottomRight(ScreenMargin + 84, 36, 190, LineHeight);
        recorder.slowMotionCameraTimerTxt = ScreenLook.Number(hud, "Time", timePlace, 32, outline: 4);
        recorder.slowMotionCameraDateTxt = ScreenLook.Number(hud, "Date", datePlace, 32, outline: 4);
        var battery = Ui.Box(
            hud,
            "Battery",
            Place.BottomRight(ScreenMargin, 40, 72, 32),
            new BoxStyle
            {
                Fill = ScreenLook.Ink.WithAlpha(0.4f),
                Border = Color.White,
                BorderWidth = 4,
                Radius = 7,
            }
        ).Object;
        recorder.slowMotionCameraBatteryChunks = new Image[3];
        for (var i = 0; i < 3; i++)
            recorder.slowMotionCameraBatteryChunks[i] = Ui.Box(battery, "Bar", Place.Left(9 + i * 19, 0, 15, 16), Color.White, 2);
        recorder.batteryEmpty = Ui.Box(battery, "Empty", Place.Left(9, 0, 10, 16), ScreenLook.Red, 2);
        return recorder;
    }

    private static void AddCorners(SceneObject frame)
    {
        foreach (var (x, y) in (ReadOnlySpan<(int, int)>)[(0, 0), (1, 0), (0, 1), (1, 1)])
        {
            var corner = new Vector2(x, y);
            foreach (var size in (ReadOnlySpan<Vector2>)[new(CornerLength, CornerWidth), new(CornerWidth, CornerLength)])
                Ui.Box(frame, "Corner", new Place(corner, corner, corner, Vector2.Zero, size), Color.White.WithAlpha(0.85f)).TakesPointer =
                    false;
        }
    }
}
