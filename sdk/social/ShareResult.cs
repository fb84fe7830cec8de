/*
 * Adds the post's id to the answer to ShareLink, or an empty text without one.
 */
namespace Palvane.Facebook;

public sealed class ShareResult : Result
{
    internal ShareResult(object?[] answer) : base(answer) => PostId = GetText("postId");

    public string PostId { get; }

    public override string ToString() => $"{nameof(ShareResult)} :: PostId={PostId}\n{base.ToString()}";
}
