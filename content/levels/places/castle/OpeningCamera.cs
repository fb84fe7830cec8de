namespace GameContent;

/// <summary>Shows the special things in a level before the run, and then returns the camera to the player.</summary>
internal sealed class OpeningCamera : Component
{
    private const float StayTime = 1.3f;
    private const float ReturnTime = 1.5f;

    public Transform player = null!;

    private Vector3 _start;
    private float _time;

    protected override void OnFirstFrame()
    {
        _start = Transform.Position;
        if (Search.First<CameraPOV>() is not { } beside)
            return;
        // Switch back to the main camera. Otherwise the camera beside the driver would keep showing him.
        beside.Object.SetActive(false);
        if (CameraMove.Instance is { Cam: { } camera })
            camera.Enabled = true;
    }

    protected override void FrameStep()
    {
        if (StartLogoController.IsShowed)
            return;
        _time += Time.Delta;
        var part = Maths.Clamp01((_time - StayTime) / ReturnTime);
        Transform.Position = Maths.Lerp(_start, player.Position, Maths.Soften(part));
    }
}
