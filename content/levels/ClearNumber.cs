namespace GameContent;

/// <summary>Heaps that a flight passes over go behind the number that counts its metres, and not through under it. Stands after the <see cref="ClearView"/> of the same things.</summary>
internal sealed class ClearNumber : Component
{
    // Shares of the picture, from its middle and from below.
    private const float HalfWidth = 0.24f;
    private const float Top = 0.2f;

    /// <summary>Metres above the ground. Lower, he comes down on them.</summary>
    private const float Low = 5;

    /// <summary>Metres ahead of the eye: what is farther off stands higher in the picture.</summary>
    private const float Far = 70;

    private MeshRenderer[] _parts = [];

    protected override void OnFirstFrame() => _parts = [.. AllBelow<MeshRenderer>()];

    protected override void LateStep()
    {
        if (CameraMove.Instance is not { cameraState: CameraMove.State.jump or CameraMove.State.flying } || RearWheelDrive.WorldPos.Y < Low || Camera.Main is not { } camera)
            return;
        var eye = camera.Transform.Position.Z;
        foreach (var part in _parts)
            if (part != null && part.Transform.Position is var at && at.Z > eye && at.Z < eye + Far
                && camera.WorldToViewport(at) is { Z: > 0, Y: < Top } seen && Math.Abs(seen.X - 0.5f) < HalfWidth)
                part.Enabled = false;
    }
}
