namespace GameContent;

/// <summary>Keeps the sharp shadows where the ball is.</summary>
internal sealed class BallShadow : Component
{
    protected override void LateStep() => Scenes.Active.Lighting.ShadowFocus = CameraController.Instance?.target;
}
