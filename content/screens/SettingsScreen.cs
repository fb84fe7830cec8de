namespace GameContent;

/// <summary>The player's settings, and links to the legal texts.</summary>
internal static class SettingsScreen
{
    private const float RowWidth = 840;
    private const float RowSpacing = 146;

    /// <param name="hasMirror">Whether the camera of the scene can show the world mirrored.</param>
    public static void Build(BoardAnim board, SfxManager sounds, QualityManager quality, bool hasMirror)
    {
        var more = hasMirror ? RowSpacing : 0;
        var card = Sheet.Build(board, "settings", 1440 + more);
        board.Object.Add<SettingsPanel>();

        var sound = AddRow(card, 0, "Sound", "sound");
        sound.OnClick.Bind(sounds, static s => s.SwitchSoundEnabled());
        sounds.sfxOnSceneObject = [AddSwitch(sound, on: true)];
        sounds.sfxOffSceneObject = [AddSwitch(sound, on: false)];

        var vibration = AddRow(card, 1, "Vibration", "vibration");
        // Added to the screen's root object, which is always active, so that the stored setting applies as soon as the game starts.
        var haptics = board.Object.Add<VibrationController>();
        vibration.OnClick.Bind(haptics, static v => v.ChangeVibrationEnabled());
        haptics.vibrationOnObjs = [AddSwitch(vibration, on: true)];
        haptics.vibrationOffObjs = [AddSwitch(vibration, on: false)];

        var graphics = AddRow(card, 2, "Graphics", "graphics");
        graphics.OnClick.Bind(quality, static q => q.SwitchHqEnabled());
        quality.hqOnSceneObject.Add(AddSwitch(graphics, on: true));
        quality.hqOffSceneObject.Add(AddSwitch(graphics, on: false));

        if (hasMirror)
            AddMirror(board, card);

        var language = ScreenLook.Button(card, "Language", Place.Top(0, 636 + more, RowWidth, 140), "language", ScreenLook.Blue, 60);
        MainScene.Goes(language, Board.languages);

        AddLink(card, 800 + more, "Privacy", "privacy_policy").Add<PrivacyPolicyButton>();
        AddLink(card, 908 + more, "Terms", "terms_of_service").Add<TermsOfServiceButton>();
        AddLink(card, 1016 + more, "Consent", "privacy_settings").Add<UsercentricsButton>();

        var version = ScreenLook.Number(card, "Version", Place.Bottom(0, 194, 600, 90), 32);
        version.Color = Color.White.WithAlpha(0.6f);
        version.Object.Add<VersionInfoLabel>();
        SocialRow.Build(board.Object, card, Place.Top(0, -150, Sheet.Width, 124));
        DebugStrip.Build(board.Object, card, Place.Bottom(0, -176, Sheet.Width, 160));
        MainScene.Goes(Sheet.BackButton(card), Board.playMenu);
    }

    private static void AddMirror(BoardAnim board, SceneObject card)
    {
        var mirror = AddRow(card, 3, "Mirror", "mirror_view");
        mirror.OnClick.Bind(mirror.Object.Add<CameraMirrorButton>(), static button => button.VerticalCameraMirrorClicked());
        var shown = board.Object.Add<CameraMirrorObjectEnabler>();
        shown.flippedMirrorVerticallyObjects = [AddSwitch(mirror, on: true)];
        shown.normalMirrorVerticallyObjects = [AddSwitch(mirror, on: false)];
    }

    /// <summary>Adds a row of the settings. The whole row is a button.</summary>
    private static Button AddRow(SceneObject card, int index, string name, string key)
    {
        var row = Ui.Button(
            card,
            name,
            Place.Top(0, 186 + index * RowSpacing, RowWidth, 128),
            new BoxStyle { Fill = Color.White.WithAlpha(0.09f), Radius = 44 }
        );
        var text = ScreenLook.Text(row.Object, "Text", Place.Fill(new Padding(44, 260, 16, 16)), key, 60, outline: 6);
        text.Alignment = Alignment.MiddleLeft;
        return row;
    }

    private static SceneObject AddSwitch(Button row, bool on)
    {
        var track = ScreenLook.Bar.Track with { Fill = on ? ScreenLook.Green : ScreenLook.Track };
        var pill = Ui.Box(row.Object, on ? "On" : "Off", Place.Right(36, 0, 190, 92), track);
        pill.TakesPointer = false;
        var knob = Ui.Box(pill.Object, "Knob", on ? Place.Right(14, 0, 64, 64) : Place.Left(14, 0, 64, 64), Color.White, BoxStyle.Round);
        knob.TakesPointer = false;
        return pill.Object;
    }

    private static SceneObject AddLink(SceneObject card, float top, string name, string key)
    {
        var link = Ui.Button(
            card,
            name,
            Place.Top(0, top, RowWidth, 94),
            new BoxStyle { Fill = Color.White.WithAlpha(0.09f), Radius = BoxStyle.Round }
        );
        ScreenLook.Text(link.Object, "Text", Place.Fill(new Padding(40, 40, 10, 10)), key, 44);
        return link.Object;
    }
}
