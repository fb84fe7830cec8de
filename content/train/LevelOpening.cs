namespace GameContent;

/// <summary>Sets up the scene for the current level: sky, light and haze, and the first position of the camera.</summary>
internal sealed class LevelOpening : Component
{
    public Daylight daylight = Daylight.Noon;
    public Vector3 viewPosition;
    public Vector3 viewEuler;
    public SceneEvent opened = new();

    protected override void OnEnabled()
    {
        var lighting = Object.Scene.Lighting;
        lighting.Sky = daylight.Sky;
        lighting.Ambient = daylight.Ambient;
        lighting.Fog = true;
        lighting.FogStart = 140;
        lighting.FogEnd = daylight.HazeEnd * 0.55f;
    }

    /// <summary>
    /// Places the camera at its first position. It can't move to the train on its own, because the first window of the tutorial
    /// stops time.
    /// </summary>
    protected override void OnFirstFrame()
    {
        TrainCamera.Instance?.Transform.SetPose(viewPosition, Maths.FromEuler(viewEuler));
        opened.Raise();
    }
}
