namespace Game;

/// <summary>Keeps taps from billboards that lie behind the interface or behind another thing.</summary>
public sealed class GadsmePointerBlockHelper : Component
{
    private const float PartOfView = 0.7f;

    /// <summary>None: only the interface blocks.</summary>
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

    // After the clicks of this frame: a press that began on a button doesn't reach a billboard where it ends.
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
