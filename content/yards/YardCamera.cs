namespace GameContent;

/// <summary>
/// Follows the vehicle, or the character after he was thrown off it, from behind and a little to the side.
/// </summary>
internal sealed class YardCamera : Component
{
    public Vector3 offset = new(-4.5f, 3.2f, -8);
    public float fieldOfView = 60;

    private Camera _camera = null!;

    protected override void OnCreated()
    {
        Object.Tag = Camera.MainTag;
        _camera = Object.Add<Camera>();
        _camera.Far = 3000;
    }

    protected override void LateStep()
    {
        _camera.FieldOfView = fieldOfView;
        if (NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            return;
        var followed = vehicle.ragdollController.OrNone() is { ragdollEnabled: true, Target: { } thrown } ? thrown : vehicle.Transform;
        var target = followed.Position;
        Transform.Position = target + offset;
        Transform.LookAt(target + new Vector3(0, 0.8f, 1));
        Scenes.Active.Lighting.ShadowFocus = followed;
    }
}
