namespace GameContent;

/// <summary>Updates all camera controls of a scene, in the order that <see cref="CameraOrder"/> lists.</summary>
internal sealed class RunCamera : Component
{
    private CameraControl[] _controls = [];

    protected override void OnFirstFrame() =>
        _controls = [.. Search.All<CameraControl>(inactive: true).OrderBy(static control => control.Order)];

    protected override void LateStep()
    {
        foreach (var control in _controls)
            if (control.Running)
                control.CameraStep();
    }
}
