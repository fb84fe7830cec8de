namespace Palvane.Facebook;

/// <summary>An answer of the social network.</summary>
public class Result
{
    /// <param name="answer">The error or null, whether the player cancelled, and the text of the answer.</param>
    internal Result(object?[] answer)
    {
        Error = answer.ElementAtOrDefault(0) as string;
        Cancelled = answer.ElementAtOrDefault(1) is true;
        RawResult = answer.ElementAtOrDefault(2) as string ?? "";
        ResultDictionary = Read<Dictionary<string, object?>>('{') ?? [];
    }

    public string? Error { get; }

    public bool Cancelled { get; }

    /// <summary>The values of the answer by name. Empty if the answer is not an object.</summary>
    public IReadOnlyDictionary<string, object?> ResultDictionary { get; }

    public string RawResult { get; }

    /// <summary>The part of the answer that can be logged.</summary>
    private protected virtual string ShownResult => RawResult;

    public override string ToString() => $"{GetType().Name} :: Error={Error}, Cancelled={Cancelled}\nRawResult:\n{ShownResult}\n";

    private protected string GetText(string key) => ResultDictionary.GetValueOrDefault(key)?.ToString() ?? "";

    private protected T? Read<T>(char start) where T : class
    {
        try
        {
            return RawResult.StartsWith(start) ? Json.DeserializeFromString<T>(RawResult) : null;
        }
        catch (Exception)
        {
            // Does not log the exception, because its message would contain part of the answer.
            Log.Warning("The social network's answer is unreadable.");
            return null;
        }
    }
}
