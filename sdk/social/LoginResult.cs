/*
 * Reads the tokens, the player's id, the permissions and the expiration time from the answer to a
 * login. Whether the player is logged in comes from the caller and not from the answer. ToString
 * only tells whether each token is present.
 */
using System.Globalization;

namespace Palvane.Facebook;

public sealed class LoginResult : Result
{
    internal LoginResult(object?[] answer, bool isLoggedIn) : base(answer)
    {
        IsLoggedIn = isLoggedIn;
        AuthenticationTokenString = GetText("auth_token_string");
        UserId = GetText("user_id");
        AccessTokenString = GetText("access_token");
        Permissions = GetText("permissions").Split(',', StringSplitOptions.RemoveEmptyEntries);
        // Counts seconds from the start of 1970, so "86400" gives 2 January 1970. Missing, signed
        // or other unreadable text leaves the default DateTime, in the year 1. The minimum keeps
        // huge numbers just below DateTime.MaxValue, beyond which AddSeconds would throw.
        if (long.TryParse(GetText("expiration_timestamp"), NumberStyles.None, CultureInfo.InvariantCulture, out var seconds))
            ExpirationTime = DateTime.UnixEpoch.AddSeconds(Math.Min(seconds, (DateTime.MaxValue - DateTime.UnixEpoch).TotalSeconds - 1));
    }

    public bool IsLoggedIn { get; }

    public string AuthenticationTokenString { get; }

    public string UserId { get; }

    public string AccessTokenString { get; }

    public DateTime ExpirationTime { get; }

    public IReadOnlyList<string> Permissions { get; }

    /// <summary>Hides the answer in logs, because it contains access tokens.</summary>
    private protected override string ShownResult => "(hidden)";

    public override string ToString() =>
        $"{nameof(LoginResult)} :: IsLoggedIn={IsLoggedIn}, AuthenticationTokenString={AuthenticationTokenString.Length > 0}, "
        + string.Create(
            CultureInfo.InvariantCulture,
            $"UserId={UserId}, AccessTokenString={AccessTokenString.Length > 0}, ExpirationDate={ExpirationTime}\n{base.ToString()}"
        );
}
