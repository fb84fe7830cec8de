namespace GameContent;

/// <summary>The shot of a hit, as a recorder would have it.</summary>
internal static class Recorder
{
    /// <summary>A second camera, and over its picture what a recorder shows.</summary>
    public static SlowMotionCamera Build(SceneBuilder s)
    {
        var recorder = s.Object("Recorder").Add<SlowMotionCamera>();
        recorder.cameraDeltaDistance = 12;
        var eye = s.Object("Eye", recorder.Object).Add<Camera>();
        (eye.Far, eye.FieldOfView, eye.Enabled) = (3000, 54, false);
        // It looks straight at the vehicle. The picture is moved down, or half of it would be floor.
        eye.ProjectionFactor = Matrix4x4.Identity with { M32 = -0.17f };

        var canvas = Ui.Canvas("Canvas-Recorder", order: 3);
        var hud = Ui.Group(canvas, "Recording", Place.Fill(40));
        recorder.slowMotionCameraHud = hud;
        // A window of portrait shape on wide screens.
        var shape = hud.Add<ImageRectClamp>();
        (shape.maxSize, shape.onlyWhenAspectBigger) = (new Vector2(1500, 9999), true);
        // Between what the run shows above and below.
        AddCorners(Ui.Group(hud, "Frame", Place.Fill(new Padding { Left = 5, Right = 5, Top = 315, Bottom = 385 })));
        recorder.slowMotionCameraRecIcon = Ui.Box(hud, "Rec", Place.BottomLeft(50, 455, 60, 60), ScreenLook.Red, BoxStyle.Round);
        recorder.slowMotionCameraTimerTxt = ScreenLook.Number(hud, "Time", Place.BottomLeft(130, 440, 360, 90), 64, outline: 8);
        recorder.slowMotionCameraDateTxt = ScreenLook.Number(hud, "Date", Place.BottomRight(40, 440, 360, 90), 50, outline: 7);
        var battery = Ui.Box(hud, "Battery", Place.TopRight(40, 345, 190, 74), new BoxStyle { Fill = ScreenLook.Ink.WithAlpha(0.4f), Border = Color.White, BorderWidth = 8, Radius = 14 }).Object;
        recorder.slowMotionCameraBatteryChunks = new Image[3];
        for (var i = 0; i < 3; i++)
            recorder.slowMotionCameraBatteryChunks[i] = Ui.Box(battery, "Bar", Place.Left(18 + i * 54, 0, 44, 40), Color.White, 4);
        recorder.batteryEmpty = Ui.Box(battery, "Empty", Place.Left(18, 0, 26, 40), ScreenLook.Red, 4);
        return recorder;
    }

    /// <summary>What is filmed, while it is played.</summary>
    public static SceneObject BuildFrame()
    {
        var frame = Ui.Group(Ui.Canvas("Canvas-Frame", order: -1), "Frame", Place.Fill(new Padding { Left = 45, Right = 45, Top = 560, Bottom = 420 }));
        AddCorners(frame);
        Ui.Box(frame, "Rec", Place.TopLeft(45, 45, 54, 54), ScreenLook.Red, BoxStyle.Round).TakesPointer = false;
        return frame;
    }

    private static void AddCorners(SceneObject frame)
    {
        foreach (var (x, y) in (ReadOnlySpan<(int, int)>)[(0, 0), (1, 0), (0, 1), (1, 1)])
        {
            var corner = new Vector2(x, y);
            foreach (var size in (ReadOnlySpan<Vector2>)[new(110, 12), new(12, 110)])
                Ui.Box(frame, "Corner", new Place(corner, corner, corner, Vector2.Zero, size), Color.White.WithAlpha(0.85f)).TakesPointer = false;
        }
    }
}
