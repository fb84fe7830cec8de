namespace Game;

/// <summary>A group of opponents from one part of the world: their flags and their range of lines in the file of names.</summary>
public sealed class FlagParams
{
    public string name = "";

    /// <summary>First line of this group in the file of opponents' names.</summary>
    public int nameStartID;

    /// <summary>The line after this group's last one in the file of opponents' names.</summary>
    public int nameEndID;

    public Sprite[] flags = [];

    /// <summary>Whether some opponents of this group get a name from the first group instead.</summary>
    public bool canOverrideNameByUSA;
}
