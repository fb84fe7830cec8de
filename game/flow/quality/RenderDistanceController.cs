namespace Game;

/// <summary>Hides distant decorations until the camera's target comes near. After that they stay visible.</summary>
public sealed class RenderDistanceController : Component
{
    private const float Scatter = 0.1f;

    public bool runOnAwake;

    /// <summary>Whether this object itself is hidden, too.</summary>
    public bool includeOwnSceneObject;

    /// <summary>Whether all direct children of this object are hidden, too.</summary>
    public bool includeChilds;

    public List<SceneObject> sceneObjectsToControll = [];

    /// <summary>
    /// The decorations appear when the camera's target is nearer than this, in metres. At 0 or less, they are always visible.
    /// </summary>
    public float renderDistance = 150;

    /// <summary>Seconds between two checks of the distance.</summary>
    public float visibilityInterval = 1;
    public bool onlyOnSlowDevices;

    private bool isVisibled;
    private double visibilityCurrentInterval;
    private Renderer? rend;
    private SceneObject[] childs = [];

    protected override void OnCreated()
    {
        if (runOnAwake)
            Init();
    }

    protected override void OnFirstFrame()
    {
        if (!runOnAwake)
            Init();
    }

    public void Init()
    {
        if (onlyOnSlowDevices && QualityManager.DefaultQualityLevel == 1)
        {
            Enabled = false;
            return;
        }
        if (includeOwnSceneObject)
            rend = Get<Renderer>();
        if (includeChilds)
            childs = [.. Transform.Children.Select(static child => child.Object)];
        if (renderDistance <= 0)
        {
            SetVisible(true);
            return;
        }
        SetVisible(false);
        CheckVisibility();
    }

    protected override void FrameStep()
    {
        if (isVisibled || visibilityCurrentInterval >= Time.SinceLoad)
            return;
        // A random delay, so that many objects do not check in the same frame.
        visibilityCurrentInterval = Time.SinceLoad + visibilityInterval + Chance.Range(-Scatter, Scatter);
        CheckVisibility();
    }

    public void CheckVisibility()
    {
        if (isVisibled || CameraMove.Instance is not { } rig || rig.target == null)
            return;
        if (Vector3.Distance(rig.target.Position, Transform.Position) < renderDistance)
            SetVisible(true);
    }

    private void SetVisible(bool visible)
    {
        isVisibled = visible;
        foreach (var shown in sceneObjectsToControll)
            shown.SetActive(visible);
        rend.OrNone()?.Enabled = visible;
        foreach (var child in childs)
            child.SetActive(visible);
        if (visible)
            Enabled = false;
    }
}
