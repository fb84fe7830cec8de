namespace GameContent;

/// <summary>
/// A part of a wagon behind the engine: over the roofs the eye is so near that only a corner of it would be in the picture. It is
/// left out then, and the engine is seen.
/// </summary>
internal sealed class SeenFromAside : Component
{
    /// <summary>Metres from the eye.</summary>
    private const float Near = 15;

    private Renderer _look = null!;
    private Closeups? _closeups;

    protected override void OnFirstFrame() => (_look, _closeups) = (Get<Renderer>()!, CameraMove.Instance?.Get<Closeups>());

    protected override void LateStep()
    {
        if (GameManager.inGameplay && Camera.Main is { } eye)
            _look.Enabled =
                RearWheelDrive.WorldPos.Z < 0
                || _closeups.OrNone() is { Now: Moment.Slope or Moment.Leap }
                || Vector3.Distance(eye.Transform.Position, Transform.Position) > Near;
    }
}
