namespace GameContent;

/// <summary>
/// A button of the play menu that unfolds two choices: a mirrored image, and a camera that follows the vehicle as in a television
/// broadcast.
/// </summary>
internal static class ViewMenu
{
    private const float EntrySpacing = MenuButton.Size + 24;

    public static void Build()
    {
        var canvas = Ui.Canvas("Canvas-Views", order: 11);
        var menu = Ui.Group(canvas, "Views", MenuButton.OnLeft(1));
        ScreenLook.Slide(menu, GuiRectAnim.AnimDirection.left).hideImmediatelyAtAwake = true;
        menu.Add<CommonBoardElement>().showOnBoards = [Board.playMenu];
        // The entries come out from behind the button.
        var entries = Ui.Group(menu, "Entries", Place.Fill());
        var open = MenuButton.Put(
            menu,
            "Open",
            Place.Fill(),
            Portrait.Of("film camera", new Vector3(-12, 125, 0), static mesh => mesh.Add(FilmTrolley.FilmCamera))
        );
        var live = Ui.Box(
            open.Object,
            "Live",
            Place.TopRight(-10, -10, 40, 40),
            new BoxStyle
            {
                Fill = ScreenLook.Red,
                Border = Color.White,
                BorderWidth = 5,
                Radius = BoxStyle.Round,
            }
        );
        live.TakesPointer = false;
        live.Object.Add<ButtonBlink>().blinkInterval = 0.6f;

        AddMirror(AddEntry(entries, 0));
        Television.Build(AddEntry(entries, 1));
        var fold = menu.Add<GuiRectSwitcher>();
        fold.content = entries.Transform;
        fold.button = open;
        fold.hideWithBoard = true;
        fold.guiSpeedCurve = Curve.EaseInOut(0, 1.4f, 10, 0.5f);
    }

    /// <summary>Adds an entry to the menu. Returns the entry's panel, which slides in and out.</summary>
    private static SceneObject AddEntry(SceneObject entries, int index)
    {
        var place = Ui.Group(entries, "Place", Place.TopLeft((index + 1) * EntrySpacing, 0, MenuButton.Size, MenuButton.Size));
        var panel = Ui.Group(place, "Entry", Place.Fill());
        ScreenLook.Slide(panel, GuiRectAnim.AnimDirection.custom).disableObjectOnHide = true;
        return panel;
    }

    /// <summary>A button that shrinks under the finger.</summary>
    public static Button Key(SceneObject panel, string name)
    {
        var key = Ui.Button(panel, name, Place.Fill(), ScreenLook.Key(ScreenLook.Blue) with { Shine = Color.Clear });
        key.Object.Add<CameraRotateInputIgnore>();
        var press = key.Object.Add<ButtonState>();
        press.useScale = true;
        press.downScale = new Vector3(0.9f, 0.9f, 1);
        return key;
    }

    private static void AddMirror(SceneObject panel)
    {
        var button = Key(panel, "Mirror");
        button.OnClick.Bind(button.Object.Add<CameraMirrorButton>(), static b => b.VerticalCameraMirrorClicked());
        var picture = MenuButton.AddPicture(button.Object, Mirror, hasTitle: false);
        var mark = Ui.Box(button.Object, "Mirrored", Place.TopRight(-16, -16, 58, 58), ScreenLook.Sun, BoxStyle.Round);
        mark.TakesPointer = false;
        // Adds the components to the panel's parent, because the panel is active only while the menu is open.
        panel.Parent!.Add<CameraMirrorObjectScaler>().mirrorVerticallyObjects = [picture.Transform];
        panel.Parent.Add<CameraMirrorObjectEnabler>().flippedMirrorVerticallyObjects = [mark.Object];
    }

    private static Sprite Mirror => Portrait.Of("mirror", Vector3.Zero, static mesh =>
    {
        mesh.Paint(Palette.White).Plate([new(-0.16f, 0.62f), new(-0.16f, -0.62f), new(-1, -0.62f)], 0.2f);
        mesh.Paint(Palette.Cyan).Plate([new(0.16f, 0.62f), new(1, -0.62f), new(0.16f, -0.62f)], 0.2f);
        mesh.Paint(Palette.Yellow);
        for (var i = 0; i < 4; i++)
            mesh.Box(new(0, 0.6f - i * 0.4f, 0), new(0.1f, 0.24f, 0.2f));
    });
}
