namespace Game;

/// <summary>Blocks taps on billboards that are behind the interface or another object.</summary>
public sealed class GadsmePointerBlockHelper : Component
{
    private const float PartOfView = 0.7f;

    /// <summary>
    /// Objects that hide a billboard from this camera block taps on the billboard. Without a camera, only the interface blocks taps.
    /// </summary>
    public Camera? gadsmeCamera;

    private bool wasDownAndBlock;

    public static event Action<bool>? IsPointerBlockEvent;

    private static bool IsPointerOverSceneObject => EventSystem.Current is not null && EventSystem.IsPointerOverElement;

    private bool IsBehindThing
    {
        get
        {
            if (gadsmeCamera == null)
                return false;
            var ray = gadsmeCamera.ScreenRay(PlayerInput.PointerPosition);
            return Casts.Ray(ray.Origin, ray.Direction, out var hit, PartOfView * gadsmeCamera.Far, triggers: false)
                && hit.Collider.Object.Layer != GadsmeBinding.GadsmeLayer;
        }
    }

    public void Enable(bool state)
    {
        if (wasDownAndBlock)
            Block(false);
        Enabled = state;
    }

    protected override void FrameStep()
    {
        if (PlayerInput.PointerDown && !wasDownAndBlock && (IsPointerOverSceneObject || IsBehindThing))
            Block(true);
    }

    // Runs after the buttons have handled this frame's clicks, so that a press that began on a button does not reach a billboard.
    protected override void LateStep()
    {
        if (PlayerInput.PointerUp)
            Block(false);
    }

    private void Block(bool state)
    {
        wasDownAndBlock = state;
        IsPointerBlockEvent?.Invoke(state);
    }
}
