namespace Game;

/// <summary>The flag of players whose device is set to a certain country or language.</summary>
public sealed class FlagRegion(string name, string region)
{
    public string name = name;
    public string region = region;
    public Sprite? flag;
}
