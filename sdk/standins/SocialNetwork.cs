namespace Zentrik.HyperCasual.StandIns;

/// <summary>
/// Replaces the social network. It starts in a later frame and accepts events, but every other action fails, because there is no login.
/// </summary>
internal sealed class SocialNetwork() : StandIn("social network")
{
    private bool _isInitialized;

    public override object? Get(string field) => field == "IsInitialized" ? _isInitialized : null;

    protected override object? Answer(string method, object?[] arguments)
    {
        if (arguments.LastOrDefault() is not INativeListener listener)
            return null;
        if (method == "Init")
            Later(() =>
            {
                _isInitialized = true;
                listener.Receive("OnInitComplete");
            });
        else
            Later(() => listener.Receive("OnComplete", "There is no social network here.", false, ""));
        return null;
    }
}
