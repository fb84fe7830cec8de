namespace GameContent;

/// <summary>Lets the camera controls of a scene take their steps, in the order that <see cref="CameraOrder"/> lists.</summary>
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
