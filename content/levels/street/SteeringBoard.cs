namespace GameContent;

/// <summary>During a run: a steering wheel, and on it where the vehicle is and where it is steered to.</summary>
internal static class SteeringBoard
{
    private const float Width = 640;

    /// <param name="bySlider">The vehicle goes where the finger is, not as far as it was moved.</param>
    public static void Build(bool bySlider)
    {
        var canvas = Ui.Canvas("Canvas-Steering");
        var panel = Ui.Group(canvas, "Steering", Place.Bottom(0, 385, Width, 120));
        var fade = ScreenLook.Appear(panel);
        fade.hideImmediatelyAtAwake = true;
        panel.Add<CommonBoardElement>().showOnBoards = [Board.gamePlay];
        var board = canvas.Add<RigidMoveUI>();
        board.useOnlySlider = bySlider;
        board.guiAnims = [fade];

        // Below the marks, in one line with them: the vehicle stays free.
        board.middleObject = Wheel(panel, Place.Sized(120, 120)).Transform;
        board.middleObjectRotMax = -140;
        var track = new BarStyle { Track = ScreenLook.Bar.Track, Fill = new BoxStyle { Fill = Color.Clear }, Knob = ScreenLook.Pill with { Fill = Color.White.WithAlpha(0.6f) }, KnobSize = 84 };
        board.sliderTarget = Ui.Bar(panel, "Target", Place.Middle(0, 0, Width, 56), track);
        board.sliderCurrent = Ui.Bar(panel, "Place", Place.Middle(0, 0, Width, 56), ScreenLook.Bar with { Track = new BoxStyle { Fill = Color.Clear }, Fill = track.Fill });
        if (bySlider)
        {
            board.slider = Ui.Bar(panel, "Hand", Place.Middle(0, 0, Width, 56), new BarStyle { Track = track.Fill, Fill = track.Fill, Knob = ScreenLook.Bar.Knob, KnobSize = 64 });
            canvas.Add<WideSlider>().slider = board.slider;
        }
        // Into the sky: between the wheel and that there are the vehicle and its way.
        Search.First<SteeringHint>()?.Raise(1050);
        canvas.Add<CameraMirrorObjectScaler>().mirrorVerticallyObjects = [panel.Transform];
    }

    public static SceneObject Wheel(SceneObject parent, Place place)
    {
        var wheel = Ui.Group(parent, "Wheel", place);
        var rim = place.Size.X * 0.14f;
        Ui.Box(wheel, "Rim", Place.Fill(), new BoxStyle { Fill = Color.Hex("#DCE3F2"), Border = ScreenLook.Ink, BorderWidth = rim, Radius = BoxStyle.Round }).TakesPointer = false;
        foreach (var turn in (ReadOnlySpan<float>)[0, 120, -120])
        {
            var spoke = Ui.Group(wheel, "Spoke", Place.Sized(0, 0));
            spoke.Transform.LocalEuler = new Vector3(0, 0, turn + 180);
            Ui.Box(spoke, "Bar", Place.Middle(0, place.Size.X * 0.22f, rim, place.Size.X * 0.4f), ScreenLook.Ink).TakesPointer = false;
        }
        Ui.Box(wheel, "Hub", Place.Sized(rim * 2.4f, rim * 2.4f), new BoxStyle { Fill = ScreenLook.Red, Border = Color.White, BorderWidth = rim * 0.3f, Radius = BoxStyle.Round }).TakesPointer = false;
        Ui.Box(wheel, "Mark", Place.Top(0, 0, rim, rim), ScreenLook.Sun, 4).TakesPointer = false;
        return wheel;
    }
}
