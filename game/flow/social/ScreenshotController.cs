namespace Game;

/// <summary>Takes a screenshot of a staged scene with its own camera, and stores it for sharing.</summary>
public sealed class ScreenshotController : BehaviourSingleton<ScreenshotController>
{
    public const string ScreenshotName = "screenshot.png";

    public bool availableInAndroid;

    /// <summary>The staged scene. Only active while the screenshot is taken.</summary>
    public SceneObject? screenshotContent;

    /// <summary>Possible rotations of the staged scene, in degrees. One is selected at random for each screenshot.</summary>
    public List<Vector3> screenshotContentRotations = [];

    public Camera? screenshotCamera;
    public (int Width, int Height) screenshotSize = (1024, 1024);

    private Vector2 defaultSharePosition;
    private Texture? screenshotTexture;
    private bool isTakingScreenshot;
    private bool shouldSaveScreenshot;
    private Transform? targetTrans;

    public bool IsAvailable => availableInAndroid;

    /// <summary>Whether the current screenshot has been saved as a file.</summary>
    public bool IsStored { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        defaultSharePosition = new Vector2(Screen.Width * 0.5f, Screen.Height);
        screenshotContent.OrNone()?.SetActive(false);
    }

    /// <summary>Sets the place at which the staged scene is photographed. A new place needs a new screenshot.</summary>
    public void SetCameraTarget(Transform? target)
    {
        if (target == targetTrans)
            return;
        targetTrans = target;
        screenshotTexture = null;
        IsStored = false;
    }

    /// <param name="callback">Called with null while another screenshot is being taken.</param>
    public void TakeScreenshot(Action<Texture?> callback)
    {
        if (isTakingScreenshot)
            callback(null);
        else
            StartRoutine(TakingScreenshot(callback));
    }

    public IEnumerator TakingScreenshot(Action<Texture?>? callback)
    {
        isTakingScreenshot = shouldSaveScreenshot = true;
        IsStored = false;
        if (screenshotContent != null)
        {
            var stage = screenshotContent.Transform;
            if (targetTrans != null)
                stage.Position = targetTrans.Position;
            if (screenshotContentRotations.Count > 0)
                stage.Euler = screenshotContentRotations[Chance.Range(0, screenshotContentRotations.Count)];
            screenshotContent.SetActive(true);
        }
        yield return Wait.EndOfFrame;
        screenshotTexture = Draw();
        screenshotContent.OrNone()?.SetActive(false);
        isTakingScreenshot = false;
        ContentStore.ReleaseUnused();
        callback?.Invoke(screenshotTexture);
    }

    private Texture Draw()
    {
        var (width, height) = screenshotSize;
        var picture = new Texture(width, height, TextureFormats.Rgb24, mips: false);
        if (screenshotCamera == null)
            return picture;
        var target = new RenderTexture(width, height, 24);
        screenshotCamera.Target = target;
        screenshotCamera.Render();
        picture.ReadFrom(target, 0, 0, width, height);
        picture.Apply();
        screenshotCamera.Target = null;
        Destroy(target);
        return picture;
    }

    public IEnumerator SaveScreenshot(Texture texture, string name, Action? saved, Action? failed)
    {
        var path = Path.Combine(Folders.Persistent, Path.GetFileName(name));
        var written = false;
        try
        {
            File.WriteAllBytes(path, texture.EncodePng());
            written = IsStored = true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning($"The screenshot could not be stored: {error.Message}");
        }
        yield return null;
        ContentStore.ReleaseUnused();
        (written ? saved : failed)?.Invoke();
    }

    public void OpenSharePanel() => OpenSharePanel(defaultSharePosition);

    /// <summary>
    /// Despite its name, this method only saves the screenshot, because this platform has no share panel. Repeated calls save it only once.
    /// </summary>
    /// <param name="point">Position at which a share panel would open.</param>
    public void OpenSharePanel(Vector2 point)
    {
        if (!isTakingScreenshot)
            StartRoutine(OpenSharePanelCor());
    }

    private IEnumerator OpenSharePanelCor()
    {
        if (screenshotTexture == null)
            yield return StartRoutine(TakingScreenshot(null));
        if (!shouldSaveScreenshot || screenshotTexture == null)
            yield break;
        shouldSaveScreenshot = false;
        yield return StartRoutine(SaveScreenshot(screenshotTexture, ScreenshotName, null, () => shouldSaveScreenshot = true));
    }

    public static Texture ScaleTexture(Texture source, int width, int height)
    {
        var result = new Texture(width, height, source.Format, mips: false);
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                result.SetPixel(x, y, source.SampleBilinear((float)x / width, (float)y / height));
        result.Apply();
        return result;
    }
}
