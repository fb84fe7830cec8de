namespace Stage;

/// <summary>Tables for combining letters with their marks before Arabic letters are shaped.</summary>
public sealed class BidiData
{
    /// <summary>Maps the decimal code of a character to the letter and the mark that it combines.</summary>
    public Dictionary<string, string> decomMapping = [];

    /// <summary>Maps a letter with its mark to the single character that represents both.</summary>
    public Dictionary<string, string> composeMapping = [];
}
