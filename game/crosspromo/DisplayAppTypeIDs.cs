namespace Game;

/// <summary>Names of the publisher's games, as the catalogue contains them. Same names as in <see cref="DisplayAppEnumType"/>.</summary>
public static class DisplayAppTypeIDs
{
    public const string NONE = "NONE";

    public static bool IsNoneAppID(string? appID) => appID == NONE;

    public static bool EqualsAppID(string? a, string? b, bool preventAppWhenNONE) =>
        !(preventAppWhenNONE && (IsNoneAppID(a) || IsNoneAppID(b))) && !string.IsNullOrEmpty(a) && a == b;
}
