namespace GameContent;

/// <summary>Sets the shadow distance so that shadows are sharp near the ball.</summary>
internal sealed class ShadowAtBall : Component
{
    /// <summary>Shadow distance in metres. With a larger distance, the shadow of the runner near the camera would be too coarse.</summary>
    private const float DistanceWithRunner = 30;

    public bool hasRunner;

    protected override void LateStep()
    {
        Scenes.Active.Lighting.ShadowFocus = CameraController.Instance?.target;
        if (hasRunner)
            Quality.ShadowDistance = DistanceWithRunner;
    }
}
