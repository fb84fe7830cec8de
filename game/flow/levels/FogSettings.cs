namespace Game;

public sealed class FogSettings
{
    public bool use;
    public Color color = Color.White;

    /// <summary>Distance in metres at which the fog begins.</summary>
    public float startFog = 1000;

    /// <summary>Distance in metres at which the fog hides everything.</summary>
    public float endFog = 2500;
}
