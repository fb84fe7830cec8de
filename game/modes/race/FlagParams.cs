namespace Game;

/// <summary>A group of opponents from one part of the world: their flags and their range of lines in the file of names.</summary>
public sealed class FlagParams
{
    public string name = "";

    /// <summary>First line of this group in the file.</summary>
    public int nameStartID;

    /// <summary>First line after this group.</summary>
    public int nameEndID;

    public Sprite[] flags = [];

    /// <summary>Some of these opponents get a name from the first group.</summary>
    public bool canOverrideNameByUSA;
}
