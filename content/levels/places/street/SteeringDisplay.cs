namespace GameContent;

/// <summary>
/// Shows how the vehicle is steered on the slope. A horizontal bar stands for the width of the slope, a steering wheel on it for the
/// vehicle's position, and a dot for the position that the player steers to.
/// </summary>
internal static class SteeringDisplay
{
    private const float Width = 640;
    private const float WheelSize = 104;

    private static readonly BoxStyle Nothing = new() { Fill = Color.Clear };

    public static void Build()
    {
        var canvas = Ui.Canvas("Canvas-Steering");
        var panel = Ui.Group(canvas, "Steering", Place.Bottom(0, 172, Width, WheelSize));
        var fade = ScreenLook.Appear(panel, text: RunText.Steering);
        fade.hideImmediatelyAtAwake = true;
        panel.Add<CommonBoardElement>().showOnBoards = [Board.gamePlay];
        panel.Add<HiddenAfterJump>();
        var board = canvas.Add<RigidMoveUI>();
        board.guiAnims = [fade];

        var road = Ui.Box(panel, "Road", Place.Middle(0, 0, Width, 60), ScreenLook.Pill).Object;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            Sheet.Picture(road, "Arrow", Place.Middle(side * (Width / 2 - 36), 0, 38, 38), MenuIcons.Play).Transform.LocalScale =
                new Vector3(side, 1, 1);
        board.sliderTarget = Slide(
            "Target",
            new BarStyle
            {
                Knob = new BoxStyle { Fill = ScreenLook.Sun, Radius = BoxStyle.Round },
                KnobSize = 34,
            }
        );
        board.sliderCurrent = Slide("Place", new BarStyle { Knob = Nothing, KnobSize = WheelSize });
        board.middleObject = Wheel(board.sliderCurrent.Handle!.Object, Place.Fill(), WheelSize).Transform;
        board.middleObjectRotMax = -140;
        canvas.Add<WideSlider>().slider = board.slider = Slide("Hand", default);
        canvas.Add<CameraMirrorObjectScaler>().mirrorVerticallyObjects = [panel.Transform];

        // All sliders are as long as the bar that stands for the width of the slope.
        Slider Slide(string name, BarStyle style) =>
            Ui.Bar(panel, name, Place.Middle(0, 0, Width, 60), style with { Track = Nothing, Fill = Nothing });
    }

    private static SceneObject Wheel(SceneObject parent, Place place, float size)
    {
        var wheel = Ui.Group(parent, "Wheel", place);
        var rim = size * 0.14f;
        Ui.Box(
            wheel,
            "Rim",
            Place.Fill(),
            new BoxStyle
            {
                Fill = Color.Hex("#DCE3F2"),
                Border = ScreenLook.Ink,
                BorderWidth = rim,
                Radius = BoxStyle.Round,
            }
        ).TakesPointer = false;
        foreach (var turn in (ReadOnlySpan<float>)[0, 120, -120])
        {
            var spoke = Ui.Group(wheel, "Spoke", Place.Sized(0, 0));
            spoke.Transform.LocalEuler = new Vector3(0, 0, turn + 180);
            Ui.Box(spoke, "Bar", Place.Middle(0, size * 0.22f, rim, size * 0.4f), ScreenLook.Ink).TakesPointer = false;
        }
        Ui.Box(
            wheel,
            "Hub",
            Place.Sized(rim * 2.4f, rim * 2.4f),
            new BoxStyle
            {
                Fill = ScreenLook.Red,
                Border = Color.White,
                BorderWidth = rim * 0.3f,
                Radius = BoxStyle.Round,
            }
        ).TakesPointer = false;
        Ui.Box(wheel, "Mark", Place.Top(0, 0, rim, rim), ScreenLook.Sun, 4).TakesPointer = false;
        return wheel;
    }
}
