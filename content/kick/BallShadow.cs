namespace GameContent;

/// <summary>Keeps the sharp shadows where the ball is.</summary>
internal sealed class BallShadow : Component
{
    /// <summary>
    /// Metres. The shadow of somebody who runs beside the ball, near the eye, would be a smear if the same picture of the sun
    /// held more.
    /// </summary>
    private const float BesideRunner = 30;

    public bool hasRunner;

    protected override void LateStep()
    {
        Scenes.Active.Lighting.ShadowFocus = CameraController.Instance?.target;
        if (hasRunner)
            Quality.ShadowDistance = BesideRunner;
    }
}
