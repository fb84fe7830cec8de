namespace Game;

public sealed class FogSettings
{
    public bool use;
    public Color color = Color.White;

    /// <summary>Metres at which the fog begins.</summary>
    public float startFog = 1000;

    /// <summary>Metres at which nothing else is seen.</summary>
    public float endFog = 2500;
}
