namespace Stage;

/// <summary>Tables that put letters and their marks together before Arabic letters get their forms.</summary>
public sealed class BidiData
{
    /// <summary>The decimal code of a character, and what it is made of.</summary>
    public Dictionary<string, string> decomMapping = [];

    /// <summary>A letter with its mark, and the one character that stands for both.</summary>
    public Dictionary<string, string> composeMapping = [];
}
