namespace GameContent;

/// <summary>
/// Hides a part of the tender while the camera is close above it. Otherwise a corner of the tender would hide the locomotive.
/// </summary>
internal sealed class HiddenWhenClose : Component
{
    /// <summary>Distance to the camera below which the part is hidden, in metres.</summary>
    private const float HideDistance = 15;

    private Renderer _renderer = null!;
    private Closeups? _closeups;

    protected override void OnFirstFrame()
    {
        _renderer = Get<Renderer>()!;
        _closeups = CameraMove.Instance?.Get<Closeups>();
    }

    protected override void LateStep()
    {
        if (GameManager.inGameplay && Camera.Main is { } camera)
            _renderer.Enabled =
                RearWheelDrive.WorldPos.Z < 0
                || _closeups.OrNone() is { Now: Moment.Slope or Moment.Jump }
                || Vector3.Distance(camera.Transform.Position, Transform.Position) > HideDistance;
    }
}
