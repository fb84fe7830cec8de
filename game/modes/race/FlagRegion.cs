namespace Game;

/// <summary>Chooses a player's flag by the device's country or language.</summary>
public sealed class FlagRegion(string name, string region)
{
    public string name = name;
    public string region = region;
    public Sprite? flag;
}
