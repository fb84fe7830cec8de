namespace Game;

/// <summary>An object in a level that opens another game of the publisher. During a run it is only scenery.</summary>
public sealed class DisplayAppButton : Component, IColliderPointer
{
    private const float RayLength = 500;

    /// <summary>
    /// Whether the button finds presses by its own ray, which ignores objects on other layers. Needed where other colliders are in front of
    /// the button.
    /// </summary>
    public bool useRaycast;
    public DisplayAppEnumType displayApp = DisplayAppEnumType.NONE;

    private AnimatedObject? anim;
    private Collider? coll;
    private Camera? cam3D;
    private bool isWasDown;

    private static bool IsIgnored => GameManager.inGameplay || RaycastHelper.IsPointerOverSceneObject;

    void IColliderPointer.OnColliderDown()
    {
        if (IsIgnored)
            return;
        isWasDown = true;
        anim.OrNone()?.Enable(false);
    }

    void IColliderPointer.OnColliderUp()
    {
        if (!isWasDown)
            return;
        isWasDown = false;
        anim.OrNone()?.Enable(true);
    }

    void IColliderPointer.OnColliderClick()
    {
        if (!useRaycast)
            Click();
    }

    protected override void OnFirstFrame()
    {
        anim = Get<AnimatedObject>();
        coll = Get<Collider>();
        var layer = useRaycast ? FindFreeLayer() : -1;
        if (layer >= 0)
        {
            Object.Layer = layer;
            cam3D = Camera.Main;
        }
        useRaycast = cam3D != null && !cam3D.Orthographic;
        Enabled = useRaycast;
    }

    protected override void FrameStep()
    {
        if (!PlayerInput.PointerDown || cam3D == null)
            return;
        var ray = cam3D.ScreenRay(PlayerInput.PointerPosition);
        if (Casts.Ray(ray.Origin, ray.Direction, out var hit, RayLength, 1 << Object.Layer) && hit.Collider == coll)
            Click();
    }

    private static int FindFreeLayer()
    {
        for (var layer = Layers.Count - 1; layer >= 0; layer--)
            if (Layers.Name(layer).Length == 0)
                return layer;
        return -1;
    }

    private void Click()
    {
        if (!IsIgnored)
            DisplayAppController.DisplayAppPage(displayApp, "gameplay");
    }
}
