namespace Game;

public sealed partial class FortuneWheelPopup
{
    /// <summary>The stations of a spin.</summary>
    public sealed class RotateEvents
    {
        public SceneEvent OnStartRotate = new();
        public SceneEvent OnSlowDownRotate = new();
        public SceneEvent OnStopRotate = new();
    }
}
