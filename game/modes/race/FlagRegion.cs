namespace Game;

/// <summary>The flag of a player by what the device tells: a country or a language.</summary>
public sealed class FlagRegion(string name, string region)
{
    public string name = name;
    public string region = region;
    public Sprite? flag;
}
