namespace QvExtension;

public static class StringExtensions
{
    public static string[] SplitWithoutEmpty(this string text, char separator) =>
        text.Split(separator, StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Splits the text at each occurrence of the whole separator, and keeps empty parts.</summary>
    public static string[] Split(this string text, string separator) => text.Split(separator, StringSplitOptions.None);

    /// <summary>Splits the text into a limited number of parts. The last part contains the rest, including separators.</summary>
    public static string[] Split(this string text, char separator, int count) => text.Split(separator, count, StringSplitOptions.None);
}
