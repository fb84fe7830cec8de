namespace Palvane.Facebook;

public sealed class GraphApiResult : Result
{
    /// <param name="answer">The values of the social network's answer. The last one can be a picture.</param>
    internal GraphApiResult(object?[] answer) : base(answer)
    {
        ResultList = Read<List<object?>>('[') ?? [];
        Texture = answer.ElementAtOrDefault(3) as Texture;
    }

    /// <summary>The values of the answer. Empty if the answer is not a list.</summary>
    public IReadOnlyList<object?> ResultList { get; }

    public Texture? Texture { get; }

    public override string ToString() => $"{nameof(GraphApiResult)} :: HasTexture={Texture != null}\n{base.ToString()}";
}
