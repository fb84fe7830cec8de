namespace Game;

public sealed class FogSettings
{
    public bool use;
    public Color color = Color.White;
    public float startFog = 1000;
    public float endFog = 2500;
}
