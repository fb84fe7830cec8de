namespace GameContent;

/// <summary>Shows what there is to see in a level before the camera goes back to the player.</summary>
internal sealed class OpeningEye : Component
{
    private const float Stay = 1.3f;
    private const float WayBack = 1.5f;

    public Transform player = null!;

    private Vector3 _seen;
    private float _time;

    protected override void OnFirstFrame()
    {
        _seen = Transform.Position;
        if (Search.First<CameraPOV>() is not { } beside)
            return;
        // It would show the driver all the time, and has perhaps switched the other camera off.
        beside.Object.SetActive(false);
        if (CameraMove.Instance is { Cam: { } eye })
            eye.Enabled = true;
    }

    protected override void FrameStep()
    {
        if (StartLogoController.IsShowed)
            return;
        _time += Time.Delta;
        var part = Maths.Clamp01((_time - Stay) / WayBack);
        Transform.Position = Maths.Lerp(_seen, player.Position, Maths.Soften(part));
    }
}
