namespace Zentrik.HyperCasual.StandIns;

/// <summary>Starts in a later frame and takes events.</summary>
internal sealed class SocialNetwork() : StandIn("social network")
{
    private bool _isInitialized;

    public override object? Get(string field) => field == "IsInitialized" ? _isInitialized : null;

    protected override object? Answer(string method, object?[] arguments)
    {
        if (method == "Init" && arguments[^1] is INativeListener listener)
        {
            Later(() =>
            {
                _isInitialized = true;
                listener.Receive("OnInitComplete");
            });
        }
        return null;
    }
}
