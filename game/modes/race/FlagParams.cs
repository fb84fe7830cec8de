namespace Game;

/// <summary>Opponents from one part of the world: their flags and their lines in the file of names.</summary>
public sealed class FlagParams
{
    public string name = "";

    /// <summary>First line of theirs in the file.</summary>
    public int nameStartID;

    /// <summary>Not included.</summary>
    public int nameEndID;

    public Sprite[] flags = [];

    /// <summary>Some of them have a name from the first group.</summary>
    public bool canOverrideNameByUSA;
}
