namespace Game;

/// <summary>Lets the player choose one of several television views for the run.</summary>
public sealed class TVCamerasController : Component
{
    private const int RigView = -1;

    // Settings of the television views. Each list has one entry per view.
    public Vector3[] cameraDeltaPos = [];
    public bool[] lerp = [];
    public float[] lerpSpeed = [];
    public string[] cameraName = [];

    public int currentCameraIndex;
    public TVCamera tvCamera = null!;
    public Toggle? toggle;
    public UiText? cameraNameText;

    protected override void OnCreated()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStart += HandleGameplayStart;
        ShowName();
    }

    protected override void OnDestroyed()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStart -= HandleGameplayStart;
    }

    private void HandleGameplayStart()
    {
        if (toggle == null || !toggle.Value || currentCameraIndex == RigView)
            return;
        tvCamera.Object.SetActive(true);
        ApplyView();
    }

    private void ApplyView()
    {
        SwitchRigCamera(false);
        tvCamera.SetCamera(lerp[currentCameraIndex], cameraDeltaPos[currentCameraIndex], lerpSpeed[currentCameraIndex]);
    }

    private static void SwitchRigCamera(bool on)
    {
        if (CameraMove.Instance is { } rig)
            rig.Cam.Enabled = on;
    }

    private void ShowName()
    {
        cameraNameText.OrNone()?.Text = cameraName[currentCameraIndex];
    }

    /// <summary>Selects the next television view. It is used from the next run on.</summary>
    public void SwitchCamera()
    {
        currentCameraIndex = (currentCameraIndex + 1) % cameraDeltaPos.Length;
        ShowName();
    }

    /// <summary>Changes the view at once. After the last television view comes the game's usual view.</summary>
    public void SwitchCameraInEditor()
    {
        if (++currentCameraIndex < cameraDeltaPos.Length)
        {
            ApplyView();
            return;
        }
        currentCameraIndex = RigView;
        tvCamera.cam.Enabled = false;
        tvCamera.Enabled = false;
        SwitchRigCamera(true);
    }
}
