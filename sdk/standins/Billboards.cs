namespace Zentrik.HyperCasual.StandIns;

/// <summary>Reports that there are no advertisers for billboards.</summary>
internal sealed class Billboards() : StandIn("billboards")
{
    private bool _isInitialized;

    public override object? Get(string field) => field == "isInitialized" ? _isInitialized : null;

    protected override object? Answer(string method, object?[] arguments)
    {
        switch (method)
        {
            case "initialize":
                _isInitialized = true;
                return null;
            case "load" when arguments[0] is INativeListener placement:
                Later(() => placement.Receive("onContentFailed"));
                return null;
            default:
                return base.Answer(method, arguments);
        }
    }
}
