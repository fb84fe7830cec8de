namespace GameContent;

/// <summary>
/// Buttons to switch between the vehicles of a race, within reach of the thumb. Before the race there are also buttons to
/// change the track.
/// </summary>
internal static class RacePicker
{
    private const float ButtonSize = 290;
    private const float ButtonSpacing = ButtonSize + 32;

    public static ChunkPicker Build(SceneObject canvas)
    {
        var screen = Ui.Group(canvas, "Picker", Place.Fill());
        var picker = screen.Add<ChunkPicker>();
        picker.showOnMenu = true;

        var row = Ui.Group(screen, "Vehicles", Place.Bottom(0, 70, 1000, ButtonSize));
        row.Add<CarTypeButtonController>().originalButton = AddButton(row);
        // Added after the button controller, so that the buttons already have their vehicles when this component is told about
        // a new track.
        row.Add<VehiclePlaces>().spacing = ButtonSpacing;
        picker.buttonsParent = row.Transform;
        picker.gameplayAnims = [ScreenLook.Slide(row, GuiRectAnim.AnimDirection.down)];

        var title = ScreenLook.Text(screen, "Title", Place.Bottom(0, 70 + ButtonSize + 18, 1000, 60), "vehicles_of_track", 50, outline: 8);
        title.Object.Add<FaintWhileDrawn>().shown = title;
        var otherTracks = Ui.Row(screen, "OtherTrack", Place.Bottom(0, 70 + ButtonSize + 96, 1000, 140), spacing: 24);
        var coins = Ui.Button(otherTracks.Object, "Coins", Place.Sized(270, 130), ScreenLook.Key(ScreenLook.Blue));
        coins.OnClick.Bind(picker, static p => p.ButtonCoins());
        ScreenLook.Text(coins.Object, "Title", Place.Top(0, 10, 246, 50), "other_track", 34, outline: 5);
        Sheet.Picture(coins.Object, "Coin", Place.Left(40, -20, 50, 50), Icons.Coin);
        picker.priceTexts = [ScreenLook.Number(coins.Object, "Price", Place.Fill(new Padding(96, 24, 54, 18)), 46, outline: 6)];
        var videos = Ui.Row(otherTracks.Object, "Videos", Place.Sized(680, 130), spacing: 24).Object;
        Sheet.VideoButton(videos, "Video", Place.Sized(328, 130), "other_track").OnClick.Bind(picker, static p => p.ButtonVideo());
        Sheet
            .VideoButton(videos, "Rare", Place.Sized(328, 130), "rare_vehicles")
            .OnClick.Bind(picker, static p => p.ButtonLegendaryVideo());
        picker.coinsButtonParent = coins.Object;
        picker.videoButtonParent = videos;
        picker.panelAnims =
        [
            ScreenLook.Slide(otherTracks.Object, GuiRectAnim.AnimDirection.down),
            ScreenLook.Slide(title.Object, GuiRectAnim.AnimDirection.down),
        ];
        return picker;
    }

    private static CarTypeButton AddButton(SceneObject row)
    {
        var button = Ui.Button(
            row,
            "Vehicle",
            Place.Sized(ButtonSize, ButtonSize),
            ScreenLook.Key(ScreenLook.Blue) with { Shine = Color.Clear }
        );
        var type = button.Object.Add<CarTypeButton>();
        type.button = button;
        var frame = Ui.Box(
            button.Object,
            "Selected",
            Place.Fill(),
            new BoxStyle
            {
                Fill = Color.Hex("#5FB4FF"),
                Radius = 44,
                Border = ScreenLook.Sun,
                BorderWidth = 16,
            }
        );
        frame.TakesPointer = false;
        frame.Object.SetActive(false);
        type.selectedObject = frame.Object;
        type.image = Sheet.Picture(button.Object, "Picture", Place.Middle(0, 6, ButtonSize - 34, ButtonSize - 34), null);
        var drawn = button.Object.Add<FaintWhileDrawn>();
        drawn.shown = type.image;
        drawn.alphaWhileDrawing = 0.35f;
        var hint = button.Object.Add<SuitableHint>();
        hint.type = type;
        hint.hand = Ui.Group(button.Object, "Hint", Place.Fill());
        Sheet.Picture(hint.hand, "Hand", Place.Middle(84, -92, 170, 170), MenuIcons.Hand);
        // The text is narrow enough to stay on the screen above the outer buttons.
        ScreenLook.Text(hint.hand, "Text", Place.Top(0, -86, 400, 76), "faster_here", 58, outline: 9);
        var flip = type.image.Object.Add<AnimatedObject>();
        flip.animDuration = 0.16f;
        flip.useScale = true;
        flip.scaleCurve = Curve.Flat((0, 1), (0.05f, 0.75f), (0.16f, 1));
        return type;
    }
}
