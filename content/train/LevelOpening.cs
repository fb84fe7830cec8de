namespace GameContent;

/// <summary>Gives the scene the sky and the haze of the level that it stands in, and the camera its first place there.</summary>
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

    /// <summary>The first board stops time, and with it the way of the camera to the train.</summary>
    protected override void OnFirstFrame()
    {
        TrainCamera.Instance?.Transform.SetPose(viewPosition, Maths.FromEuler(viewEuler));
        opened.Raise();
    }
}
