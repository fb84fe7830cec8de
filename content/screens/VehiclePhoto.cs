namespace GameContent;

/// <summary>
/// A button that takes a picture of the selected vehicle from one of several sides, and stores it next to the saved
/// game.
/// </summary>
internal sealed class VehiclePhoto : Component
{
    private const float ButtonSize = 140;

    /// <summary>Shown while the player can take a picture.</summary>
    public SceneObject? ready;

    /// <summary>Shown once the picture has been stored.</summary>
    public SceneObject? done;

    public static void Build(SceneBuilder s, SceneObject card)
    {
        var photos = s.Object("Photos").Add<ScreenshotController>();
        photos.availableInAndroid = true;
        photos.screenshotContent = s.Object("PhotoStage");
        photos.screenshotContentRotations = [new(0, 152, 0), new(0, 208, 0), new(0, 28, 0), new(0, -28, 0)];
        photos.screenshotCamera = s.Object("Camera", photos.screenshotContent, new(0, 2.7f, -7.2f), new(13, 0, 0)).Add<Camera>();
        // The camera's near plane is far enough away that flags and tyres in front of the vehicle aren't in the picture.
        photos.screenshotCamera.Enabled = false;
        photos.screenshotCamera.FieldOfView = 50;
        photos.screenshotCamera.Near = 3.4f;

        var button = Ui.Button(
            card,
            "Photo",
            Place.Bottom(330, 40, ButtonSize, ButtonSize),
            ScreenLook.Key(ScreenLook.Track) with
            {
                Shine = Color.Clear,
            }
        );
        button.Object.Add<ScreenshotButton>();
        button.OnClick.Add(SfxManager.PlayClick);
        var photo = button.Object.Add<VehiclePhoto>();
        photo.ready = Icon("Ready", ToolIcons.Camera);
        photo.done = Icon("Done", MenuIcons.Check);

        SceneObject Icon(string name, Sprite sprite) => Sheet.Picture(button.Object, name, Place.Middle(0, 6, 96, 96), sprite).Object;
    }

    protected override void FrameStep()
    {
        if (ScreenshotController.Instance is not { } photos)
            return;
        if (NewCarCounterManager.Instance?.CarScript is { } vehicle)
            photos.SetCameraTarget(vehicle.Transform);
        ready!.SetActive(!photos.IsStored);
        done!.SetActive(photos.IsStored);
    }
}
