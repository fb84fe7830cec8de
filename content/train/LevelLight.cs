namespace GameContent;

/// <summary>Gives the scene the sky and the haze of the level that it stands in.</summary>
internal sealed class LevelLight : Component
{
    public Daylight daylight = Daylight.Noon;

    protected override void OnEnabled()
    {
        var lighting = Object.Scene.Lighting;
        lighting.Sky = daylight.Sky;
        lighting.Ambient = daylight.Ambient;
        lighting.Fog = true;
        lighting.FogStart = 90;
        lighting.FogEnd = daylight.HazeEnd * 0.55f;
    }
}
