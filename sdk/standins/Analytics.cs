namespace Zentrik.HyperCasual.StandIns;

/// <summary>Lists what it is told, and gives this installation an identifier.</summary>
internal sealed class Analytics() : StandIn("analytics")
{
    private INativeListener? _listener;

    protected override object? Answer(string method, object?[] arguments)
    {
        switch (method, arguments)
        {
            case ("setEngineProxyListener", [INativeListener listener]):
                _listener = listener;
                return null;
            case ("getAppInstanceId", _):
                Later(() => _listener?.Receive("AppInstanceIdReceived", InstallationId.Of("appInstanceId")));
                return null;
            default:
                return base.Answer(method, arguments);
        }
    }
}
