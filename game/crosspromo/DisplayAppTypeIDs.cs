namespace Game;

/// <summary>The texts that name the publisher's games in the catalogue: those of <see cref="DisplayAppEnumType"/>.</summary>
public static class DisplayAppTypeIDs
{
    public const string NONE = "NONE";

    public static bool IsNoneAppID(string? appID) => appID == NONE;

    public static bool EqualsAppID(string? a, string? b, bool preventAppWhenNONE) =>
        !(preventAppWhenNONE && (IsNoneAppID(a) || IsNoneAppID(b))) && !string.IsNullOrEmpty(a) && a == b;
}
