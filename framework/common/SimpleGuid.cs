namespace Palvane.Utility;

/// <summary>Creates short identifiers in a fixed order, so that the next one can be calculated.</summary>
public static class SimpleGuid
{
    /// <summary>Characters of the identifiers, in counting order.</summary>
    public const string Chars = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";

    public static string NewGuid(int length) =>
        string.Create(length, 0, static (result, _) =>
        {
            foreach (ref var character in result)
                character = Chars[Chance.Range(0, Chars.Length)];
        });

    public static string FirstGuid(int length) => new(Chars[0], length);

    /// <summary>
    /// Returns the next identifier. After the last identifier of a given length, the next is one character longer. Throws an exception if
    /// that exceeds the maximum length. A maximum of -1 means no limit.
    /// </summary>
    public static string NextGuid(string? previousGuid, int maxLength = -1)
    {
        if (string.IsNullOrEmpty(previousGuid))
            return FirstGuid(1);
        var at = previousGuid.AsSpan().LastIndexOfAnyExcept(Chars[^1]);
        if (at >= 0)
            return previousGuid[..at] + Chars[Chars.IndexOf(previousGuid[at]) + 1] + FirstGuid(previousGuid.Length - at - 1);
        if (maxLength >= 1 && previousGuid.Length >= maxLength)
            throw new InvalidOperationException("Unable to create next guid within provided length.");
        return FirstGuid(previousGuid.Length + 1);
    }

    public static string NextGuidOfLength(string? previousGuid, int length) =>
        string.IsNullOrEmpty(previousGuid) || previousGuid.Length < length ? FirstGuid(length) : NextGuid(previousGuid, length);
}
