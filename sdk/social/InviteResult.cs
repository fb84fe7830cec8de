/*
 * Reads the request's id and its recipients from the answer to Invite. Missing values become
 * empty, and a "to" of "12,,34" gives two recipients.
 */
namespace Palvane.Facebook;

public sealed class InviteResult : Result
{
    internal InviteResult(object?[] answer) : base(answer)
    {
        RequestId = GetText("request");
        Recipients = GetText("to").Split(',', StringSplitOptions.RemoveEmptyEntries);
    }

    public string RequestId { get; }

    public IReadOnlyList<string> Recipients { get; }

    public override string ToString() =>
        $"{nameof(InviteResult)} :: RequestId={RequestId}, Recipients={string.Join(", ", Recipients)}\n{base.ToString()}";
}
