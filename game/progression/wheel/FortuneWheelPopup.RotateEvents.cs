namespace Game;

public sealed partial class FortuneWheelPopup
{
    /// <summary>Events during a spin of the wheel of fortune.</summary>
    public sealed class RotateEvents
    {
        public SceneEvent OnStartRotate = new();
        public SceneEvent OnSlowDownRotate = new();
        public SceneEvent OnStopRotate = new();
    }
}
