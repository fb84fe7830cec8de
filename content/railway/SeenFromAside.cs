namespace GameContent;

/// <summary>
/// A part of a wagon behind the engine: over the roofs the eye is so near that only a corner of it would be in the picture. It is
/// left out then, and the engine is seen.
/// </summary>
internal sealed class SeenFromAside : Component
{
    /// <summary>Metres from the eye.</summary>
    private const float Near = 11;

    private Renderer _look = null!;

    protected override void OnFirstFrame() => _look = Get<Renderer>()!;

    protected override void LateStep()
    {
        if (GameManager.inGameplay && Camera.Main is { } eye)
            _look.Enabled = RearWheelDrive.WorldPos.Z < OverRoofs.Begin || Vector3.Distance(eye.Transform.Position, Transform.Position) > Near;
    }
}
