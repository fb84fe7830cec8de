namespace GameContent;

/// <summary>Sound and vibration.</summary>
internal static class SettingsScreen
{
    public static void Build(BoardAnim board, SfxManager sounds)
    {
        var dimmer = ScreenLook.Dimmer(board.Object);
        var card = Ui.Box(board.Object, "Card", Place.Middle(0, 0, 860, 1100), ScreenLook.Card).Object;
        ScreenLook.Text(card, "Title", Place.Top(0, 60, 800, 110), "settings", 90, outline: 10);

        var sound = ScreenLook.Button(card, "Sound", Place.Top(0, 240, 640, 160), "", ScreenLook.Blue);
        sound.OnClick.Bind(sounds, static s => s.SwitchSoundEnabled());
        sounds.sfxOnSceneObject = [State(sound, "sound_on")];
        sounds.sfxOffSceneObject = [State(sound, "sound_off")];

        var vibration = ScreenLook.Button(card, "Vibration", Place.Top(0, 440, 640, 160), "", ScreenLook.Blue);
        // On the board, which is always active: the stored choice is read at the start.
        var haptics = board.Object.Add<VibrationController>();
        vibration.OnClick.Bind(haptics, static v => v.ChangeVibrationEnabled());
        haptics.vibrationOnObjs = [State(vibration, "vibration_on")];
        haptics.vibrationOffObjs = [State(vibration, "vibration_off")];

        var language = ScreenLook.Button(card, "Language", Place.Top(0, 640, 640, 160), "language", ScreenLook.Blue);
        MainScene.Goes(language, Board.languages);

        var back = ScreenLook.Button(card, "Back", Place.Bottom(0, 60, 420, 150), "back", ScreenLook.Track);
        MainScene.Goes(back, Board.playMenu);
        back.Object.Add<BackButtonHandler>();
        board.guiImageAnims = [dimmer];
        board.guiRectAnims = [ScreenLook.Slide(card, GuiRectAnim.AnimDirection.down)];
    }

    private static SceneObject State(Button button, string key) =>
        ScreenLook.Text(button.Object, key, Place.Fill(new Padding(0, 0, 0, 10)), key, 56, outline: 5).Object;
}
