namespace QvExtension;

public static class StringExtensions
{
    public static string[] SplitWithoutEmpty(this string text, char separator) =>
        text.Split(separator, StringSplitOptions.RemoveEmptyEntries);

    /// <summary>At the whole separator; empty pieces stay.</summary>
    public static string[] Split(this string text, string separator) => text.Split(separator, StringSplitOptions.None);

    /// <summary>The last piece keeps the rest, separators included.</summary>
    public static string[] Split(this string text, char separator, int count) => text.Split(separator, count, StringSplitOptions.None);
}
